using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Skills;

/// <summary>The base of the hero's ranged normal attacks, which fire on the motion's "hit" event.</summary>
public abstract class RangedNormalAttack(eAnimKey motion) : SkillProjectile
{
    public override GameTask Play()
    {
        _ = base.Play();
        // Aim now, so that the muzzle points at the target by the time of the shot.
        Aim(AimPoint, eShotAnchorType.SMOOTH);
        unit.Anim?.PlayAttack(motion.ToEnumString(), false, 1);
        return GameTask.Done;
    }

    /// <summary>Fires from the muzzle at each of the nearest targets, regardless of facing.</summary>
    /// <returns>The number of projectiles fired.</returns>
    protected int FireAtNearest()
    {
        Aim(AimPoint, eShotAnchorType.SMOOTH);
        using var targets = FindNearest(parameter.Range);
        foreach (var target in targets) FireAt(target);
        return targets.Count;
    }
}
