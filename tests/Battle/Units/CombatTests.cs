/*
 * Checks damage, buffs, crowd control and forced movement between the hero and the enemies of a
 * stage. The constructor locks every living enemy and keeps the first as the mole, so nothing
 * moves unless a test unlocks it. Hits go in directly or through Strike, Fell and Afflict; time is
 * then advanced with Play or Until, and health, state or position is compared with the value
 * before. Rates are mostly given in ten-thousandths, and an ability's duration in milliseconds.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Tests.Battle.Units;

/// <summary>Hits and buffs between a stationary hero and a stationary mole.</summary>
public sealed class CombatTests : StageTest
{
    readonly UnitBase mole;

    public CombatTests()
    {
        Watch(2);
        // Locked units neither walk nor strike, which keeps distances and health exact. Tests
        // about states or walking release the lock first.
        foreach (var unit in Alive) unit.fsmModule!.SetLock(true);
        mole = Alive[0];
    }

    UnitParameter MoleHealth => mole.StatModule.Parameter;

    [Fact]
    public void A_blow_kills_once_and_pays_once_and_none_lands_outside_of_the_battle()
    {
        Assert.Equal(3300 * Battle.StageData!.SpecStage!.HpMultiplier, MoleHealth.MaxHp, 6);
        Battle.SetState(eBattleState.READY);
        // In READY even a felling blow leaves the mole at full health.
        Fell(mole);
        Assert.Equal(MoleHealth.MaxHp, MoleHealth.Hp);

        Battle.SetState(eBattleState.BATTLE);
        long gold = ItemSystem.GetAmount((int)eCurrencyType.GOLD);
        // The blow is half a point short of the remaining health and still kills. The second hit
        // on the dead mole returns false and pays nothing more.
        var blow = new DamageData(MoleHealth.Hp - .5, false, default) { owner = Hero };
        Assert.Equal((true, false), (mole.Damage(blow, false), mole.Damage(blow, false)));
        long drop = Enemy.ListSpecDrop.Single(row => row.item_id == (int)eCurrencyType.GOLD).item_count;
        Assert.Equal(gold + 2 * drop, ItemSystem.GetAmount((int)eCurrencyType.GOLD));
    }

    [Fact]
    public void Critical_and_double_critical_multiply_each_other()
    {
        var stats = Hero.StatModule;
        // All three modifiers are flat 20000, so both critical rolls are certain, and the double
        // critical multiplies by 3.
        foreach (var rate in (eStat[])[eStat.critical_rate, eStat.double_critical_rate, eStat.double_critical_damage_rate])
            stats.AddModifier(rate, new StatModifier(20000, eStatMode.FLAT, eStatLayerOrder.CHEAT, -1), "test");
        var hit = new DamageData(stats, [Ability(eSkillAbility.atk_power_rate_up, 12000, lasts: 0)], default);
        Assert.Equal(stats.GetDamage() * 1.2 * stats.GetCriticalDamageRate() * 3, hit.damage, 6);
        // With a duration, the same ability counts as a buff and not as an attack.
        Assert.False(new DamageData(stats, [Ability(eSkillAbility.atk_power_rate_up, 12000)], default).isAttack);
    }

    /// <summary>Each effect is granted once, as 100 %.</summary>
    [Fact]
    public void Each_effect_changes_its_own_value()
    {
        var stats = Hero.StatModule;
        // PLAYER_LEVEL_ATK_RATE_UP counts once per level, so at level 3 a grant of 100 % gives 1 +
        // 3 = 4 times the damage.
        Player.Level.Level = 3;
        (eHeroEffect Effect, double Factor, Func<double> Value)[] effects =
        [
            (eHeroEffect.ATK_POWER_RATE_UP, 2, () => stats.GetDamage()),
            (eHeroEffect.PLAYER_LEVEL_ATK_RATE_UP, 1 + 3, () => stats.GetDamage()),
            (eHeroEffect.CRITICAL_DAMAGE_RATE_UP, 2, () => stats.GetCriticalDamageRate()),
            (eHeroEffect.MAX_HP_RATE_UP, 2, () => Health.MaxHp),
            (eHeroEffect.HP_REGEN_RATE_UP, 2, () => stats.GetHpRegen()),
            (eHeroEffect.AVOID_RATE_UP, 0, LossOfHero),
            (eHeroEffect.BOSS_HP_DOWN, .01, HealthOfBoss),
            (eHeroEffect.GOLD_GAIN_RATE_UP, 2, () => GainOfKill(static () => ItemSystem.GetAmount((int)eCurrencyType.GOLD))),
            (eHeroEffect.EXP_GAIN_RATE_UP, 2, () => GainOfKill(() => Player.Level.AccExp)),
        ];

        // Grants are not taken back between rows, so each row divides by a value read just before
        // its own grant. BOSS_HP_DOWN at 100 % leaves one percent of the health, not zero.
        foreach (var (effect, factor, value) in effects)
        {
            double before = value();
            SkillSandbox.Grant(effect, 10_000);
            Assert.Equal((effect, factor), (effect, Math.Round(value() / before, 2)));
        }

        double LossOfHero()
        {
            double before = Health.Hp;
            Hero.Damage(new DamageData(10, false, default), isForce: false);
            return before - Health.Hp;
        }

        double HealthOfBoss()
        {
            mole.UnitType = eUnitType.BOSS;
            return MoleHealth.MaxHp;
        }

        static double GainOfKill(Func<long> held)
        {
            long before = held();
            // Each reading uses up an enemy. Taking the last one spares the mole, which is the
            // first, for as long as others live.
            Fell(Alive[^1]);
            return held() - before;
        }
    }

    [Fact]
    public void The_bonus_for_spent_skills_waits_until_all_are_spent()
    {
        SkillSandbox.Grant(eHeroEffect.WHEN_ALL_COOLTIME_ATK_POWER_RATE_UP, 5000);
        double plain = Hero.StatModule.GetDamage();
        var skills = Hero.Module<HeroWeaponModule>()!.CurSelected!.DicSkill.Values.ToList();
        foreach (var skill in skills)
        {
            // The damage is read before each cooldown starts, so the bonus must still be missing
            // when only one skill is left.
            Assert.Equal(plain, Hero.StatModule.GetDamage(), 6);
            skill.Parameter!.CoolTime.SetCoolDown();
        }
        Assert.Equal(1.5 * plain, Hero.StatModule.GetDamage(), 6);
    }

    [Theory]
    [InlineData(eUnitType.ENEMY, eHeroEffect.NORMAL_ENEMY_DAMAGE_UP, eHeroEffect.BOSS_DAMAGE_UP, 2)]
    [InlineData(eUnitType.BOSS, eHeroEffect.BOSS_DAMAGE_UP, eHeroEffect.NORMAL_ENEMY_DAMAGE_UP, 1)]
    public void A_bonus_against_bosses_or_ordinary_enemies_counts_on_those_only(eUnitType type, eHeroEffect bonus, eHeroEffect other, double trained)
    {
        mole.UnitType = type;
        double plain = Loss();
        // The bonus for the other kind is granted first and must change nothing. The fitting one
        // then gives 1.5, and enemy_damage_up doubles that to 3 for an ordinary enemy but leaves a
        // boss at 1.5.
        SkillSandbox.Grant(other, 5000);
        Assert.Equal(plain, Loss(), 6);
        SkillSandbox.Grant(bonus, 5000);
        Assert.Equal(1.5 * plain, Loss(), 6);
        Hero.StatModule.AddModifier(eStat.enemy_damage_up, new StatModifier(10_000, eStatMode.FLAT, default, -1), "test");
        Assert.Equal(trained * 1.5 * plain, Loss(), 6);

        double Loss()
        {
            double before = MoleHealth.Hp;
            Strike(mole, 10);
            return before - MoleHealth.Hp;
        }
    }

    [Fact]
    public void Half_full_stays_half_full()
    {
        Health.Damage(Health.Hp / 2);
        // When the maximum changes, the hero keeps his share of health and not the number of
        // points.
        Sandbox.MatchStage(health: 7);
        Assert.Equal(Health.MaxHp / 2, Health.Hp, 6);
    }

    [Fact]
    public void The_same_buff_is_not_renewed_and_another_of_its_kind_takes_its_place()
    {
        double plain = mole.StatModule.GetDamage();
        var first = Ability(eSkillAbility.atk_power_rate_down, 8000);
        Afflict(first);
        Play(.6);
        // The buff lasts one second. Had this second hit renewed it at .6, it would still hold at
        // 1.2, where the damage is checked to be back to normal.
        Afflict(first);
        Assert.Equal(plain * .8, mole.StatModule.GetDamage(), 6);
        Play(.6);
        Assert.Equal(plain, mole.StatModule.GetDamage());

        Afflict(first);
        Afflict(Ability(eSkillAbility.atk_power_rate_down, 5000));
        // The new buff replaces the old one: .5 remains, not .8 * .5 = .4.
        Assert.Equal(plain * .5, mole.StatModule.GetDamage(), 6);
    }

    [Fact]
    public void Frost_holds_and_hurts_at_once_and_lets_go()
    {
        mole.fsmModule!.SetLock(false);
        double tick = Hero.StatModule.GetDamage() * .1;
        // 1000 is a tenth of the hero's damage per tick and 400 the milliseconds between ticks.
        // Within the default second, ticks fall at 0, .4 and .8, hence three; the extra second of
        // play shows that no more follow.
        Afflict(Ability(eSkillAbility.cc_frozen, 1000, 400));
        Assert.Equal(eUnitState.STUN, mole.fsmModule.State);
        Assert.Equal(1, Until(() => mole.fsmModule.State != eUnitState.STUN), tolerance: .1);
        Play(1);
        Assert.Equal(MoleHealth.MaxHp - 3 * tick, MoleHealth.Hp, 6);
    }

    [Fact]
    public void A_monster_that_is_stunned_in_mid_dash_stops_and_dashes_on_afterwards()
    {
        const int shrew = 1113;
        Battle.ClearEnemy();
        _ = UnitSpawner.SpawnEnemy(default, [new SpecSpawn { monster_id = shrew, monster_count = 1 }], eUnitSpawnPosType.UNIFORM);
        var monster = Alive[0];
        Until(() => monster.CurPlayingSkill is SkillDash { Pending: true });
        Play(.1);
        // The stun lasts one second, so the monster must still stand on the same spot after .9.
        monster.Module<UnitBuffModule>()!.CheckSkillBuff(null, [Ability(eSkillAbility.cc_stun, 0)]);
        var at = monster.Position;
        Play(.9);
        Assert.Equal(at, monster.Position);
        Until(() => Vector3.Distance(at, monster.Position) > 1, 1);
    }

    [Fact]
    public void A_push_with_two_lengths_voids_what_follows_it()
    {
        // A knockback with both values set does not move the mole, and the stun listed after it is
        // dropped too. The order of the two matters here.
        Afflict(Ability(eSkillAbility.cc_knockback, 100, 100), Ability(eSkillAbility.cc_stun, 0));
        Assert.False(mole.IsForceMoving);
        Assert.Empty(mole.StatModule.ListBuff);
    }

    [Fact]
    public void A_pull_that_replaces_another_stays_a_pull()
    {
        mole.MovePull(mole.Position + Vector3.UnitX, .1f, true);
        // The first pull would be over after .1 seconds. At .3 only the second can be running, so
        // the end of the first must not have cut it short.
        mole.MovePull(mole.Position - 9 * Vector3.UnitX, 1, true);
        Play(.3);
        Assert.True(mole.IsForceMoving);
    }

    [Fact]
    public void The_last_blow_throws_the_body_away_from_the_hero()
    {
        // The mole stands two units to the left of the hero, so being thrown away from him widens
        // the gap from 2 to nearly 5.
        mole.Object.WorldPosition = Hero.Position - 2 * Vector3.UnitX;
        Fell(mole);
        Play(.4);
        Assert.InRange(Hero.Position.X - mole.Position.X, 4.5, 5);
    }

    [Fact]
    public void The_end_of_a_dead_enemy_does_not_take_the_one_who_has_his_body_now()
    {
        Fell(mole);
        Battle.ClearEnemy();
        // The check relies on the spawner handing out the same mole object again. The wait of 1.5
        // seconds gives the end of the earlier death time to strike the new life.
        _ = UnitSpawner.SpawnEnemy(default, Battle.StageData!.CurWaveSpawn, eUnitSpawnPosType.UNIFORM);
        Play(1.5);
        Assert.Contains(mole, Alive);
    }

    [Fact]
    public void A_crowd_stands_beside_the_hero_and_not_in_a_heap()
    {
        foreach (var unit in Alive) unit.fsmModule!.SetLock(false);
        Play(10);
        Assert.All(Alive, unit => Assert.InRange(Vector3.Distance(unit.Position, Hero.Position), 1.2, 5));
        // Each unit finds itself at distance 0, so a single match means that no other stands
        // within .7.
        Assert.All(Alive, unit => Assert.Single(Alive, other => Vector3.Distance(unit.Position, other.Position) < .7));
    }

    static SkillAbilityData Ability(eSkillAbility type, double first, double second = 0, int lasts = 1000) =>
        new(Hero, type, first, second, retentionTime: lasts);

    /// <summary>
    /// Abilities travel by an ordinary attack of the hero, in the order given, so they meet the
    /// same rules as those of a skill.
    /// </summary>
    void Afflict(params SkillAbilityData[] abilities) => Hero.Attack(new DamageData(Hero.StatModule, [.. abilities], default), mole);
}
