using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Systems.HeroEffects;

/// <content>Skill descriptions with their numbers filled in.</content>
public static partial class HeroEffectSystem
{
    /// <summary>Damage in percent of the hero's attack, without timed abilities.</summary>
    /// <param name="isApplyCount">Counts every hit of a multi-hit ability.</param>
    public static double GetSkillDamage(SkillData data, SpecSkill specSkill, bool isApplyCount)
    {
        double sum = 0;
        foreach (var ability in AbilitiesOf(specSkill))
            if (ability is { Type: eSkillAbility.atk_power_rate_up, RetentionTime: 0 }) sum += ability.ValueRate(1) * 100 * (isApplyCount ? ability.ApplyCount : 1);
        return sum * (1 + data.GetEffectValueRate(eSkillLevelEffect.ATK_POWER_RATE_UP));
    }

    /// <summary>Sets the label to the description, which follows language changes. Does nothing for a skill without one.</summary>
    public static void GetSKillDesc(SkillData data, SpecSkill spec, Label? element)
    {
        if (Enum.TryParse(spec.desc, out eSkillDesc kind)) element.TextLocalize($"Skill_Desc_{spec.desc}", new SkillNumbers(data, spec).Of(kind));
    }

    internal static List<SkillAbilityData> AbilitiesOf(SpecSkill skill) => Utils.CreateSkillAbilityListFromSkillId(InGameManager.Hero!, skill.id);
}
