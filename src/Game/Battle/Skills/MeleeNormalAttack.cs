using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Skills;

/// <summary>A plain blow of the hero: when it lands, an area goes out from him toward each of the nearest.</summary>
public abstract class MeleeNormalAttack(eAnimKey motion) : SkillBase
{
    /// <summary>Times the range: who has stepped back since the blow began is still meant.</summary>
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
