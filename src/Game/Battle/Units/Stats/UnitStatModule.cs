using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <summary>A unit's stats, active buffs and health, and the combat values derived from them.</summary>
public partial class UnitStatModule : UnitModuleBase
{
    readonly StatModel statModel = new();
    readonly List<Buff> listBuff = [];
    UnitParameter? parameter;

    public Callbacks OnStatUpdate => statModel.OnStatUpdate;

    public UnitParameter Parameter => parameter!;

    /// <summary>The active buffs, oldest first.</summary>
    public List<Buff> ListBuff => listBuff;

    public override void Init(UnitBase unit)
    {
        base.Init(unit);
        statModel.Reset();
        listBuff.Clear();
        SetBaseValue();
        if (parameter is null) parameter = new UnitParameter(unit, this);
        else parameter.Begin();
        InitComplete = true;
    }

    public override void Clear()
    {
        parameter?.Clear();
        base.Clear();
    }

    /// <summary>Loads the base stats from the game data, scaled by the stage.</summary>
    public virtual void SetBaseValue()
    {
        if (unit is not Enemy { SpecMonster: { } monster }) return;
        var stage = InGameManager.Battle?.StageData;
        foreach (var (stat, value) in SpecCall.GetStatById(monster.stat_id)!.DicStat)
            SetBaseValue(stat, value * (stage?.GetStatMultiplier(stat) ?? 1));
    }

    /// <summary>The stat with all modifiers and, for the hero, his effects, in the stat's own unit.</summary>
    public double Value(eStat type) => Limited(type, Raised(statModel.GetValue(type) + 10000, type, null) - 10000, 10000);

    /// <summary>The same as a fraction.</summary>
    public double ValueRate(eStat type) => Limited(type, Raised(statModel.GetValueRate(type) + 1, type, null) - 1, 1);

    /// <summary>The value for a copied stat model and copied effects, without bonuses that depend on the state of the battle.</summary>
    public double ValueForStatView(eStat type, StatModel statModel, IReadOnlyDictionary<eHeroEffect, HeroEffect> dicHeroEffect) =>
        Limited(type, Raised(statModel.GetValue(type) + 10000, type, dicHeroEffect) - 10000, 10000);

    /// <inheritdoc cref="ValueForStatView"/>
    public double ValueRateForStatView(eStat type, StatModel statModel, IReadOnlyDictionary<eHeroEffect, HeroEffect> dicHeroEffect) =>
        Limited(type, Raised(statModel.GetValueRate(type) + 1, type, dicHeroEffect) - 1, 1);

    static double Limited(eStat type, double value, double most) => type == eStat.critical_rate ? Math.Clamp(value, 0, most) : value;

    /// <summary>Applies what raises a unit's stats besides its modifiers.</summary>
    /// <param name="view">Copied hero effects, for a preview; null for the current ones.</param>
    private protected virtual double Raised(double value, eStat type, IReadOnlyDictionary<eHeroEffect, HeroEffect>? view) => value;

    private protected void SetBaseValue(eStat type, double value) => statModel.ChangeBaseValue(type, value);

    public StatModel CopyStatModel(IReadOnlyCollection<eStatLayerOrder> listExceptLayer) => statModel.Copy(listExceptLayer);
    public void AddModifier(eStat type, StatModifier mod, string key) => statModel.AddModifier(type, mod, key);
    public void AddModifier(IReadOnlyDictionary<eStat, StatModifier> dic, string key) => statModel.AddModifier(dic, key);
    public bool RemoveModifier(eStat type, StatModifier mod) => statModel.RemoveModifier(type, mod);
    public bool RemoveAllModifiersFromSource(string key) => statModel.RemoveAllModifiersFromSource(key);
    public void AddListener(eStat type, Action callback) => statModel.AddListener(type, callback);
    public void RemoveListener(eStat type, Action callback) => statModel.RemoveListener(type, callback);

    /// <summary>Lists the stats with all that they are made of.</summary>
    public override string ToString() => $"{unit}\n{statModel}";

    public void AddBuff(Buff buff)
    {
        if (!listBuff.Contains(buff)) listBuff.Add(buff);
    }

    public void RemoveBuff(Buff buff) => listBuff.Remove(buff);

    /// <summary>The oldest buff of this type; only that one takes effect.</summary>
    public Buff? FindBuff(eSkillAbility type)
    {
        foreach (var buff in listBuff)
            if (buff.SkillAbility.Type == type) return buff;
        return null;
    }
}
