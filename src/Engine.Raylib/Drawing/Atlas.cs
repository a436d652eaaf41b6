using System.Collections.Concurrent;
using Thornvale.Engine.Raylib.Art;

namespace Thornvale.Engine.Raylib.Drawing;

/// <summary>
/// Keeps each picture on the GPU in the sizes in which it is shown. A visible picture without a raster is loaded before the frame is shown.
/// One just outside the view is loaded in the background. One shown at a new size keeps its old raster until the new one is ready.
/// </summary>
sealed class Atlas(ContentFolder content, RasterCache painted, Pages pages) : PictureLibrary(content)
{
    /// <summary>The upload budget of one frame in bytes; more causes a visible stutter.</summary>
    const int UploadsPerFrame = 4 << 20;

    /// <summary>No further background load starts while the pixels that wait for their upload take this many bytes.</summary>
    const long MaxAhead = 4 << 20;

    /// <summary>The bytes of urgent pictures that may be loaded or wait for their upload at once. A single larger one may too.</summary>
    const long MaxUrgent = 6 << 20;

    /// <summary>A background load that has not begun so many frames after its picture was last asked for is given up: the player has moved on.</summary>
    const int Patience = 10 * Loop.FramesPerSecond;

    readonly Dictionary<AtlasRequest, Lazy<Pixels?>> underWay = [];
    readonly List<AtlasRequest> missing = [];
    readonly ConcurrentQueue<AtlasRequest> ready = new();
    readonly Queue<AtlasRequest> prefetched = [];
    long aheadBytes; // of background loads that are not uploaded yet
    bool hasFetched; // in this frame

    /// <summary>Window pixels per view unit: the density of pictures shown at their natural size.</summary>
    public float Scale { get; set; } = 1;

    public int Frame => pages.Frame;

    /// <summary>Waits for the best size of every picture. Used for screenshots.</summary>
    public bool IsPatient { get; init; }

    protected override Picture Make(string name, DrawingFile file, Vector2 pivot) =>
        new AtlasPicture(this, name, file.Size) { Pivot = pivot, Slice = file.Slice };

    protected override Picture MakePlaceholder(string name) => new AtlasPicture(this, Placeholder, new Vector2(100));

    /// <summary>Loads what was requested since the last call.</summary>
    /// <returns>False if a picture had no raster to show.</returns>
    public bool TryFetch()
    {
        if (missing.Count > 0)
        {
            FetchMissing();
            hasFetched = true;
            return false;
        }
        // A frame that had to wait for pictures, as when a screen opens, waits for no others.
        if (!hasFetched) FetchReady();
        hasFetched = false;
        return true;
    }

    void FetchReady()
    {
        for (int bytes = 0; bytes < UploadsPerFrame && ready.TryDequeue(out var next);)
        {
            bytes += Deliver(next);
            aheadBytes -= next.Bytes;
        }
        LoadAhead();
    }

    /// <summary>
    /// Uploads each picture as soon as it is loaded, because together their pixels would take up to 80 MB. This thread loads too: at the first
    /// start the others may be painting art for a minute.
    /// </summary>
    void FetchMissing()
    {
        // Largest first, so that no long load is left running alone at the end.
        List<AtlasRequest> waiting = [.. missing.OrderByDescending(static request => request.Bytes)];
        pages.MakeRoom(waiting.Sum(static request => request.Bytes));
        var loads = waiting.ToDictionary(static request => request, request => underWay[request]);
        var loaded = new BlockingCollection<AtlasRequest>();
        long bytes = 0; // being loaded or waiting for their upload
        for (int helpers = Math.Min(Environment.ProcessorCount, waiting.Count) - 1; helpers > 0; helpers--)
            ThreadPool.QueueUserWorkItem(_ => { while (TryLoad(canWait: true, out var next)) loaded.Add(next); });
        for (int left = loads.Count; left > 0; left--)
        {
            if (!loaded.TryTake(out var next) && !TryLoad(canWait: false, out next)) next = loaded.Take();
            Deliver(next);
            lock (waiting)
            {
                bytes -= next.Bytes;
                Monitor.PulseAll(waiting);
            }
        }

        bool TryLoad(bool canWait, out AtlasRequest next)
        {
            next = default;
            lock (waiting)
            {
                int index;
                while ((index = waiting.FindIndex(request => bytes == 0 || bytes + request.Bytes <= MaxUrgent)) < 0)
                {
                    if (waiting.Count == 0 || !canWait) return false;
                    Monitor.Wait(waiting);
                }
                next = waiting[index];
                waiting.RemoveAt(index);
                bytes += next.Bytes;
            }
            _ = loads[next].Value;
            return true;
        }
    }

