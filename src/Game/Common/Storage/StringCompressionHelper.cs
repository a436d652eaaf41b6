using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace Thornvale.Game.Common;

/// <summary>The compressed text format shared with the server: UTF-8, then GZip, then Base64. An empty text stays empty.</summary>
public static class StringCompressionHelper
{
    const int TrailerLength = 8, MaxExpected = 16 << 20;

    static readonly uint[] CrcOfByte = [.. Enumerable.Range(0, 256).Select(Divide)];

    public static string Compress(string str)
    {
        byte[] text = Encoding.UTF8.GetBytes(str);
        if (text.Length == 0) return "";

        using var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionLevel.Optimal)) gzip.Write(text);
        return Convert.ToBase64String(packed.ToArray());
    }

    /// <summary>Only the first GZip member is read; any bytes after it are ignored.</summary>
    public static string Decompress(string source)
    {
        byte[] packed = Convert.FromBase64String(source);
        if (packed.Length == 0) return "";

        // GZipStream would read on into a second member.
        int start = EndOfHeader(packed);
        using var inflater = new DeflateStream(new MemoryStream(packed, start, packed.Length - start), CompressionMode.Decompress);
        // The trailer's length is only a capacity hint: it may be wrong or belong to a later member.
        using var unpacked = new MemoryStream((int)Math.Min(BinaryPrimitives.ReadUInt32LittleEndian(packed.AsSpan(^4)), MaxExpected));
        inflater.CopyTo(unpacked);
        var text = unpacked.GetBuffer().AsSpan(0, (int)unpacked.Length);

        // The inflater does not report where it stopped, so search for the expected trailer.
        Span<byte> trailer = stackalloc byte[TrailerLength];
        BinaryPrimitives.WriteUInt32LittleEndian(trailer, Crc32(text));
        BinaryPrimitives.WriteUInt32LittleEndian(trailer[4..], (uint)text.Length);
        if (packed.AsSpan(start).IndexOf(trailer) < 0) throw new InvalidDataException("The compressed text is damaged.");
        return Encoding.UTF8.GetString(text);
    }

    static int EndOfHeader(ReadOnlySpan<byte> packed)
    {
        const int fixedLength = 10;
        const byte hasChecksum = 2, hasExtra = 4, hasName = 8, hasComment = 16;
        if (packed.Length < fixedLength + TrailerLength || !packed.StartsWith((ReadOnlySpan<byte>)[0x1F, 0x8B, 8]))
            throw new InvalidDataException("The data is not a GZip stream.");

        byte flags = packed[3];
        int end = fixedLength;
        if ((flags & hasExtra) != 0) end += 2 + BinaryPrimitives.ReadUInt16LittleEndian(packed[end..]);
        if ((flags & hasName) != 0) end += packed[end..].IndexOf((byte)0) + 1;
        if ((flags & hasComment) != 0) end += packed[end..].IndexOf((byte)0) + 1;
        return (flags & hasChecksum) != 0 ? end + 2 : end;
    }

    static uint Crc32(ReadOnlySpan<byte> bytes)
    {
        uint crc = uint.MaxValue;
        foreach (byte next in bytes) crc = (crc >> 8) ^ CrcOfByte[(byte)(crc ^ next)];
        return ~crc;
    }

    static uint Divide(int value)
    {
        uint crc = (uint)value;
        for (int bit = 0; bit < 8; bit++) crc = (crc >> 1) ^ (0xEDB88320 & (0 - (crc & 1)));
        return crc;
    }
}
