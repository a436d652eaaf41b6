using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.Gatling;

/// <summary>The base of gatling skills that hold the hero and fire in a fixed direction.</summary>
public abstract class GatlingBarrage() : WeaponSkill(SkillFamily.Gatling)
{
    public Vector3 direction { get; private set; }

    protected void Brace(Vector3 toward)
    {
        direction = toward;
        CameraManager.VibrateCamera(eCameraVibrate.NORMAL);
        Perform(eAnimKey.Attack_1, isLoop: true);
        Hold();
    }

    protected void BraceAtTarget()
    {
        Brace(AimDirection);
        Aim(AimPoint);
    }

    protected SceneObject ShowAtMuzzle(ePoolFXType look) => SkillFx.Show(look, Muzzle).TurnTo(direction);
}
