using System.IO.MemoryMappedFiles;
using System.Runtime.InteropServices;

namespace Thornvale.Engine.Sounds;

/// <summary>
/// The 16-bit stereo samples of one sound, in an array or mapped from their file. Of a mapped sound only what has been played takes memory,
/// and it is returned as soon as the last holder lets go. The creator is the first holder. Thread-safe.
/// </summary>
sealed unsafe class Clip
{
    const int ReadAheadBytes = 64 << 10;

    readonly byte[]? bytes;
    readonly MemoryMappedViewAccessor? view;
    readonly int length;
    int holders = 1;

    public Clip(byte[] bytes) => this.bytes = bytes;

    Clip(MemoryMappedViewAccessor view, int length) => (this.view, this.length) = (view, length);

    /// <summary>Valid only while the caller holds the samples.</summary>
    public ReadOnlySpan<short> Values => view is null
        ? MemoryMarshal.Cast<byte, short>(bytes.AsSpan())
        : new ReadOnlySpan<short>((void*)view.SafeMemoryMappedViewHandle.DangerousGetHandle(), length);

    /// <summary>The file must not be empty. It may be closed afterwards.</summary>
    public static Clip Map(FileStream file)
    {
        // Reading it once puts it into the system's file cache, so that the audio thread does not wait for the disk.
        Span<byte> buffer = stackalloc byte[ReadAheadBytes];
        while (file.Read(buffer) > 0) { }
        using var map = MemoryMappedFile.CreateFromFile(file, null, 0, MemoryMappedFileAccess.Read, HandleInheritability.None, leaveOpen: true);
        return new Clip(map.CreateViewAccessor(0, 0, MemoryMappedFileAccess.Read), (int)file.Length / sizeof(short));
    }

    /// <returns>False if the last holder has already let go.</returns>
    public bool TryHold()
    {
        for (int known = Volatile.Read(ref holders); known > 0; known = Volatile.Read(ref holders))
            if (Interlocked.CompareExchange(ref holders, known + 1, known) == known) return true;
        return false;
    }

    public void Release()
    {
        if (Interlocked.Decrement(ref holders) == 0) view?.Dispose();
    }
}
