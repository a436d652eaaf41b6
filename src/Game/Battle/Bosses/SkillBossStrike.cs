using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>A boss's heavy attack: it plays a motion, whose hit event calls <see cref="SkillBase.Attack"/>.</summary>
public abstract class SkillBossStrike(eAnimKey motion) : SkillBase
{
    protected const float EffectTime = 3;

    public override GameTask Play()
    {
        ResetSubParams();
        _ = base.Play();
        unit.Anim!.PlaySkill(motion.ToEnumString(), false, 1);
        return GameTask.Done;
    }
}
