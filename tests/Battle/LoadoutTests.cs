/*
 * Starts a battle through the StageTest helpers, changes the player's presets, weapons or stat
 * modifiers under the running hero, and reads the result back from Hero, Health and
 * HeroEffectSystem. The order of steps matters: effects are added to the battle and then brought
 * into the system's values by an update, and damage comes last before the heal that is measured.
 * Health is compared as a share of the maximum, because the maximum itself moves during these
 * tests.
 */
using Thornvale.Engine.Figures;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.HeroEffects;

namespace Thornvale.Game.Tests.Battle;

/// <summary>Changes to the player's records while the hero is fighting.</summary>
public sealed class LoadoutTests : StageTest
{
    [Fact]
    public void A_loadout_put_on_in_a_battle_leaves_its_bonuses_and_the_share_of_health()
    {
        Watch(1);
        Battle.AddVolatileEffect(eHeroEffect.AVOID_RATE_UP, 700);
        // The update after the effect is added comes before the preset is saved and loaded, so the
        // 700 read below must survive the loading of a preset.
        HeroEffectSystem.UpdateStageVolatileEffect();
        Player.DungeonPreset.SaveDefaultPreset(1);

        Player.DungeonPreset.LoadDefaultPreset(1);
        Assert.Equal(700, HeroEffectSystem.Value(eHeroEffect.AVOID_RATE_UP));

        // The share is taken before the maximum grows. If Hp kept its absolute value, the larger
        // MaxHp would push the share down and the comparison would fail.
        double share = Health.Hp / Health.MaxHp;
        Battle.AddVolatileEffect(eHeroEffect.MAX_HP_RATE_UP, 10_000);
        HeroEffectSystem.UpdateStageVolatileEffect();
        Assert.Equal(share, Health.Hp / Health.MaxHp, 6);
    }

    [Fact]
    public void A_heal_right_after_the_maximum_has_changed_keeps_the_share_of_health()
    {
        Watch(1);
        Health.Heal(Health.MaxHp);
        double max = Health.MaxHp;
        Health.Damage(max / 2);
        // No frame passes between this modifier and the heal. With a maximum of 100 and nothing
        // multiplying the flat part, Hp is 50 and the maximum becomes 400, so Hp must be 200
        // before the heal makes it 201. A heal on the old Hp would give 51, and a share of .125.
        Hero.StatModule.AddModifier(eStat.max_hp, new StatModifier(max * 3, eStatMode.FLAT, default, -1), "test");
        Health.Heal(1);
        Assert.Equal(.5, (Health.Hp - 1) / Health.MaxHp, 6);
    }

    [Fact]
    public void The_weapon_in_hand_has_the_colour_of_its_grade()
    {
        var fan = Player.Weapon.DicItems.Values.First(static weapon => weapon is { WeaponType: eWeaponType.SHAN, SpecItem.rarity: 3 });
        Player.Weapon.AddItem(fan.Id, 1);
        Player.Weapon.EquipItem(fan.Id, 2);
        Player.Weapon.SetSelectedIdx(2);
        var puppet = Hero.Anim!.Get<Figure>()!.Puppet;
        // Intersecting with the skins in the puppet's data means that a worn name which the data
        // lack does not count. The 3 is the rarity by which the weapon was picked.
        Assert.Contains("Grade/3", puppet.Worn.Intersect(puppet.Data.Skins));
    }

    [Fact]
    public void What_the_game_data_no_longer_know_does_not_stop_the_battle()
    {
        const int gone = 999;
        Player.Train.Trains.Add(new TrainData { Key = "luck", Level = 3 });
        Player.FoxOrb.FoxOrbs.Add(new FoxOrbData(gone) { Unlocked = true });
        // The unknown id goes into slot 0 for weapons and slot 1 for the other categories.
        foreach (var kind in Enum.GetValues<ePresetCategory>())
            Player.DungeonPreset.UpdateCurDefaultPreset(kind, gone, kind == ePresetCategory.WEAPON ? 0 : 1);

        Enter(1);
        Play(5);
        Player.Weapon.EquipItem(Player.Weapon.Presets[0].EquippedIds[0], 0);
        Enter(1, attack: 100);

        // Reaching stage 2 shows that the battle was fought to its end, beyond merely loading
        // without an exception.
        Until(() => Player.Stage.CurStage == 2, 60);
    }

    [Fact]
    public void The_weapon_drawn_at_the_start_of_a_battle_earns_no_bonus_of_a_switch()
    {
        Watch(1);
        SkillSandbox.Grant(eHeroEffect.WEAPON_SWITCH_5_SEC_ATK_POWER_RATE_UP, 5000);
        // Init draws the weapon again with the effect already granted, so a bonus given by mistake
        // would be in ListBuff. The later Arm is a real switch and proves that the effect does
        // work.
        Hero.Init();
        Assert.Empty(Hero.StatModule.ListBuff);
        SkillSandbox.Arm("ShanActive11");
        Assert.NotNull(Hero.StatModule.FindBuff(eSkillAbility.atk_power_rate_up));
    }

    [Fact]
    public void A_switch_heals_a_share_of_the_health_that_is_missing()
    {
        Watch(1);
        SkillSandbox.Arm("ShanActive11");
        SkillSandbox.Grant(eHeroEffect.WEAPON_SWITCH_HEAL, 5000);
        Health.Damage(Health.MaxHp / 2);
        Hero.ChangeWeapon(0);
        // Half the health is missing and 5000 restores half of that: .5 + .5 * .5 = .75. Half of
        // the maximum would have filled the bar.
        Assert.Equal(.75, Health.Hp / Health.MaxHp, 6);
    }

    [Fact]
    public void A_hero_who_begins_with_an_empty_slot_chosen_draws_the_next_weapon()
    {
        Watch(1);
        SkillSandbox.Arm("ShanActive11");
        // The hero is cleared before the records change, so that Init starts from the emptied
        // slot. CurUsed being null confirms that the chosen slot holds no weapon.
        Hero.ClearUnit();
        Player.DungeonPreset.UpdateCurDefaultPreset(ePresetCategory.WEAPON, 0, Player.Weapon.SelectedIdx);
        Player.Weapon.UpdateEquippedData();
        Assert.Null(Player.Weapon.CurUsed);
        Hero.Init();
        Assert.Equal(eWeaponType.RAPIER, Hero.Module<HeroWeaponModule>()!.CurSelected?.BindedItem.WeaponType);
    }
}
