/*
 * Turns parsed effect data into a tree of scene objects, one child per node, each with its own
 * Effect. Node parts that code drives become components here, while the others run inside their
 * node's Effect. Leaders are added once all nodes exist: their settings are read from text, then
 * their members are matched by name against the whole tree.
 */
using Thornvale.Engine.Objects;
using Thornvale.Engine.Storage;

namespace Thornvale.Engine.Effects;

/// <summary>Builds the objects of an effect and the components that control it.</summary>
static class EffectBuilder
{
    public static SceneObject Make(EffectData data)
    {
        var made = new SceneObject(data.Name);
        // Stays inactive until all is set up and bound, because an Effect looks up its parent and
        // restarts when enabled.
        made.SetActive(false);
        made.Add<Effect>().SetUp(data, null);
        foreach (var node in data.Nodes)
        {
            // The parent is searched among the objects made so far, so it must precede its
            // children in the node list.
            var child = new SceneObject(node.Name, node.Parent is { } above ? made.FindBelow(above) : made) { Position = node.Position };
            child.Add<Effect>().SetUp(data, node);
            foreach (var part in node.Parts)
            {
                if (part is LineData line) line.SetUp(child.Add<LineStrip>());
                if (part is SheetData sheet) sheet.SetUp(child);
                if (part is PuppetData puppet) puppet.SetUp(child);
            }
        }
        // Components of nodes come first, because a parent's fields may refer to them.
        foreach (var leader in data.Leaders.OrderBy(static leader => leader.Node is null)) Add(made, leader);
        made.SetActive(true);
        return made;
    }

    static void Add(SceneObject made, EffectLeader leader)
    {
        if (Members.FindClass(leader.Class) is not { } type)
        {
            Log.Warn($"Effect {made.Name}: there is no component '{leader.Class}' to lead it.");
            return;
        }
        var component = (leader.Node is { } node ? made.FindBelow(node)! : made).Add(type);
        foreach (var (name, text) in leader.Settings)
        {
            var member = Members.Find(type, name) ?? throw new FormatException($"{leader.Class} has no '{name}'");
            Members.Set(member, component, Values.Read(Members.TypeOf(member), text));
        }
        // Runs after the settings, so a matching node replaces a value given as text under the
        // same name.
        Bind(made, component);
    }

    /// <summary>Assigns each field the node of the same name. A list field gets that node's children.</summary>
    static void Bind(SceneObject above, Component component)
    {
        foreach (var child in above.Children)
        {
            // Deeper nodes go first, so of two matches with one name the shallower is assigned
            // last and wins.
            Bind(child, component);
            if (Members.Find(component.GetType(), child.Name) is not { } member) continue;
            var wanted = Members.TypeOf(member);
            object? value = Values.ItemOf(wanted) is { } item ? ListOf(child, wanted, item) : Find(child, wanted);
            if (value is not null) Members.Set(member, component, value);
        }
    }

    static object ListOf(SceneObject node, Type wanted, Type item)
    {
        // Children without a match are dropped: three children, one lacking the component, give
        // two items.
        object[] items = [.. node.Children.Select(child => Find(child, item)).OfType<object>()];
        var list = Values.MakeList(wanted, item, items.Length);
        for (int i = 0; i < items.Length; i++)
        {
            // An array has a fixed length and can't be added to.
            if (wanted.IsArray) list[i] = items[i];
            else list.Add(items[i]);
        }
        return list;
    }

    static object? Find(SceneObject node, Type wanted) =>
        wanted == typeof(SceneObject) ? node : node.Components.FirstOrDefault(wanted.IsInstanceOfType);
}