    /// <returns>The number of bytes uploaded.</returns>
    int Deliver(AtlasRequest request)
    {
        if (!underWay.Remove(request, out var loading)) return 0;
        missing.Remove(request);
        using var pixels = loading.Value;
        request.Picture.Add(request.Density, pixels is null ? Raster.Empty : pages.Add(pixels));
        return pixels?.Bytes.Length ?? 0;
    }

    /// <summary>Reloads a drawing after its file changed.</summary>
    public void Renew(string file)
    {
        foreach (var picture in Known.OfType<AtlasPicture>())
        {
            string path = FileOf(picture.Name, out _);
            if (Recolouring.FileOf(path) != file) continue;
            painted.Forget(path);
            picture.Forget();
        }
    }

    /// <summary>A cached smaller density to show until this one is rasterised, or null if there is no need for one.</summary>
    internal float? StandInFor(AtlasPicture picture, float density)
    {
        float usual = Scale * (picture.Name.Contains('#') ? RasterCache.FigureDetail : 1);
        return IsPatient || density <= usual || picture.Name == Placeholder || painted.Has(picture.Name, Scale, density) ? null : usual;
    }

    /// <param name="isUrgent">The frame cannot be shown without it.</param>
    internal void Ask(AtlasPicture picture, float density, bool isUrgent)
    {
        picture.AskedIn = Frame;
        var request = new AtlasRequest(picture, density);
        if (!underWay.ContainsKey(request)) Begin(request, isUrgent);
        if (isUrgent && !missing.Contains(request)) missing.Add(request);
    }

    void Begin(AtlasRequest request, bool isUrgent)
    {
        float scale = Scale;
        underWay[request] = new Lazy<Pixels?>(() => Load(request.Picture, request.Density, scale));
        if (!isUrgent) prefetched.Enqueue(request);
    }

    public override void LoadAhead()
    {
        while (aheadBytes < MaxAhead && prefetched.TryDequeue(out var next))
        {
            if (!underWay.TryGetValue(next, out var loading)) continue; // a frame needed it meanwhile
            if (Frame - next.Picture.AskedIn > Patience)
            {
                underWay.Remove(next);
                continue;
            }
            aheadBytes += next.Bytes;
            LoadAhead(next, loading);
        }
    }

    // Apart, because the closure of a loop would be allocated in every frame.
    void LoadAhead(AtlasRequest request, Lazy<Pixels?> loading) => ThreadPool.QueueUserWorkItem(_ =>
    {
        _ = loading.Value;
        ready.Enqueue(request);
    });

    Pixels? Load(AtlasPicture picture, float density, float scale)
    {
        try
        {
            if (picture.Name == Placeholder) return Painter.Paint(Artwork.Read(PlaceholderDrawing), null, PlaceholderFile, density);
            var pixels = painted.Get(picture.Name, scale, density, picture.IsForeshortened);
            if (pixels is null) return null;
            pixels.Solids = SolidFinder.Find(pixels);
            return pixels;
        }
        catch (Exception error)
        {
            Log.Error($"Picture {Content.PathOf(FileOf(picture.Name, out _))} can't be drawn: {error.Message}");
            return Painter.Paint(Artwork.Read(PlaceholderDrawing), null, PlaceholderFile, density);
        }
    }

    readonly record struct AtlasRequest(AtlasPicture Picture, float Density)
    {
        /// <summary>At most; empty margins are trimmed.</summary>
        public long Bytes => (long)(Picture.Size.X * Picture.Size.Y * Density * Density) * 4;
    }

    const string Placeholder = "?";

