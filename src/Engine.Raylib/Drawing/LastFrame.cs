using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Thornvale.Engine.Raylib.Drawing;

/// <summary>
/// Finds out where a frame looks different from the last. PERF: little moves on most screens, and nothing on the power-save screen, so most
/// need not be drawn anew.
/// </summary>
sealed class LastFrame
{
    /// <summary>Each place needs draw calls of its own.</summary>
    const int MaxPlaces = 8;

    /// <summary>In pixels. Joining two places may add as many that have not changed, because it saves draw calls.</summary>
    const float MaxWaste = 4000;

    /// <summary>If a larger share of the view changes, drawing all of it costs less.</summary>
    const float MaxShare = .5f;

    /// <summary>The number of frames that are not compared when too much has changed again and again, as in a fight.</summary>
    const int LongestPause = 31;

    /// <summary>In seconds. The system may have lost the pixels that another window has covered.</summary>
    const double Interval = 1;

    /// <summary>How many quads may come or go at one place before all that follow count as changed.</summary>
    const int MaxShift = 32;

    /// <summary>How many quads in a row may change where none comes or goes.</summary>
    const int MaxRun = 256;

    readonly List<Area> changed = [];
    Quads shown = new(), before = new();
    Vector2 pixels;
    int pause, nextPause;
    double drawnAt = double.NegativeInfinity;
    bool isKnown;

    /// <summary>The pixels that each quad of this frame may touch, in drawing order.</summary>
    public ReadOnlySpan<Area> Areas => shown.Areas;

    /// <summary>The next frame must be drawn, whatever it shows.</summary>
    public void Forget() => drawnAt = double.NegativeInfinity;

    /// <summary>Call it once for each frame, and draw what it returns.</summary>
    /// <param name="view">The size of the game's view in pixels.</param>
    /// <param name="written">The parts of textures that have changed since the last call.</param>
    /// <returns>The places that look different, in pixels from the lower left corner of the view. Null if everything must be drawn.</returns>
    public IReadOnlyList<Area>? FindChanges(IReadOnlyList<Camera> cameras, Vector2 view, IReadOnlyList<PagePart> written, double now)
    {
        if (pause > 0)
        {
            pause--;
            return null;
        }
        (shown, before) = (before, shown);
        bool wasKnown = isKnown && view == pixels;
        (isKnown, pixels) = (!FilterStage.IsNeeded(cameras), view);
        if (!isKnown) return null;
        shown.Read(cameras, view);
        if (wasKnown && TryCompare(written) && now - drawnAt < Interval) return changed;
        drawnAt = now;
        return null;
    }

    /// <returns>False if too much has changed.</returns>
    bool TryCompare(IReadOnlyList<PagePart> written)
    {
        Compare(written);
        float size = 0;
        foreach (var place in changed) size += SizeOf(place);
        if (size <= MaxShare * pixels.X * pixels.Y)
        {
            nextPause /= 2;
            return true;
        }
        pause = nextPause;
        nextPause = Math.Min(LongestPause, nextPause * 2 + 1);
        isKnown = pause == 0;
        return false;
    }

    /// <summary>
    /// Pairs the quads of both frames in their order. Where one has no partner, its place has changed. Elsewhere the same quads lie over each
    /// other in the same order.
    /// </summary>
    void Compare(IReadOnlyList<PagePart> written)
    {
        changed.Clear();
        int now = 0, then = 0;
        while (now < shown.Count && then < before.Count)
        {
            if (IsSame(now, then))
            {
                if (written.Count > 0 && ShowsAny(written, now)) Add(shown.Areas[now]);
                now++;
                then++;
                continue;
            }
            var (come, gone) = FindNextPair(now, then);
            for (; come > 0; come--) Add(shown.Areas[now++]);
            for (; gone > 0; gone--) Add(before.Areas[then++]);
        }
        for (; now < shown.Count; now++) Add(shown.Areas[now]);
        for (; then < before.Count; then++) Add(before.Areas[then]);
    }

    /// <returns>How many quads to leave out of each frame.</returns>
    (int Come, int Gone) FindNextPair(int now, int then)
    {
        for (int i = 1; i < MaxRun; i++)
        {
            if (IsSame(now + i, then + i)) return (i, i);
            if (i > MaxShift) continue;
            if (IsSame(now + i, then)) return (i, 0);
            if (IsSame(now, then + i)) return (0, i);
        }
        return (1, 1);
    }

    bool IsSame(int now, int then) =>
        now < shown.Count && then < before.Count && shown.Areas[now] == before.Areas[then] && shown.Pages[now] == before.Pages[then]
        && AreSame(shown.Vertices.AsSpan(now * 4, 4), before.Vertices.AsSpan(then * 4, 4));

