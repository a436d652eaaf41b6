using HarfBuzzSharp;
using SkiaSharp;
using Thornvale.Engine.Raylib.Drawing;

namespace Thornvale.Engine.Raylib.Letters;

/// <summary>Rasterises each glyph from its outline when it is first drawn.</summary>
/// <param name="pages">Null if text is only measured.</param>
sealed class GlyphCache(Pages? pages, Func<float> scale) : IGlyphSource
{
    /// <summary>The width of the stroke that emboldens glyphs and rounds their corners, as a share of the font size.</summary>
    const float Roundness = .04f;

    /// <summary>The same for a bold system face. Han characters have too many strokes to be emboldened further.</summary>
    const float FallbackRoundness = .005f;

    /// <summary>The game's typeface has these too, but Chinese and Japanese set them at full width and at the height of the characters.</summary>
    const string WideMarks = "…—“”";

    /// <summary>Extra letter spacing, as a share of the font size.</summary>
    const float Spacing = -.01f;

    /// <summary>Added to a space, which the thickened and outlined letters beside it would otherwise close.</summary>
    const float WordSpacing = .08f;

    readonly Dictionary<(int Letter, FontStyle Style, float Edge), Glyph> glyphs = [];
    readonly Dictionary<(int Left, int Right, FontStyle Style), float> kerns = [];
    readonly Dictionary<FontWeight, Face> faces = [];
    readonly List<Face> fallbacks = [];
    string language = "";

    public string Language
    {
        get => language;
        set
        {
            if (language == value) return;
            language = value;
            fallbacks.Clear();
            glyphs.Clear();
        }
    }

    public (float Above, float Below) LineOf(FontStyle style)
    {
        var face = FaceOf(style.Weight);
        return (face.Above * style.Size, face.Below * style.Size);
    }

    public bool Has(int letter) => FaceOf(FontWeight.Bold).Has(letter) || FallbackFor(letter) is not null;

    public Glyph Get(int letter, FontStyle style) => Find(letter, style, 0);

    public Glyph GetEdge(int letter, FontStyle style, float width) => Find(letter, style, width);

    public float Kern(int left, int right, FontStyle style)
    {
        var key = (left, right, style with { Size = 0 });
        if (!kerns.TryGetValue(key, out float share))
        {
            var face = FaceOf(style.Weight);
            kerns[key] = share = face.Has(left) && face.Has(right) ? face.Kern(left, right, style.HasEvenDigits) : 0;
        }
        return share * style.Size;
    }

    Glyph Find(int letter, FontStyle style, float edge)
    {
        var key = (letter, style, edge);
        if (!glyphs.TryGetValue(key, out var glyph)) glyphs[key] = glyph = Make(letter, style, edge);
        return glyph;
    }

    Glyph Make(int letter, FontStyle style, float edge)
    {
        var face = FaceFor(letter, style.Weight);
        ushort index = face.GlyphOf(letter, style.HasEvenDigits);
        float advance = (face.Advance(index) + (letter == ' ' ? WordSpacing : Spacing)) * style.Size;

        var outline = face.Outline(index);
        if (outline is null || outline.IsEmpty) return new Glyph(advance, Vector2.Zero, null);
        float line = MathF.Max((face.IsBold && fallbacks.Contains(face) ? FallbackRoundness : Roundness) * style.Size, edge);
        var bounds = outline.Bounds;
        var offset = new Vector2(bounds.Left, -bounds.Bottom) * style.Size - new Vector2(line / 2);
        var size = new Vector2(bounds.Width, bounds.Height) * style.Size + new Vector2(line);
        return new Glyph(advance, offset, new Letter(this, char.ConvertFromUtf32(letter), size, offset, outline, style.Size, line));
    }

    Face FaceOf(FontWeight weight)
    {
        if (!faces.TryGetValue(weight, out var face)) faces[weight] = face = new Face(InterFont.Get(weight));
        return face;
    }

    Face FaceFor(int letter, FontWeight weight)
    {
        var own = FaceOf(weight);
        if (IsWideMark(letter) && FallbackFor('一') is { } han && han.Has(letter)) return han;
        if (own.Has(letter)) return own;
        if (FallbackFor(letter) is { } fallback) return fallback;
        Log.Warn($"No typeface of this computer has the letter '{char.ConvertFromUtf32(letter)}' (U+{letter:X4}). Installing the fonts 'Noto Sans CJK' helps with most.");
        return own;
    }

    bool IsWideMark(int letter) => language is "ja" or "zh-Hans" or "zh-Hant" && letter <= char.MaxValue && WideMarks.Contains((char)letter);

    Face? FallbackFor(int letter)
    {
        foreach (var face in fallbacks)
            if (face.Has(letter)) return face;
        if (SystemFonts.Find(letter, language) is not { } found) return null;
        fallbacks.Add(new Face(found));
        return fallbacks[^1];
    }

    /// <summary>One typeface. Metrics are shares of the font size.</summary>
    sealed class Face
    {
        readonly SKTypeface typeface;
        readonly SKFont font;
        HarfBuzzSharp.Font? shaper;

        public Face(SKTypeface typeface)
        {
            this.typeface = typeface;
            font = new SKFont(typeface, size: 1) { Subpixel = true, LinearMetrics = true, Hinting = SKFontHinting.None };
            Above = -font.Metrics.Ascent;
            Below = font.Metrics.Descent;
        }

        public float Above { get; }
        public float Below { get; }
        public bool IsBold => typeface.IsBold;

        /// <summary>Created on first use: it copies the font file, and the large system fonts are never shaped.</summary>
        HarfBuzzSharp.Font Shaper => shaper ??= CreateShaper();

        public bool Has(int letter) => font.GetGlyph(letter) != 0;

