using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Thornvale.Engine.Raylib.Drawing;

/// <summary>
/// The premultiplied RGBA pixels of one picture, with empty margins trimmed. A one-pixel border around them prevents bleeding between atlas
/// neighbours and seams between tiles.
/// </summary>
/// <param name="Left">The offset in the whole picture, in pixels, like <paramref name="Top"/>.</param>
/// <param name="Width">Excludes the border.</param>
/// <param name="Whole">The size of the whole picture in pixels.</param>
sealed unsafe record Pixels(int Left, int Top, int Width, int Height, Vector2 Whole) : IDisposable
{
    public const int Edge = 1;

    /// <summary>The number of pixels that are averaged at once.</summary>
    static readonly int Lanes = Vector128<uint>.Count;

    // Native memory, because the garbage collector would keep each region's 40 MB long after the upload.
    nint memory = (nint)NativeMemory.Alloc((nuint)SizeOf(Width, Height));

    /// <summary>Uninitialised: the creator must fill all of it.</summary>
    public Span<byte> Bytes => memory == 0 ? throw new ObjectDisposedException(nameof(Pixels)) : new((void*)memory, SizeOf(Width, Height));

    /// <summary>The share of the whole picture that they cover.</summary>
    public Area Part => ShareOf(0, 0, Width, Height);

    /// <summary>Opaque rectangles as shares of the whole picture.</summary>
    public IReadOnlyList<Area> Solids { get; set; } = [];

    /// <summary>Converts a rectangle in pixels to shares of the whole picture.</summary>
    public Area ShareOf(int left, int top, int right, int bottom) =>
        new((Left + left) / Whole.X, 1 - (Top + bottom) / Whole.Y, (Left + right) / Whole.X, 1 - (Top + top) / Whole.Y);

    /// <summary>Downsamples to half the width and height by averaging blocks of four pixels.</summary>
    /// <param name="keepsWidth">Only the height is halved.</param>
    public Pixels Halve(bool keepsWidth = false)
    {
        int across = keepsWidth ? 1 : 2, left = Left / across, top = Top / 2;
        int width = (Left + Width + across - 1) / across - left, height = (Top + Height + 1) / 2 - top;
        int stride = width + 2 * Edge;
        var half = new Pixels(left, top, width, height, Whole / new Vector2(across, 2));
        var to = MemoryMarshal.Cast<byte, uint>(half.Bytes);
        for (int y = -Edge; y < height + Edge; y++)
        {
            ReadOnlySpan<uint> upper = OldRow(y * 2), lower = OldRow(y * 2 + 1);
            var row = to.Slice((y + Edge) * stride, stride);
            // Several columns at once, as far as none needs clamping, and then the others.
            int from = OldColumn(0), averaged = 0;
            for (; averaged + Lanes <= width && from + (averaged + Lanes) * across <= upper.Length; averaged += Lanes)
            {
                var (a, b) = Split(upper[(from + averaged * across)..]);
                var (c, d) = Split(lower[(from + averaged * across)..]);
                Mean(a, b, c, d).CopyTo(row[(averaged + Edge)..]);
            }
            for (int x = -Edge; x < width + Edge; x = x < 0 ? averaged : x + 1)
            {
                int first = OldColumn(x * across), second = OldColumn(x * across + across - 1);
                row[x + Edge] = Mean(Vector128.CreateScalar(upper[first]), Vector128.CreateScalar(upper[second]),
                    Vector128.CreateScalar(lower[first]), Vector128.CreateScalar(lower[second])).ToScalar();
            }
        }
        return half;

        int OldColumn(int x) => Math.Clamp(x + left * across - Left + Edge, 0, Width + 2 * Edge - 1);

        Span<uint> OldRow(int y)
        {
            int oldStride = Width + 2 * Edge;
            return MemoryMarshal.Cast<byte, uint>(Bytes).Slice(Math.Clamp(y + top * 2 - Top + Edge, 0, Height + 2 * Edge - 1) * oldStride, oldStride);
        }

        // The left and the right pixels of the next blocks.
        (Vector128<uint> Left, Vector128<uint> Right) Split(ReadOnlySpan<uint> pixels)
        {
            var next = Vector128.Create(pixels);
            if (keepsWidth) return (next, next);
            var (pairs, more) = (next.AsUInt64(), Vector128.Create(pixels[Lanes..]).AsUInt64());
            return (Vector128.Narrow(pairs, more), Vector128.Narrow(pairs >> 32, more >> 32));
        }
    }

    public void Dispose()
    {
        NativeMemory.Free((void*)memory);
        memory = 0;
    }

    static int SizeOf(int width, int height) => (width + 2 * Edge) * (height + 2 * Edge) * 4;

    /// <summary>
    /// Averages all four channels at once. The low two bits of each are summed separately to avoid losing them in the division.
    /// </summary>
    static Vector128<uint> Mean(Vector128<uint> a, Vector128<uint> b, Vector128<uint> c, Vector128<uint> d)
    {
        Vector128<uint> high = Vector128.Create(0xFCFCFCFC), low = Vector128.Create(0x03030303u);
        var rest = (a & low) + (b & low) + (c & low) + (d & low) + Vector128.Create(0x02020202u);
        return ((a & high) >> 2) + ((b & high) >> 2) + ((c & high) >> 2) + ((d & high) >> 2) + ((rest >> 2) & low);
    }
}
