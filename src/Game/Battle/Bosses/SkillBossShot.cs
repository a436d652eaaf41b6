using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>A boss's normal attack that differs from the others' only in its projectile.</summary>
public abstract class SkillBossShot : SkillEnemyProjectile
{
    protected SkillBossShot(ePoolFXType shot) => (fxType, animKey) = (shot, nameof(eAnimKey.Attack_1));
}
