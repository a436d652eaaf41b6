using System.Runtime.InteropServices;

namespace Thornvale.Engine.Raylib.Drawing;

/// <summary>Finds the empty corners of a picture, for <see cref="Raster.EmptyCorners"/>.</summary>
static class CornerFinder
{
    /// <summary>In pixels, for all corners together. Smaller ones would cost more than they save.</summary>
    const float MinArea = 1000;

    const int Slopes = 16;

    public static EmptyCorners? Find(Pixels pixels)
    {
        if (pixels.Width * pixels.Height < MinArea) return null;
        int[] left = new int[pixels.Height], right = new int[pixels.Height];
        FindEnds(pixels, left, right);
        var lowerLeft = FindCut(left, fromTop: false, pixels.Width);
        var lowerRight = FindCut(right, fromTop: false, pixels.Width);
        var upperRight = FindCut(right, fromTop: true, pixels.Width);
        var upperLeft = FindCut(left, fromTop: true, pixels.Width);
        if (Area(lowerLeft) + Area(lowerRight) + Area(upperRight) + Area(upperLeft) < MinArea) return null;

        var size = new Vector2(pixels.Width, pixels.Height);
        return new EmptyCorners(lowerLeft / size, lowerRight / size, upperRight / size, upperLeft / size);
    }

    /// <summary>The number of empty pixels at both ends of each row.</summary>
    static void FindEnds(Pixels pixels, int[] left, int[] right)
    {
        int stride = pixels.Width + 2 * Pixels.Edge;
        var all = MemoryMarshal.Cast<byte, uint>(pixels.Bytes);
        for (int y = 0; y < pixels.Height; y++)
        {
            var row = all.Slice((y + Pixels.Edge) * stride + Pixels.Edge, pixels.Width);
            int first = row.IndexOfAnyExcept(0u);
            (left[y], right[y]) = first < 0 ? (int.MaxValue, int.MaxValue) : (first, pixels.Width - 1 - row.LastIndexOfAnyExcept(0u));
        }
    }

    /// <returns>The sides of the largest empty triangle in a corner, in pixels. They reach at most to the middle of the picture.</returns>
    static Vector2 FindCut(int[] empty, bool fromTop, int width)
    {
        var best = Vector2.Zero;
        for (int i = 1; i < Slopes; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 2 / Slopes);
            float distance = float.MaxValue;
            for (int y = 0; y < empty.Length; y++)
                if (empty[fromTop ? y : empty.Length - 1 - y] is < int.MaxValue and var x) distance = MathF.Min(distance, x * cos + y * sin);
            // Filtering spreads each pixel over its neighbours.
            distance = MathF.Max(0, distance - sin - cos);
            float wide = MathF.Min(MathF.Min(distance / cos, width / 2f), empty.Length / 2f * sin / cos);
            var cut = new Vector2(wide, wide * cos / sin);
            if (Area(cut) > Area(best)) best = cut;
        }
        return best;
    }

    static float Area(Vector2 cut) => cut.X * cut.Y / 2;
}
