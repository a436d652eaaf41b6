using Thornvale.Engine.Objects;
using Thornvale.Engine.Screens.Xml;
using Thornvale.Engine.Storage;

namespace Thornvale.Engine.Effects;

/// <summary>Makes the objects of an effect, and the components that lead it.</summary>
static class EffectBuilder
{
    public static SceneObject Make(EffectData data)
    {
        var made = new SceneObject(data.Name);
        made.SetActive(false);
        made.Add<Effect>().SetUp(data, null);
        foreach (var node in data.Nodes)
        {
            var child = new SceneObject(node.Name, node.Parent is { } above ? made.FindBelow(above) : made) { Position = node.Position };
            child.Add<Effect>().SetUp(data, node);
            foreach (var part in node.Parts)
            {
                if (part is LineData line) line.SetUp(child.Add<LineStrip>());
                if (part is SheetData sheet) sheet.SetUp(child);
            }
        }
        // Those of nodes first: an upper one may want them in its fields.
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
        Bind(made, component);
    }

    /// <summary>Gives each field the node of its name.</summary>
    static void Bind(SceneObject above, Component component)
    {
        foreach (var child in above.Children)
        {
            Bind(child, component);
            if (Members.Find(component.GetType(), child.Name) is not { } member) continue;
            var wanted = Members.TypeOf(member);
            object? value = wanted == typeof(SceneObject) ? child : child.Components.FirstOrDefault(wanted.IsInstanceOfType);
            if (value is not null) Members.Set(member, component, value);
        }
    }
}
