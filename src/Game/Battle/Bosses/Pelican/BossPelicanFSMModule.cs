using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>Moves only during the airborne part of the move animation, and shakes the camera at each landing.</summary>
public sealed class BossPelicanFSMModule : EnemyFSMModule
{
    /// <summary>Fractions of the move animation.</summary>
    const float MOVE_START_PROGRESS = .25f, MOVE_END_PROGRESS = .6f, Landed = .7f;

    const float Pace = 3;

    bool _isShake;

    public override float GetDefaultMoveSpeed() => base.GetDefaultMoveSpeed() * Pace;

    public override void Move(Vector3 velocity)
    {
        float progress = unit.Anim!.GetProgress();
        if (progress is > MOVE_START_PROGRESS and < MOVE_END_PROGRESS) base.Move(velocity);
        if (progress > Landed && !_isShake) CameraManager.VibrateCamera(eCameraVibrate.WEAK);
        _isShake = progress > Landed;
    }

    protected override void EnterMoveState() => _isShake = false;
}
