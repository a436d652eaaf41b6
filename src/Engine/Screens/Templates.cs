using Thornvale.Engine.Objects;
using Thornvale.Engine.Screens.Xml;
using Thornvale.Engine.Storage;

namespace Thornvale.Engine.Screens;

/// <summary>
/// Builds screens and their parts from content/screens. The file PopupShop.xml holds the look of the class PopupShop; the
/// elements that it names go into the fields of the same names before any hook of the class runs.
/// </summary>
public static class Templates
{
    /// <summary>Gives a label the text of a key, now and whenever the language changes; templates write text="@Key".</summary>
    public static Action<Label, string> TextByKey { get; set; } = static (label, key) => label.Text = key;

    static TemplateBook Book => Loop.Current.Templates;

    public static bool Has(string name) => Book.Has(name);

    /// <param name="isActive">False leaves it switched off: its fields are filled, but none of its hooks has run yet.</param>
    public static T Build<T>(SceneObject? parent = null, bool isActive = true) where T : Component =>
        Book.Build(typeof(T).Name, parent, isActive, typeof(T)).Get<T>()!;

    public static SceneObject Build(string name, SceneObject? parent = null, bool isActive = true) => Book.Build(name, parent, isActive, null);

    /// <summary>Makes another one of an element that came from a template, as it was before anyone changed it.</summary>
    public static SceneObject Copy(SceneObject original, SceneObject? parent = null, bool isActive = true)
    {
        if (original.Rect?.Source is not { } source) throw new ArgumentException($"{original} comes from no template.", nameof(original));
        return Building.Build(source, parent ?? original.Parent, isActive);
    }

    /// <inheritdoc cref="Copy(SceneObject, SceneObject?, bool)"/>
    public static T Copy<T>(T original, SceneObject? parent = null, bool isActive = true) where T : Component =>
        (T)Building.ComponentOf(Copy(original.Object, parent, isActive), original.GetType())!;

    /// <summary>Everything that is wrong with the templates, for the test over all content.</summary>
    public static IReadOnlyList<string> CheckAll() => Book.CheckAll();
}

/// <summary>The templates of one loop, each read once.</summary>
public sealed class TemplateBook
{
    readonly Dictionary<string, Plan> plans = [];
    Reader? reader;

    Reader Reader => reader ??= new Reader(Loop.Current.Content);

    internal bool Has(string name) => Reader.Has(name);

    internal SceneObject Build(string name, SceneObject? parent, bool isActive, Type? type)
    {
        return Building.Build(PlanOf(name, type).Root, parent, isActive);
    }

    internal IReadOnlyList<string> CheckAll() => [.. Reader.Names.SelectMany(name => new Plan(name, Reader, null).Problems).Select(static problem => problem.ToString()).Distinct()];

    Plan PlanOf(string name, Type? type)
    {
        if (plans.TryGetValue(name, out var plan)) return plan;
        plans[name] = plan = new Plan(name, Reader, type);
        if (!Reader.Has(name)) Log.Warn($"There is no {plan.Root.Source.File} yet: {name} gets a plain look.");
        foreach (var problem in plan.Problems) Log.Warn(problem.ToString());
        return plan;
    }
}
