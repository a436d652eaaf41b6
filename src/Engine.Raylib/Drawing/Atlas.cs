namespace Thornvale.Engine.Raylib.Drawing;

/// <summary>Keeps each picture in the sizes in which it is shown.</summary>
sealed class Atlas(ContentFolder content, Pages pages) : PictureBook(content)
{
    /// <summary>Pixels of the window per unit of the view: pictures shown in their own size are drawn exactly for it.</summary>
    public float Scale { get; set; } = 1;

    protected override Picture Make(string name, DrawingFile file, Vector2 pivot) =>
        new AtlasPicture(this, name, file) { Pivot = pivot, Slice = file.Slice };

    internal Raster Load(AtlasPicture picture, float density)
    {
        string path = FileOf(picture.Name, out string? group);
        var pixels = Painter.Paint(Content.ReadText(path), group, picture.File, density);
        return pixels is null ? Empty : pages.Add(pixels);
    }

    static readonly Raster Empty = new() { Part = default };
}

sealed class AtlasPicture(Atlas atlas, string name, DrawingFile file) : Picture(name, file.Size)
{
    /// <summary>A picture may be shown this much larger than it is kept before it is drawn anew.</summary>
    const float Tolerance = 1.15f;

    readonly List<(float Density, Raster Raster)> sizes = [];
    Raster? current;
    float lowest, highest;

    public DrawingFile File { get; } = file;

    protected override Raster At(float pixelsPerUnit)
    {
        if (current is not null && pixelsPerUnit > lowest && pixelsPerUnit <= highest) return current;

        // Halves and doubles of the size at which one unit is one unit of the view.
        float density = atlas.Scale * MathF.Pow(2, Math.Clamp(MathF.Ceiling(MathF.Log2(pixelsPerUnit / atlas.Scale / Tolerance)), -6, 2));
        highest = density * Tolerance;
        lowest = highest / 2;
        foreach (var size in sizes)
            if (size.Density == density) return current = size.Raster;
        current = atlas.Load(this, density);
        sizes.Add((density, current));
        return current;
    }
}
