namespace Thornvale.Game.Battle.Skills;

/// <summary>The position and direction of an attack area.</summary>
/// <param name="Direction">Zero for the owner's facing.</param>
public readonly record struct SkillArea(SkillBase Skill, Vector3 Point, Vector3 Direction);
