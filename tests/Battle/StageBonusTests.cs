/*
 * Checks the bonuses and penalties that depend on which battle is entered, and that they go when
 * it ends. The battle tests prepare player data or spec rows, enter a mode through
 * InGameManager.EnterBattleMode, and then read HeroEffectSystem, the skills, the wave or the
 * damage scored. Preparation has to come before the entry whose result is measured. Spec rows and
 * player data are changed in place, so later steps of a test build on what earlier ones left. The
 * last test stands apart and checks only the name of the hero's tail.
 */
using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Raid;
using Thornvale.Game.World;

namespace Thornvale.Game.Tests.Battle;

public class StageBonusTests : BattleTest
{
    [Fact]
    public void The_bonus_for_what_has_the_battles_element_needs_it_and_ends_with_the_battle()
    {
        const int fire = (int)eAttributeType.FIRE;
        var coat = Player.Costume.All.First(static coat => coat.WeaponType == eWeaponType.RAPIER && coat.SpecCostume.attribute == fire);
        Player.Costume.AddItem(coat.Id, 1);
        var preset = Player.DungeonPreset.GetDungeonPreset(eDungeonType.ATTRIBUTE, fire);
        preset.SaveEquipedWeapon([Player.Weapon.CurUsed!.Id, 0, 0]);
        preset.SaveEquipedCostume([coat.Id, 0, 0]);
        var phoenix = Player.Guardian.Guardians[0];
        Player.Guardian.UnlockGuardian(phoenix.Id);
        preset.SelectGuardian(phoenix.Id);
        // The bundle is built once weapon, coat and guardian are in their slots, and built again
        // below after the coat is taken out. A slot changed without that second call would not be
        // a fair test of the next entry.
        Player.DungeonPreset.MakeDungeonPresetBundle();
        Assert.Equal((true, eBossRaidAttributeBonusState.NONE), BonusIn(eBattleMode.ATTRIBUTE));
        // A raw hit of 100 scores 130 in this dungeon, and 195 when it is marked as the
        // guardian's.
        Assert.Equal((130, 130 * 1.5), (ScoreOf(eDamageTextType.NONE), ScoreOf(eDamageTextType.GUARDIAN_PHEONIX_NORMAL)));
        AssertEachUseBreaksOnce((BreakBattleController)Battle);
        double plain = 0;
        // Rates are in ten-thousandths: reg_value 1000 against the preset's own element gives .9,
        // and weak_value 2000 gives 1.2. The neutral row must stay first, because its score
        // becomes the measure for the other two.
        foreach (var (weak, strong, bonus, factor) in new[]
        {
            (2, 3, eBossRaidAttributeBonusState.NONE, 1), (2, fire, eBossRaidAttributeBonusState.BAD, .9), (fire, 2, eBossRaidAttributeBonusState.GOOD, 1.2),
        })
        {
            BossRaidSystem.CurrBossSpec = new SpecBossRaidBoss { weak_attribute = weak, weak_value = 2000, reg_attribute = strong, reg_value = 1000 };
            Assert.Equal(bonus, BonusIn(eBattleMode.BOSSRAID).Raid);
            double score = ScoreOf(eDamageTextType.NONE);
            if (plain == 0) plain = score;
            Assert.Equal(factor, score / plain, 3);
        }

        // The coat is still in the preset here, so it is the change of mode alone that ends the
        // bonus. The entry after it shows the reverse: the right dungeon without the coat gives
        // nothing.
        Assert.Equal((false, eBossRaidAttributeBonusState.NONE), BonusIn(eBattleMode.STAGE));
        preset.SaveEquipedCostume([0, 0, 0]);
        Player.DungeonPreset.MakeDungeonPresetBundle();
        Assert.Equal((false, eBossRaidAttributeBonusState.NONE), BonusIn(eBattleMode.ATTRIBUTE));

        static void AssertEachUseBreaksOnce(BreakBattleController fight)
        {
            var skill = Hero.Module<HeroWeaponModule>()!.CurSelected!.DicSkill[eSkillSlotType.ACTIVE_1];
            for (int use = 1; use <= 2; use++)
            {
                _ = skill.Play();
                // Three areas from one Play cost the boss PointsOfSkill only once. The second Play
                // counts as a new use, so the total lost is then twice that amount.
                for (int area = 0; area < 3; area++) skill.MakeAttackArea(fight.Boss!.Position);
                Assert.Equal(fight.FullBreakPoint - use * fight.PointsOfSkill, fight.BreakPoint);
            }
        }

        (bool Dungeon, eBossRaidAttributeBonusState Raid) BonusIn(eBattleMode mode)
        {
            // The mode's name is parsed as an eDungeonType, so a mode passed here needs a dungeon
            // of the same name, or Parse throws. STAGE skips this.
            if (mode != eBattleMode.STAGE) Player.Dungeon.GetDungeon(Enum.Parse<eDungeonType>(mode.ToString())).SetLastEnteredStage(1);
            InGameManager.EnterBattleMode(mode);
            return (HeroEffectSystem.IsAttributeCostumeBonus, HeroEffectSystem.BossRaidAttributeBonusState);
        }

        // Returns what one hit of 100 adds to the race's total. It first waits for the boss to
        // spawn; Single then demands exactly one. Rounding to three places keeps floating-point
        // noise out of the exact comparisons.
        double ScoreOf(eDamageTextType kind)
        {
            Until(static () => UnitSpawner.ListSpawnedUnit.OfType<ScoredBoss>().Any());
            var race = (IDamageRace)Battle;
            double before = race.TotalDamage;
            Hero.Attack(new DamageData(100, false, default) { damageTextType = kind }, UnitSpawner.ListSpawnedUnit.OfType<ScoredBoss>().Single());
            return Math.Round(race.TotalDamage - before, 3);
        }
    }

