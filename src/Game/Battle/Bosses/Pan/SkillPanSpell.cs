using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>The base of Pan's active skills: a cast with locked facing, then a short recovery.</summary>
/// <param name="castTime">In seconds.</param>
public abstract class SkillPanSpell(eAnimKey motion, float castTime) : SkillBase
{
    const float RestTime = 1;

    public override async GameTask Play()
    {
        ResetSubParams();
        _ = base.Play();
        var use = ThisUse;
        Hold();
        unit.Anim!.PlaySkill(motion.ToEnumString(), false, 1);
        if (!await use.Seconds(castTime)) return;
        Stand();
        await ReleaseAfter(use, RestTime);
    }
}