    bool ShowsAny(IReadOnlyList<PagePart> written, int quad)
    {
        Vector2 min = Vector2.PositiveInfinity, max = Vector2.NegativeInfinity;
        foreach (ref readonly var corner in shown.Vertices.AsSpan(quad * 4, 4)) (min, max) = (Vector2.Min(min, corner.Uv), Vector2.Max(max, corner.Uv));
        for (int i = 0; i < written.Count; i++)
            if (written[i].Page == shown.Pages[quad] && written[i].Part.Overlaps(new Area(min, max))) return true;
        return false;
    }

    /// <summary>Leaves out the depth, which changes when another quad comes or goes below.</summary>
    static bool AreSame(ReadOnlySpan<Vertex> corners, ReadOnlySpan<Vertex> others)
    {
        ref int left = ref MemoryMarshal.GetReference(MemoryMarshal.Cast<Vertex, int>(corners));
        ref int right = ref MemoryMarshal.GetReference(MemoryMarshal.Cast<Vertex, int>(others));
        // A vertex has nine numbers, and the third is the depth.
        var difference = (Vector256.LoadUnsafe(ref left) ^ Vector256.LoadUnsafe(ref right)) & Vector256.Create(-1, -1, 0, -1, -1, -1, -1, -1)
            | (Vector256.LoadUnsafe(ref left, 8) ^ Vector256.LoadUnsafe(ref right, 8)) & Vector256.Create(-1, -1, -1, 0, -1, -1, -1, -1)
            | (Vector256.LoadUnsafe(ref left, 16) ^ Vector256.LoadUnsafe(ref right, 16)) & Vector256.Create(-1, -1, -1, -1, 0, -1, -1, -1)
            | (Vector256.LoadUnsafe(ref left, 24) ^ Vector256.LoadUnsafe(ref right, 24)) & Vector256.Create(-1, -1, -1, -1, -1, 0, -1, -1);
        return difference == Vector256<int>.Zero && Vector128.LoadUnsafe(ref left, 32) == Vector128.LoadUnsafe(ref right, 32);
    }

    void Add(Area place)
    {
        if (place.IsEmpty) return;
        while (true)
        {
            int nearest = -1;
            float least = changed.Count < MaxPlaces ? MaxWaste : float.MaxValue;
            for (int i = 0; i < changed.Count; i++)
            {
                float waste = SizeOf(changed[i].Union(place)) - SizeOf(changed[i]) - SizeOf(place);
                if (waste < least) (nearest, least) = (i, waste);
            }
            if (nearest < 0) break;
            // Together they may be close to others.
            place = place.Union(changed[nearest]);
            changed.RemoveAt(nearest);
        }
        changed.Add(place);
    }

    static float SizeOf(in Area area) => area.Size.X * area.Size.Y;

    /// <summary>The quads of all cameras in drawing order.</summary>
    sealed class Quads
    {
        public Vertex[] Vertices = new Vertex[4096];

        /// <summary>The pixels that each may touch.</summary>
        public Area[] Areas = new Area[1024];

        public int[] Pages = new int[1024];
        public int Count;

        public void Read(IReadOnlyList<Camera> cameras, Vector2 pixels)
        {
            Count = 0;
            for (int i = 0; i < cameras.Count; i++)
            {
                var list = cameras[i].List;
                while (Areas.Length < Count + list.QuadCount) Grow();
                list.Vertices.CopyTo(Vertices.AsSpan(Count * 4));
                for (int j = 0; j < list.Batches.Count; j++)
                {
                    var batch = list.Batches[j];
                    var window = Renderer.PixelsOf(batch.Clip ?? Rendering.View, pixels);
                    int first = Count + batch.FirstQuad;
                    Pages.AsSpan(first, batch.QuadCount).Fill(batch.Page);
                    for (int quad = first; quad < first + batch.QuadCount; quad++) Areas[quad] = AreaOf(Vertices.AsSpan(quad * 4, 4), pixels, window);
                }
                Count += list.QuadCount;
            }
        }

        static Area AreaOf(ReadOnlySpan<Vertex> corners, Vector2 pixels, in Area window)
        {
            Vector2 min = Vector2.PositiveInfinity, max = Vector2.NegativeInfinity;
            foreach (ref readonly var corner in corners)
            {
                var at = corner.Position;
                if (at.W <= 0) return window;
                var point = new Vector2(at.X, at.Y) / at.W;
                min = Vector2.Min(min, point);
                max = Vector2.Max(max, point);
            }
            (min, max) = ((min + Vector2.One) / 2 * pixels, (max + Vector2.One) / 2 * pixels);
            // Only pixels whose middle is covered are drawn, so rounding errors need no margin.
            var area = new Area(MathF.Floor(min.X + .1f), MathF.Floor(min.Y + .1f), MathF.Ceiling(max.X - .1f), MathF.Ceiling(max.Y - .1f)).Intersect(window);
            return area.IsEmpty ? Area.None : area;
        }

        void Grow()
        {
            Array.Resize(ref Vertices, Vertices.Length * 2);
            Array.Resize(ref Areas, Areas.Length * 2);
            Array.Resize(ref Pages, Pages.Length * 2);
        }
    }
}
