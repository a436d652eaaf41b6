using System.Runtime.InteropServices;
using SkiaSharp;
using Thornvale.Engine.Raylib.Art;

namespace Thornvale.Engine.Raylib.Drawing;

/// <summary>Rasterises drawings. Thread-safe.</summary>
static class Painter
{
    /// <summary>Increase this when the output for the same drawing or the format of cached files changes, to invalidate existing caches.</summary>
    public const int Version = 3;

    /// <summary>The longest side in pixels that every GPU of the last ten years supports.</summary>
    const int Longest = 4096 - 2 * Pixels.Edge;

    /// <param name="group">Null for all visible groups.</param>
    /// <param name="density">Pixels per unit.</param>
    /// <returns>Null if the result is empty.</returns>
    public static Pixels? Paint(Artwork art, string? group, DrawingFile file, float density)
    {
        density = MathF.Min(density, Longest / MathF.Max(file.Size.X, file.Size.Y));
        int width = Math.Max(1, (int)MathF.Round(file.Size.X * density)), height = Math.Max(1, (int)MathF.Round(file.Size.Y * density));
        using var bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using (var canvas = new SKCanvas(bitmap)) Draw(canvas, art, group, file, width, height);
        return Trim(bitmap);
    }

    /// <summary>Rasterises a square window icon with straight (not premultiplied) alpha.</summary>
    public static byte[] PaintIcon(string drawing, int side)
    {
        using var surface = SKSurface.Create(new SKImageInfo(side, side, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var text = new MemoryStream(System.Text.Encoding.UTF8.GetBytes(drawing));
        Draw(surface.Canvas, Artwork.Read(drawing), null, DrawingFile.Read(text, withGroups: false), side, side);
        using var icon = new SKBitmap(side, side, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        surface.ReadPixels(icon.Info, icon.GetPixels(), icon.RowBytes, 0, 0);
        return icon.Bytes;
    }

    static void Draw(SKCanvas canvas, Artwork art, string? group, DrawingFile file, int width, int height)
    {
        canvas.Scale(width / file.Extent.X, height / file.Extent.Y);
        canvas.Translate(-file.Origin.X, -file.Origin.Y);
        art.Draw(canvas, group);
    }

    static Pixels? Trim(SKBitmap bitmap)
    {
        if (FindBounds(bitmap) is not var (left, top, right, bottom)) return null;

        // Trimming keeps one empty pixel, so that the edge stays soft when the picture is rotated.
        left = Math.Max(0, left - 1);
        top = Math.Max(0, top - 1);
        right = Math.Min(bitmap.Width, right + 1);
        bottom = Math.Min(bitmap.Height, bottom + 1);
        return CutOut(bitmap, left, top, right - left, bottom - top);
    }

    /// <summary>Copies a rectangle and repeats its outermost pixels around it.</summary>
    public static Pixels CutOut(SKBitmap bitmap, int left, int top, int width, int height)
    {
        const int edge = Pixels.Edge;
        int wide = width + 2 * edge;
        var cut = new Pixels(left, top, width, height, new Vector2(bitmap.Width, bitmap.Height));
        var source = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        var target = MemoryMarshal.Cast<byte, uint>(cut.Bytes);
        int stride = bitmap.RowBytes / 4;
        for (int row = -edge; row < height + edge; row++)
        {
            var from = source.Slice((top + Math.Clamp(row, 0, height - 1)) * stride + left, width);
            var to = target.Slice((row + edge) * wide, wide);
            from.CopyTo(to[edge..]);
            to[..edge].Fill(from[0]);
            to[^edge..].Fill(from[^1]);
        }
        return cut;
    }

    static (int Left, int Top, int Right, int Bottom)? FindBounds(SKBitmap bitmap)
    {
        var pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        int stride = bitmap.RowBytes / 4;
        int left = bitmap.Width, top = -1, right = 0, bottom = 0;
        for (int y = 0; y < bitmap.Height; y++)
        {
            var row = pixels.Slice(y * stride, bitmap.Width);
            int first = row.IndexOfAnyExcept(0u);
            if (first < 0) continue;
            if (top < 0) top = y;
            bottom = y + 1;
            left = Math.Min(left, first);
            right = Math.Max(right, row.LastIndexOfAnyExcept(0u) + 1);
        }
        return top < 0 ? null : (left, top, right, bottom);
    }
}
