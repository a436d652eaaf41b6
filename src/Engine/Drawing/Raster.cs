namespace Thornvale.Engine.Drawing;

/// <summary>The pixels of a picture in one size.</summary>
public sealed class Raster
{
    public static readonly Raster Blank = new();

    /// <summary>Draws nothing.</summary>
    public static readonly Raster Empty = new() { Part = default };

    public int Page { get; init; }

    /// <summary>The place of its lower left corner on the page, as shares from the page's upper left corner.</summary>
    public Vector2 LowerLeft { get; init; } = new(0, 1);

    /// <inheritdoc cref="LowerLeft"/>
    public Vector2 UpperRight { get; init; } = new(1, 0);

    /// <summary>The share of the picture that the raster covers. The rest is transparent.</summary>
    public Area Part { get; init; } = Area.Whole;

    /// <summary>
    /// The largest rectangles, as shares of the picture like <see cref="Part"/>, in which every pixel is opaque. See <see cref="SolidQuad"/>.
    /// </summary>
    public IReadOnlyList<Area> Solids { get; init; } = [];

    /// <summary>One solid is all of it.</summary>
    public bool IsOpaque => Solids is [var solid] && solid == Part;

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

    /// <summary>The place on the page of a point that is given as shares of the picture.</summary>
    internal Vector2 UvOf(Vector2 share) => LowerLeft + Part.ShareOf(share) * (UpperRight - LowerLeft);
}
