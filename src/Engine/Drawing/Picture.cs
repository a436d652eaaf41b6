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

    /// <summary>The pixels to show it with, best for so many of them per unit of the drawing.</summary>
    protected internal virtual Raster At(float pixelsPerUnit) => Raster.Blank;

    public override string ToString() => Name;
}

/// <summary>The pixels of a picture in one size.</summary>
public sealed class Raster
{
    public static readonly Raster Blank = new();

    public int Page { get; init; }

    /// <summary>The place on the page as shares from its upper left corner: left, top, right, bottom.</summary>
    public Vector4 Uv { get; init; } = new(0, 0, 1, 1);

    /// <summary>Which share of the picture they cover, as left, bottom, right, top; outside of it the picture is empty.</summary>
    public Vector4 Part { get; init; } = new(0, 0, 1, 1);

    /// <summary>Of what must lie exactly on the screen's pixels to be sharp, such as letters: width and height in pixels.</summary>
    public Vector2 Pixels { get; init; }
}

/// <summary>Gives pictures by name. What is missing or broken is logged once and answered by a placeholder.</summary>
public interface IPictureSource
{
    Picture Get(string name);
    bool Has(string name);
}

public enum FontWeight { Regular = 400, Medium = 500, SemiBold = 600, Bold = 700, Black = 900 }

/// <param name="Size">Height of an em in units.</param>
public readonly record struct FontStyle(float Size, FontWeight Weight = FontWeight.Bold);

/// <param name="Advance">How far the next letter stands, in units.</param>
/// <param name="Offset">From the pen on the base line to the picture's lower left corner.</param>
/// <param name="Picture">Null for a blank.</param>
public readonly record struct Glyph(float Advance, Vector2 Offset, Picture? Picture);

/// <summary>Letters of every script that the game speaks, drawn at the size in which they are shown.</summary>
public interface IGlyphSource
{
    /// <summary>Height above and depth below the base line, both positive, in units.</summary>
    (float Above, float Below) LineOf(FontStyle style);

    Glyph Get(int letter, FontStyle style);

    /// <summary>The letter grown by a line around it, to be laid behind the letters as their edge.</summary>
    Glyph GetEdge(int letter, FontStyle style, float width);
}
