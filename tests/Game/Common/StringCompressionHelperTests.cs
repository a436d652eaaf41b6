/*
 * Checks that text survives packing into Base64 of gzip and back, that the packed form is readable
 * by the plain library classes, and that damaged input throws instead of giving wrong text.
 */
using System.IO.Compression;
using System.Text;

namespace Thornvale.Game.Tests.Common;

public sealed class StringCompressionHelperTests
{
    public static TheoryData<string> Texts => ["", "{}", "여우 狐 きつね 🦊", string.Concat(Enumerable.Range(0, 200_000))];

    [Theory, MemberData(nameof(Texts))]
    public void Text_comes_back(string text)
    {
        string packed = StringCompressionHelper.Compress(text);
        Assert.Equal(text, StringCompressionHelper.Decompress(packed));
        using var any = new StreamReader(new GZipStream(new MemoryStream(Convert.FromBase64String(packed)), CompressionMode.Decompress));
        Assert.Equal(text, any.ReadToEnd());
    }

    [Fact]
    public void Only_the_first_member_counts()
    {
        // GZipStream itself would read on into the second member, so the helper has to stop after
        // the first.
        byte[] both = [.. GZip("first"), .. GZip("second")];
        Assert.Equal("first", StringCompressionHelper.Decompress(Convert.ToBase64String(both)));
    }

    [Fact]
    public void Damage_is_an_error()
    {
        byte[] packed = GZip("a text that is long enough to be cut");
        Assert.Throws<FormatException>(() => StringCompressionHelper.Decompress("no base64!"));
        // The gzip trailer has eight bytes, four of checksum and four of length, so cutting nine
        // also takes the last byte of the data.
        Assert.Throws<InvalidDataException>(() => StringCompressionHelper.Decompress(Convert.ToBase64String(packed[..^9])));
        Assert.Throws<InvalidDataException>(() => StringCompressionHelper.Decompress(Convert.ToBase64String(new byte[40])));
        packed[^8] ^= 1; // the checksum
        Assert.Throws<InvalidDataException>(() => StringCompressionHelper.Decompress(Convert.ToBase64String(packed)));
    }

    static byte[] GZip(string text)
    {
        using var packed = new MemoryStream();
        // Disposing writes the last block and the trailer, so it must happen before ToArray.
        using (var gzip = new GZipStream(packed, CompressionLevel.Fastest)) gzip.Write(Encoding.UTF8.GetBytes(text));
        return packed.ToArray();
    }
}
