using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <summary>A unit's stats, active buffs and health, and the combat values derived from them.</summary>
public partial class UnitStatModule : UnitModuleBase
{
    const int HeroStats = 101;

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

    /// <summary>Loads the base stats from the game data; an enemy's are scaled by the stage.</summary>
    public virtual void SetBaseValue()
    {
        if (unit.UnitType == eUnitType.HERO)
        {
            foreach (var (stat, value) in SpecCall.GetStatById(HeroStats)!.DicStat) SetBaseValue(stat, value);
            return;
        }
        if (unit is not Enemy { SpecMonster: { } monster }) return;
        var stage = InGameManager.Battle?.StageData;
        foreach (var (stat, value) in SpecCall.GetStatById(monster.stat_id)!.DicStat)
            SetBaseValue(stat, value * (stage?.GetStatMultiplier(stat) ?? 1));
    }

    private protected void SetBaseValue(eStat type, double value) => statModel.ChangeBaseValue(type, value);

    public StatModel CopyStatModel(IReadOnlyCollection<eStatLayerOrder> listExceptLayer) => statModel.Copy(listExceptLayer);
    public void AddModifier(eStat type, StatModifier mod, string key) => statModel.AddModifier(type, mod, key);
    public void AddModifier(IReadOnlyDictionary<eStat, StatModifier> dic, string key) => statModel.AddModifier(dic, key);
    public bool RemoveModifier(eStat type, StatModifier mod) => statModel.RemoveModifier(type, mod);
    public bool RemoveAllModifiersFromSource(string key) => statModel.RemoveAllModifiersFromSource(key);
    public void AddListener(eStat type, Action callback) => statModel.AddListener(type, callback);
    public void RemoveListener(eStat type, Action callback) => statModel.RemoveListener(type, callback);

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
