using Thornvale.Engine.Objects;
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
    public SceneObject Make(string name) => EffectBuilder.Make(Get(name));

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
            data = new EffectData(name, 0, false, [new EffectNode("look", null, default, false, [])], []);
        }
        return known[name] = data;
    }
}
