using Thornvale.Engine.Objects;
using Thornvale.Engine.Screens.Xml;
using Thornvale.Engine.Storage;

namespace Thornvale.Engine.Effects;

/// <summary>Makes effects from their files, content/effects/&lt;name&gt;.effect.</summary>
public sealed class EffectStage
{
    readonly Dictionary<string, EffectData> known = [];
    readonly List<Effect> effects = [];

    internal EffectStage() { }

    public bool Has(string name) => known.ContainsKey(name) || EffectReader.Has(Loop.Current.Content, name);

    /// <summary>
    /// A template for pools: an object with its nodes as children, the first of which shows what the file begins with. A missing or
    /// broken file is logged once; the effect then shows nothing, but lives and ends like any other.
    /// </summary>
    public SceneObject Make(string name)
    {
        var data = Get(name);
        var made = new SceneObject(name);
        made.SetActive(false);
        made.Add<Effect>().SetUp(data, null);
        foreach (var node in data.Nodes)
        {
            var child = new SceneObject(node.Name, made) { Position = node.Position };
            child.Add<Effect>().SetUp(data, node);
            foreach (var line in node.Parts.OfType<LineData>()) line.SetUp(child.Add<LineStrip>());
        }
        foreach (string each in data.Classes) AddLeader(made, each);
        made.SetActive(true);
        return made;
    }

    static void AddLeader(SceneObject made, string name)
    {
        if (Members.FindClass(name) is not { } type)
        {
            Log.Warn($"Effect {made.Name}: there is no component '{name}' to lead it.");
            return;
        }
        var leader = made.Add(type);
        foreach (var child in made.Children)
        {
            if (Members.Find(type, child.Name) is not { } member) continue;
            var wanted = Members.TypeOf(member);
            object? value = wanted == typeof(SceneObject) ? child : child.Components.FirstOrDefault(wanted.IsInstanceOfType);
            if (value is not null) Members.Set(member, leader, value);
        }
    }

    internal void Add(Effect effect) => effects.Add(effect);
    internal void Remove(Effect effect) => effects.Remove(effect);

    internal void Sort()
    {
        foreach (var effect in effects) effect.Sort();
    }

    EffectData Get(string name)
    {
        if (known.TryGetValue(name, out var data)) return data;
        try
        {
            data = EffectReader.Read(Loop.Current.Content, name);
        }
        catch (Exception error) when (error is FormatException or IOException)
        {
            Log.Error($"Effect {name}: {error.Message}");
            data = new EffectData(name, 0, false, [new EffectNode("look", default, false, [])], []);
        }
        return known[name] = data;
    }
}
