using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Screens.Xml;

/// <summary>Instantiates a template or one of its elements.</summary>
sealed class Building
{
    readonly SceneObject?[] made;
    readonly int offset;
    readonly Dictionary<(int Part, Type Type), object> records = [];

    Building(Part root)
    {
        made = new SceneObject?[root.End - root.Index];
        offset = root.Index;
    }

    public static SceneObject Build(Part root, SceneObject? parent, bool isActive)
    {
        var building = new Building(root);
        var top = building.Make(root, parent);
        building.Connect(root);
        building.FillFields(root);
        if (isActive) top.SetActive(true);
        return top;
    }

    /// <summary>Rebuilds an existing object from a changed template.</summary>
    public static void Rebuild(Part root, SceneObject top)
    {
        bool wasActive = top.IsActiveSelf;
        top.SetActive(false);
        while (top.ChildList.Count > 0) top.ChildList[^1].DestroyNow();
        var building = new Building(root);
        building.Dress(root, top);
        building.Connect(root);
        building.FillFields(root);
        if (wasActive) top.SetActive(true);
    }

    /// <summary>The object of another element by its index; null if it lies outside of what is built.</summary>
    public SceneObject? Find(int index) => index >= offset && index - offset < made.Length ? made[index - offset] : null;

    public static Component? ComponentOf(SceneObject node, Type type)
    {
        foreach (var component in node.ComponentList)
            if (type.IsInstanceOfType(component)) return component;
        return null;
    }

    /// <summary>The component that owns a scope. A copied cell still reports to the screen that contains it.</summary>
    public Component? OwnerOf(Scope scope, SceneObject from)
    {
        for (var node = Find(scope.Part) ?? from; node is not null; node = node.Parent)
            if (ComponentOf(node, scope.Type) is { } owner) return owner;
        return null;
    }

    SceneObject Make(Part part, SceneObject? parent)
    {
        var node = new SceneObject(part.Name, parent);
        // No hook may run before the whole tree is built.
        if (part.Index == offset || !part.IsActive) node.SetActive(false);
        Dress(part, node);
        return node;
    }

    void Dress(Part part, SceneObject node)
    {
        made[part.Index - offset] = node;
        // PERF: left to itself, each of the thousands of lists has room for four.
        node.ComponentList.Capacity = Math.Max(node.ComponentList.Capacity, 1 + part.Components.Count);
        var rect = node.GetOrAdd<Rect>();
        rect.Source = part;
        foreach (var type in part.Components)
            if (ComponentOf(node, type) is null) node.Add(type); // some bring others along
        Apply(part, node, isLate: false);
        part.Placement.Apply(rect, part.IsArranged);
        foreach (var child in part.Children) Make(child, node);
    }

    void Connect(Part part)
    {
        Apply(part, Find(part.Index)!, isLate: true);
        foreach (var child in part.Children) Connect(child);
    }

    void Apply(Part part, SceneObject node, bool isLate)
    {
        foreach (var setting in part.Settings)
            if (setting.IsLate == isLate) setting.Apply(ComponentOf(node, setting.Component)!, this);
    }

    public object? RecordOf(Part part, Type type) => records.GetValueOrDefault((part.Index, type));

    /// <summary>Innermost first, because records are assigned to the fields of their container.</summary>
    void FillFields(Part part)
    {
        foreach (var child in part.Children) FillFields(child);
        foreach (var scope in part.Scopes)
        {
            object owner = scope.IsRecord ? records[(part.Index, scope.Type)] = scope.MakeRecord() : ComponentOf(Find(part.Index)!, scope.Type)!;
            scope.Fill(owner, this);
            if (part.Plan.Missing.Count > 0 && owner is Component component) DefaultLooks.Add(component, scope, part.Plan.Missing);
        }
    }
}
