/*
 * Warns of a blast around Pan and strikes it in HitTarget. Play draws the warning and leaves the
 * motion, hold and recovery to SkillPanSpell.
 */
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>Pan's blast: a marked area around the boss.</summary>
public sealed class SkillPanActive11 : SkillPanSpell
{
    const float WarningTime = 1.5f, EffectTime = 3;

    public SkillPanActive11() : base(eAnimKey.Attack_2, castTime: 2) => IsWaitUntilAnimEnd = false;

    public override GameTask Play()
    {
        // Drawn before the cast starts and shown for 1.5 s of its 2 s.
        parameter.AoeModel.DrawArea(unit.Position, Vector3.Zero, WarningTime);
        return base.Play();
    }

    public override GameTask HitTarget()
    {
        var place = ((BossPan)unit).TrFxBottom.WorldPosition;
        SkillFx.Show(ePoolFXType.FX_Pan_Active1_Attack, place, EffectTime);
        // The area is laid at ground height, Y 0, while the effect keeps the height of the boss's
        // root.
        MakeAttackArea(place with { Y = 0 });
        SoundManager.PlaySFX(SFX.sfx_common_explosion_4);
        CameraManager.VibrateCamera(eCameraVibrate.STRONG);
        CameraManager.FlashEffect();
        return GameTask.Done;
    }
}
