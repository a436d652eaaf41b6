namespace Thornvale.Game.World;

/// <summary>A second follow point that trails one object; guardians appear at it.</summary>
public sealed class CamObjectFollower : Component
{
    SmoothDamp glide;
    Vector3 _prevTargetPosDiff;

    // Set when the scene is built.
    public SceneObject target { get; set; } = null!;
    public float smoothSpeed { get; set; } = .3f;

    public void SetSmooth(float value) => smoothSpeed = value;

    public void ForceSetPosition() => Object.WorldPosition = target.WorldPosition + _prevTargetPosDiff;

    protected override void LateUpdate()
    {
        var goal = target.WorldPosition;
        Object.WorldPosition = goal with { X = glide.Next(Object.WorldPosition.X, goal.X, smoothSpeed, Time.Delta) };
        Object.WorldRotation = target.WorldRotation;
        _prevTargetPosDiff = Object.WorldPosition - goal;
    }
}
