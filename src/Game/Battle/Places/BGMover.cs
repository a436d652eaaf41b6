using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Places;

/// <summary>Moves a decoration, such as a cloud, to the right at constant speed.</summary>
public sealed class BGMover : Component
{
    const float LongestStep = 1;

    /// <summary>World units per second.</summary>
    public float moveSpeed { get; set; }

    /// <summary>What the camera has left this far behind comes back as far ahead of it, and the other way round.</summary>
    public float Reach { get; set; } = float.PositiveInfinity;

    protected override void Update()
    {
        float step = MathF.Min(moveSpeed * Time.Delta, LongestStep), camera = CameraManager.Follower.Object.WorldPosition.X;
        var at = Object.WorldPosition;
        Object.WorldPosition = at with { X = camera + MathF.IEEERemainder(at.X + step - camera, 2 * Reach) };
    }
}
