using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Effects;

/// <summary>Creates effects from content/effects/&lt;name&gt;.effect.</summary>
public sealed class EffectStage
{
    readonly Dictionary<string, EffectData> known = [];
    readonly List<Effect> effects = [];

    internal EffectStage() { }

    /// <summary>A place in the world that parts with "yields" don't hide.</summary>
    public Vector3? Spared { get; set; }

    public bool Has(string name) => known.ContainsKey(name) || EffectReader.Has(Loop.Current.Content, name);

    /// <summary>
    /// Creates a pool template: an object with the effect's nodes as children. A missing or broken file is logged once; the effect is then
    /// invisible but still plays and ends.
    /// </summary>
    public SceneObject Make(string name) => EffectBuilder.Make(Get(name));

    internal void Add(Effect effect) => effects.Add(effect);
    internal void Remove(Effect effect) => effects.RemoveSame(effect);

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
            data = new EffectData(name, 0, false, [new EffectNode("look", null, default, false, [])], []);
        }
        return known[name] = data;
    }
}
