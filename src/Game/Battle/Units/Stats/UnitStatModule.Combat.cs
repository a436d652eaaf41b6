/*
 * Works out a unit's combat values anew on each call, so a changed stat or buff counts at once.
 * Amount handles values that have a flat and a rate part, Rate those that are only a rate; both
 * start from the stat and pass a running result by reference through the Add and Mult helpers.
 * These take abilities from the skill in use, if one is given, and from the active buffs.
 * GetTotalPower joins the results into one number.
 */
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <content>
/// Derived combat values. All matching abilities of the skill apply; of the unit's buffs only the oldest of each type does.
/// </content>
public partial class UnitStatModule
{
    public double GetDamage(List<SkillAbilityData>? skill = null) => Amount(
        eStat.atk_power, eStat.atk_power_rate, eSkillAbility.atk_power_up, eSkillAbility.atk_power_rate_up, eSkillAbility.atk_power_down,
            eSkillAbility.atk_power_rate_down, skill);

    /// <summary>
    /// Abilities scale the rate itself: .2 with an ability of 15000 becomes .3, and a stat of zero
    /// stays zero.
    /// </summary>
    public double GetCriticalRate(List<SkillAbilityData>? skill = null) =>
        Rate(ValueRate(eStat.critical_rate), eSkillAbility.critical_rate_up, eSkillAbility.critical_rate_down, skill);

    /// <summary>The damage multiplier of a critical hit.</summary>
    public double GetCriticalDamageRate(List<SkillAbilityData>? skill = null) =>
        Rate(ValueRate(eStat.critical_damage_rate) + 1, eSkillAbility.critical_damage_rate_up, eSkillAbility.critical_damage_rate_down,
            skill);

    public double GetDoubleCriticalRate() => ValueRate(eStat.double_critical_rate);

    /// <inheritdoc cref="GetCriticalDamageRate"/>
    public double GetDoubleCriticalDamageRate() => ValueRate(eStat.double_critical_damage_rate) + 1;

    public double GetEnemyDamageRate() => ValueRate(eStat.enemy_damage_up) + 1;

    public double GetAttackSpeed(List<SkillAbilityData>? skill = null)
    {
        double result = Rate(ValueRate(eStat.atk_speed), eSkillAbility.atk_speed_up, eSkillAbility.atk_speed_down, skill);
        // Shock is a crowd control buff that keeps its speed multiplier in its third value: 5000
        // halves the speed.
        MultBuffAbility(ref result, eSkillAbility.cc_shock, 3);
        return result;
    }

    public double GetSkillPowerRate(List<SkillAbilityData>? skill = null) =>
        Rate(ValueRate(eStat.skill_power_rate), eSkillAbility.skill_power_rate_up, eSkillAbility.skill_power_rate_down, skill);

    public double GetHpRegen(List<SkillAbilityData>? skill = null) => Amount(
        eStat.hp_regen, eStat.hp_regen_rate, eSkillAbility.hp_regen_up, eSkillAbility.hp_regen_rate_up, eSkillAbility.hp_regen_down,
            eSkillAbility.hp_regen_rate_down, skill);

    /// <summary>The reduction of the weapon switch cool-down, in milliseconds.</summary>
    public double GetSwapCoolTime(List<SkillAbilityData>? skill = null)
    {
        // A positive value enlarges the reduction. A flat one applied as a StatDebuff was made
        // negative by UnitBuffModule.CheckSkillBuff and shrinks it.
        double result = Value(eStat.swap_cooltime);
        AddSkillAbility(ref result, eSkillAbility.swap_cooltime_down, 1, skill);
        AddBuffAbility(ref result, eSkillAbility.swap_cooltime_up, 1);
        AddBuffAbility(ref result, eSkillAbility.swap_cooltime_down, 1);
        return result;
    }

    public double GetSwapCoolTimeRate(List<SkillAbilityData>? skill = null)
    {
        double result = ValueRate(eStat.swap_cooltime_rate) + 1;
        MultSkillAbility(ref result, eSkillAbility.swap_cooltime_rate_down, 1, skill);
        MultBuffAbility(ref result, eSkillAbility.swap_cooltime_rate_up, 1);
        MultBuffAbility(ref result, eSkillAbility.swap_cooltime_rate_down, 1);
        return result;
    }

