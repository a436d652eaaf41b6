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

/// <summary>Looks up pictures by name. A missing or broken one is logged once and replaced by a placeholder.</summary>
public interface IPictureSource
{
    Picture Get(string name);
    bool Has(string name);

    /// <summary>Begins what was requested for later frames at once, rather than with the next frame.</summary>
    void LoadAhead();
}
