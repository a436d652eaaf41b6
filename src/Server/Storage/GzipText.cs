using System.Diagnostics.CodeAnalysis;
using System.IO.Compression;

namespace Thornvale.Server.Storage;

/// <summary>The wire format of saves and downloads: Base64 of GZip of UTF-8.</summary>
static class GzipText
{
    public static string Pack(ReadOnlySpan<byte> text) => Convert.ToBase64String(Compress(text));

    public static byte[] Compress(ReadOnlySpan<byte> text)
    {
        using var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionLevel.Optimal))
            gzip.Write(text);
        return packed.ToArray();
    }

    /// <summary>Returns false if the text is malformed or inflates to more than <paramref name="maxSize"/> bytes.</summary>
    public static bool TryUnpack(string packed, int maxSize, [NotNullWhen(true)] out byte[]? text)
    {
        using var unpacked = new MemoryStream();
        text = TryCopy(packed, maxSize, unpacked) ? unpacked.ToArray() : null;
        return text is not null;
    }

    /// <summary>Whether a stored text still decodes and matches its checksum.</summary>
    public static bool IsIntact(string packed) => TryCopy(packed, int.MaxValue, Stream.Null);

    static bool TryCopy(string packed, int maxSize, Stream target)
    {
        byte[] bytes = new byte[packed.Length * 3 / 4 + 3];
        if (!Convert.TryFromBase64String(packed, bytes, out int length)) return false;

        using var gzip = new GZipStream(new MemoryStream(bytes, 0, length), CompressionMode.Decompress);
        Span<byte> buffer = stackalloc byte[8 * 1024];
        try
        {
            while (gzip.Read(buffer) is var read and > 0)
            {
                if ((maxSize -= read) < 0) return false;
                target.Write(buffer[..read]);
            }
            return true;
        }
        catch (InvalidDataException)
        {
            return false;
        }
    }
}
