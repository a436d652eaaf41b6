/*
 * Shows a swing effect .4 s into the motion, then strikes around each of the nearest targets with
 * a boom on each. Both effects go through Show, which turns them with the boss.
 */
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>The mandrill's normal attack: a slam at the nearest targets.</summary>
public sealed class SkillMandrillNormalAttack : SkillEnemyAttack
{
    const float SwingAt = .4f, EffectTime = 3;

    public override async GameTask Play()
    {
        _ = base.Play();
        // One unit ahead of the boss on the side he faces; left out if the use ends before
        // SwingAt.
        if (await ThisUse.Seconds(SwingAt)) Show(ePoolFXType.FX_Mandrill_NormalAttack, unit.Position + unit.Anim!.Mirrored(Vector3.UnitX));
    }

    public override GameTask Attack()
    {
        using var targets = FindNearest(parameter.Range);
        foreach (var target in targets)
        {
            MakeAttackArea(target.Position);
            Show(ePoolFXType.FX_Mandrill_NormalAttack_Boom, target.Position);
        }
        // Once for the whole attack, however many targets were hit.
        CameraManager.VibrateCamera(eCameraVibrate.NORMAL);
        return GameTask.Done;
    }

    void Show(ePoolFXType type, Vector3 place)
    {
        SkillFx.Show(type, place, EffectTime).Angles = new Vector3(0, unit.Anim!.Flip ? 180 : 0, 0);
    }
}
