using System.Diagnostics.CodeAnalysis;
using System.IO.Compression;

namespace Thornvale.Server.Storage;

/// <summary>The wire format of saves and downloads: Base64 of GZip of UTF-8.</summary>
static class GzipText
{
    /// <summary>Far more than any save; a small text can unfold into gigabytes.</summary>
    const int Largest = 32 * 1024 * 1024;

    public static string Pack(ReadOnlySpan<byte> text)
    {
        using var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionLevel.Optimal))
            gzip.Write(text);
        return Convert.ToBase64String(packed.ToArray());
    }

    public static bool TryUnpack(string packed, [NotNullWhen(true)] out byte[]? text)
    {
        text = null;
        byte[] bytes = new byte[packed.Length * 3 / 4 + 3];
        if (!Convert.TryFromBase64String(packed, bytes, out int length)) return false;

        using var gzip = new GZipStream(new MemoryStream(bytes, 0, length), CompressionMode.Decompress);
        using var unpacked = new MemoryStream();
        byte[] part = new byte[16 * 1024];
        try
        {
            while (gzip.Read(part) is var read and > 0)
            {
                unpacked.Write(part, 0, read);
                if (unpacked.Length > Largest) return false;
            }
        }
        catch (InvalidDataException)
        {
            return false;
        }
        text = unpacked.ToArray();
        return true;
    }
}
