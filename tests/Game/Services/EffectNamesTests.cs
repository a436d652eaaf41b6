/*
 * Checks that the scene's effects hold an entry named after each ePoolFXType value except None.
 */
namespace Thornvale.Game.Tests.Services;

public sealed class EffectNamesTests : GameTest
{
    [Fact]
    public void Every_effect_that_the_battle_names_has_its_looks()
    {
        var bare = Enum.GetValues<ePoolFXType>().Where(static type => type != ePoolFXType.None && !Loop.Current.Effects.Has(type.ToString())).ToList();
        Assert.Empty(bare);
    }
}
