using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Thornvale.Engine.Raylib.Drawing;

/// <summary>Finds the largest opaque rectangles of a picture, for <see cref="Raster.Solids"/>.</summary>
static class SolidFinder
{
    const int Most = 8;

    /// <summary>In pixels. Smaller ones would cost more than they save.</summary>
    const int MinArea = 1024;

    /// <summary>PERF: the side of the squares of pixels that are tested as one. A row of them fills a vector.</summary>
    const int Cell = 4;

    const uint Opaque = 0xFF000000;

    public static IReadOnlyList<Area> Find(Pixels pixels)
    {
        if (pixels.Width * pixels.Height < MinArea) return [];
        if (MemoryMarshal.Cast<byte, uint>(pixels.Bytes).IndexOfAnyInRange(0u, Opaque - 1) < 0) return [pixels.Part];
        int columns = pixels.Width / Cell, rows = pixels.Height / Cell;
        bool[] free = FindOpaqueCells(pixels, columns, rows);
        var found = new List<Area>();
        while (found.Count < Most)
        {
            var (left, top, right, bottom) = FindLargest(free, columns, rows);
            if ((right - left) * (bottom - top) * Cell * Cell < MinArea) break;
            for (int row = top; row < bottom; row++) free.AsSpan(row * columns + left, right - left).Clear();
            // Filtering also reads the neighbours of a pixel, so the outermost ones are left out.
            found.Add(pixels.ShareOf(left * Cell + 1, top * Cell + 1, right * Cell - 1, bottom * Cell - 1));
        }
        return found;
    }

    static bool[] FindOpaqueCells(Pixels pixels, int columns, int rows)
    {
        bool[] cells = new bool[columns * rows];
        int stride = pixels.Width + 2 * Pixels.Edge;
        var all = MemoryMarshal.Cast<byte, uint>(pixels.Bytes);
        for (int row = 0; row < rows; row++)
        {
            var line = cells.AsSpan(row * columns, columns);
            var lines = all[((row * Cell + Pixels.Edge) * stride + Pixels.Edge)..];
            for (int i = 0; i < line.Length; i++)
            {
                var square = lines[(i * Cell)..];
                var common = Vector128.Create(square) & Vector128.Create(square[stride..]) & Vector128.Create(square[(2 * stride)..])
                    & Vector128.Create(square[(3 * stride)..]);
                line[i] = Vector128.EqualsAll(common & Vector128.Create(Opaque), Vector128.Create(Opaque));
            }
        }
        return cells;
    }

    /// <summary>The largest rectangle of true cells: each row is the base of a histogram of the columns above it.</summary>
    static (int Left, int Top, int Right, int Bottom) FindLargest(bool[] cells, int columns, int rows)
    {
        Span<int> heights = new int[columns + 1], rising = new int[columns + 1];
        (int Left, int Top, int Right, int Bottom) best = default;
        int bestArea = 0;
        for (int row = 0; row < rows; row++)
        {
            var line = cells.AsSpan(row * columns, columns);
            int count = 0; // of the columns in rising
            for (int column = 0; column <= columns; column++)
            {
                int height = heights[column] = column < columns && line[column] ? heights[column] + 1 : 0;
                while (count > 0 && heights[rising[count - 1]] is var last && last >= height)
                {
                    count--;
                    int left = count > 0 ? rising[count - 1] + 1 : 0;
                    if (last * (column - left) <= bestArea) continue;
                    bestArea = last * (column - left);
                    best = (left, row + 1 - last, column, row + 1);
                }
                rising[count++] = column;
            }
        }
        return best;
    }
}
