using System.Runtime.InteropServices;

namespace Thornvale.Engine.Sounds;

/// <summary>
/// The 16-bit stereo samples of one sound, in an array or in a file, from which only what is about to be heard is read. A file is closed
/// when the last holder lets go. The creator is the first holder. Thread-safe.
/// </summary>
sealed class Clip
{
    const int ReadAheadBytes = 64 << 10, FrameBytes = 2 * sizeof(short);

    readonly byte[]? bytes;
    readonly FileStream? file;
    int holders = 1;
    bool isBroken;

    public Clip(byte[] bytes) => (this.bytes, Frames) = (bytes, bytes.Length / FrameBytes);

    /// <summary>Takes over the file, which must not be empty.</summary>
    public Clip(FileStream file)
    {
        // Reading it once puts it into the system's file cache, so that the audio thread does not wait for the disk.
        Span<byte> buffer = stackalloc byte[ReadAheadBytes];
        while (file.Read(buffer) > 0) { }
        (this.file, Frames) = (file, (int)(file.Length / FrameBytes));
    }

    /// <summary>The number of samples per channel.</summary>
    public int Frames { get; }

    /// <summary>Copies the samples from a frame on. Call it only while holding the clip.</summary>
    /// <param name="loops">The beginning follows the end; otherwise silence does.</param>
    public void Read(int frame, Span<short> samples, bool loops)
    {
        while (samples.Length > 0 && frame < Frames)
        {
            var next = samples[..Math.Min(samples.Length, 2 * (Frames - frame))];
            ReadPart(frame, MemoryMarshal.AsBytes(next));
            samples = samples[next.Length..];
            frame = loops ? 0 : Frames;
        }
        samples.Clear();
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
        if (Interlocked.Decrement(ref holders) == 0) file?.Dispose();
    }

    void ReadPart(int frame, Span<byte> part)
    {
        long start = (long)frame * FrameBytes;
        if (file is null)
        {
            bytes.AsSpan((int)start, part.Length).CopyTo(part);
            return;
        }
        int read = 0;
        try
        {
            if (!isBroken) read = RandomAccess.Read(file.SafeFileHandle, part, start);
        }
        catch (IOException error)
        {
            isBroken = true;
            Log.Error($"The sound {file.Name} falls silent", error);
        }
        part[read..].Clear();
    }
}
