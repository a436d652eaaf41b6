using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Skills;

/// <summary>The base of the hero's melee normal attacks: on the "hit" event, one area from him toward each of the nearest targets.</summary>
public abstract class MeleeNormalAttack(eAnimKey motion) : SkillBase
{
    /// <summary>A factor on the range, so that a target that has stepped back since the wind-up is still hit.</summary>
    const float Reach = 2;

    public override GameTask Play()
    {
        ResetSubParams();
        _ = base.Play();
        unit.Anim?.PlayAttack(motion.ToEnumString(), false, 1);
        return GameTask.Done;
    }

    public override GameTask Attack()
    {
        using var targets = FindNearest(parameter.Range * Reach);
        foreach (var target in targets) MakeAttackArea(unit.Position, Ground.Direction(unit.Position, target.Position));
        return GameTask.Done;
    }
}
