namespace Thornvale.Play.Tests.Screens;

static class Elements
{
    /// <summary>The element and its ancestors, innermost first.</summary>
    public static IEnumerable<SceneObject> Lineage(this SceneObject element)
    {
        for (var next = element; next is not null; next = next.Parent) yield return next;
    }

    /// <summary>Enough of its path to find it in the templates.</summary>
    public static string Path(this SceneObject element) => string.Join('/', element.Lineage().Select(static outer => outer.Name)
        .Where(static name => name is not ("Box" or "Image" or "Row" or "Column")).Take(4).Reverse());
}
