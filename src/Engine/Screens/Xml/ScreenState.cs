using Thornvale.Engine.Drawing;
using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Screens.Xml;

/// <summary>
/// What code has shown, hidden, written and pictured on an open screen. It is kept when a changed template replaces the elements, which are found
/// again by their names.
/// </summary>
sealed class ScreenState
{
    readonly Dictionary<string, Change> changes = [];
    readonly List<string> added = [];

    public ScreenState(SceneObject root)
    {
        var asBuilt = Building.Build(root.Rect!.Source!, null, isActive: false);
        var plain = Elements(asBuilt).ToDictionary(static element => element.Path, static element => Change.Of(element.Node));
        asBuilt.DestroyNow();
        foreach (var (path, node) in Elements(root))
        {
            if (!plain.TryGetValue(path, out var before)) added.Add(path);
            else if (Change.Of(node) is var now && now != before) changes[path] = now.Since(before);
        }
    }

    public void Restore(SceneObject root)
    {
        foreach (var (path, node) in Elements(root).ToList())
            if (changes.TryGetValue(path, out var change)) change.Apply(node);
    }

    /// <summary>Whether elements that code had added, such as the rows of a list, are missing.</summary>
    public bool HasLost(SceneObject root) => added.Except(Elements(root).Select(static element => element.Path)).Any();

    static IEnumerable<(string Path, SceneObject Node)> Elements(SceneObject node, string path = "")
    {
        Dictionary<string, int> namesakes = [];
        foreach (var child in node.Children)
        {
            int number = namesakes[child.Name] = namesakes.GetValueOrDefault(child.Name) + 1;
            string place = $"{path}/{child.Name} {number}";
            yield return (place, child);
            foreach (var element in Elements(child, place)) yield return element;
        }
    }

    /// <summary>Null stands for what is as the template says.</summary>
    readonly record struct Change(bool? IsActive, string? Text, Picture? Picture)
    {
        public static Change Of(SceneObject node) => new(node.IsActiveSelf, node.Get<Label>()?.Text, node.Get<Image>()?.Picture);

        public Change Since(Change before) => new(
            IsActive == before.IsActive ? null : IsActive, Text == before.Text ? null : Text, Picture == before.Picture ? null : Picture);

        public void Apply(SceneObject node)
        {
            if (Text is not null && node.Get<Label>() is { } label) label.Text = Text;
            if (Picture is not null && node.Get<Image>() is { } image) image.Picture = Picture;
            if (IsActive is { } isActive) node.SetActive(isActive);
        }
    }
}
