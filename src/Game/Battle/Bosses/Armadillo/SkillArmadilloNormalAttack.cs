/*
 * Hands SkillBossShot the armadillo's projectile; the inherited code does the rest.
 */
namespace Thornvale.Game.Battle.Bosses;

public sealed class SkillArmadilloNormalAttack() : SkillBossShot(ePoolFXType.FX_Armadillo_Projectile_NormalAttack);
