/*
 * Turns a skill into the values that fill the placeholders of its description. The constructor
 * follows the chain of skills once and stores it; Of then picks the arguments for a description
 * kind, and the helpers address the chain by position, 0 being the first skill. Damage comes from
 * HeroEffectSystem at each call, so the numbers follow the current effects. Most helpers replace a
 * missing link or ability with a zero value, which keeps the number and order of the arguments
 * stable.
 */
using Thornvale.Game.Battle.Skills.Shan;
using Thornvale.Game.Battle.Skills.Spear;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Systems.HeroEffects;

/// <summary>Computes the description arguments of a skill and its chained skills.</summary>
sealed class SkillNumbers
{
    /// <summary>
    /// Time keeps a zero before the decimal point and Share groups thousands: 0.5 becomes "0.5"
    /// with Time, and 1234.5 becomes "1,234.5" with Share in an English culture.
    /// </summary>
    const string Time = "0.#", ShortTime = "#.#", Share = "#,##0.##";

    readonly SkillData data;
    readonly List<SpecSkill> chain = [];

    public SkillNumbers(SkillData data, SpecSkill first)
    {
        this.data = data;
        // Ends at chain id 0, at an id without a skill, or at a skill already in the list. Without
        // the last check, a chain that leads back to itself would never end.
        for (var skill = first; skill is not null && !chain.Contains(skill); skill = skill.chain_skill_id == 0 ? null : SpecCall.GetSkill(skill.chain_skill_id))
            chain.Add(skill);
    }

    /// <summary>
    /// Sums all links with all their hits: links of 100 and 50 give 150.
    /// </summary>
    double Total => chain.Sum(skill => HeroEffectSystem.GetSkillDamage(data, skill, true));
    /// <summary>
    /// Reads the first skill without a fallback, so the chain must not be empty for kinds that show
    /// targets.
    /// </summary>
    string Targets => Text(chain[0].target_count);

    /// <summary>The arguments, in placeholder order.</summary>
    public object[] Of(eSkillDesc kind) => kind switch
    {
        eSkillDesc.RAPIER_1 => [Text(Damage(0) + 2 * Damage(1))],
        eSkillDesc.RAPIER_3 or eSkillDesc.CROSSBOW_3 => [Text(Damage(0)), Text(Damage(1))],
        eSkillDesc.RAPIER_SPECIAL_1 => [Targets, Text(Damage(0)), Text(Damage(1))],
        eSkillDesc.RAPIER_SPECIAL_2 => [Text(Damage(0)), Text(Damage(1)), Text(Damage(2))],
        eSkillDesc.GATLING_SPECIAL_1 => [Targets, AttackAbility(0) is { } attack ? (attack.ApplyIntervalTime * attack.ApplyCount).ToString(ShortTime) : "0", Text(Total)],
        eSkillDesc.GATLING_SPECIAL_2 => [.. AttackArguments(), .. FreezeArguments()],
        eSkillDesc.SPEAR_3 => [Text(2 * Damage(0) + Damage(1))],
        eSkillDesc.SPEAR_SPECIAL_1 or eSkillDesc.CROSSBOW_SPECIAL_1 => [Targets, Text(Total)],
        eSkillDesc.SPEAR_SPECIAL_2 => [SkillSpearSpecial21.DURATION.ToString("0"), SkillSpearSpecial21.ATTACK_INTERVAL.ToString(Time), Text(Total)],
        eSkillDesc.CROSSBOW_1 => [Math.Round(Total, 4), chain.ElementAtOrDefault(1)?.target_count ?? 0],
        eSkillDesc.CROSSBOW_SPECIAL_2 => [Interval(0), Text(DamageOfOneHit(0))],
        eSkillDesc.SHAN_1 => [Text(Damage(0)), Text(Damage(1) + Damage(2))],
        eSkillDesc.SHAN_SPECIAL_1 => [SkillShanSpecial11.ORBIT_DURATION.ToString(ShortTime), SkillShanSpecial11.ATTACK_INTERVAL.ToString(ShortTime), Text(DamageOfOneHit(0)), Text(Damage(1))],
        eSkillDesc.SHAN_SPECIAL_2 => [Text(DamageOfOneHit(0))],
        eSkillDesc.GUARDIAN_PHOENIX => [Text(3 * Total), Percent(0, eSkillAbility.cc_burn, 1)],
        eSkillDesc.GUARDIAN_ICE_DRAGON => [Text(Damage(0)), Text(Damage(1)), Percent(0, eSkillAbility.cc_frostbite, 1), Percent(0, eSkillAbility.cc_frostbite, 3)],
        eSkillDesc.GUARDIAN_KIRIN => [Text(Damage(0)), Text(Damage(1) + Damage(2)), Percent(2, eSkillAbility.cc_shock, 1), Percent(2, eSkillAbility.cc_shock, 3)],
        _ => [Text(Total)],
    };

    static string Text(double number) => Utils.GetThousandCommaText(number);

    /// <summary>The damage of one skill of the chain, with all its hits.</summary>
    double Damage(int link) => chain.ElementAtOrDefault(link) is { } skill ? HeroEffectSystem.GetSkillDamage(data, skill, true) : 0;

    double DamageOfOneHit(int link) => chain.ElementAtOrDefault(link) is { } skill ? HeroEffectSystem.GetSkillDamage(data, skill, false) : 0;

    /// <summary>
    /// Null stands for both a missing link and a skill without such an ability, so callers need
    /// just one fallback.
    /// </summary>
    SkillAbilityData? Find(int link, eSkillAbility type) =>
        chain.ElementAtOrDefault(link) is { } skill ? HeroEffectSystem.AbilitiesOf(skill).Find(ability => ability.Type == type) : null;

    SkillAbilityData? AttackAbility(int link) => Find(link, eSkillAbility.atk_power_rate_up);

    string Interval(int link) => AttackAbility(link)?.ApplyIntervalTime.ToString(Time) ?? "0.0";

    /// <summary>
    /// The rate is a fraction, so 0.25 is shown as 25. The argument selects which of the ability's
    /// values is read.
    /// </summary>
    string Percent(int link, eSkillAbility type, int argument) => Text((Find(link, type)?.ValueRate(argument) ?? 0) * 100);

    /// <summary>
    /// Has two entries even without the ability, because GATLING_SPECIAL_2 appends the freeze
    /// arguments after them and their positions must not shift.
    /// </summary>
    string[] AttackArguments() => [Interval(0), AttackAbility(0) is null ? "0" : DamageOfOneHit(0).ToString(Share)];

    /// <summary>
    /// Raw values are scaled for display: a probability of 2500 becomes "25", and a Value(2) of
    /// 2000 becomes "2". Value(2) comes before Value(1), and the fallback must keep the same four
    /// positions.
    /// </summary>
    string[] FreezeArguments() => Find(0, eSkillAbility.cc_frozen) is { } ice
        ? [(ice.Probability / 100).ToString(Share), ice.RetentionTime.ToString(Time), (ice.Value(2) / 1000).ToString(Time), (ice.Value(1) / 100).ToString(Share)]
        : ["0", "0.0", "0.0", "0"];
}
