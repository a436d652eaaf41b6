namespace Thornvale.Game.Battle.Places;

/// <summary>An upright strip: woods, hills or the sky.</summary>
public sealed class RangePiece : PlacePiece
{
    static readonly Area TopRow = new(0, .99f, 1, 1), BottomRow = new(0, 0, 1, .01f);

    /// <summary>How far it extends below its position, in drawing units.</summary>
    public float Below { get; set; }

    /// <summary>How far its top row is extended upward, in drawing units; the bottom row gets a quarter of it.</summary>
    public float Beyond { get; set; }

    protected override void Draw(DrawList list, Camera camera)
    {
        var size = Picture.Size;
        float middle = Object.WorldPosition.X, half = size.X / 2 * UnitSize;
        // Only tilted: if each tile turned sideways with the camera, the strip would gape between them.
        float tilt = MathF.Asin(-Vector3.TransformNormal(Vector3.UnitZ, camera.Object.World).Y);
        var space = Matrix4x4.CreateScale(UnitSize) * Matrix4x4.CreateRotationX(tilt) * Matrix4x4.CreateTranslation(Object.WorldPosition);
        float side = size.X / 2, top = size.Y - Below;
        Draw(list, space, new Area(-side, -Below, side, top), Area.Whole, middle - half, middle + half);
        if (Beyond <= 0) return;
        Draw(list, space, new Area(-side, top, side, top + Beyond), TopRow, middle - half, middle + half);
        Draw(list, space, new Area(-side, -Below - Beyond / 4, side, -Below), BottomRow, middle - half, middle + half);
    }
}
