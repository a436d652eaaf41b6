/*
 * Stores whole files by name, in memory or in a folder on disk, behind one interface. FolderFiles
 * sends names through PathOf, which refuses those that lead out of its folder. Its Write fills a
 * neighbour file ending in ".new" and then moves it over the old one. Moves and deletions run in
 * Retry, which waits out short locks on Windows.
 */
namespace Thornvale.Engine.Storage;

/// <summary>The game's own folder of data. Names are relative, with '/' between folders.</summary>
public interface IFileStore
{
    bool Exists(string name);
    /// <summary>
    /// Null if there is no such file.
    /// </summary>
    byte[]? Read(string name);

    /// <summary>Replaces the file in one step: after a crash either the old or the new content is there.</summary>
    void Write(string name, ReadOnlySpan<byte> content);

    void Delete(string name);
}

public sealed class MemoryFiles : IFileStore
{
    readonly Dictionary<string, byte[]> files = [];

    /// <summary>
    /// A live view of the keys: adding a file while enumerating it makes the enumeration throw.
    /// </summary>
    public IEnumerable<string> Names => files.Keys;

    public bool Exists(string name) => files.ContainsKey(name);
    /// <summary>
    /// Copies on the way out, as Write does on the way in, so a caller that changes its array
    /// leaves the stored content alone.
    /// </summary>
    public byte[]? Read(string name) => files.TryGetValue(name, out var content) ? [.. content] : null;
    public void Write(string name, ReadOnlySpan<byte> content) => files[name] = content.ToArray();
    public void Delete(string name) => files.Remove(name);
}

public sealed class FolderFiles(string folder) : IFileStore
{
    public bool Exists(string name) => File.Exists(PathOf(name));

    public byte[]? Read(string name)
    {
        string path = PathOf(name);
        return File.Exists(path) ? File.ReadAllBytes(path) : null;
    }

    /// <summary>Null if there is no such file.</summary>
    internal FileStream? OpenRead(string name) =>
        Exists(name) ? new FileStream(PathOf(name), FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete, bufferSize: 0) : null;

    public void Write(string name, ReadOnlySpan<byte> content)
    {
        string path = PathOf(name), next = path + ".new";
        // A name like "saves/first" needs its folder before the file can be created.
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        try
        {
            using (var stream = OpenPrivate(next))
            {
                stream.Write(content);
                // The content must be on disk before the move, or a crash could leave the final
                // name on an incomplete file. The stream must also be closed by then, since
                // Windows won't move a file that is open without delete sharing.
                stream.Flush(flushToDisk: true);
            }
            Retry(() => File.Move(next, path, overwrite: true));
        }
        finally
        {
            // After a successful move there is nothing left to delete; after a failure this
            // removes the partial file.
            Delete(name + ".new");
        }
    }

    public void Delete(string name)
    {
        // File.Delete accepts a missing file, but not a missing folder.
        if (Exists(name)) Retry(() => File.Delete(PathOf(name)));
    }

    static void Retry(Action change)
    {
        const int tries = 10, pause = 20;
        // Ten tries have nine pauses of 20 ms between them, 180 ms in all. On the last try left is
        // 1, so the filter fails and the exception reaches the caller; outside Windows the first
        // one does.
        for (int left = tries; ; left--)
        {
            try
            {
                change();
                return;
            }
            catch (Exception error) when (OperatingSystem.IsWindows() && left > 1 && error is IOException or UnauthorizedAccessException)
            {
#pragma warning disable RS0030 // a virus scanner or a cloud folder holds the old file open for a moment, which blocks only on Windows
                Thread.Sleep(pause);
#pragma warning restore RS0030
            }
        }
    }

    /// <summary>These files hold logins, so other users of the machine can't read them.</summary>
    static FileStream OpenPrivate(string path)
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        // Setting this property throws on Windows. Elsewhere a new file gets the mode as it is
        // created and keeps it through the move.
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return new FileStream(path, options);
    }

    string PathOf(string name)
    {
        string path = Path.GetFullPath(Path.Combine(folder, name));
        // The separator at the end matters: with the folder /x/data, the name "../data2/a" becomes
        // /x/data2/a, which starts with /x/data but not with /x/data/.
        if (!path.StartsWith(Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar, StringComparison.Ordinal))
            throw new ArgumentException($"'{name}' lies outside the data folder.", nameof(name));
        return path;
    }
}
