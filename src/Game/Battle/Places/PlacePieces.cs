namespace Thornvale.Game.Battle.Places;

/// <summary>
/// A piece of a place's scenery. It ends where its place ends; where a place begins, it comes in softly.
/// </summary>
public abstract class PlacePiece : Visual
{
    const int Steps = 10;

    /// <summary>A black-out leaves a hint of the place.</summary>
    const float Darkest = .86f;

    public Picture Picture { get; set; } = null!;

    /// <summary>World units for one of the drawing.</summary>
    public float UnitSize { get; set; } = BGTemplates.UnitSize;

    BGModel? place;

    protected BGModel Place => place ??= Object.GetInParents<BGModel>()!;

    /// <summary>The fight may darken its place, never those who fight in it: all of the place, or what lies behind them.</summary>
    private protected Paint PaintOf(float alpha)
    {
        var dark = BGManager.BlackOutFrontColor;
        if (SortingLayer < SortingLayers.Shadow && BGManager.BlackOutBackColor is var behind && behind.A > dark.A) dark = behind;
        return new Paint(Color.Mix(Color.White, dark, dark.A * Darkest).WithAlpha(alpha));
    }

    /// <summary>Draws the picture over a rectangle whose left and right edges lie at these places of the world.</summary>
    private protected void Draw(DrawList list, in Matrix4x4 space, Vector2 min, Vector2 max, Vector4 part, float left, float right)
    {
        var seen = Place.Seen;
        if (left >= seen.To || right <= seen.From) return;
        float from = MathF.Max(left, seen.From), to = MathF.Min(right, seen.To), soft = MathF.Min(to, seen.From + Stretch.Blend);
        if (soft > from)
        {
            float step = (soft - from) / Steps;
            for (int i = 0; i < Steps; i++, from += step) Cut(list, space, from, from + step, (from + step / 2 - seen.From) / Stretch.Blend);
        }
        if (to > from) Cut(list, space, from, to, 1);

        void Cut(DrawList list, in Matrix4x4 space, float a, float b, float alpha)
        {
            float wide = right - left, first = (a - left) / wide, last = (b - left) / wide;
            list.DrawPart(Picture, space, min with { X = min.X + (max.X - min.X) * first }, max with { X = min.X + (max.X - min.X) * last },
                new Vector4(part.X + (part.Z - part.X) * first, part.Y, part.X + (part.Z - part.X) * last, part.W), PaintOf(alpha));
        }
    }
}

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

/// <summary>A range of woods or hills that stands upright, or the sky, which goes on above and behind them.</summary>
public sealed class RangePiece : PlacePiece
{
    static readonly Vector4 Whole = new(0, 0, 1, 1), TopRow = new(0, .99f, 1, 1), BottomRow = new(0, 0, 1, .01f);

    /// <summary>How far its foot hangs below the place where it stands, in units of the drawing.</summary>
    public float Below { get; set; }

    /// <summary>So much more of its uppermost and its lowest colours, in units of the drawing.</summary>
    public float Beyond { get; set; }

    protected override void Draw(DrawList list, Camera camera)
    {
        var size = Picture.Size;
        float middle = Object.WorldPosition.X, half = size.X / 2 * UnitSize;
        var space = Matrix4x4.CreateScale(UnitSize) * Facing.Turn(Object.World, camera);
        Vector2 min = new(-size.X / 2, -Below), max = new(size.X / 2, size.Y - Below);
        Draw(list, space, min, max, Whole, middle - half, middle + half);
        if (Beyond <= 0) return;
        Draw(list, space, min with { Y = max.Y }, max with { Y = max.Y + Beyond }, TopRow, middle - half, middle + half);
        Draw(list, space, min with { Y = min.Y - Beyond / 4 }, max with { Y = min.Y }, BottomRow, middle - half, middle + half);
    }
}

/// <summary>Something that stands in the place: a tree, a bush, with its shadow and its light.</summary>
public sealed class PropPiece : PlacePiece
{

    protected override void Draw(DrawList list, Camera camera)
    {
        if (!Place.Seen.Has(Object.WorldPosition.X)) return;
        list.Draw(Picture, Matrix4x4.CreateScale(UnitSize) * Facing.Turn(Object.World, camera), PaintOf(1));
    }
}

/// <summary>Light over the view, and leaves near the eye: they stay where they are on the screen.</summary>
public sealed class ViewPiece : PlacePiece
{
    static readonly Matrix4x4 ViewSpace = Matrix4x4.CreateOrthographicOffCenterLeftHanded(0, Scenery.ViewSize.X, 0, Scenery.ViewSize.Y, -1, 1);

    /// <summary>From the upper left of the view; all of the view for the light.</summary>
    public Vector2? Foot { get; set; }

    public float Size { get; set; } = 1;
    public bool Hangs { get; set; }

    protected override void Draw(DrawList list, Camera camera)
    {
        float share = Share(camera.Object.WorldPosition.X);
        if (share <= 0) return;
        var (min, size) = (Vector2.Zero, Scenery.ViewSize);
        if (Foot is { } foot)
        {
            size = Picture.Size * Size;
            min = new Vector2(foot.X - size.X / 2, Scenery.ViewSize.Y - foot.Y - (Hangs ? size.Y : 0));
        }
        var before = list.Projection;
        list.Projection = ViewSpace;
        list.Draw(Picture, Matrix4x4.Identity, min, min + size, PaintOf(share) with { Glow = Foot is null ? 1 : 0 });
        list.Projection = before;
    }

    /// <summary>One place's light gives way to the next one's while the eye passes from one to the other.</summary>
    float Share(float eye)
    {
        const float way = 8;
        var seen = Place.Seen;
        return Math.Clamp(MathF.Min((eye - seen.From) / way, (seen.To - eye) / way) + .5f, 0, 1);
    }
}
