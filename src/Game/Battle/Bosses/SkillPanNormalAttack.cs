/*
 * Play resets the counter, so the first HitTarget of an attack fires from the left anchor and each
 * later one from the right, until the next Play.
 */
namespace Thornvale.Game.Battle.Bosses;

/// <summary>Pan throws with one hand, then with the other.</summary>
public sealed class SkillPanNormalAttack() : SkillBossShot(ePoolFXType.FX_Pan_Projectile)
{
    int _shootCount;

    public override GameTask Play()
    {
        _shootCount = 0;
        return base.Play();
    }

    public override GameTask HitTarget()
    {
        var pan = (BossPan)unit;
        CreateProjectile((_shootCount++ == 0 ? pan.TrProjectileLeft : pan.TrProjectileRight).WorldPosition);
        return GameTask.Done;
    }
}
