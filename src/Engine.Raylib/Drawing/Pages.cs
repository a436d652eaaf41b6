namespace Thornvale.Engine.Raylib.Drawing;

/// <summary>Atlas textures. Pictures share them to keep the number of draw calls low.</summary>
sealed class Pages : IDisposable
{
    /// <summary>The page size at scale 1, large enough for one screen's pictures.</summary>
    const int DefaultSide = 2048;

    /// <summary>The texture size that every GPU of the last ten years supports.</summary>
    const int LongestSide = 4096;

    /// <summary>The height of the top strip whose left end is white. Solid colours sample it.</summary>
    const int WhiteStrip = 5;

    const PixelFormat Format = PixelFormat.UncompressedR8G8B8A8;

    /// <summary>The pixel count, at scale 1, above which a picture gets a page of its own.</summary>
    const int Large = 250 * 250;

    /// <summary>No page is evicted while all pages together take fewer bytes than this.</summary>
    const long Comfortable = 32 << 20;

    /// <summary>The number of frames after which a picture counts as unused.</summary>
    const int Memory = 20 * Loop.FramesPerSecond;

    /// <summary>Pictures that are needed at once take the place of unseen ones above this many bytes.</summary>
    const long Crowded = 44 << 20;

    /// <summary>A page with a smaller share in use is evicted; its used pictures move to another page.</summary>
    const float MinSeen = .45f;

    /// <summary>The same for the first page, which keeps its memory: emptying it only makes room, and loads most of a screen's pictures at once.</summary>
    const float MinSeenOfFirst = .2f;

    /// <summary>The share of the first page that is kept for glyphs. The interface's pictures are next to them, so a screen needs few batches.</summary>
    const float GlyphShare = .35f;

    readonly List<Page?> pages = []; // numbers stay the same when a page goes
    GlyphRows? glyphs;
    float scale = 1;

    /// <summary>The loop's frame number, so that eviction does not depend on the window's frame rate.</summary>
    public int Frame { get; set; }

    /// <summary>All that the screen shows or covers has been seen in this frame or later.</summary>
    public int UsedSince { get; set; }

    int Side => Math.Min(LongestSide, (int)(DefaultSide * scale));

    /// <summary>PERF: pages after the first are lower. Allocating a whole one holds up a software renderer's frame by 45 ms.</summary>
    int LaterHeight => Side / 8;

    long Bytes
    {
        get
        {
            long sum = 0;
            foreach (var page in pages) sum += page?.Bytes ?? 0;
            return sum;
        }
    }

    public uint TextureOf(int page) => pages[page]!.Texture;

    /// <summary>Call before adding the first picture. Pages scale with the pictures, so a screen needs the same number at any size.</summary>
    /// <param name="pixelsPerUnit">Window pixels per view unit.</param>
    public void Fit(float pixelsPerUnit)
    {
        scale = MathF.Max(1, pixelsPerUnit);
        if (pages.Count > 0) return;
        int glyphTop = (int)(Side * (1 - GlyphShare));
        pages.Add(new Page(Side, Side, glyphTop));
        glyphs = new GlyphRows(Side, glyphTop, Side);
    }

    /// <summary>Evicts pages that have long been unused, so that memory does not grow with each visited region.</summary>
    public void Tidy()
    {
        if (Bytes <= Comfortable * scale * scale) return;
        for (int i = 0; i < pages.Count; i++)
        {
            if (pages[i] is not { } page || page.ShareSeenSince(Frame - Memory) >= (i == 0 ? MinSeenOfFirst : MinSeen)) continue;
            // Solid colours need the first page's white strip, and texts its glyphs.
            if (i == 0)
            {
                page.Clear();
                continue;
            }
            page.Dispose();
            pages[i] = null;
        }
    }

    /// <summary>Evicts the longest unseen pages, but none in use, until that many more bytes fit.</summary>
    public void MakeRoom(long bytes)
    {
        long most = (long)(Crowded * scale * scale) - bytes;
        while (Bytes > most)
        {
            int oldest = 0, seen = UsedSince;
            for (int i = 1; i < pages.Count; i++)
                if (pages[i]?.LastSeen is { } last && last < seen) (oldest, seen) = (i, last);
            if (oldest == 0) break;
            pages[oldest]!.Dispose();
            pages[oldest] = null;
        }
    }

    public Raster Add(Pixels pixels) => Add(pixels, 0, default, pixels.Part);

