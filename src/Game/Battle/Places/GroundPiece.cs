namespace Thornvale.Game.Battle.Places;

/// <summary>The ground, seen from above. Where the drawing ends toward the viewer, it goes on mirrored.</summary>
public sealed class GroundPiece : PlacePiece
{
    static readonly Vector4 Whole = new(0, 0, 1, 1);

    /// <summary>How far beyond the middle its far edge lies, in units of the drawing.</summary>
    public const float FarEdge = 690;

    protected override void Draw(DrawList list, Camera camera)
    {
        var size = Picture.Size;
        float middle = Object.WorldPosition.X, half = size.X / 2 * UnitSize, near = FarEdge - size.Y;
        var flat = Matrix4x4.CreateScale(UnitSize) * Matrix4x4.CreateFromQuaternion(Turn.FromAngles(90, 0, 0)) * Object.World;
        Draw(list, flat, new Vector2(-size.X / 2, near), new Vector2(size.X / 2, FarEdge), Whole, middle - half, middle + half);
        Draw(list, flat, new Vector2(-size.X / 2, near), new Vector2(size.X / 2, near - size.Y), Whole, middle - half, middle + half);
    }
}
