/*
 * Compares ShownPower, the figure told to the player, with the power last worked out for the hero
 * in battle. The tests put weapons in slots with Wear, draw them with TakeUp and grow with Train;
 * each helper plays on for a while, so that both figures have settled when they are read. Growth
 * and loss must move the shown figure, while drawing another weapon, buffs and a dungeon's own
 * loadout must not.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;

namespace Thornvale.Game.Tests.Battle;

public sealed class ShownPowerTests : StageTest
{
    /// <summary>
    /// This static value follows the weapon in hand and the running buffs, so it equals
    /// ShownPower.Value only in some states, and a test must bring the hero into such a state
    /// before comparing them.
    /// </summary>
    static double Total => HeroStatModule.lastHeroTotalPower;

    [Fact]
    public void It_rises_with_growth_falls_with_a_loss_and_does_not_follow_the_weapon_in_hand()
    {
        Watch(2);
        Wear(eWeaponType.SPEAR, 1);
        double shown = ShownPower.Value;
        Assert.Equal(Total, shown);
        TakeUp(1);
        // The two weapons must differ in power, or the next check would prove nothing.
        Assert.NotEqual(Total, shown);
        Assert.Equal(shown, ShownPower.Value);

        Rises(Train);
        var costume = Player.Costume.DicItems.Values.First(static costume => costume.WeaponType == eWeaponType.RAPIER);
        ItemSystem.AddItem(costume.Id, 1, "test", "test");
        // The costume is added and settled outside Rises, so that the gain measured there comes
        // from wearing it and not from owning it.
        Play(.1);
        Rises(() => Assert.True(Player.Costume.EquipItem(costume.Id)));
        Rises(() => Wear(eWeaponType.HAMMER, 0));
        // The last Rises left slot 1 in hand, so the spear stays drawn when slot 0 is emptied, and
        // the shown power must come down to the total with the spear.
        Player.Weapon.UnEquipItem(0);
        Play(.1);
        Assert.Equal(Total, ShownPower.Value);

        // Expects slot 1 in hand and leaves it so for the next call. The growth must arrive as one
        // step, since Before has to equal the value read at the start. Slot 0 is then drawn to
        // confirm that the shown figure is the total with that weapon; the tolerance scales with
        // the figure and lets through rounding only.
        void Rises(Action grow)
        {
            double before = ShownPower.Value;
            grow();
            Play(.1);
            Assert.Equal(before, ShownPower.Before);
            Assert.True(ShownPower.Value > before);
            double now = ShownPower.Value;
            TakeUp(0);
            Assert.Equal(Total, now, now * 1e-9);
            Assert.Equal(now, ShownPower.Value);
            TakeUp(1);
        }
    }

    [Fact]
    public void Buffs_and_the_cards_of_a_battle_do_not_change_it()
    {
        Watch(2);
        Assert.True(Player.Trait.AddTrait(SpecCall.GetTraitTreeAll().First(static trait => trait.upgrade_type == eHeroEffect.WHEN_ALL_COOLTIME_ATK_POWER_RATE_UP)));
        Play(.1);
        double shown = ShownPower.Value;
        // The trait depends on the cool-downs, so the skills of the weapon in hand are all put on
        // theirs. The rise of Total by at least 1 proves that the buff runs while the shown power
        // stands still.
        foreach (var skill in Hero.Module<HeroWeaponModule>()!.CurSelected!.DicSkill.Values) skill.Parameter!.CoolTime.SetCoolDown();
        Play(.1);
        Assert.InRange(Total, shown + 1, double.MaxValue);
        Assert.Equal(shown, ShownPower.Value);

        SkillSandbox.Grant(eHeroEffect.MAX_HP_RATE_UP, 5000);
        Play(.1);
        // The lower bound makes sure that the granted effect has reached Total; otherwise an
        // unchanged shown power would say nothing.
        Assert.InRange(Total, 1.4 * shown, double.MaxValue);
        Assert.Equal(shown, ShownPower.Value);
    }

    [Fact]
    public void Growth_in_the_frame_of_a_change_of_weapons_counts_too()
    {
        Watch(2);
        Wear(eWeaponType.SPEAR, 1);
        TakeUp(1);
        TakeUp(0);
        // The slot is set directly because TakeUp would play on, and the change of weapon and the
        // training would then fall in different frames.
        Player.Weapon.SetSelectedIdx(1);
        Train();
        double shown = ShownPower.Value;
        TakeUp(0);
        // The shown power was read with slot 1 in hand, yet it must match the total of slot 0 with
        // the training included.
        Assert.Equal(Total, shown, shown * 1e-9);
    }

    [Fact]
    public void It_does_not_fall_while_a_notice_tells_the_power_of_a_weaker_weapon()
    {
        Watch(2);
        Wear(eWeaponType.HAMMER, 0);
        // Wear would take the best spear, but here the one with the lowest rarity is needed, to
        // keep Total at least one per cent below the shown power.
        int weaker = Player.Weapon.DicItems.Values.Where(static weapon => weapon.WeaponType == eWeaponType.SPEAR).MinBy(static weapon => weapon.SpecItem.TotalRarity)!.Id;
        ItemSystem.AddItem(weaker, 1, "test", "test");
        Assert.True(Player.Weapon.EquipItem(weaker, 1));
        TakeUp(1);
        double shown = ShownPower.Value;
        Assert.InRange(Total, 0, .99 * shown);
        var helmet = Player.Armor.DicItems.Values.Where(static armor => armor.ArmorType == eArmorType.HELMET).MinBy(static armor => armor.SpecItem.TotalRarity)!;
        ItemSystem.AddItem(helmet.Id, 1, "test", "test");
        Play(3);
        Assert.True(Player.Armor.EquipItem(helmet.Id));
        Step();
        Assert.True(PopupManager.IsOpened(ePopupType.HERO_TOTAL_POWER));
        // Even with the helmet, Total with the weak spear stays no higher than the old shown
        // power, while the shown power itself rises by at least 1.
        Assert.InRange(Total, 0, shown);
        Assert.InRange(ShownPower.Value, shown + 1, double.MaxValue);

        Play(3);
        Assert.True(Player.Armor.UnEquipItem(eArmorType.HELMET));
        Play(.1);
        // The second change in a frame takes the first one back.
        Assert.True(Player.Armor.EquipItem(helmet.Id) && Player.Armor.UnEquipItem(eArmorType.HELMET));
        Step();
        Assert.False(PopupManager.IsOpened(ePopupType.HERO_TOTAL_POWER));
    }

    [Fact]
    public void A_dungeon_with_a_loadout_of_its_own_leaves_it_alone()
    {
        Watch(2);
        // The first weapon's id is kept because the hammer takes its slot. The tower's preset is
        // saved while the hammer is worn, and the slot is restored afterwards, so the tower and
        // the stage have different loadouts.
        int first = Player.Weapon.CurUsed!.Id;
        Wear(eWeaponType.HAMMER, 0);
        Player.DungeonPreset.GetDungeonPreset(eDungeonType.TRIAL_TOWER, 1).SaveEquipedWeapon(Player.Weapon.ListEquippedId);
        Player.DungeonPreset.MakeDungeonPresetBundle();
        Assert.True(Player.Weapon.EquipItem(first, 0));
        Wear(eWeaponType.SPEAR, 1);
        InGameManager.EnterBattleMode(eBattleMode.STAGE); // with his own stats
        Play(3);
        // With slot 1 in hand, Total and the shown power differ, so the check in the tower cannot
        // pass just because the two agree.
        TakeUp(1);
        double shown = ShownPower.Value;
        Assert.NotEqual(Total, shown);

        DungeonSystem.EnterDungeon(eDungeonType.TRIAL_TOWER, 1);
        Until(static () => InGameManager.BattleMode == eBattleMode.TRIAL_TOWER);
        Play(3);
        // Training in the tower is real growth, but it must not show there. It arrives after the
        // return as a single step, from the old shown value to the current total.
        Train();
        Assert.Equal(shown, ShownPower.Value);
        InGameManager.ChangeBattleMode(eBattleMode.STAGE);
        Until(static () => InGameManager.BattleMode == eBattleMode.STAGE);
        Play(3);
        Assert.Equal((shown, Total), (ShownPower.Before, ShownPower.Value));
    }

    [Fact]
    public void The_dream_shows_the_power_that_the_hero_has_there()
    {
        Watch(2);
        Train();
        InGameManager.ChangeBattleMode(eBattleMode.DREAM);
        Play(2);
        Assert.Equal(eGameTheme.DREAM, PDManager.Theme);
        // The hero is asked for after the change of mode, so the expected power is that of the one
        // who fights in the dream.
        Assert.Equal(InGameManager.Hero!.StatModule.GetLastingPower(), ShownPower.Value, tolerance: 1);
    }

    [Fact]
    public void Notices_of_the_dream_are_not_shown_to_the_hero_who_has_woken_up()
    {
        Watch(2);
        Train();
        InGameManager.ChangeBattleMode(eBattleMode.DREAM);
        Play(2);

        InGameUI.SetControlPadActive(false); // as while a boss enters
        // A start of 0 makes this a gain whatever power the hero has, so the notice has something
        // to tell.
        PopupManager.ShowTotalPower(before: 0);
        PopupManager.ShowLevelUp(5);
        InGameManager.ChangeBattleMode(eBattleMode.STAGE);
        Until(static () => PDManager.Theme == eGameTheme.NORMAL);
        Play(.1);
        Assert.False(PopupManager.IsOpened(ePopupType.HERO_TOTAL_POWER) || PopupManager.IsOpened(ePopupType.LEVELUP));
    }

    /// <summary>
    /// Selecting a slot only changes the record; the short play gives the battle time to follow
    /// before a test reads the power.
    /// </summary>
    void TakeUp(int slot)
    {
        Player.Weapon.SetSelectedIdx(slot);
        Play(.1);
    }

    /// <summary>
    /// The upgrades run within one frame, so the power climbs in one step, as Rises requires. The
    /// gold must pay for all 20, and a refused upgrade fails right here.
    /// </summary>
    void Train()
    {
        ItemSystem.AddItem((int)eCurrencyType.GOLD, 100_000, "test", "test");
        for (int i = 0; i < 20; i++) Assert.True(Player.Train.GetTrain(0, eStat.atk_power)!.TryUpgrade());
        Play(.1);
    }

    /// <summary>
    /// Owns and equips the weapon of the given type with the highest rarity, both in the same
    /// frame. MaxBy takes the first one on a tie and gives null when the type has no weapon, which
    /// then throws at Id.
    /// </summary>
    void Wear(eWeaponType type, int slot)
    {
        var best = Player.Weapon.DicItems.Values.Where(weapon => weapon.WeaponType == type).MaxBy(static weapon => weapon.SpecItem.TotalRarity)!;
        ItemSystem.AddItem(best.Id, 1, "test", "test");
        Assert.True(Player.Weapon.EquipItem(best.Id, slot));
        Play(3); // until the notice has gone
    }
}
