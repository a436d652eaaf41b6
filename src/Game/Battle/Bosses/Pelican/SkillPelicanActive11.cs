/*
 * Makes one blast for each target found, yet each at the boss's own Center, so the targets decide
 * how often the area strikes and not where.
 */
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>The pelican's blast, centred on its projectile anchor.</summary>
public sealed class SkillPelicanActive11() : SkillBossStrike(eAnimKey.Attack_2)
{
    const float FarReach = 100, WaveTime = 5;

    Vector3 Center => unit.ProjectileAnchor!.WorldPosition with { Y = 0 };

    public override GameTask Attack()
    {
        // The added reach lets distant targets count too. With none found, only the camera shakes.
        using var targets = FindNearest(parameter.Range + FarReach);
        for (int i = 0; i < targets.Count; i++)
        {
            SkillFx.Show(ePoolFXType.FX_Pelican_Active11, Center, WaveTime);
            MakeAttackArea(Center);
        }
        CameraManager.VibrateCamera(eCameraVibrate.NORMAL);
        return GameTask.Done;
    }
}
