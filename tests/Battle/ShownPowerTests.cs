using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;

namespace Thornvale.Game.Tests.Battle;

public sealed class ShownPowerTests : StageTest
{
    [Fact]
    public void It_rises_with_the_hero_and_not_with_the_weapon_in_hand()
    {
        Watch(2);
        Wear(eWeaponType.SPEAR, 1);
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

    [Fact]
    public void The_dream_shows_the_power_that_the_hero_has_there()
    {
        Watch(2);
        Wear(eWeaponType.SPEAR, 1);
        ItemSystem.AddItem((int)eCurrencyType.GOLD, 100_000, "test", "test");
        for (int i = 0; i < 20; i++) Assert.True(Player.Train.GetTrain(0, eStat.atk_power)!.TryUpgrade());
        Player.Weapon.SetSelectedIdx(1);
        Play(.1);

        InGameManager.ChangeBattleMode(eBattleMode.DREAM);
        Play(2);
        Assert.Equal(eGameTheme.DREAM, PDManager.Theme);
        Assert.Equal(InGameManager.Hero!.StatModule.GetLastingPower(), ShownPower.Value, tolerance: 1);
    }

    [Fact]
    public void A_rise_in_the_dream_is_not_announced_to_the_hero_who_has_woken_up()
    {
        Watch(2);
        ItemSystem.AddItem((int)eCurrencyType.GOLD, 100_000, "test", "test");
        for (int i = 0; i < 20; i++) Assert.True(Player.Train.GetTrain(0, eStat.atk_power)!.TryUpgrade());
        InGameManager.ChangeBattleMode(eBattleMode.DREAM);
        Play(2);

        InGameUI.SetControlPadActive(false); // as while a boss enters
        PopupManager.ShowTotalPower(before: 0);
        InGameManager.ChangeBattleMode(eBattleMode.STAGE);
        Until(static () => PDManager.Theme == eGameTheme.NORMAL);
        Play(.1);
        Assert.False(PopupManager.IsOpened(ePopupType.HERO_TOTAL_POWER));
    }

    [Fact]
    public void It_forgets_a_weapon_that_was_taken_off_while_another_was_in_hand()
    {
        Watch(2);
        int weak = Player.Weapon.CurUsed!.Id;
        Wear(eWeaponType.RAPIER, 0);
        Wear(eWeaponType.SPEAR, 1);
        Play(.1);
        double before = ShownPower.Value;

        Player.Weapon.SetSelectedIdx(1);
        Play(.1);
        Assert.True(Player.Weapon.EquipItem(weak, 0));
        Player.Weapon.SetSelectedIdx(0);
        Play(.1);
        Assert.InRange(ShownPower.Value, 0, .9 * before);
        Assert.Equal(Hero.StatModule.GetLastingPower(), ShownPower.Value);
    }

    void Wear(eWeaponType type, int slot)
    {
        var best = Player.Weapon.DicItems.Values.Where(weapon => weapon.WeaponType == type).MaxBy(static weapon => weapon.SpecItem.TotalRarity)!;
        ItemSystem.AddItem(best.Id, 1, "test", "test");
        Assert.True(Player.Weapon.EquipItem(best.Id, slot));
    }
}
