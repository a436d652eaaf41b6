namespace Thornvale.Game.Battle.Bosses;

/// <summary>Pan's normal attack: the first shot leaves from the left anchor, later ones from the right.</summary>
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
