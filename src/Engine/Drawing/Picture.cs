namespace Thornvale.Engine.Drawing;

/// <summary>Borders that keep their size when a picture is stretched, in units.</summary>
public readonly record struct Borders(float Left, float Top, float Right, float Bottom)
{
    public bool IsNone => this == default;
}

/// <summary>
/// A drawing by its name below content/art, without ending ("interface/icons/gem"), or a group of a figure's drawing by its
/// name below content ("figures/hero/hero#head"). What it looks like may change, its size, pivot and borders never do.
/// </summary>
public class Picture(string name, Vector2 size)
{
    public string Name { get; } = name;

    /// <summary>In units of the drawing.</summary>
    public Vector2 Size { get; } = size;

    /// <summary>From the lower left corner, as a share of the size.</summary>
    public Vector2 Pivot { get; init; } = new(.5f);

    public Borders Slice { get; init; }

    /// <summary>It stands beside the view: its pixels may be fetched at leisure, so that no frame waits when it comes in.</summary>
    protected internal virtual void Foresee(float pixelsPerUnit) { }

    /// <summary>The pixels to show it with, best for so many of them per unit of the drawing.</summary>
    protected internal virtual Raster At(float pixelsPerUnit) => Raster.Blank;

    /// <summary>Of letters: the same, drawn so many quarters of a pixel further to the right, so that words keep their spacing.</summary>
    protected internal virtual Raster At(float pixelsPerUnit, int quarters) => At(pixelsPerUnit);

    public override string ToString() => Name;
}

/// <summary>The pixels of a picture in one size.</summary>
public sealed class Raster
{
    public static readonly Raster Blank = new();

    /// <summary>Nothing at all.</summary>
    public static readonly Raster Empty = new() { Part = default };

    public int Page { get; init; }

    /// <summary>The place on the page as shares from its upper left corner: left, top, right, bottom.</summary>
    public Vector4 Uv { get; init; } = new(0, 0, 1, 1);

    /// <summary>Which share of the picture they cover, as left, bottom, right, top; outside of it the picture is empty.</summary>
    public Vector4 Part { get; init; } = new(0, 0, 1, 1);

    /// <summary>Of letters: width and height in pixels, and where the lower left corner lies as seen from the pen.</summary>
    public Vector2 Pixels { get; init; }

    /// <inheritdoc cref="Pixels"/>
    public Vector2 FromPen { get; init; }

    /// <summary>Of letters: pixels per unit for which they were drawn.</summary>
    public float Density { get; init; }

    /// <summary>The frame in which it was drawn last.</summary>
    public int SeenIn { get; set; }

    /// <summary>Its place on the page was given away.</summary>
    public bool IsGone { get; set; }
}

/// <summary>Gives pictures by name. What is missing or broken is logged once and answered by a placeholder.</summary>
public interface IPictureSource
{
    Picture Get(string name);
    bool Has(string name);
}

public enum FontWeight { Regular = 400, Medium = 500, SemiBold = 600, Bold = 700, Black = 900 }

/// <param name="Size">Height of an em in units.</param>
/// <param name="HasEvenDigits">All digits take the same room, so that counting numbers don't tremble.</param>
public readonly record struct FontStyle(float Size, FontWeight Weight = FontWeight.Bold, bool HasEvenDigits = false);

/// <param name="Advance">How far the next letter stands, in units.</param>
/// <param name="Offset">From the pen on the base line to the picture's lower left corner.</param>
/// <param name="Picture">Null for a blank.</param>
public readonly record struct Glyph(float Advance, Vector2 Offset, Picture? Picture);

/// <summary>
/// Letters of every script that the game speaks, drawn at the size in which they are shown. Draw them with
/// <see cref="DrawList.DrawLetter"/>, the edges of a whole line before its letters.
/// </summary>
public interface IGlyphSource
{
    /// <summary>"ja", "ko", "zh-Hans" or "zh-Hant": the same Han letter looks different in each; other scripts don't care.</summary>
    string Language { get; set; }

    /// <summary>Height above and depth below the base line, both positive, in units.</summary>
    (float Above, float Below) LineOf(FontStyle style);

    Glyph Get(int letter, FontStyle style);

    /// <summary>The letter with a line along its outline, to be laid behind the letters as their edge.</summary>
    /// <param name="width">Of the whole line in units; the letter hides its inner half.</param>
    Glyph GetEdge(int letter, FontStyle style, float width);

    /// <summary>How much nearer (below 0) or farther two letters stand than their advances say.</summary>
    float Kern(int left, int right, FontStyle style);
}
