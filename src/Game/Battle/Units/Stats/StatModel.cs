namespace Thornvale.Game.Battle.Units;

/// <summary>All stats of a unit.</summary>
public sealed class StatModel
{
    readonly Dictionary<eStat, Stat> dicStat;
    readonly Action raiseStatUpdate;

    public StatModel() : this(Enum.GetValues<eStat>()
        .Where(static type => type != eStat.None).ToDictionary(static type => type, static type => new Stat(type, 0)))
    {
        foreach (var stat in dicStat.Values) stat.OnUpdate.Add(raiseStatUpdate);
    }

    StatModel(Dictionary<eStat, Stat> stats)
    {
        dicStat = stats;
        raiseStatUpdate = () => OnStatUpdate.Raise();
    }

    /// <summary>Raised when any stat is recomputed.</summary>
    public Callbacks OnStatUpdate { get; } = new();

    public double GetValue(eStat type) => dicStat[type].Value;
    public double GetValueRate(eStat type) => dicStat[type].ValueRate;
    public void ChangeBaseValue(eStat type, double val) => dicStat[type].ChangeBaseValue(val);

    public void AddModifier(eStat type, StatModifier mod, string key)
    {
        mod.SetKey(key);
        dicStat[type].AddModfier(mod);
    }

    public void AddModifier(IReadOnlyDictionary<eStat, StatModifier> dic, string key)
    {
        foreach (var (type, mod) in dic) AddModifier(type, mod, key);
    }

    public bool RemoveModifier(eStat type, StatModifier mod) => dicStat[type].RemoveModifier(mod);

    public bool RemoveAllModifiersFromSource(string key)
    {
        bool hasRemoved = false;
        foreach (var stat in dicStat.Values) hasRemoved |= stat.RemoveAllModifiersFromSource(key);
        return hasRemoved;
    }

    public void AddListener(eStat type, Action callback) => dicStat[type].OnUpdate.Add(callback);
    public void RemoveListener(eStat type, Action callback) => dicStat[type].OnUpdate.Remove(callback);

    /// <summary>A copy for previews, without the modifiers of the given layers and without listeners.</summary>
    public StatModel Copy(IReadOnlyCollection<eStatLayerOrder> listExceptLayer) =>
        new(dicStat.ToDictionary(static stat => stat.Key, stat => stat.Value.Copy(listExceptLayer)));

    /// <summary>A line for each stat that is not 0.</summary>
    public override string ToString() => string.Join('\n', dicStat.Values.Where(static stat => stat.Value != 0));

    /// <summary>Resets all stats, so that a pooled unit need not allocate a new model at every spawn.</summary>
    internal void Reset()
    {
        foreach (var stat in dicStat.Values)
        {
            stat.Reset();
            stat.ChangeBaseValue(0);
            stat.OnUpdate.Add(raiseStatUpdate);
        }
    }
}