    [Fact]
    public void The_penalties_of_a_floor_hold_on_it()
    {
        int floor = SpecCall.GetStage(eStageType.DUNGEON_TRIAL_TOWER, 1)!.id;
        // This is the row's own dictionary, so entries added below take effect at the next Enter.
        // It is emptied first to make the first entry a baseline without penalties.
        var penalties = ((SpecPenaltyRow)SpecCall.GetPenaltyData(eDungeonType.TRIAL_TOWER, floor)!).dicValue;
        penalties.Clear();
        var (skill, swap, isCritical) = Enter();
        Assert.True(isCritical);

        penalties[eStagePenalty.SKILL_COOLTIME_RATE_UP] = .5f;
        penalties[eStagePenalty.SWAP_COOLTIME_RATE_UP] = .25f;
        // The value 0 still forbids critical hits: the presence of the key is enough.
        penalties[eStagePenalty.NOT_AVAILABLE_CRITICAL_HIT] = 0;
        Assert.Equal((Math.Round(skill * 1.5, 3), Math.Round(swap * 1.25, 3), false), Enter());

        static (double Skill, double Swap, bool IsCritical) Enter()
        {
            DungeonSystem.EnterDungeon(eDungeonType.TRIAL_TOWER, 1);
            InGameManager.EnterBattleMode(eBattleMode.TRIAL_TOWER);
            // A flat 20000 makes the hit critical without relying on luck, so a false result can
            // only come from the penalty.
            Hero.StatModule.AddModifier(eStat.critical_rate, new StatModifier(20000, eStatMode.FLAT, default, -1), "test");
            var weapons = Hero.Module<HeroWeaponModule>()!;
            var skill = weapons.CurSelected!.DicSkill[eSkillSlotType.ACTIVE_1];
            var blow = new SkillAbilityData(Hero, eSkillAbility.atk_power_rate_up, 10000);
            return (Math.Round(skill.Parameter!.CoolTime.GetCoolTime(), 3), Math.Round(weapons.GetSwitchCoolTime(), 3),
                new DamageData(Hero.StatModule, [blow], default).isCritical);
        }
    }

    [Fact]
    public void What_a_battle_gives_ends_with_it()
    {
        Battle.AddVolatileEffect(eHeroEffect.PET_SKILL_ATK_RATE_UP, 2000);
        Battle.AddVolatileEffect(eHeroEffect.PET_SKILL_ATK_RATE_UP, 3000);
        HeroEffectSystem.UpdateStageVolatileEffect();
        // The repeated update must not count the effects twice: 2000 and 3000 stay 5000.
        HeroEffectSystem.UpdateStageVolatileEffect();
        Assert.Equal(5000, HeroEffectSystem.Value(eHeroEffect.PET_SKILL_ATK_RATE_UP));

        InGameManager.EnterBattleMode(eBattleMode.STAGE);
        Assert.Equal(0, HeroEffectSystem.Value(eHeroEffect.PET_SKILL_ATK_RATE_UP));
        Assert.False(HeroEffectSystem.IsAttributeCostumeBonus || HeroEffectSystem.IsAttributeGuardianBonus);
    }

    [Fact]
    public void A_card_against_the_crowd_thins_out_the_arenas_waves()
    {
        Player.Dungeon.GetDungeon(eDungeonType.MONSTER_CARD).SetLastEnteredStage(1);
        InGameManager.EnterBattleMode(eBattleMode.MONSTER_CARD);
        var wave = (WaveDungeonData)Battle.StageData!;
        int crowd = wave.TotalEnemyCount;
        Battle.AddVolatileEffect(eHeroEffect.ENEMY_SPAWN_AMOUNT_DOWN, 2500);
        HeroEffectSystem.UpdateStageVolatileEffect();
        // The same wave is set again so that its enemy count is worked out anew with the effect in
        // force.
        wave.SetWave(wave.Wave);
        // 2500 takes away a quarter, rounded down by integer division: a crowd of 10 would lose 2
        // and keep 8.
        Assert.Equal(crowd - crowd / 4, wave.TotalEnemyCount);
    }

    [Fact]
    public void The_tail_grows_with_the_orbs()
    {
        Assert.Equal("Tail_01", Utils.GetHeroTailString());
        foreach (var orb in Player.FoxOrb.DicItems.Values) orb.Unlocked = true;
        foreach (var orb in Player.FoxOrb.DicItems.Values) orb.Level = orb.Spec.max_level;
        Assert.Equal("Tail_39", Utils.GetHeroTailString());
    }
}
