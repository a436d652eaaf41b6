/*
 * Applies a clip's camera settings once, when the clip starts. CameraClip first looks up its
 * targets by name in the playing scene and stores them in that play's copy of the settings; the
 * mixer then passes them to the shared follower and CameraManager. Nothing is undone at the end of
 * a clip, so a setting lasts until something else changes it.
 */
using Thornvale.Engine.Timelines;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Modes;

/// <summary>Directs the battle camera.</summary>
public sealed class CameraTrack : CustomTrack<CameraClip, CameraMixerBehaviour>;

public sealed class CameraClip : CustomClip<CameraBehaviour>
{
    /// <summary>Names of scene objects.</summary>
    public string? targetOption, targetSecondOption;

    protected override object Start(TimelinePlayer player)
    {
        var shot = (CameraBehaviour)base.Start(player);
        // The lookup is done at each start and fills the copy, so the template never holds objects
        // of a scene.
        if (targetOption is not null) shot.SetTargetOption(player.Find(targetOption));
        if (targetSecondOption is not null) shot.SetTargetSecondOption(player.Find(targetSecondOption));
        return shot;
    }
}

public sealed class CameraBehaviour : CustomePlayableBehaviour
{
    public enum TargetType { HERO = 0, ACTOR = 1 }

    /// <summary>
    /// A value below counts only if its flag is set: an offset without isChangeOffset is ignored.
    /// </summary>
    public bool isUpdatePositionImmediately, isChangeTarget, isChangeOffset, isChangeFollowType, isChangeRotation, isShowFlashOn, isShakeOn;
    public TargetType targetType = TargetType.ACTOR;
    public Vector3 offset;
    public eCameraSmooth followType = eCameraSmooth.ORIGIN;
    public float rotationX = CameraManager.DEFAULT_CAM_ROTATION_X;
    public eCameraVibrate shakeType = eCameraVibrate.NORMAL;

    SceneObject? first, second;

    public SceneObject? GetTargetOption() => first;
    public SceneObject? GetTargetSecondOption() => second;
    public void SetTargetOption(SceneObject? target) => first = target;
    public void SetTargetSecondOption(SceneObject? target) => second = target;
}

public sealed class CameraMixerBehaviour : CustomMixerBehaviour<Component>
{
    protected override void OnClipStart(CustomePlayableBehaviour clip)
    {
        var shot = (CameraBehaviour)clip;
        var follower = CameraManager.Follower;
        if (shot.isChangeTarget) Follow(shot, follower);
        if (shot.isChangeOffset) follower.SetOffset(shot.offset);
        if (shot.isChangeFollowType) CameraManager.SetSmooth(shot.followType);
        if (shot.isChangeRotation) CameraManager.ChangeMainCamRotationX(shot.rotationX);
        // Must follow the changes above, so that the camera jumps to the new target and offset and
        // not to the old ones.
        if (shot.isUpdatePositionImmediately) follower.UpdatePos(isSmooth: false);
        if (shot.isShowFlashOn) CameraManager.FlashEffect();
        if (shot.isShakeOn) CameraManager.VibrateCamera(shot.shakeType);
    }

    static void Follow(CameraBehaviour shot, CameraFollower follower)
    {
        // The hero comes from InGameManager, and the clip's named targets are ignored.
        if (shot.targetType == CameraBehaviour.TargetType.HERO)
        {
            follower.SetTarget(InGameManager.Hero!.trUnit);
            return;
        }
        // Fails both when no target was named and when the name was not found. A missing second
        // target is simply left out.
        follower.SetTarget(shot.GetTargetOption() ?? throw new InvalidOperationException("A camera clip's target is not in the scene."));
        if (shot.GetTargetSecondOption() is { } second) follower.AddTarget(second);
    }
}
