/*
 * Supplies only the projectile; SkillBossShot sets the Attack_1 motion.
 */
namespace Thornvale.Game.Battle.Bosses;

public sealed class SkillWhiteOwlNormalAttack() : SkillBossShot(ePoolFXType.FX_WhiteOwl_Projectile_NormalAttack1);
