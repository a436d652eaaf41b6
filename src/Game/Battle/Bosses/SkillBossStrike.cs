using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>A boss's heavy blow. While he draws back, the ground shows where it will land.</summary>
public abstract class SkillBossStrike(eAnimKey motion) : SkillBase
{
    protected const float EffectTime = 3;

    /// <summary>The middle of the blow, as things stand now.</summary>
    protected abstract Vector3 Center { get; }

    public override GameTask Play()
    {
        ResetSubParams();
        _ = base.Play();
        string name = motion.ToEnumString();
        unit.Anim!.PlaySkill(name, false, 1);
        parameter.AoeModel.DrawArea(Center, Ground.Direction(Center, unit.LastTargetPos), unit.Anim.TimeToHit(name));
        return GameTask.Done;
    }
}
