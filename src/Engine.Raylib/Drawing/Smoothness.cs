using System.Runtime.InteropServices;

namespace Thornvale.Engine.Raylib.Drawing;

/// <summary>
/// Stores soft pictures, such as lights and shadows, in a lower resolution, from which filtering restores them. PERF: they are large on the
/// screen, and a software renderer spends a quarter of its time waiting for their pixels.
/// </summary>
static class Smoothness
{
    /// <summary>In pixels.</summary>
    const int ShortestSide = 32;

    /// <summary>The rows and columns that are looked at: every fourth.</summary>
    const int Sampling = 4;

    /// <summary>The largest difference of a channel, of 255.</summary>
    const int Tolerance = 2;

    /// <returns>The same pixels, or smaller ones in their place.</returns>
    public static Pixels Reduce(Pixels pixels)
    {
        while (Math.Min(pixels.Width, pixels.Height) >= 2 * ShortestSide && IsSmooth(pixels))
        {
            using var larger = pixels;
            pixels = larger.Halve();
        }
        return pixels;
    }

    static bool IsSmooth(Pixels pixels)
    {
        int stride = pixels.Width + 2 * Pixels.Edge;
        var colours = MemoryMarshal.Cast<byte, uint>(pixels.Bytes)[(stride * Pixels.Edge + Pixels.Edge)..];
        for (int y = 0; y < pixels.Height; y += Sampling)
            if (!IsSmooth(colours[(y * stride)..], 1, pixels.Width)) return false;
        for (int x = 0; x < pixels.Width; x += Sampling)
            if (!IsSmooth(colours[x..], stride, pixels.Height)) return false;
        return true;
    }

    /// <summary>Whether each pixel of a line is what filtering makes of the means of pairs.</summary>
    static bool IsSmooth(ReadOnlySpan<uint> line, int step, int length)
    {
        for (int i = 2; i + 1 < length; i += 2)
        {
            uint a = line[(i - 2) * step], b = line[(i - 1) * step], c = line[i * step], d = line[(i + 1) * step];
            if (a == b && b == c && c == d) continue;
            for (int shift = 0; shift < 32; shift += 8)
            {
                int before = (int)(a >> shift & 255) + (int)(b >> shift & 255), own = (int)(c >> shift & 255), after = own + (int)(d >> shift & 255);
                if (Math.Abs(before + 3 * after - 8 * own) > 8 * Tolerance) return false;
            }
        }
        return true;
    }
}
