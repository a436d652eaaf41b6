/*
 * Groups the hero effects that SkillBase.TakeBonuses turns into multipliers at the start of a
 * hero's use. Power feeds damageMult, while the optional boss and enemy effects feed the
 * multipliers that MultiplierFor picks by target. A null effect leaves its multiplier at 1, and a
 * null mission reports nothing.
 */
namespace Thornvale.Game.Battle.Skills;

/// <summary>The hero effects that boost a family of skills, and the mission that counts their use.</summary>
public sealed record SkillFamily(eHeroEffect Power, eHeroEffect? OnBosses = null, eHeroEffect? OnEnemies = null, eMissionType? Mission = null)
{
    /// <summary>
    /// Power and target bonuses multiply: rates of 0.2 and 0.5 give a boss hit 1.2 * 1.5 = 1.8.
    /// </summary>
    public static readonly SkillFamily Rapier = new(
        eHeroEffect.SKILL_RAPIER_ATK_POWER_RATE_UP, eHeroEffect.SKILL_RAPIER_BOSS_DAMAGE_UP, eHeroEffect.SKILL_RAPIER_ENEMY_DAMAGE_UP,
        eMissionType.USE_RAPIER_SKILL);

    /// <summary>
    /// Has no mission, so using these skills raises damage but advances no mission count.
    /// </summary>
    public static readonly SkillFamily Hammer = new(
        eHeroEffect.SKILL_HAMMER_ATK_POWER_RATE_UP, eHeroEffect.SKILL_HAMMER_BOSS_DAMAGE_UP, eHeroEffect.SKILL_HAMMER_ENEMY_DAMAGE_UP);

    public static readonly SkillFamily Gatling = new(
        eHeroEffect.SKILL_GATLING_ATK_POWER_RATE_UP, eHeroEffect.SKILL_GATLING_BOSS_DAMAGE_UP, eHeroEffect.SKILL_GATLING_ENEMY_DAMAGE_UP,
        eMissionType.USE_GATLING_SKILL);

    public static readonly SkillFamily Spear = new(
        eHeroEffect.SKILL_SPEAR_ATK_POWER_RATE_UP, eHeroEffect.SKILL_SPEAR_BOSS_DAMAGE_UP, eHeroEffect.SKILL_SPEAR_ENEMY_DAMAGE_UP,
        eMissionType.USE_SPEAR_SKILL);

    public static readonly SkillFamily CrossBow = new(
        eHeroEffect.SKILL_CROSSBOW_ATK_POWER_RATE_UP, eHeroEffect.SKILL_CROSSBOW_BOSS_DAMAGE_UP, eHeroEffect.SKILL_CROSSBOW_ENEMY_DAMAGE_UP);

    public static readonly SkillFamily Shan = new(
        eHeroEffect.SKILL_SHAN_ATK_POWER_RATE_UP, eHeroEffect.SKILL_SHAN_BOSS_DAMAGE_UP, eHeroEffect.SKILL_SHAN_ENEMY_DAMAGE_UP,
        eMissionType.USE_SHAN_SKILL);

    /// <summary>Costume skills of all weapon types.</summary>
    public static readonly SkillFamily Special = new(eHeroEffect.SPECIAL_SKILL_ATK_RATE_UP);
}
