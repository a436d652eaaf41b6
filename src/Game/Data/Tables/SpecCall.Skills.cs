/*
 * Finds skills, their links and levels, projectiles and story actions in the tables behind Spec. A
 * skill is reached from an item or a monster through a link row, and its levels and abilities are
 * then listed by skill id. Single lookups can give null.
 */
using JetBrains.Annotations;
using Thornvale.GameData.Tables;

namespace Thornvale.Game.Data.Tables;

/// <summary>Skills and story scenes.</summary>
public static partial class SpecCall
{
    public static SpecSkill? GetSkill(int id) => Spec.SpecSkill.Get(id);

    [PublicAPI]
    public static IReadOnlyList<SpecSkill> GetSkillAll() => Spec.SpecSkill.All;

    public static SpecPassiveSkill? GetPassiveSkill(int id) => Spec.SpecPassiveSkill.Get(id);

    /// <summary>
    /// Takes the item's id, not the skill's.
    /// </summary>
    public static SpecSkillLink? GetSkillLink(int itemId) => Spec.SpecSkillLink.Row(static link => link.item_id, itemId);

    public static SpecMonsterSkillLink? GetMonsterSkillLink(int monsterId) =>
        Spec.SpecMonsterSkillLink.Row(static link => link.monster_id, monsterId);

    /// <summary>
    /// The sourceId is matched against skill_id, so it must be a skill's id.
    /// </summary>
    public static IReadOnlyList<SpecSkillLevel> GetSkillLevel(int sourceId) =>
        Spec.SpecSkillLevel.Rows(static level => level.skill_id, sourceId);

    public static IReadOnlyList<SpecSkillAbilityLink> GetSkillAbilityLink(int skillId) =>
        Spec.SpecSkillAbilityLink.Rows(static link => link.skill_id, skillId);

    public static SpecProjectile? GetProjectile(int id) => Spec.SpecProjectile.Get(id);

    /// <summary>
    /// Selects by group, while GetScenarioStepByKey selects by key and can cross groups.
    /// </summary>
    public static IReadOnlyList<SpecScenario> GetScenario(int groupId) => Spec.SpecScenario.Rows(static action => action.group_id, groupId);

    /// <summary>Scenarios may share a key: the result then holds the actions of all of them.</summary>
    public static IReadOnlyList<SpecScenario> GetScenarioStepByKey(string stepKey) =>
        Spec.SpecScenario.Rows(static action => action.step_key, stepKey);
}
