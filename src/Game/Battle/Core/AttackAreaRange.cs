/*
 * While the trigger is on, each frame's search passes the units found to the base's Hit, whose
 * history keeps a MULTI area from reporting a unit again on later frames.
 */
using JetBrains.Annotations;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Core;

/// <summary>Detects units by searching a radius on the ground every frame.</summary>
[PublicAPI]
public sealed class AttackAreaRange : AttackAreaBase
{
    float radius;

    public override void Init(UnitBase unit, eAttackAreaType type, float radius)
    {
        base.Init(unit, type, radius);
        this.radius = radius;
    }

    protected override void Update()
    {
        if (!triggerOn) return;
        // The centre is put on the ground, so the projectile's height does not affect the search.
        using var targets = BattleUnitFinder.FindRangeTargets(unit, Object.WorldPosition with { Y = 0 }, radius);
        foreach (var target in targets)
        {
            if (target == null || target.Death) return;
            Hit(target);
        }
    }
}