    /// <param name="density">Glyphs only: the pixels per unit at which they were rasterised.</param>
    /// <param name="fromPen">Glyphs only: the offset of their corner from the pen.</param>
    /// <param name="part">The share of the picture that the pixels cover.</param>
    public unsafe Raster Add(Pixels pixels, float density, Vector2 fromPen, Area part)
    {
        int width = pixels.Width + 2 * Pixels.Edge, height = pixels.Height + 2 * Pixels.Edge;
        var slot = density > 0 ? glyphs!.Take(width, height, UsedSince) : null;
        var (page, left, top) = slot is null ? FindPlace(width, height) : (0, slot.Left, slot.Top);
        var target = pages[page]!;
        fixed (byte* bytes = pixels.Bytes) Rlgl.UpdateTexture(target.Texture, left, top, width, height, Format, bytes);

        var whole = new Vector2(target.Width, target.Height);
        left += Pixels.Edge;
        top += Pixels.Edge;
        var raster = new Raster
        {
            Page = page,
            LowerLeft = new Vector2(left, top + pixels.Height) / whole,
            UpperRight = new Vector2(left + pixels.Width, top) / whole,
            Part = part,
            Solids = pixels.Solids,
            Pixels = new Vector2(pixels.Width, pixels.Height),
            FromPen = fromPen,
            Density = density,
            SeenIn = Frame,
        };
        if (slot is not null) slot.Raster = raster;
        else target.Rasters.Add(raster);
        return raster;
    }

    public void Dispose()
    {
        foreach (var page in pages) page?.Dispose();
        pages.Clear();
    }

    (int Page, int Left, int Top) FindPlace(int width, int height)
    {
        // Figures, glyphs and UI pieces are drawn interleaved and share pages, because each page switch is a draw call. A large picture
        // would waste half a shared page and keep it alive after its region is left.
        bool canShare = width * height <= Large * scale * scale && Math.Max(width, height + WhiteStrip) <= Side;
        int left = 0, top = 0;
        for (int i = 0; canShare && i < pages.Count; i++)
            if (pages[i] is { } page && page.TryPlace(width, height, out left, out top)) return (i, left, top);

        var next = canShare && height + WhiteStrip <= LaterHeight ? new Page(Side, LaterHeight, LaterHeight)
            : new Page(width, height + WhiteStrip, height + WhiteStrip);
        next.TryPlace(width, height, out left, out top);
        return (Put(next), left, top);
    }

    int Put(Page page)
    {
        int free = pages.IndexOf(null);
        if (free < 0)
        {
            pages.Add(page);
            return pages.Count - 1;
        }
        pages[free] = page;
        return free;
    }

    sealed class Page : IDisposable
    {
        readonly Skyline free;

        /// <param name="end">The lower end of the part that pictures may use.</param>
        public unsafe Page(int width, int height, int end)
        {
            Width = width;
            Height = height;
            free = new Skyline(width, WhiteStrip, end);
            Texture = Rlgl.LoadTexture(null, width, height, Format, 1);
            const int linear = 0x2601, wrapS = 0x2802, wrapT = 0x2803, clamp = 0x812F, magnify = 0x2800, minify = 0x2801;
            Rlgl.TextureParameters(Texture, magnify, linear);
            Rlgl.TextureParameters(Texture, minify, linear);
            Rlgl.TextureParameters(Texture, wrapS, clamp);
            Rlgl.TextureParameters(Texture, wrapT, clamp);
            var white = stackalloc uint[(WhiteStrip - 1) * (WhiteStrip - 1)];
            new Span<uint>(white, (WhiteStrip - 1) * (WhiteStrip - 1)).Fill(uint.MaxValue);
            Rlgl.UpdateTexture(Texture, 0, 0, WhiteStrip - 1, WhiteStrip - 1, Format, white);
        }

        public uint Texture { get; }
        public List<Raster> Rasters { get; } = [];
        public long Bytes => 4L * Width * Height;
        public int Width { get; }
        public int Height { get; }

        public int LastSeen
        {
            get
            {
                int last = 0;
                foreach (var raster in Rasters) last = Math.Max(last, raster.SeenIn);
                return last;
            }
        }

        public float ShareSeenSince(int frame)
        {
            float seen = 0, all = 1;
            foreach (var raster in Rasters)
            {
                float area = raster.Pixels.X * raster.Pixels.Y;
                all += area;
                if (raster.SeenIn >= frame) seen += area;
            }
            return seen / all;
        }

        public void Clear()
        {
            foreach (var raster in Rasters) raster.IsGone = true;
            Rasters.Clear();
            free.Clear();
        }

        public void Dispose()
        {
            Clear();
            Rlgl.UnloadTexture(Texture);
        }

        public bool TryPlace(int width, int height, out int left, out int top) => free.TryPlace(width, height, out left, out top);
    }
}