    public double GetMaxHp(List<SkillAbilityData>? skill = null)
    {
        // A maximum fixed by the battle wins over stats, buffs and the boss reduction below.
        if (InGameManager.Battle?.FixedMaxHpOf(unit) is { } health) return health;
        double result = Amount(
            eStat.max_hp, eStat.max_hp_rate, eSkillAbility.max_hp_up, eSkillAbility.max_hp_rate_up, eSkillAbility.max_hp_down,
                eSkillAbility.max_hp_rate_down, skill);
        // A rate of .25 turns 1000 HP into 750. The clamp leaves at least 1 %, so the effect can't
        // bring the maximum to zero.
        if (unit.UnitType == eUnitType.BOSS && HeroEffectSystem.Value(eHeroEffect.BOSS_HP_DOWN) > 1)
            result *= 1 - Math.Clamp(HeroEffectSystem.ValueRate(eHeroEffect.BOSS_HP_DOWN), 0, .99);
        return result;
    }

    /// <summary>The combat power, for the hero with the weapon in hand.</summary>
    public double GetTotalPower()
    {
        double damage = GetDamage(), criticalRate = GetCriticalRate(), criticalDamage = GetCriticalDamageRate();
        // Each term uses the damage from before this statement. With 100 damage, an attack speed
        // and enemy rate of 1 and the other rates at 0, the result is 100 + 5 + 15 = 120.
        damage += damage * HeroEffectSystem.ValueRate(eHeroEffect.BOSS_DAMAGE_UP) * .2
            + damage * GetSkillPowerRate() * .7
            + damage * GetAttackSpeed() * .05
            + damage * (GetEnemyDamageRate() + HeroEffectSystem.ValueRate(eHeroEffect.NORMAL_ENEMY_DAMAGE_UP)) * .15;
        // Critical hits count by their chance: 100 damage, a rate of .25 and a multiplier of 2
        // give 75 + 50 = 125.
        return GetMaxHp() + GetHpRegen() * .1
            + (1 - criticalRate) * damage + criticalDamage * (criticalRate * damage)
            + criticalDamage * damage * GetDoubleCriticalRate() * GetDoubleCriticalDamageRate();
    }

    public void AddSkillAbility(ref double result, eSkillAbility type, int argIdx, List<SkillAbilityData>? listSkillAbility)
    {
        // Null stands for no skill and leaves the result as it is.
        if (listSkillAbility is null) return;
        foreach (var ability in listSkillAbility)
            if (ability.Type == type) result += ability.Value(argIdx);
    }

    /// <summary>Rates are multipliers in ten-thousandths: 12000 adds 20 %.</summary>
    public void MultSkillAbility(ref double result, eSkillAbility type, int argIdx, List<SkillAbilityData>? listSkillAbility)
    {
        if (listSkillAbility is null) return;
        // Several matches compound: two abilities of 12000 give 1.44.
        foreach (var ability in listSkillAbility)
            if (ability.Type == type) result *= ability.ValueRate(argIdx);
    }

    public void AddBuffAbility(ref double result, eSkillAbility type, int argIdx)
    {
        if (FindBuff(type) is { } buff) result += buff.SkillAbility.Value(argIdx);
    }

    /// <inheritdoc cref="MultSkillAbility"/>
    public void MultBuffAbility(ref double result, eSkillAbility type, int argIdx)
    {
        if (FindBuff(type) is { } buff) result *= buff.SkillAbility.ValueRate(argIdx);
    }

    /// <summary>Combines a flat stat with its rate stat and the abilities that modify either.</summary>
    double Amount(eStat stat, eStat rate, eSkillAbility up, eSkillAbility rateUp, eSkillAbility down, eSkillAbility rateDown,
        List<SkillAbilityData>? skill)
    {
        // The order matters: a skill's rate does not scale the flat buffs added after it, but the
        // buffs' rates scale everything. A stat of 100 with a rate of .5 gives 150; a skill's +20
        // and 12000 make 204; a buff of -4 makes 200, and a rate reduction of 5000 leaves 100.
        double result = Value(stat) * (1 + ValueRate(rate));
        AddSkillAbility(ref result, up, 1, skill);
        MultSkillAbility(ref result, rateUp, 1, skill);
        AddBuffAbility(ref result, up, 1);
        AddBuffAbility(ref result, down, 1);
        MultBuffAbility(ref result, rateUp, 1);
        MultBuffAbility(ref result, rateDown, 1);
        return result;
    }

    double Rate(double result, eSkillAbility up, eSkillAbility down, List<SkillAbilityData>? skill)
    {
        // Reductions are looked up among the buffs only, not in the skill.
        MultSkillAbility(ref result, up, 1, skill);
        MultBuffAbility(ref result, up, 1);
        MultBuffAbility(ref result, down, 1);
        return result;
    }
}
