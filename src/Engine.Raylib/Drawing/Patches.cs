namespace Thornvale.Engine.Raylib.Drawing;

/// <summary>Collects what the changed places of the view show, so that the rest need not be drawn.</summary>
sealed class Patches
{
    readonly DrawList list = new();
    Vector2 pixels;
    bool isClipped; // to the window of the last quads. PERF: this holds for the next ones too, since each change is a draw call

    /// <param name="places">As <see cref="LastFrame.FindChanges"/> returned them for this frame.</param>
    /// <param name="view">The size of the game's view in pixels.</param>
    /// <param name="background">Shown where nothing is drawn.</param>
    public DrawList Collect(IReadOnlyList<Camera> cameras, LastFrame frame, IReadOnlyList<Area> places, Vector2 view, Color background)
    {
        pixels = view;
        list.Clear();
        list.Pixels = view;
        for (int i = 0; i < places.Count; i++) Add(cameras, frame.Areas, places[i], background);
        list.Close();
        return list;
    }

    /// <summary>Adds the quads that touch a place, from the topmost one that hides all below it.</summary>
    void Add(IReadOnlyList<Camera> cameras, ReadOnlySpan<Area> areas, in Area place, Color background)
    {
        float depth = float.MaxValue;
        if (FindCover(cameras, place) is { } cover)
        {
            depth = cover.A.Position.Z;
            Add(cover.Page, [cover.A, cover.B, cover.C, cover.D], place);
            EndClip();
        }
        else list.Fill(Matrix4x4.Identity, InClipSpace(place), new Paint(background));

        int first = 0; // quad of the list
        for (int i = 0; i < cameras.Count; i++)
        {
            var source = cameras[i].List;
            for (int j = 0; j < source.Batches.Count; j++)
            {
                var batch = source.Batches[j];
                var window = batch.Clip is { } clip ? place.Intersect(Renderer.PixelsOf(clip, pixels)) : place;
                if (window.IsEmpty) continue;
                for (int quad = batch.FirstQuad; quad < batch.FirstQuad + batch.QuadCount; quad++)
                {
                    if (!areas[first + quad].Overlaps(window)) continue;
                    var corners = source.Vertices.Slice(quad * 4, 4);
                    // A ground that reaches behind the camera has a negative W there.
                    bool isHidden = corners[0].Position.Z / corners[0].Position.W > depth;
                    if (!isHidden) Add(batch.Page, corners, window);
                }
                EndClip();
            }
            first += source.QuadCount;
        }
    }

    /// <summary>The topmost opaque part that covers a place.</summary>
    SolidQuad? FindCover(IReadOnlyList<Camera> cameras, in Area place)
    {
        for (int i = 0; i < cameras.Count; i++)
            if (!cameras[i].List.HasDepth) return null;
        // The middles of the outermost pixels count, and rounding must not leave one out.
        var (min, max) = InClipSpace(place.Grown(new Vector2(-.4f)));
        for (int i = cameras.Count - 1; i >= 0; i--)
        {
            var solids = cameras[i].List.Solids;
            for (int j = solids.Count - 1; j >= 0; j--)
            {
                var solid = solids[j];
                Vector4 a = solid.A.Position, b = solid.B.Position, c = solid.C.Position, d = solid.D.Position;
                if (a.X <= min.X && a.Y <= min.Y && b.X >= max.X && b.Y <= min.Y && c.X >= max.X && c.Y >= max.Y && d.X <= min.X && d.Y >= max.Y
                    && a.W == 1 && b.W == 1 && c.W == 1 && d.W == 1) return solid;
            }
        }
        return null;
    }

    /// <summary>Adds the part of a quad that lies in a window.</summary>
    /// <param name="window">In whole pixels.</param>
    void Add(int page, ReadOnlySpan<Vertex> corners, in Area window)
    {
        var (min, max) = InClipSpace(window);
        Vertex a = corners[0], b = corners[1], c = corners[2], d = corners[3];
        if (isClipped || IsInside(a) && IsInside(b) && IsInside(c) && IsInside(d))
        {
            list.Add(page, a, b, c, d);
            return;
        }
        // PERF: cutting a quad saves a clip, and with it a draw call.
        if (a.Position.W == 1 && a.Position == b.Position with { X = a.Position.X } && b.Position == c.Position with { Y = b.Position.Y }
            && c.Position == d.Position with { X = c.Position.X } && a.Position.X == d.Position.X && a.Tint == c.Tint && b.Tint == d.Tint && a.Tint == b.Tint)
        {
            list.Add(page, Move(a), Move(b), Move(c), Move(d));
            return;
        }
        var scale = Rendering.ViewSize / pixels;
        list.PushClip(new Area(window.Min * scale, window.Max * scale));
        isClipped = true;
        list.Add(page, a, b, c, d);

        bool IsInside(in Vertex corner)
        {
            var (x, y, w) = (corner.Position.X, corner.Position.Y, corner.Position.W);
            return w > 0 && x >= min.X * w && x <= max.X * w && y >= min.Y * w && y <= max.Y * w;
        }

        Vertex Move(in Vertex corner)
        {
            var at = new Vector2(corner.Position.X, corner.Position.Y);
            var to = Vector2.Clamp(at, min, max);
            var share = (to - new Vector2(a.Position.X, a.Position.Y)) / new Vector2(c.Position.X - a.Position.X, c.Position.Y - a.Position.Y);
            return corner with { Position = corner.Position with { X = to.X, Y = to.Y }, Uv = a.Uv + (b.Uv - a.Uv) * share.X + (d.Uv - a.Uv) * share.Y };
        }
    }

    void EndClip()
    {
        if (isClipped) list.PopClip();
        isClipped = false;
    }

    Area InClipSpace(in Area place) => new(place.Min / pixels * 2 - Vector2.One, place.Max / pixels * 2 - Vector2.One);
}