        public ushort GlyphOf(int letter, bool hasEvenDigits) =>
            hasEvenDigits && letter is >= '0' and <= '9' ? (ushort)Shape(char.ConvertFromUtf32(letter), "tnum")[0].Codepoint : font.GetGlyph(letter);

        public float Advance(ushort glyph) => font.GetGlyphWidths([glyph])[0];

        public SKPath? Outline(ushort glyph)
        {
            // At size 1 curves would be flattened to a few corners.
            const float size = 256;
            using var large = new SKFont(typeface, size) { Subpixel = true, LinearMetrics = true, Hinting = SKFontHinting.None };
            var path = large.GetGlyphPath(glyph);
            path?.Transform(SKMatrix.CreateScale(1 / size, 1 / size));
            return path;
        }

        public float Kern(int left, int right, bool hasEvenDigits)
        {
            string first = char.ConvertFromUtf32(left);
            using var buffer = new HarfBuzzSharp.Buffer();
            buffer.AddUtf16(first + char.ConvertFromUtf32(right));
            buffer.GuessSegmentProperties();
            Shaper.Shape(buffer, hasEvenDigits ? Tabular : []);
            if (buffer.GlyphPositions.Length != 2) return 0;
            int alone = Shaper.GetHorizontalGlyphAdvance(buffer.GlyphInfos[0].Codepoint);
            return (float)(buffer.GlyphPositions[0].XAdvance - alone) / typeface.UnitsPerEm;
        }

        static readonly Feature[] Tabular = [new(Tag.Parse("tnum"), 1)];

        HarfBuzzSharp.Font CreateShaper()
        {
            using var stream = typeface.OpenStream(out int index);
            // The shaper reads the font data throughout its life, so the data must be in memory that the garbage collector cannot move.
            var file = SKData.Create(stream, stream.Length);
            using var blob = new Blob(file.Data, (int)file.Size, MemoryMode.ReadOnly, file.Dispose);
            using var face = new HarfBuzzSharp.Face(blob, index);
            return new HarfBuzzSharp.Font(face);
        }

        HarfBuzzSharp.GlyphInfo[] Shape(string text, string feature)
        {
            using var buffer = new HarfBuzzSharp.Buffer();
            buffer.AddUtf16(text);
            buffer.GuessSegmentProperties();
            Shaper.Shape(buffer, new Feature(Tag.Parse(feature), 1));
            return buffer.GlyphInfos;
        }
    }

    sealed class Letter(GlyphCache cache, string name, Vector2 extent, Vector2 offset, SKPath outline, float height, float line) : Picture(name, extent)
    {
        /// <summary>Text that is scaled by less than this reuses its glyphs.</summary>
        const float Tolerance = 1.2f;

        /// <summary>The ratio between the sizes of scaled text. The slack keeps text that lies exactly on a step from rounding up to the next.</summary>
        const float Step = 1.5f, Slack = .05f;

        readonly List<(int Quarters, Raster Raster)> sizes = [];
        readonly Raster?[] current = new Raster?[4];
        float viewScale;

        protected override Raster At(float pixelsPerUnit) => At(pixelsPerUnit, 0);

        protected override Raster At(float pixelsPerUnit, int quarters)
        {
            // Glyphs of another window size would be near enough to be reused, and stay blurred.
            if (viewScale != cache.Scale)
            {
                viewScale = cache.Scale;
                Array.Clear(current);
            }
            if (current[quarters] is { IsGone: false } last && IsNear(pixelsPerUnit, last.Density))
            {
                last.SeenIn = cache.Frame;
                return last;
            }
            float density = viewScale;
            if (!IsNear(pixelsPerUnit, density))
                density *= MathF.Pow(Step, Math.Clamp(MathF.Ceiling(MathF.Log(pixelsPerUnit / density, Step) - Slack), -4, 4));
            sizes.RemoveAll(static size => size.Raster.IsGone);
            foreach (var known in sizes)
            {
                if (known.Quarters != quarters || known.Raster.Density != density) continue;
                known.Raster.SeenIn = cache.Frame;
                return current[quarters] = known.Raster;
            }
            var painted = cache.Paint(outline, height, line, Size, offset, density, quarters / 4f);
            sizes.Add((quarters, painted));
            return current[quarters] = painted;
        }

        static bool IsNear(float wanted, float given) => wanted < given * Tolerance && wanted * Tolerance > given;
    }

    float Scale => scale();
    int Frame => pages!.Frame;

    Raster Paint(SKPath outline, float height, float line, Vector2 size, Vector2 offset, float density, float shift)
    {
        int left = (int)MathF.Floor(offset.X * density + shift), bottom = (int)MathF.Floor(offset.Y * density);
        int width = (int)MathF.Ceiling((offset.X + size.X) * density + shift) - left, tall = (int)MathF.Ceiling((offset.Y + size.Y) * density) - bottom;
        using var bitmap = new SKBitmap(width, tall, SKColorType.Rgba8888, SKAlphaType.Premul);
        using (var canvas = new SKCanvas(bitmap))
        using (var paint = new SKPaint())
        {
            paint.Color = SKColors.White;
            paint.IsAntialias = true;
            paint.Style = SKPaintStyle.StrokeAndFill;
            paint.StrokeJoin = SKStrokeJoin.Round;
            paint.StrokeWidth = line / height;
            canvas.Translate(shift - left, tall + bottom);
            canvas.Scale(height * density);
            canvas.DrawPath(outline, paint);
        }

        // The outline begins and ends between pixels.
        Vector2 corner = new(left, bottom), start = (corner - offset * density) / (size * density);
        var end = start + new Vector2(width, tall) / (size * density);
        using var pixels = Painter.CutOut(bitmap, 0, 0, width, tall);
        return pages!.Add(pixels, density, corner, new Area(start, end));
    }
}
