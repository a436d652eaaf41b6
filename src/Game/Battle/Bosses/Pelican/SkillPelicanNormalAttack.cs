/*
 * Fires the shared boss shot with the pelican's own projectile effect.
 */
namespace Thornvale.Game.Battle.Bosses;

public sealed class SkillPelicanNormalAttack() : SkillBossShot(ePoolFXType.FX_Pelican_Projectile_NormalAttack1);
