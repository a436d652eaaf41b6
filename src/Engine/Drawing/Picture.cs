namespace Thornvale.Engine.Drawing;

/// <summary>Borders that keep their size when a picture is stretched, in units.</summary>
public readonly record struct Borders(float Left, float Top, float Right, float Bottom)
{
    public bool IsNone => this == default;
}

/// <summary>
/// A drawing, named by its path below content/art without extension ("interface/icons/gem"), or a group of a figure's drawing, named by its
/// path below content ("figures/hero/hero#head"). Its pixels may change; its size, pivot and borders never do.
/// </summary>
public class Picture(string name, Vector2 size)
{
    public string Name { get; } = name;

    /// <summary>In units of the drawing.</summary>
    public Vector2 Size { get; } = size;

    /// <summary>From the lower left corner, as a share of the size.</summary>
    public Vector2 Pivot { get; init; } = new(.5f);

    public Borders Slice { get; init; }

    /// <summary>It lies so flat before the camera that half of its rows are enough.</summary>
    public bool IsForeshortened { get; set; }

    /// <summary>Requests a background load for a picture that is about to enter the view.</summary>
    protected internal virtual void Prefetch(float pixelsPerUnit) { }

    /// <summary>The best available raster for a density in pixels per unit of the drawing.</summary>
    protected internal virtual Raster At(float pixelsPerUnit) => Raster.Blank;

    /// <summary>Glyphs only: the raster shifted right by quarters of a pixel, which keeps the letter spacing even.</summary>
    protected internal virtual Raster At(float pixelsPerUnit, int quarters) => At(pixelsPerUnit);

    public override string ToString() => Name;
}

/// <summary>
/// Empty triangles in the corners of a raster. PERF: large pictures are drawn without them, which matters to a software renderer. Each has
/// a width and a height, as shares of what the raster covers, of at most a half.
/// </summary>
public sealed record Corners(Vector2 LowerLeft, Vector2 LowerRight, Vector2 UpperRight, Vector2 UpperLeft)
{
    /// <summary>The share of the raster that they take.</summary>
    public float Area { get; } = (LowerLeft.X * LowerLeft.Y + LowerRight.X * LowerRight.Y + UpperRight.X * UpperRight.Y + UpperLeft.X * UpperLeft.Y) / 2;
}

/// <summary>The pixels of a picture in one size.</summary>
public sealed class Raster
{
    public static readonly Raster Blank = new();

    /// <summary>Draws nothing.</summary>
    public static readonly Raster Empty = new() { Part = default };

    public int Page { get; init; }

    /// <summary>The rectangle on the page as shares from its upper left corner: left, top, right, bottom.</summary>
    public Vector4 Uv { get; init; } = new(0, 0, 1, 1);

    /// <summary>The share of the picture that the raster covers, as left, bottom, right, top. The rest is transparent.</summary>
    public Vector4 Part { get; init; } = new(0, 0, 1, 1);

    /// <summary>
    /// The largest rectangles, as shares of the picture like <see cref="Part"/>, in which every pixel is opaque. See <see cref="SolidQuad"/>.
    /// </summary>
    public IReadOnlyList<Vector4> Solids { get; init; } = [];

    /// <summary>One solid is all of it.</summary>
    public bool IsOpaque => Solids is [var solid] && solid == Part;

    public Corners? Corners { get; init; }

    /// <summary>Glyphs only: the size in pixels, and the offset of the lower left corner from the pen.</summary>
    public Vector2 Pixels { get; init; }

    /// <inheritdoc cref="Pixels"/>
    public Vector2 FromPen { get; init; }

    /// <summary>Glyphs only: the pixels per unit at which it was rasterised.</summary>
    public float Density { get; init; }

    /// <summary>The frame in which it was last drawn.</summary>
    public int SeenIn { get; set; }

    /// <summary>It was evicted from its page.</summary>
    public bool IsGone { get; set; }
}

/// <summary>Looks up pictures by name. A missing or broken one is logged once and replaced by a placeholder.</summary>
public interface IPictureSource
{
    Picture Get(string name);
    bool Has(string name);
}

public enum FontWeight { Regular = 400, Medium = 500, SemiBold = 600, Bold = 700, Black = 900 }

/// <param name="Size">The em height in units.</param>
/// <param name="HasEvenDigits">Uses tabular digits, so that changing numbers do not jitter.</param>
public readonly record struct FontStyle(float Size, FontWeight Weight = FontWeight.Bold, bool HasEvenDigits = false);

/// <param name="Advance">The distance to the next glyph, in units.</param>
/// <param name="Offset">From the pen on the baseline to the picture's lower left corner.</param>
/// <param name="Picture">Null for white space.</param>
public readonly record struct Glyph(float Advance, Vector2 Offset, Picture? Picture);

/// <summary>
/// Supplies glyphs for all supported scripts, rasterised at their displayed size. Draw them with <see cref="DrawList.DrawLetter"/>: first
/// the outlines of a whole line, then its glyphs.
/// </summary>
public interface IGlyphSource
{
    /// <summary>"ja", "ko", "zh-Hans" or "zh-Hant". Selects the regional form of Han characters.</summary>
    string Language { get; set; }

    /// <summary>Ascent and descent in units, both positive.</summary>
    (float Above, float Below) LineOf(FontStyle style);

    /// <summary>False if neither the game's typeface nor one of the system has the character.</summary>
    bool Has(int letter);

    Glyph Get(int letter, FontStyle style);

    /// <summary>The stroked glyph that is drawn behind the text as its outline.</summary>
    /// <param name="width">The full stroke width in units; the glyph covers its inner half.</param>
    Glyph GetEdge(int letter, FontStyle style, float width);

    /// <summary>The adjustment to the advance between two characters; negative moves them closer.</summary>
    float Kern(int left, int right, FontStyle style);
}
