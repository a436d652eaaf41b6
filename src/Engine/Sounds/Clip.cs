using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Thornvale.Engine.Sounds;

/// <summary>
/// The 16-bit stereo samples of one sound, in an array or in a file, from which only what is about to be heard is read. A file is closed
/// when the last holder lets go. The creator is the first holder. Thread-safe, but for reading samples.
/// </summary>
sealed class Clip
{
    const int FrameBytes = 2 * sizeof(short);

    /// <summary>PERF: a tenth of a second. A call of the system for each buffer of the device costs more than mixing it.</summary>
    const int AheadBytes = 16 << 10;

    readonly byte[] bytes; // all samples, or those of the file from the start on
    readonly FileStream? file;
    readonly SafeFileHandle? handle; // the file's own property seeks each time
    long start;
    int holders = 1;
    bool isBroken;

    public Clip(byte[] bytes) => (this.bytes, Frames) = (bytes, bytes.Length / FrameBytes);

    /// <summary>Takes over the file, which must not be empty.</summary>
    public Clip(FileStream file)
    {
        // Reading it once puts it into the system's file cache, so that the audio thread does not wait for the disk.
        bytes = new byte[AheadBytes];
        while (file.Read(bytes) > 0) { }
        (this.file, handle, Frames) = (file, file.SafeFileHandle, (int)(file.Length / FrameBytes));
        start = file.Length;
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
        for (long next = (long)frame * FrameBytes; part.Length > 0;)
        {
            if (next < start || next >= start + bytes.Length) ReadAhead(next);
            var known = bytes.AsSpan((int)(next - start));
            known = known[..Math.Min(known.Length, part.Length)];
            known.CopyTo(part);
            part = part[known.Length..];
            next += known.Length;
        }
    }

    void ReadAhead(long place)
    {
        start = place;
        int read = 0;
        try
        {
            if (!isBroken) read = RandomAccess.Read(handle!, bytes, start);
        }
        catch (IOException error)
        {
            isBroken = true;
            Log.Error($"The sound {file!.Name} falls silent", error);
        }
        bytes.AsSpan(read).Clear();
    }
}
