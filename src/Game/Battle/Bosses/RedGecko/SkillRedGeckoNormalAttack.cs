/*
 * Fires the shared boss shot with the gecko's own projectile effect.
 */
namespace Thornvale.Game.Battle.Bosses;

public sealed class SkillRedGeckoNormalAttack() : SkillBossShot(ePoolFXType.FX_RedGecko_Projectile_NormalAttack1);
