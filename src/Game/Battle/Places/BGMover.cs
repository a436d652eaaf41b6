namespace Thornvale.Game.Battle.Places;

/// <summary>Moves a decoration, such as a cloud, to the right at constant speed.</summary>
public sealed class BGMover : Component
{
    const float LongestStep = 1;

    /// <summary>World units per second.</summary>
    public float moveSpeed { get; set; }

    /// <summary>This far to the right of the parent's middle it goes on from as far to the left.</summary>
    public float Reach { get; set; } = float.PositiveInfinity;

    protected override void Update()
    {
        float step = MathF.Min(moveSpeed * Time.Delta, LongestStep);
        Object.Position += new Vector3(Object.Position.X + step > Reach ? step - 2 * Reach : step, 0, 0);
    }
}
