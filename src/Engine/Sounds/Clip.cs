using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Thornvale.Engine.Sounds;

/// <summary>
/// The 16-bit stereo samples of one sound, in an array or in a file, from which each voice reads only what it is about to play. A file is
/// closed when the last holder lets go. The creator is the first holder. Thread-safe, but for reading samples.
/// </summary>
sealed class Clip
{
    const int FrameBytes = 2 * sizeof(short);

    readonly byte[] bytes = []; // unless they are in a file
    readonly FileStream? file;
    readonly SafeFileHandle? handle; // the file's own property seeks each time
    int holders = 1;
    bool isBroken;

    public Clip(byte[] bytes) => (this.bytes, Frames) = (bytes, bytes.Length / FrameBytes);

    /// <summary>Takes over the file, which must not be empty.</summary>
    public Clip(FileStream file) => (this.file, handle, Frames) = (file, file.SafeFileHandle, (int)(file.Length / FrameBytes));

    /// <summary>The number of samples per channel.</summary>
    public int Frames { get; }

    /// <summary>Copies the samples from a frame on. Call it only while holding the clip.</summary>
    /// <param name="loops">The beginning follows the end; otherwise silence does.</param>
    /// <param name="window">The reader's own, since others play the same clip at other places.</param>
    public void Read(int frame, Span<short> samples, bool loops, Window window)
    {
        while (samples.Length > 0 && frame < Frames)
        {
            var next = samples[..Math.Min(samples.Length, 2 * (Frames - frame))];
            ReadPart(frame * FrameBytes, MemoryMarshal.AsBytes(next), window);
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

    void ReadPart(int place, Span<byte> part, Window window)
    {
        while (part.Length > 0)
        {
            var known = file is null ? bytes.AsSpan(place) : window.From(this, place);
            known = known[..Math.Min(known.Length, part.Length)];
            known.CopyTo(part);
            part = part[known.Length..];
            place += known.Length;
        }
    }

    void ReadFile(int place, Span<byte> part)
    {
        int read = 0;
        try
        {
            if (!isBroken) read = RandomAccess.Read(handle!, part, place);
        }
        catch (IOException error)
        {
            isBroken = true;
            Log.Error($"The sound {file!.Name} falls silent", error);
        }
        part[read..].Clear();
    }

    /// <summary>The part of a file that one reader has read ahead.</summary>
    public sealed class Window
    {
        /// <summary>PERF: a tenth of a second. A call of the system for each buffer of the device costs more than mixing it.</summary>
        public const int Size = 16 << 10;

        byte[] bytes = [];
        Clip? clip;
        int start;

        /// <returns>At least one byte.</returns>
        public ReadOnlySpan<byte> From(Clip wanted, int place)
        {
            if (clip != wanted || place < start || place >= start + Size)
            {
                if (bytes.Length == 0) bytes = new byte[Size];
                wanted.ReadFile(place, bytes);
                (clip, start) = (wanted, place);
            }
            return bytes.AsSpan(place - start);
        }
    }
}
