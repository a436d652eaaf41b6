using System.Runtime.InteropServices;

namespace Thornvale.Engine.Raylib.Drawing;

/// <summary>
/// Native memory for pixels. PERF: pictures load in bursts, and it takes the system as long to provide new memory as it takes to unpack
/// them. So large blocks are used again until <see cref="Release"/>. Thread-safe.
/// </summary>
static unsafe class PixelMemory
{
    /// <summary>In bytes. The allocator itself keeps smaller blocks.</summary>
    const int Large = 128 << 10;

    /// <summary>In bytes, for all spare blocks together.</summary>
    const int MaxKept = 3 << 20;

    static readonly List<Block> spares = [];

    public static Block Take(int size)
    {
        if (size > Large)
        {
            lock (spares)
            {
                int best = -1;
                for (int i = 0; i < spares.Count; i++)
                    if (spares[i].Size >= size && (best < 0 || spares[i].Size < spares[best].Size)) best = i;
                if (best >= 0)
                {
                    var spare = spares[best];
                    spares.RemoveAt(best);
                    return spare;
                }
            }
        }
        return new Block((nint)NativeMemory.Alloc((nuint)size), size);
    }

    public static void Return(Block block)
    {
        if (block.Size > Large)
        {
            lock (spares)
            {
                if (block.Size + spares.Sum(static spare => spare.Size) <= MaxKept)
                {
                    spares.Add(block);
                    return;
                }
            }
        }
        NativeMemory.Free((void*)block.Start);
    }

    /// <summary>Gives the spare blocks back.</summary>
    public static void Release()
    {
        lock (spares)
        {
            foreach (var spare in spares) NativeMemory.Free((void*)spare.Start);
            spares.Clear();
        }
    }

    public readonly record struct Block(nint Start, int Size);
}
