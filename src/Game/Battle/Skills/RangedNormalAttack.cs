using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Skills;

/// <summary>A plain shot of the hero: it leaves when the motion says so.</summary>
public abstract class RangedNormalAttack(eAnimKey motion) : SkillProjectile
{
    public override GameTask Play()
    {
        _ = base.Play();
        // So that the muzzle points the right way by the time of the shot.
        Aim(AimPoint, eShotAnchorType.SMOOTH);
        unit.Anim?.PlayAttack(motion.ToEnumString(), false, 1);
        return GameTask.Done;
    }

    /// <summary>For weapons with a muzzle: one shot from there for each of the nearest, whichever way they stand.</summary>
    /// <returns>How many have left.</returns>
    protected int FireAtNearest()
    {
        Aim(AimPoint, eShotAnchorType.SMOOTH);
        using var targets = FindNearest(parameter.Range);
        foreach (var target in targets) FireAt(target);
        return targets.Count;
    }
}
