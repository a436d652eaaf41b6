namespace Thornvale.Game.Systems.HeroEffects;

/// <summary>
/// Holds the hero-wide effects of everything that the player owns, equips and has learned. Code that changes a record calls the
/// update of that source; values are recomputed lazily when read.
/// </summary>
public static partial class HeroEffectSystem
{
    static readonly Dictionary<eHeroEffect, HeroEffect> dic =
        Enum.GetValues<eHeroEffect>().Where(static type => type != eHeroEffect.NONE).ToDictionary(static type => type, static type => new HeroEffect(type, 0));

    /// <summary>The effects that hold modifiers, by source.</summary>
    static readonly Dictionary<string, List<HeroEffect>> effectsBySource = [];

    static bool isUpdatingAll;

    static HeroEffectSystem() => StaticState.ResetBy(Reset);

    public static bool IsInitialized { get; private set; }

    /// <summary>Suspends source updates during a bulk change. The caller updates the affected sources afterwards.</summary>
    public static bool UPDATE_LOCK { get; set; }

    public static void Init()
    {
        UPDATE_LOCK = false;
        IsInitialized = true;
        UpdateAll();
    }

    /// <summary>Rebuilds all effects and drops their listeners. Called at the start of each battle.</summary>
    public static void UpdateAll()
    {
        foreach (var effect in dic.Values) effect.Reset();
        foreach (var effects in effectsBySource.Values) effects.Clear();
        UpdateEffectValueAll();
    }

    /// <summary>Rounded to a whole number.</summary>
    public static double Value(eHeroEffect type) => Math.Round(dic[type].Value);

    /// <summary>As a rate: 0.5 means +50 %.</summary>
    public static double ValueRate(eHeroEffect type) => dic[type].ValueRate;

    /// <summary>A line for each effect that is not 0, with its sources.</summary>
    public static string Describe() => string.Join('\n', dic.Values.Where(static effect => effect.Value != 0));

    /// <summary>Copies the effects without the given layers, for stat previews.</summary>
    public static Dictionary<eHeroEffect, HeroEffect> CopyStatDic(IReadOnlyCollection<eStatLayerOrder> listExceptLayer) =>
        dic.ToDictionary(static effect => effect.Key, effect => effect.Value.Copy(listExceptLayer));

    public static double ValueForStatView(eHeroEffect type, IReadOnlyDictionary<eHeroEffect, HeroEffect> effects) => effects[type].Value;

    public static double ValueRateForStatView(eHeroEffect type, IReadOnlyDictionary<eHeroEffect, HeroEffect> effects) => effects[type].ValueRate;

    /// <summary>The listener is dropped when the next battle starts.</summary>
    public static void AddListener(eHeroEffect type, Action callback) => dic[type].OnUpdate.Add(callback);

    public static void RemoveListener(eHeroEffect type, Action callback) => dic[type].OnUpdate.Remove(callback);

    /// <summary>Returns false if the source had no modifiers.</summary>
    public static bool RemoveAllModifiersFromSource(string key)
    {
        if (!effectsBySource.TryGetValue(key, out var effects) || effects.Count == 0) return false;
        foreach (var effect in effects) effect.RemoveAllModifiersFromSource(key);
        effects.Clear();
        return true;
    }

    /// <summary>Replaces the modifiers of a source. Skipped before <see cref="Init"/>, which writes every source.</summary>
    static void Rewrite<T>(string key, eStatLayerOrder layer, T giver, Action<Source, T> write)
    {
        if (UPDATE_LOCK || !IsInitialized) return;
        RemoveAllModifiersFromSource(key);
        write(new Source(key, layer), giver);
        if (!isUpdatingAll) PopupManager.ShowTotalPower();
    }

    static void Rewrite(string key, eStatLayerOrder layer, Action<Source, PlayerData> write) => Rewrite(key, layer, PDManager.Data, write);

    static void Reset()
    {
        IsInitialized = UPDATE_LOCK = isUpdatingAll = false;
        foreach (var effect in dic.Values) effect.Reset();
        effectsBySource.Clear();
        ResetBattleBonuses();
    }

    /// <summary>Adds modifiers for one source.</summary>
    readonly struct Source(string key, eStatLayerOrder layer) : IEffectSink
    {
        public void Add(eHeroEffect type, double value)
        {
            if (type == eHeroEffect.NONE) return;
            var modifier = new HeroEffectModifier(value, eHeroEffectMode.FLAT, layer);
            modifier.SetSource(key);
            var effect = dic[type];
            effect.AddModfier(modifier);

            if (!effectsBySource.TryGetValue(key, out var effects)) effectsBySource[key] = effects = [];
            if (!effects.Contains(effect)) effects.Add(effect);
        }
    }
}
