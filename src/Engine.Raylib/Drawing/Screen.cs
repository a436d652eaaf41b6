using System.Diagnostics;
using System.Runtime.InteropServices;
using Thornvale.Engine.Raylib.Letters;

namespace Thornvale.Engine.Raylib.Drawing;

/// <summary>The game's view inside a pixel area: as large as fits, centred.</summary>
readonly record struct ViewPlace(int Left, int Bottom, int Width, int Height)
{
    public static ViewPlace Inside(int width, int height)
    {
        var view = Rendering.ViewSize;
        float scale = MathF.Max(MathF.Min(width / view.X, height / view.Y), .05f);
        int wide = (int)MathF.Round(view.X * scale), tall = (int)MathF.Round(view.Y * scale);
        return new ViewPlace((width - wide) / 2, (height - tall) / 2, wide, tall);
    }

    public Vector2 Size => new(Width, Height);

    public float Scale => Width / Rendering.ViewSize.X;
}

/// <summary>Presents the cameras' draw lists in the window or on a render target.</summary>
sealed class Screen : IScreen, IDisposable
{
    /// <summary>The number of cached scales per doubling. A window of any size uses the next larger one.</summary>
    const int ScaleSteps = 8;

    const int TidyEvery = 2 * Loop.FramesPerSecond;

    /// <summary>How long the window's size must be stable before pictures are rasterised for it.</summary>
    static readonly TimeSpan Settling = TimeSpan.FromSeconds(.4);

    readonly ContentFolder content;
    readonly RasterCache painted;
    readonly Pages pages = new();
    readonly FilterStage filters = new();
    readonly Margins margins = new();
    readonly DrawList marginList = new();
    readonly Atlas atlas;
    readonly Timing.GameTime time;
    readonly Rendering rendering;
    Renderer renderer = null!; // until the window is open
    long resized;
    float settledScale;
    int nextTidying;
    int shown; // the hash of the last frame
    int due; // how many frames are drawn whatever they look like

    /// <summary>Pictures can be looked up and texts measured at once. To draw, it needs a window and <see cref="Open"/>.</summary>
    /// <param name="isPatient">Waits for the best raster of every picture before showing a frame.</param>
    public Screen(Loop loop, bool isPatient = false)
    {
        (content, time, rendering) = (loop.Content, loop.Time, loop.Rendering);
        painted = new RasterCache(content, Path.Combine(UserFolders.Cache, "art"));
        atlas = new Atlas(content, painted, pages) { IsPatient = isPatient };
        content.Changed += atlas.Renew;
        loop.Rendering.Pictures = atlas;
        loop.Rendering.Glyphs = new GlyphCache(pages, () => settledScale);
    }

    public ViewPlace View { get; private set; }

    public Vector2 ViewPixels => View.Size;

    /// <summary>The colour beside the view.</summary>
    public Color Margin { get; } = Color.Parse("#0E1138");

    public DrawList? MarginList => margins.IsDue(View, time.RealTotal) ? marginList : null;

    public void RenewMargins() => margins.Renew();

    public int DrawCalls => renderer.DrawCalls;

    /// <summary>The number of frames drawn so far. One that looks like the last is not drawn.</summary>
    public int FramesDrawn { get; private set; }

    public void Open() => renderer = new Renderer();

    public void Fit(int width, int height)
    {
        bool isFirst = View.Width == 0;
        View = ViewPlace.Inside(width, height);
        Refresh();
        resized = Stopwatch.GetTimestamp();
        if (!isFirst) return;
        settledScale = View.Scale;
        SetScale(StepOf(View.Scale));
    }

    /// <summary>Draws the next frames even if they look like the last. Only after the first does a software renderer follow a new window size.</summary>
    public void Refresh() => due = 2;

    /// <summary>Rasterises what the cache lacks for the current window size.</summary>
    /// <param name="stamp">The art's <see cref="RasterCache.StampOf"/>, if it is known.</param>
    public Preparation Prepare(ArtOrder order, int threads, Task<string>? stamp = null) =>
        new(content, painted, atlas.Scale, stamp ?? Task.Run(() => RasterCache.StampOf(content)), order, threads);

