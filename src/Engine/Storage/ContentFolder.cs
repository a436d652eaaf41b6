using System.Collections.Concurrent;

namespace Thornvale.Engine.Storage;

/// <summary>
/// Read-only access to the game's art, figures, screens, sounds and tables. Names are relative, with '/' between folders
/// ("screens/PopupShop.xml").
/// </summary>
public sealed class ContentFolder(string path) : IDisposable
{
    static readonly Lazy<ContentFolder> Found = new(Find);

    readonly ConcurrentQueue<string> changes = new();
    FileSystemWatcher? watcher;

    /// <summary>The folder "content" beside the program, or above it while it runs from its source.</summary>
    public static ContentFolder Default => Found.Value;

    public string Path { get; } = System.IO.Path.GetFullPath(path);

    /// <summary>Raised in a frame with the name of each file that was written while the game runs. Needs <see cref="Watch"/>.</summary>
    public Timing.Callbacks<string> Changed { get; set; } = new();

    public bool Has(string name) => File.Exists(PathOf(name));
    public string ReadText(string name) => File.ReadAllText(PathOf(name));
    public byte[] ReadBytes(string name) => File.ReadAllBytes(PathOf(name));
    public Stream Open(string name) => File.OpenRead(PathOf(name));

    /// <summary>Names of all files below a folder with this ending (".svg"), sorted; none if there is no such folder.</summary>
    public IReadOnlyList<string> List(string folder, string ending)
    {
        string top = PathOf(folder);
        if (!Directory.Exists(top)) return [];
        return
        [
            .. Directory.EnumerateFiles(top, "*" + ending, SearchOption.AllDirectories).Select(NameOf).Order(StringComparer.Ordinal),
        ];
    }

    public string PathOf(string name) => System.IO.Path.Combine(Path, name);

    /// <summary>Starts reporting changed files, for live reloading.</summary>
    public void Watch()
    {
        if (watcher is not null) return;
        watcher = new FileSystemWatcher(Path) { IncludeSubdirectories = true, NotifyFilter = NotifyFilters.LastWrite | NotifyFilters.FileName };
        watcher.Changed += (_, change) => changes.Enqueue(NameOf(change.FullPath));
        watcher.Created += (_, change) => changes.Enqueue(NameOf(change.FullPath));
        watcher.Renamed += (_, change) => changes.Enqueue(NameOf(change.FullPath));
        watcher.EnableRaisingEvents = true;
        Loop.Current.On(Phase.Input, ReportChanges);
    }

    public void Dispose() => watcher?.Dispose();

    void ReportChanges()
    {
        if (changes.IsEmpty) return;
        // Editors write a file in several steps.
        var names = new HashSet<string>();
        while (changes.TryDequeue(out string? name)) names.Add(name);
        foreach (string name in names)
            if (Has(name)) Changed.Raise(name);
    }

    public override string ToString() => Path;

    string NameOf(string path) => System.IO.Path.GetRelativePath(Path, path).Replace('\\', '/');

    static ContentFolder Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            string path = System.IO.Path.Combine(folder.FullName, "content");
            if (Directory.Exists(System.IO.Path.Combine(path, "art"))) return new ContentFolder(path);
        }
        throw new DirectoryNotFoundException($"There is no folder 'content' beside or above {AppContext.BaseDirectory}.");
    }
}
