namespace Thornvale.Game.Battle.Places;

/// <summary>Moves a decoration, such as a cloud, to the right at constant speed.</summary>
public sealed class BGMover : Component
{
    const float LongestStep = 1;

    /// <summary>World units per second.</summary>
    public float moveSpeed { get; set; }

    protected override void Update() => Object.Position += new Vector3(MathF.Min(moveSpeed * Time.Delta, LongestStep), 0, 0);
}
