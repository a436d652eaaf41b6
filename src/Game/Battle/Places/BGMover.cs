namespace Thornvale.Game.Battle.Places;

/// <summary>Drifts to the right: clouds, leaves.</summary>
public sealed class BGMover : Component
{
    const float LongestStep = 1;

    /// <summary>Units a second.</summary>
    public float moveSpeed { get; set; }

    protected override void Update() => Object.Position += new Vector3(MathF.Min(moveSpeed * Time.Delta, LongestStep), 0, 0);
}
