/*
 * Checks that each ePoolFXType value outside Others has looks under its own name, so a new member
 * fails the test until it gets an effect or an entry in that list.
 */
namespace Thornvale.Game.Tests.App;

public sealed class EffectNamesTests : GameTest
{
    /// <summary>Brought by their own classes, because they are more than an effect.</summary>
    static readonly ePoolFXType[] Others =
    [
        ePoolFXType.None, ePoolFXType.FX_Hammer_Special_2_Duck,
        ePoolFXType.BossDreamGuardianPhoenix, ePoolFXType.BossDreamGuardianIceDragon, ePoolFXType.BossDreamGuardianKirin,
    ];

    [Fact]
    public void Every_effect_that_the_battle_names_has_its_looks()
    {
        var bare = Enum.GetValues<ePoolFXType>().Except(Others).Where(static type => !Loop.Current.Effects.Has(type.ToString())).ToList();
        Assert.Empty(bare);
    }
}
