namespace Thornvale.Game.Battle.Places;

/// <summary>A picture that is fixed to the view: the light, or foreground leaves.</summary>
public sealed class ViewPiece : PlacePiece
{
    static readonly Matrix4x4 ViewSpace = Matrix4x4.CreateOrthographicOffCenterLeftHanded(0, Rendering.ViewSize.X, 0, Rendering.ViewSize.Y, -1,
        1);

    /// <summary>Its anchor from the upper left of the view; null to cover the whole view.</summary>
    public Vector2? Foot { get; set; }

    public float Size { get; set; } = 1;
    public bool Hangs { get; set; }

    protected override void Draw(DrawList list, Camera camera)
    {
        float share = Share(camera.Object.WorldPosition.X);
        if (share <= 0) return;
        var (min, size) = (Vector2.Zero, Rendering.ViewSize);
        if (Foot is { } foot)
        {
            size = Picture.Size * Size;
            min = new Vector2(foot.X - size.X / 2, Rendering.ViewSize.Y - foot.Y - (Hangs ? size.Y : 0));
        }
        // Shifted with the camera's picture, or its brightest part would lie on the fight above an open page. Plants that stand at the lower
        // edge are cut off there, and stay.
        if (Foot is null || Hangs) min.Y += MathF.Max(0, camera.Shift.Y);
        var before = list.Projection;
        list.Projection = ViewSpace;
        list.Draw(Picture, Matrix4x4.Identity, new Area(min, min + size), PaintOf(share) with { Glow = Foot is null ? 1 : 0 });
        list.Projection = before;
    }

    /// <summary>Cross-fades between two backgrounds as the camera passes their border.</summary>
    float Share(float eye)
    {
        const float way = 8;
        var seen = Place.Seen;
        return Math.Clamp(MathF.Min((eye - seen.From) / way, (seen.To - eye) / way) + .5f, 0, 1);
    }
}
