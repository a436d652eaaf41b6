/*
 * Play picks the nearest target and starts the motion; HitTarget later fires the whole ring from
 * above the owl. The target list carries the choice from one to the other, so Play must come
 * first.
 */
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>The owl's ring of projectiles, evenly spaced, with one aimed at the nearest target.</summary>
public sealed class SkillWhiteOwlActive11 : SkillProjectile
{
    /// <summary>Projectiles start at chest height.</summary>
    static readonly Vector3 Lift = Vector3.UnitY;

    public SkillWhiteOwlActive11() => fxType = ePoolFXType.FX_WhiteOwl_Projectile_Active11;

    public override GameTask Play()
    {
        _ = base.Play();
        using var nearest = BattleUnitFinder.FindNearTargetListInRange(unit, 1, parameter.Range, eFindType.NEAR, false);
        listOffsetTargets.Clear();
        // Copied into the skill's own list because the search result is disposed when Play
        // returns, before the shots are made.
        listOffsetTargets.AddRange(nearest);
        unit.Anim!.PlaySkill(nameof(eAnimKey.Attack_2), false, 1);
        return GameTask.Done;
    }

    public override GameTask HitTarget()
    {
        CreateProjectile(unit.Position + Lift);
        return GameTask.Done;
    }

    public override void CreateProjectile(Vector3 shotAnchorPos)
    {
        listShootingProjectile.Clear();
        // Without exactly one target there is no direction to aim the ring, so nothing is fired.
        if (listOffsetTargets is not [var target]) return;
        for (int i = 0; i < parameter.TargetCount; i++)
        {
            var shot = FXManager.PoolSpawnFx(fxType);
            shot.WorldPosition = shotAnchorPos;
            listShootingProjectile.Add(shot);
            var feather = shot.GetOrAdd<ProjectileBase>();
            // TargetCount is the number of projectiles here, not of targets: with 8, the angles
            // are 0, 45, 90 and so on to 315.
            feather.SetFixedAngle(360f / parameter.TargetCount * i);
            feather.Shoot(unit, target, this, Ground.Direction(Object.WorldPosition, target.Position));
        }
    }
}