    public bool TryShow(IReadOnlyList<Camera> cameras)
    {
        FollowSize();
        if (rendering.IsWhole) pages.UsedSince = pages.Frame;
        if (!atlas.TryFetch())
        {
            Refresh(); // the new pictures may lie where those of the last frame were
            return false;
        }
        if (MarginList is { QuadCount: > 0 }) margins.Take(marginList, renderer, pages, time.RealTotal);
        int look = HashOf(cameras);
        // Whole frames are drawn in any case: the system may have lost the pixels that another window has covered.
        if (look != shown || rendering.IsWhole || due > 0)
        {
            Render(cameras);
            FramesDrawn++;
            (shown, due) = (look, Math.Max(0, due - 1));
        }
        // Not earlier: this frame's draw lists may refer to a page that gets evicted.
        Tidy();
        // After tidying, so that what this frame has shown counts as seen, however many frames were skipped before it.
        pages.Frame = (int)time.Frame;
        return true;
    }

    public void Show(PreparationView view, float share)
    {
        var list = view.Draw(atlas, share);
        if (!atlas.TryFetch()) list = view.Draw(atlas, share);
        Clear();
        if (list is not null) renderer.Draw(list, pages, View);
    }

    /// <summary>Fills the window with the margin.</summary>
    public void Clear()
    {
        renderer.StartFrame();
        Rlgl.ClearColor(Color.Byte(Margin.R), Color.Byte(Margin.G), Color.Byte(Margin.B), 255);
        Rlgl.ClearScreenBuffers();
        margins.Draw(View, renderer, time.RealTotal);
        Rlgl.Viewport(View.Left, View.Bottom, View.Width, View.Height);
    }

    public void Dispose()
    {
        content.Changed -= atlas.Renew;
        margins.Dispose();
        filters.Dispose();
        renderer?.Dispose();
        pages.Dispose();
    }

    /// <summary>PERF: without comparing frames, the power-save screen would keep a software renderer busy, which takes half a core.</summary>
    int HashOf(IReadOnlyList<Camera> cameras)
    {
        var look = new HashCode();
        look.Add(margins.FadeAt(time.RealTotal));
        for (int i = 0; i < cameras.Count; i++)
        {
            var list = cameras[i].List;
            look.AddBytes(MemoryMarshal.AsBytes(list.Vertices));
            for (int j = 0; j < list.Batches.Count; j++) look.Add(list.Batches[j]);
            if (cameras[i].Filters.IsAnyOn) look.Add(time.Frame); // they move by themselves
        }
        return look.ToHashCode();
    }

    void Render(IReadOnlyList<Camera> cameras)
    {
        Clear();
        int first = 0;
        for (int i = 0; i < cameras.Count; i++)
        {
            if (!cameras[i].Filters.IsAnyOn) continue;
            renderer.Draw(cameras, first, i + 1, pages, View);
            filters.Apply(cameras[i].Filters, View, renderer);
            first = i + 1;
        }
        renderer.Draw(cameras, first, cameras.Count, pages, View);
    }

    void Tidy()
    {
        if (time.Frame < nextTidying) return;
        nextTidying = (int)time.Frame + TidyEvery;
        pages.Tidy();
        filters.Tidy();
        Renderer.ReleaseCompiler();
        // Files are held only after pictures changed; otherwise there is no memory to release.
        if (!painted.HoldsFiles) return;
        painted.ForgetAll();
        ThreadPool.QueueUserWorkItem(static _ => SystemMemory.Trim());
    }

    void FollowSize()
    {
        if (settledScale == View.Scale || Stopwatch.GetElapsedTime(resized) < Settling) return;
        settledScale = View.Scale;
        float scale = StepOf(View.Scale);
        if (scale == atlas.Scale) return;
        Log.Info($"The view has {View.Width} x {View.Height} pixels now.");
        SetScale(scale);
        Prepare(ArtOrder.AllFirst, threads: 1);
    }

    void SetScale(float scale)
    {
        atlas.Scale = scale;
        pages.Fit(scale);
    }

    static float StepOf(float scale) => MathF.Ceiling(scale * ScaleSteps - .01f) / ScaleSteps;
}
