/*
 * Turns picture names into pictures whose size, pivot and borders come from SVG metadata, without
 * rasterising anything. Get answers from a cache and otherwise runs Load, which reads just the
 * header of a file or, for a name with a group, goes through FindGroup and its second cache of
 * fully parsed files. Subclasses change what is built by overriding Make and MakePlaceholder.
 */
using Thornvale.Engine.Storage;

namespace Thornvale.Engine.Drawing;

/// <summary>Finds pictures in the content folder and reads their sizes, so that layout also works without a window.</summary>
public class PictureLibrary(ContentFolder? content = null) : IPictureSource
{
    const string ArtFolder = "art/", FigureFolder = "figures/", Ending = ".svg";

    readonly Dictionary<string, Picture> known = [];
    /// <summary>
    /// Keyed by the path with its mood suffix. Only FindGroup fills it, so the groups of each entry
    /// have been read.
    /// </summary>
    readonly Dictionary<string, DrawingFile> figures = [];

    protected ContentFolder Content => content ?? ContentFolder.Default;

    public Picture Get(string name)
    {
        // A placeholder is stored like any other result, so a broken name is logged once and not
        // tried again.
        if (!known.TryGetValue(name, out var picture)) known[name] = picture = Load(name);
        return picture;
    }

    /// <summary>
    /// A mood has no drawing file of its own, so the plain one is looked for. This test comes first
    /// because FindGroup opens the file.
    /// </summary>
    public bool Has(string name) => Content.Has(Recolouring.FileOf(FileOf(name, out string? group))) && (group is null || FindGroup(name) is not null);

    public virtual void LoadAhead() { }

    /// <summary>The file of a picture, and its group if the name has one. The file name may carry a <see cref="Recolouring"/>.</summary>
    public static string FileOf(string name, out string? group)
    {
        // "figures/hero/hero#head" gives "figures/hero/hero.svg" and "head"; "interface/icons/gem"
        // gives "art/interface/icons/gem.svg" and null.
        int mark = name.IndexOf('#');
        group = mark < 0 ? null : name[(mark + 1)..];
        string file = (mark < 0 ? name : name[..mark]) + Ending;
        return file.StartsWith(FigureFolder, StringComparison.Ordinal) ? file : ArtFolder + file;
    }

    protected IEnumerable<Picture> Known => known.Values;

    protected virtual Picture Make(string name, DrawingFile file, Vector2 pivot) =>
        new(name, file.Size) { Pivot = pivot, Slice = file.Slice };

    protected virtual Picture MakePlaceholder(string name) => new(name, new Vector2(100));

    Picture Load(string name)
    {
        string path = FileOf(name, out string? group);
        try
        {
            if (!Content.Has(Recolouring.FileOf(path))) throw new FormatException("there is no such file");
            if (group is not null)
            {
                // Must run before the figures are read below, because FindGroup is what puts the
                // file there.
                var found = FindGroup(name) ?? throw new FormatException($"it has no top-level group '{group}'");
                return Make(name, figures[path], figures[path].PivotOf(found));
            }
            using var stream = Content.Open(Recolouring.FileOf(path));
            // Kept out of the figures: without its groups, FindGroup would find nothing in it.
            var file = DrawingFile.Read(stream, withGroups: false);
            return Make(name, file, file.Pivot);
        }
        catch (Exception error) when (error is FormatException or IOException)
        {
            Log.Error($"Picture {Content.PathOf(path)}: {error.Message}.");
            return MakePlaceholder(name);
        }
    }

    DrawingGroup? FindGroup(string name)
    {
        string path = FileOf(name, out string? group);
        if (!figures.TryGetValue(path, out var file))
        {
            using var stream = Content.Open(Recolouring.FileOf(path));
            figures[path] = file = DrawingFile.Read(stream);
        }
        foreach (var candidate in file.Groups)
            if (candidate.Id == group) return candidate;
        return null;
    }
}
