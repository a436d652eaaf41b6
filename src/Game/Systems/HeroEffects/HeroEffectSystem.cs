namespace Thornvale.Game.Systems.HeroEffects;

/// <summary>
/// What all that the player owns, wears and has learned adds to the hero. Whoever changes a part of it lets its source be written
/// anew; the effects are then worked out when somebody asks for them.
/// </summary>
public static partial class HeroEffectSystem
{
    static readonly Dictionary<eHeroEffect, HeroEffect> dic =
        Enum.GetValues<eHeroEffect>().Where(static type => type != eHeroEffect.NONE).ToDictionary(static type => type, static type => new HeroEffect(type, 0));

    /// <summary>Where each source has left something.</summary>
    static readonly Dictionary<string, List<HeroEffect>> marks = [];

    static bool isUpdatingAll;

    static HeroEffectSystem() => StaticState.ResetBy(Reset);

    public static bool IsInitialized { get; private set; }

    /// <summary>While a bulk change goes on, no source is written; who sets it writes his sources when he is done.</summary>
    public static bool UPDATE_LOCK { get; set; }

    public static void Init()
    {
        UPDATE_LOCK = false;
        IsInitialized = true;
        UpdateAll();
    }

    /// <summary>At the start of each battle: everything is counted anew, and nobody listens any more.</summary>
    public static void UpdateAll()
    {
        foreach (var effect in dic.Values) effect.Reset();
        foreach (var effects in marks.Values) effects.Clear();
        UpdateEffectValueAll();
    }

    /// <summary>In whole units.</summary>
    public static double Value(eHeroEffect type) => Math.Round(dic[type].Value);

    /// <summary>As a share: 0.5 for half as much again.</summary>
    public static double ValueRate(eHeroEffect type) => dic[type].ValueRate;

    /// <summary>Copies to show what the hero would be without some layers.</summary>
    public static Dictionary<eHeroEffect, HeroEffect> CopyStatDic(IReadOnlyCollection<eStatLayerOrder> listExceptLayer) =>
        dic.ToDictionary(static effect => effect.Key, effect => effect.Value.Copy(listExceptLayer));

    public static double ValueForStatView(eHeroEffect type, IReadOnlyDictionary<eHeroEffect, HeroEffect> effects) => effects[type].Value;

    public static double ValueRateForStatView(eHeroEffect type, IReadOnlyDictionary<eHeroEffect, HeroEffect> effects) => effects[type].ValueRate;

    /// <summary>Until the next battle begins.</summary>
    public static void AddListener(eHeroEffect type, Action callback) => dic[type].OnUpdate.Add(callback);

    public static void RemoveListener(eHeroEffect type, Action callback) => dic[type].OnUpdate.Remove(callback);

    /// <summary>False when the source had left nothing.</summary>
    public static bool RemoveAllModifiersFromSource(string key)
    {
        if (!marks.TryGetValue(key, out var effects) || effects.Count == 0) return false;
        foreach (var effect in effects) effect.RemoveAllModifiersFromSource(key);
        effects.Clear();
        return true;
    }

    /// <summary>Replaces all that a source has given by what it gives now. Before the start there is no need: the start writes every source.</summary>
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
        marks.Clear();
        ResetBattleBonuses();
    }

    /// <summary>The hand that writes one source's bonuses.</summary>
    readonly struct Source(string key, eStatLayerOrder layer)
    {
        public void Add(eHeroEffect type, double value)
        {
            if (type == eHeroEffect.NONE) return;
            var modifier = new HeroEffectModifier(value, eHeroEffectMode.FLAT, layer);
            modifier.SetSource(key);
            var effect = dic[type];
            effect.AddModfier(modifier);

            if (!marks.TryGetValue(key, out var effects)) marks[key] = effects = [];
            if (!effects.Contains(effect)) effects.Add(effect);
        }
    }
}
