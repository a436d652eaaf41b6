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
        int stride = Width + 2 * Edge;
        return Halve(Left, Top, Width, Height, Whole, keepsWidth, row => MemoryMarshal.Cast<byte, uint>(Bytes).Slice(row * stride, stride));
    }

    /// <summary>Downsamples while reading. PERF: only two rows of the whole, which can take 10 MB, are in memory.</summary>
    /// <param name="bytes">Those of the whole, from the first.</param>
    /// <inheritdoc cref="Pixels(int, int, int, int, Vector2)"/>
    public static Pixels ReadHalf(Stream bytes, int left, int top, int width, int height, Vector2 whole, bool keepsWidth)
    {
        uint[] last = new uint[width + 2 * Edge], next = new uint[width + 2 * Edge];
        int current = -1;
        return Halve(left, top, width, height, whole, keepsWidth, Read);

        ReadOnlySpan<uint> Read(int row)
        {
            for (; current < row; current++)
            {
                (last, next) = (next, last);
                bytes.ReadExactly(MemoryMarshal.AsBytes(next.AsSpan()));
            }
            return row == current ? next : last;
        }
    }

    public void Dispose()
    {
        NativeMemory.Free((void*)memory);
        memory = 0;
    }

    /// <param name="rowOf">Returns a row, border included. It is called with rising rows only, apart from repetitions.</param>
    static Pixels Halve(int oldLeft, int oldTop, int oldWidth, int oldHeight, Vector2 whole, bool keepsWidth, RowSource rowOf)
    {
        int across = keepsWidth ? 1 : 2, left = oldLeft / across, top = oldTop / 2;
        int width = (oldLeft + oldWidth + across - 1) / across - left, height = (oldTop + oldHeight + 1) / 2 - top;
        int stride = width + 2 * Edge;
        var half = new Pixels(left, top, width, height, whole / new Vector2(across, 2));
        var to = MemoryMarshal.Cast<byte, uint>(half.Bytes);
        for (int y = -Edge; y < height + Edge; y++)
        {
            ReadOnlySpan<uint> upper = rowOf(OldRow(y * 2)), lower = rowOf(OldRow(y * 2 + 1));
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

        int OldRow(int y) => Math.Clamp(y + top * 2 - oldTop + Edge, 0, oldHeight + 2 * Edge - 1);
        int OldColumn(int x) => Math.Clamp(x + left * across - oldLeft + Edge, 0, oldWidth + 2 * Edge - 1);

        // The left and the right pixels of the next blocks.
        (Vector128<uint> Left, Vector128<uint> Right) Split(ReadOnlySpan<uint> pixels)
        {
            var next = Vector128.Create(pixels);
            if (keepsWidth) return (next, next);
            var (pairs, more) = (next.AsUInt64(), Vector128.Create(pixels[Lanes..]).AsUInt64());
            return (Vector128.Narrow(pairs, more), Vector128.Narrow(pairs >> 32, more >> 32));
        }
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

    delegate ReadOnlySpan<uint> RowSource(int row);
}
