/*
 * Checks an encrypted store for local files against an in-memory file system whose writes can be
 * made to fail. The tests save and load through the store, then look at the raw bytes or the
 * loop's preferences to see where the data went. For that, the file system in the loop's settings
 * must be the very object the tests hold, and the two chained constructors see to it.
 */
using System.Security.Cryptography;
using System.Text;
using Thornvale.Engine.Tests;

namespace Thornvale.Game.Tests.Common;

public sealed class QuillfenLocalDataTests : LoopTest
{
    const string Key = "0123456789abcdef", File = "login.dat";

    readonly StubbornFiles files;
    readonly QuillfenLocalData store = new(Key, "logins");

    public QuillfenLocalDataTests() : this(new StubbornFiles())
    {
    }

    QuillfenLocalDataTests(StubbornFiles files) : base(new LoopSettings { Files = files }) => this.files = files;

    [Fact]
    public void Object_comes_back_and_cannot_be_read_in_its_file()
    {
        Assert.Null(store.Load<List<string>>(File));
        Assert.Equal(EnumSaveResult.SUCCESS, store.Save(new[] { "guest", "여우" }, File));
        Assert.Equal(["guest", "여우"], store.Load<List<string>>(File)!);

        byte[] content = files.Read("logins/" + File)!;
        Assert.Equal(0, content.Length % 16);
        Assert.DoesNotContain("guest", Encoding.UTF8.GetString(content));
        // Any exception will do, since a wrong key may show in the padding, the inflating or the
        // JSON.
        Assert.ThrowsAny<Exception>(() => new QuillfenLocalData("fedcba9876543210", "logins").Load<List<string>>(File));
    }

    [Fact]
    public void What_cannot_be_written_waits_and_moves_into_its_file_later()
    {
        // With an old file in place, the later load has to prefer the waiting value to it.
        store.Save("old", File);
        files.Trouble = "The disk is full";
        Assert.Equal(EnumSaveResult.FAIL_DISK_FULL, store.Save("new", File));

        files.Trouble = null;
        Assert.Equal("new", store.Load<string>(File));
        // The waiting copy lies in the preferences under the bare file name and is gone after one
        // load, so the second load must find the value in the file.
        Assert.Null(Loop.Preferences.Get(File));
        Assert.Equal("new", store.Load<string>(File));
    }

    [Fact]
    public void Deleting_leaves_nothing_that_could_come_back()
    {
        files.Trouble = "Not now";
        store.Save("login", File);
        files.Trouble = null;
        store.Delete(File);
        // Starts non-null to prove that a failed load clears it.
        string? result = "something";
        Assert.False(store.TryLoad(File, ref result));
        Assert.Null(result);
    }

    [Fact]
    public void Format_is_fixed()
    {
        // AES-256-CBC with the key's characters as IV, over raw deflated JSON. Files of earlier versions must stay readable.
        store.Save("fox", File);
        using var aes = Aes.Create();
        // UTF-16 makes 32 bytes of 16 characters, an AES-256 key; ASCII makes 16, the size of the
        // IV.
        aes.Key = Encoding.Unicode.GetBytes(Key);
        byte[] deflated = aes.DecryptCbc(files.Read("logins/" + File)!, Encoding.ASCII.GetBytes(Key));
        using var reader = new StreamReader(new System.IO.Compression.DeflateStream(new MemoryStream(deflated), System.IO.Compression.CompressionMode.Decompress));
        Assert.Equal("\"fox\"", reader.ReadToEnd());
    }

    [Fact]
    public void Installation_keeps_its_key()
    {
        string key = InstallationKey.Get();
        Assert.Equal(16, key.Length);
        Assert.Equal(key, InstallationKey.Get());
    }

    sealed class StubbornFiles : IFileStore
    {
        readonly MemoryFiles files = new();

        public string? Trouble;

        public bool Exists(string name) => files.Exists(name);
        public byte[]? Read(string name) => files.Read(name);
        public void Delete(string name) => files.Delete(name);

        public void Write(string name, ReadOnlySpan<byte> content)
        {
            // Thrown before the inner store is touched, so a refused write keeps the earlier
            // content.
            if (Trouble is not null) throw new IOException(Trouble);
            files.Write(name, content);
        }
    }
}
