/*
 * Checks that an enemy's name picks its figure: the suffix _2 leads to the folder monsters~2, a
 * name without suffix to monsters.
 */
using Thornvale.Engine.Figures;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Tests.Battle.Units;

public sealed class LaterLapTests : BattleTest
{
    [Theory]
    [InlineData("Enemy_Mole", "monsters/mole")]
    [InlineData("Enemy_SeaOtter_2", "monsters~2/sea_otter")]
    public void Beasts_of_a_later_lap_wear_its_colours(string name, string figure) =>
        Assert.Equal(figure, UnitTemplates.MakeEnemy(name).Get<Enemy>()!.Anim!.Get<Figure>()!.Puppet.Data.Name);
}
