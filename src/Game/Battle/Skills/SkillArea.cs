namespace Thornvale.Game.Battle.Skills;

/// <summary>Where a skill has laid its area.</summary>
/// <param name="Direction">Zero for where its owner looks.</param>
public readonly record struct SkillArea(SkillBase Skill, Vector3 Point, Vector3 Direction);
