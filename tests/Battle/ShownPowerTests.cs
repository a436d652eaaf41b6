using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Tests.Battle;

public sealed class ShownPowerTests : StageTest
{
    [Fact]
    public void It_rises_with_the_hero_and_not_with_the_weapon_in_hand()
    {
        Watch(2);
        var spear = Player.Weapon.DicItems.Values.Where(static weapon => weapon.WeaponType == eWeaponType.SPEAR).MaxBy(static weapon => weapon.SpecItem.TotalRarity)!;
        ItemSystem.AddItem(spear.Id, 1, "test", "test");
        Assert.True(Player.Weapon.EquipItem(spear.Id, 1));
        Play(.1);
        double start = ShownPower.Value;
        Assert.Equal(HeroStatModule.lastHeroTotalPower, start);

        Player.Weapon.SetSelectedIdx(1);
        Play(.1);
        Assert.NotEqual(start, HeroStatModule.lastHeroTotalPower, tolerance: .01 * start);
        Assert.Equal(start, ShownPower.Value, tolerance: 1e-9 * start);

        ItemSystem.AddItem((int)eCurrencyType.GOLD, 100_000, "test", "test");
        for (int i = 0; i < 20; i++) Assert.True(Player.Train.GetTrain(0, eStat.atk_power)!.TryUpgrade());
        Play(.1);
        double grown = ShownPower.Value;
        Assert.True(grown > start);

        Player.Weapon.SetSelectedIdx(0);
        Play(.1);
        Assert.Equal(grown, ShownPower.Value, tolerance: .001 * grown);
    }
}