    const string PlaceholderDrawing = """
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100">
          <rect x="6" y="6" width="88" height="88" rx="20" fill="#FBECCB" stroke="#6F4022" stroke-width="5" stroke-dasharray="14 9"/>
          <path d="M36 40C36 22 66 22 66 40C66 52 51 50 51 63" fill="none" stroke="#6F4022" stroke-width="9" stroke-linecap="round"/>
          <circle cx="51" cy="77" r="5.5" fill="#6F4022"/>
        </svg>
        """;

    static readonly DrawingFile PlaceholderFile = DrawingFile.Read(new MemoryStream(System.Text.Encoding.UTF8.GetBytes(PlaceholderDrawing)));
}

sealed class AtlasPicture(Atlas atlas, string name, Vector2 size) : Picture(name, size)
{
    /// <summary>In units. Only the strips of the scenery are wider: woods, hills and sky. They lie far behind the fight.</summary>
    const float WidestObject = 1500;

    /// <summary>How far a raster may be magnified before a larger one is requested.</summary>
    readonly float tolerance = size.X > WidestObject ? 1.4f : 1.15f;

    /// <summary>
    /// Pictures above this area in square units are never enlarged: the ground, whose near edge lies far outside the view, would take 50
    /// MB.
    /// </summary>
    const float LargestArea = 1000 * 1000;

    /// <summary>In pixels. What shrinks until it is gone would otherwise be loaded once more at each half of its size.</summary>
    const float SmallestSide = 12;

    readonly int maxDoublings = Math.Clamp((int)(MathF.Log2(LargestArea / MathF.Max(1, size.X * size.Y)) / 2), 0, 2);
    readonly int minDoublings = Math.Clamp((int)MathF.Ceiling(MathF.Log2(SmallestSide / MathF.Max(size.X, size.Y))), -6, -1);
    readonly List<(float Density, Raster? Raster)> sizes = [];
    Raster? current;
    float lowest, highest;

    /// <summary>The frame in which it last lacked a size.</summary>
    public int AskedIn { get; set; }

    protected override Raster At(float pixelsPerUnit) => Find(pixelsPerUnit, isInView: true);

    protected override void Prefetch(float pixelsPerUnit) => Find(pixelsPerUnit, isInView: false);

    Raster Find(float pixelsPerUnit, bool isInView)
    {
        if (current is { IsGone: false } && pixelsPerUnit > lowest && pixelsPerUnit <= highest)
        {
            current.SeenIn = atlas.Frame;
            return current;
        }

        // Densities are the natural one times a power of two.
        float doublings = Math.Clamp(MathF.Ceiling(MathF.Log2(pixelsPerUnit / atlas.Scale / tolerance)), minDoublings, maxDoublings);
        float density = atlas.Scale * MathF.Pow(2, doublings);
        Raster? other = null;
        bool isAsked = false;
        for (int i = sizes.Count - 1; i >= 0; i--)
        {
            var (known, raster) = sizes[i];
            if (raster is { IsGone: true })
            {
                sizes.RemoveAt(i);
                continue;
            }
            if (known == density)
            {
                isAsked = true;
                if (raster is null) continue;
                (highest, lowest) = (doublings == maxDoublings ? float.PositiveInfinity : density * tolerance, doublings == minDoublings ? 0 : density * tolerance / 2);
                raster.SeenIn = atlas.Frame;
                return current = raster;
            }
            if (raster is not null && (other is null || known > pixelsPerUnit)) other = raster;
        }
        if (!isAsked) sizes.Add((density, null));
        // Rasterising an enlarged picture for the first time would hold up the frame.
        if (isInView && other is null && atlas.StandInFor(this, density) is { } standIn)
        {
            atlas.Ask(this, density, isUrgent: false);
            return Find(standIn, isInView);
        }
        atlas.Ask(this, density, isUrgent: isInView && (other is null || atlas.IsPatient));
        if (other is null) return Raster.Empty;
        other.SeenIn = atlas.Frame;
        return other;
    }

    internal void Forget()
    {
        current = null;
        sizes.Clear();
    }

    internal void Add(float density, Raster raster)
    {
        int index = sizes.FindIndex(size => size.Density == density);
        if (index >= 0) sizes[index] = (density, raster);
    }
}
