using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Skills;

/// <summary>
/// The base of skills that shoot. The motion's "hit" event fires one projectile per target, and each projectile makes the skill's
/// attack area where it hits.
/// </summary>
public class SkillProjectile : SkillBase
{
    /// <summary>Seconds after which a projectile that is still flying is removed.</summary>
    protected const float ShotTime = 10;

    protected readonly List<UnitBase> listOffsetTargets = [];
    protected readonly List<SceneObject> listShootingProjectile = [];

    public enum eDetectType
    {
        /// <summary>Targets are chosen when the projectiles are fired.</summary>
        AFTER = 0,

        /// <summary>Targets are chosen when the motion starts.</summary>
        BEFORE = 1,
    }

    /// <summary>The projectiles of the last volley, including landed ones; follow-ups use their positions.</summary>
    public IReadOnlyList<SceneObject> ListShootingProjectile => listShootingProjectile;

    // Set by subclasses.
    public ePoolFXType fxType { get; protected internal set; }
    protected eDetectType targetDetectType { get; init; }

    /// <summary>The owner's facing when the skill was played.</summary>
    protected bool prevUnitFlip { get; private set; }

    public override GameTask Play()
    {
        _ = base.Play();
        prevUnitFlip = unit.Anim is { Flip: true };
        if (targetDetectType == eDetectType.BEFORE) FindOffsetTargets();
        return GameTask.Done;
    }

    public override GameTask HitTarget()
    {
        CreateProjectile(unit.ProjectileAnchor?.WorldPosition ?? Object.WorldPosition + new Vector3(unit.Anim is { Flip: true } ? -1 : 1, 1, 0));
        return GameTask.Done;
    }

    public virtual void CreateProjectile(Vector3 shotAnchorPos)
    {
        listShootingProjectile.Clear();
        if (targetDetectType == eDetectType.AFTER) FindOffsetTargets();
        foreach (var chosen in listOffsetTargets)
        {
            if (AliveOrNext(chosen) is not { } target) continue;
            listShootingProjectile.Add(Shoot(shotAnchorPos, target, Ground.Direction(shotAnchorPos, target.Position)).Object);
        }
    }

    /// <summary>Replaces a dead target by the nearest unit that is not targeted yet.</summary>
    protected UnitBase? AliveOrNext(UnitBase chosen)
    {
        if (chosen is { Death: false } && chosen != null) return chosen;
        var next = BattleUnitFinder.FindNearTarget(unit, unit.Position, listOffsetTargets);
        return next is not null && BattleUnitFinder.EdgeDistance(unit.Position, next) <= parameter.Range ? next : null;
    }

    protected ProjectileBase Shoot(Vector3 from, UnitBase target, Vector3 direction, float removeTime = -1)
    {
        var shot = FXManager.PoolSpawnFx(fxType, removeTime);
        shot.WorldPosition = from;
        var projectile = shot.GetOrAdd<ProjectileBase>();
        projectile.Shoot(unit, target, this, direction);
        return projectile;
    }

    /// <summary>Fires from the muzzle of the hero's weapon.</summary>
    protected void FireAt(UnitBase target) => Shoot(Muzzle, target, Ground.Direction(Object.WorldPosition, target.Position), ShotTime);

    protected void FindOffsetTargets() => FindOffsetTargets(parameter.Range, eFindType.HEMISPHERE_DIRECTION, false);

    protected void FindOffsetTargets(float range, eFindType findType, bool canOverride)
    {
        using var found = BattleUnitFinder.FindNearTargetListInRange(unit, parameter.TargetCount, range, findType, canOverride);
        listOffsetTargets.Clear();
        listOffsetTargets.AddRange(found);
    }
}
