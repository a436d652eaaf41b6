using JetBrains.Annotations;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Places;

/// <summary>Copies the camera's tilt, so that a flat object faces the camera.</summary>
public sealed class ObjectCamLookAt : Component
{
    public void UpdateState() => UpdateRotation();

    public void UpdateRotation() => Tilt(CameraManager.RotationX);

    /// <summary>Does nothing: visuals are sorted by their own depth.</summary>
    [PublicAPI] public void UpdateDepth() { }

    /// <summary>For laying out a scene: takes the tilt that the camera's pivot has now, also in the middle of a turn.</summary>
    [PublicAPI] public void EditorApplyLookAt() => Tilt(CameraManager.MainCam.Object.Parent!.Angles.X);

    [PublicAPI] public void EditorDeApplyLookAt() => Tilt(0);

    protected override void Enabled()
    {
        UpdateState();
        LookAtObjectController.AddToList(this);
    }

    protected override void Disabled() => LookAtObjectController.RemoveFromList(this);

    void Tilt(float degrees) => Object.Angles = Object.Angles with { X = degrees };
}
