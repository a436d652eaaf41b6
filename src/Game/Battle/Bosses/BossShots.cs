/*
 * Defines the normal shots of several bosses. Each class passes its projectile to SkillBossShot,
 * whose constructor stores it beside the shared animation key; aiming and shooting are inherited
 * from SkillEnemyProjectile.
 */
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Bosses;

// The bosses' normal shots, which differ only in their projectile.

public abstract class SkillBossShot : SkillEnemyProjectile
{
    /// <summary>
    /// All these shots play Attack_1, so a figure that uses one needs that animation.
    /// </summary>
    protected SkillBossShot(ePoolFXType shot) => (fxType, animKey) = (shot, nameof(eAnimKey.Attack_1));
}

public sealed class SkillPelicanNormalAttack() : SkillBossShot(ePoolFXType.FX_Pelican_Projectile_NormalAttack1);

public sealed class SkillArmadilloNormalAttack() : SkillBossShot(ePoolFXType.FX_Armadillo_Projectile_NormalAttack);

public sealed class SkillWhiteOwlNormalAttack() : SkillBossShot(ePoolFXType.FX_WhiteOwl_Projectile_NormalAttack1);

public sealed class SkillRedGeckoNormalAttack() : SkillBossShot(ePoolFXType.FX_RedGecko_Projectile_NormalAttack1);
