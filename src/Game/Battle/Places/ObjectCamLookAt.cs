using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Places;

/// <summary>Leans as the camera looks down, so that its whole face is seen.</summary>
public sealed class ObjectCamLookAt : Component
{
    public void UpdateState() => UpdateRotation();

    public void UpdateRotation() => Object.Angles = Object.Angles with { X = CameraManager.RotationX };

    protected override void Enabled()
    {
        UpdateState();
        LookAtObjectController.AddToList(this);
    }

    protected override void Disabled() => LookAtObjectController.RemoveFromList(this);
}
