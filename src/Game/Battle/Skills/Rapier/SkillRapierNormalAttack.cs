/*
 * Adds a timed slash effect to the melee normal attack. Play starts the base attack without
 * awaiting it, waits for the slash and shows the effect on the side the hero faces; the sealed
 * classes supply the motion, delay and effect.
 */
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Skills.Rapier;

/// <param name="slashAt">Seconds from the start of the motion to the slash effect.</param>
public abstract class RapierNormalAttack(eAnimKey motion, float slashAt, ePoolFXType slash) : MeleeNormalAttack(motion)
{
    const float Ahead = .7f;

    public override async GameTask Play()
    {
        _ = base.Play();
        var view = unit.Anim!;
        // The delay is in motion time, so it shrinks as the animation speeds up: .2 at a time
        // scale of 2 waits .1 seconds.
        if (!await ThisUse.Seconds(slashAt / view.GetTimeScale())) return;
        SkillFx.Show(slash, unit.Position + view.Mirrored(new Vector3(Ahead, 0, 0)), 2).Scale = view.FlipScale;
    }
}

/// <summary>The lunge.</summary>
public sealed class SkillRapierNormalAttack : RapierNormalAttack
{
    public SkillRapierNormalAttack() : base(eAnimKey.Attack_1, .2f, ePoolFXType.FX_Rapier_NormalAttack) => Probability = 5500;
}

/// <summary>The cut from below.</summary>
public sealed class SkillRapierNormalAttack2() : RapierNormalAttack(eAnimKey.Attack_2, .05f, ePoolFXType.FX_Rapier_NormalAttack2);
