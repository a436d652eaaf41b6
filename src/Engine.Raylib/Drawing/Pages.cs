namespace Thornvale.Engine.Raylib.Drawing;

/// <summary>Textures that many pictures share, so that few draw calls are needed.</summary>
sealed class Pages : IDisposable
{
    /// <summary>Small enough for software rendering and old graphics chips, large enough for all that one screen shows.</summary>
    const int Side = 2048;

    /// <summary>Height of the strip at the top whose left end is white; plain colours are drawn with it.</summary>
    const int WhiteStrip = 5;

    const PixelFormat Format = PixelFormat.UncompressedR8G8B8A8;

    readonly List<Page> pages = [];

    public Pages() => pages.Add(new Page(Side, Side));

    public int Count => pages.Count;

    public uint TextureOf(int page) => pages[page].Texture;

    public Raster Add(Pixels pixels) => Add(pixels, 0, default, pixels.Part);

    /// <param name="density">Of letters: for how many pixels per unit they were drawn.</param>
    /// <param name="fromPen">Of letters: the place of their corner as seen from the pen.</param>
    /// <param name="part">Which share of the picture the pixels cover.</param>
    public unsafe Raster Add(Pixels pixels, float density, Vector2 fromPen, Vector4 part)
    {
        int width = pixels.Width + 2 * Pixels.Edge, height = pixels.Height + 2 * Pixels.Edge;
        var (page, left, top) = FindPlace(width, height);
        var target = pages[page];
        fixed (byte* bytes = pixels.Bytes) Rlgl.UpdateTexture(target.Texture, left, top, width, height, Format, bytes);

        var scale = new Vector4(target.Width, target.Height, target.Width, target.Height);
        left += Pixels.Edge;
        top += Pixels.Edge;
        return new Raster
        {
            Page = page,
            Uv = new Vector4(left, top, left + pixels.Width, top + pixels.Height) / scale,
            Part = part,
            Pixels = new Vector2(pixels.Width, pixels.Height),
            FromPen = fromPen,
            Density = density,
        };
    }

    public void Dispose()
    {
        foreach (var page in pages) Rlgl.UnloadTexture(page.Texture);
        pages.Clear();
    }

    (int Page, int Left, int Top) FindPlace(int width, int height)
    {
        if (width > Side || height > Side - WhiteStrip)
        {
            pages.Add(new Page(width, height + WhiteStrip) { IsFull = true });
            return (pages.Count - 1, 0, WhiteStrip);
        }
        for (int i = 0; i < pages.Count; i++)
            if (pages[i].TryPlace(width, height, out int left, out int top)) return (i, left, top);
        pages.Add(new Page(Side, Side));
        pages[^1].TryPlace(width, height, out int x, out int y);
        return (pages.Count - 1, x, y);
    }

    sealed class Page
    {
        readonly List<Shelf> shelves = [];
        int used = WhiteStrip;

        public unsafe Page(int width, int height)
        {
            Width = width;
            Height = height;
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
        public int Width { get; }
        public int Height { get; }

        /// <summary>Made for one large picture alone.</summary>
        public bool IsFull { get; init; }

        public bool TryPlace(int width, int height, out int left, out int top)
        {
            (left, top) = (0, 0);
            if (IsFull) return false;
            foreach (var shelf in shelves)
            {
                bool fits = height <= shelf.Height && height * 4 >= shelf.Height * 3 && shelf.Used + width <= Width;
                if (!fits) continue;
                (left, top) = (shelf.Used, shelf.Top);
                shelf.Used += width;
                return true;
            }
            if (used + height > Height) return false;
            shelves.Add(new Shelf { Top = used, Height = height, Used = width });
            top = used;
            used += height;
            return true;
        }
    }

    sealed class Shelf
    {
        public required int Top { get; init; }
        public required int Height { get; init; }
        public int Used { get; set; }
    }
}
