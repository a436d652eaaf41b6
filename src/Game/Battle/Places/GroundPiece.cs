namespace Thornvale.Game.Battle.Places;

/// <summary>A picture that lies flat on the ground, with the middle of its far edge at the object's position.</summary>
public sealed class GroundPiece : PlacePiece
{
    /// <summary>In drawing units: more than the camera shows from the near wall at its greatest distance.</summary>
    const float Extension = 1500;

    static readonly Area LastRow = new(0, .003f, 1, .004f);

    static readonly Matrix4x4 Flat =
        Matrix4x4.CreateScale(BGTemplates.UnitSize) * Matrix4x4.CreateFromQuaternion(Turn.FromAngles(90, 0, 0));

    /// <summary>Continues its last row toward the viewer.</summary>
    public bool IsExtended { get; set; }

    protected override void Draw(DrawList list, Camera camera)
    {
        var size = Picture.Size;
        float middle = Object.WorldPosition.X, half = size.X / 2;
        float left = middle - half * UnitSize, right = middle + half * UnitSize;
        var space = Flat * Object.World;
        // The extension overlaps the picture, so that no gap shows between them.
        if (IsExtended) Draw(list, space, new Area(-half, -size.Y - Extension, half, 4 - size.Y), LastRow, left, right);
        Draw(list, space, new Area(-half, -size.Y, half, 0), Area.Whole, left, right);
    }
}
