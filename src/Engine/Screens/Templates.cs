using Thornvale.Engine.Drawing;
using Thornvale.Engine.Objects;
using Thornvale.Engine.Screens.Xml;

namespace Thornvale.Engine.Screens;

/// <summary>
/// Builds screens and their parts from content/screens. PopupShop.xml holds the look of the class PopupShop. Named elements are assigned to
/// the fields of the same names before any hook of the class runs.
/// </summary>
public static class Templates
{
    /// <summary>Gives a label the text of a key, now and whenever the language changes; templates write text="@Key".</summary>
    public static Action<Label, string> TextByKey { get; set; } = static (label, key) => label.Text = key;

    static TemplateLibrary Library => Loop.Current.Templates;

    public static bool Has(string name) => Library.Has(name);

    /// <param name="isActive">False leaves it inactive, with its fields bound but no hook run.</param>
    public static T Build<T>(SceneObject? parent = null, bool isActive = true) where T : Component =>
        Library.Build(typeof(T).Name, parent, isActive, typeof(T)).Get<T>()!;

    public static SceneObject Build(string name, SceneObject? parent = null, bool isActive = true) => Library.Build(name, parent, isActive, null);

    /// <summary>Reads a template that will be built later.</summary>
    public static void Prepare<T>() where T : Component => Library.Prepare(typeof(T).Name, typeof(T));

    /// <inheritdoc cref="Prepare{T}"/>
    public static void Prepare(string name) => Library.Prepare(name, null);

    /// <summary>Lets go of what was read for a screen that will hardly be built again soon. Its next building reads the file again.</summary>
    public static void Forget(string name) => Library.Forget(name);

    /// <summary>Builds a fresh copy of a template element, without later changes to the original.</summary>
    public static SceneObject Copy(SceneObject original, SceneObject? parent = null, bool isActive = true)
    {
        if (original.Rect?.Source is not { } source) throw new ArgumentException($"{original} comes from no template.", nameof(original));
        return Building.Build(source, parent ?? original.Parent, isActive);
    }

    /// <inheritdoc cref="Copy(SceneObject, SceneObject?, bool)"/>
    public static T Copy<T>(T original, SceneObject? parent = null, bool isActive = true) where T : Component =>
        (T)Building.ComponentOf(Copy(original.Object, parent, isActive), original.GetType())!;

    /// <summary>
    /// Opens a screen anew whose file has changed, and returns the new one. Without it, or if it returns null, the screen only gets new elements:
    /// its class stays, and its hooks run as if it had been deactivated and activated.
    /// </summary>
    public static Func<SceneObject, SceneObject?>? Reopen { get => Library.Reopen; set => Library.Reopen = value; }

    /// <summary>Lists all problems in all templates. Used by the content test.</summary>
    public static IReadOnlyList<string> CheckAll() => Library.CheckAll();
}

/// <summary>The templates of one loop, each read once.</summary>
public sealed class TemplateLibrary
{
    /// <summary>Pictures from here need no folder in their names.</summary>
    static readonly string[] PictureFolders = ["", "interface/pieces/", "interface/icons/"];

    readonly Dictionary<string, Picture> pictures = [];
    readonly Dictionary<string, Plan> plans = [];
    Reader? reader;

    internal Func<SceneObject, SceneObject?>? Reopen { get; set; }

    Reader Reader
    {
        get
        {
            if (reader is not null) return reader;
            Loop.Current.Content.Changed.Add(Reload);
            return reader = new Reader(Loop.Current.Content);
        }
    }

    internal bool Has(string name) => Reader.Has(name);

    /// <summary>A picture by its name, or by its short name if it belongs to the interface.</summary>
    internal Picture? FindPicture(string name)
    {
        if (pictures.TryGetValue(name, out var picture)) return picture;
        var source = Loop.Current.Rendering.Pictures;
        foreach (string folder in PictureFolders)
            if (source.Has(folder + name)) return pictures[name] = source.Get(folder + name);
        return null;
    }

    /// <summary>The content folder outlives the loop.</summary>
    internal void Close()
    {
        if (reader is not null) Loop.Current.Content.Changed.Remove(Reload);
    }

    internal void Prepare(string name, Type? type) => PlanOf(name, type);

    internal SceneObject Build(string name, SceneObject? parent, bool isActive, Type? type)
    {
        return Building.Build(PlanOf(name, type).Root, parent, isActive);
    }

    internal void Forget(string name) => plans.Remove(name);

    /// <summary>One problem for each line, since a mistake in a shared template shows in every class that uses it.</summary>
    internal IReadOnlyList<string> CheckAll() =>
    [
        .. from problem in Reader.Names.SelectMany(name => new Plan(name, Reader, null).Problems).Distinct()
           group problem by (problem.File, problem.Line) into line
           select line.Count() == 1 ? $"{line.First()}" : $"{line.First()} (and {line.Count() - 1} more with this line)"
    ];

    void Reload(string file)
    {
        if (!file.StartsWith(Reader.Folder, StringComparison.Ordinal)) return;
        var changed = new Reader(Loop.Current.Content);
        if (!changed.CanParse(Path.GetFileNameWithoutExtension(file)))
        {
            Log.Warn($"{changed.Problems[0]} Open screens stay as they are until it is mended.");
            return;
        }
        reader = changed;
        var old = plans.Values.Where(plan => plan.Files.Contains(file) || plan.Files.Count == 0).ToHashSet();
        foreach (var plan in old) plans.Remove(plan.Name);

        var built = new List<SceneObject>();
        Collect(Loop.Current.Scene.Root, old, built);
        bool hasLost = false;
        foreach (var root in built)
        {
            if (root.IsGone) continue; // with the screen around it, which was opened anew
            var part = root.Rect!.Source!;
            var state = new ScreenState(root);
            var screen = Reopen?.Invoke(root);
            if (screen is null) Building.Rebuild(PlanOf(part.Plan.Name, part.Plan.Type).Root, screen = root);
            if (screen.Rect?.Source?.Plan.Name != part.Plan.Name) continue; // the screen around it begins anew
            state.Restore(screen);
            hasLost |= state.HasLost(screen);
        }
        Log.Info($"{file} has changed: {built.Count} screens were built anew.{(hasLost ? " Rows that code had added are lost until the screen is opened again." : "")}");
    }

    /// <summary>Collects the roots built from these templates; nested ones are rebuilt with their root.</summary>
    static void Collect(SceneObject node, HashSet<Plan> plans, List<SceneObject> into)
    {
        if (node.Rect?.Source is { Index: 0 } part && plans.Contains(part.Plan)) into.Add(node);
        else
            foreach (var child in node.Children) Collect(child, plans, into);
    }

    Plan PlanOf(string name, Type? type)
    {
        if (plans.TryGetValue(name, out var plan)) return plan;
        plans[name] = plan = new Plan(name, Reader, type);
        if (!Reader.Has(name)) Log.Warn($"There is no {plan.Root.Source.File} yet{(type is null ? "" : $": {name} gets a plain look")}.");
        foreach (var problem in plan.Problems) Log.Warn(problem.ToString());
        return plan;
    }
}
