using System.Runtime.InteropServices;

namespace Thornvale.Engine.Storage;

/// <summary>
/// Detects damaged cache files: a CRC-32C, which processors compute faster than a disk delivers the bytes. Bytes that are followed by their
/// own sum have the sum 0, and zeros never have it.
/// </summary>
public static class Checksum
{
    const uint Initial = uint.MaxValue;

    public static uint Of(ReadOnlySpan<byte> bytes) => Add(Initial, bytes);

    /// <summary>Reads the stream from its position to its end.</summary>
    public static uint Of(Stream stream)
    {
        Span<byte> buffer = stackalloc byte[16 << 10];
        uint sum = Initial;
        for (int count; (count = stream.Read(buffer)) > 0;) sum = Add(sum, buffer[..count]);
        return sum;
    }

    static uint Add(uint sum, ReadOnlySpan<byte> bytes)
    {
        var words = MemoryMarshal.Cast<byte, ulong>(bytes);
        foreach (ulong word in words) sum = BitOperations.Crc32C(sum, word);
        foreach (byte rest in bytes[(words.Length * sizeof(ulong))..]) sum = BitOperations.Crc32C(sum, rest);
        return sum;
    }
}
