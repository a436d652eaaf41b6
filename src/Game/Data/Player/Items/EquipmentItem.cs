using JetBrains.Annotations;
using Newtonsoft.Json;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Progression;

namespace Thornvale.Game.Data.Player.Items;

/// <summary>The stored fields of a weapon or a piece of armour.</summary>
interface IEquipment : IOwned
{
    int SmeltLevel { get; set; }
}

/// <summary>
/// A weapon or piece of armour. It is levelled and merged with copies of itself, smelted with stones, and gives stats both when equipped
/// and when owned. The caller pays for every step.
/// </summary>
public abstract class EquipmentItem : OwnedItem, IStatHandler
{
    const int LevelUp = 1, Merge = 2;

    SpecItemSmeltLevel? smeltLevelSpec;
    bool isTopGrade;
    Dictionary<eStat, StatModifier> _dicStatModifier = [];
    Dictionary<eStat, StatModifier>? _dicBasicStatModifier;

    [JsonIgnore] public int MaxLevel { get; private set; }
    [JsonIgnore] public int MaxSmeltLevel { get; private set; }
    [JsonIgnore] public virtual bool IsSmeltableType => true;

    /// <summary>The price of the next level; null at the maximum.</summary>
    [JsonIgnore] public SpecItemEnchant? LevelUpEnchantSpec { get; private set; }

    /// <summary>The price and result of a merge; null below the maximum level.</summary>
    [JsonIgnore] public SpecItemEnchant? MergeEnchantSpec { get; private set; }

    [JsonIgnore] public SpecItemSmelt? SpecItemSmelt { get; private set; }

    [JsonIgnore] public Callbacks<IStatHandler> OnUpdateStatValue { get; } = new();
    [JsonIgnore] public Callbacks<IStatHandler> OnUpdateBasicStatValue { get; } = new();

    [JsonIgnore]
    public IReadOnlyDictionary<eStat, StatModifier> DicStatModifier
    {
        get
        {
            if (_dicStatModifier.Count == 0 && SpecItem.stat_group_id != 0) SetStatValue();
            return _dicStatModifier;
        }
    }

    [JsonIgnore]
    public IReadOnlyDictionary<eStat, StatModifier> DicBasicStatModifier
    {
        get
        {
            if (_dicBasicStatModifier is null) SetBasicStatValue();
            return _dicBasicStatModifier!;
        }
    }

    IEquipment Fields => (IEquipment)this;

    private protected abstract ReadOnlySpan<eMissionType> LevelMissions { get; }

    /// <summary>Caches the limits and prices from the tables.</summary>
    public void Init()
    {
        var levelUps = SpecCall.GetItemEnchant(Fields.Id, LevelUp);
        MaxLevel = levelUps.Count == 0 ? 1 : levelUps.Max(static step => step.level) + 1;
        MaxSmeltLevel = SpecCall.GetItemSmeltMaxLevel(SpecItem.rarity);
        SpecItemSmelt = SpecCall.GetItemSmelt(SpecItem.main_type, SpecItem.rarity);
        isTopGrade = SpecCall.GetAllItemByType(SpecItem.main_type).All(other => other.sub_type != SpecItem.sub_type || other.TotalRarity <= SpecItem.TotalRarity);
        UpdateEnchantSpec();
        UpdateSmeltLevelSpec();
    }

    /// <summary>Back to level 1 without copies. Only a weapon also loses its smelting.</summary>
    [PublicAPI]
    public void ForceInit()
    {
        (Fields.Amount, Fields.Level) = (0, 1);
        if (this is ItemDataWeapon weapon) weapon.SmeltLevel = 0;
        Init();
    }

    public bool CanLevelUp() => Fields.Level < MaxLevel && LevelUpEnchantSpec is { } price && Fields.Amount >= price.material_item_count;

    public bool CanMerge() => Fields.Level >= MaxLevel && !isTopGrade && MergeEnchantSpec is { } price && Fields.Amount >= price.material_item_count;

    public long GetSmeltNeedMaterialAmount() => smeltLevelSpec?.material_count ?? 0;

    public bool CanSmelt() => MaySmelt() && PDManager.Data.Currency.GetAmount(eCurrencyType.SMELT_STONE) >= GetSmeltNeedMaterialAmount();

    public bool AddSmeltLevel()
    {
        if (!MaySmelt()) return false;
        Fields.SmeltLevel++;
        UpdateSmeltLevelSpec();
        UpdateEffects();
        OnUpdateProperty.Raise();
        MissionConditionSystem.UpdateMission();
        PDManager.RequestSave(Category);
        return true;
    }

    public virtual eStatLayerOrder GetEquipStatLayer() => eStatLayerOrder.EQUIPMENT_EQUIPPED;

    public virtual eStatLayerOrder GetBasicStatLayer() => eStatLayerOrder.EQUIPMENT_BASIC;

    public void SetStatValue()
    {
        if (Fields.Id == 0 || SpecItem.stat_group_id == 0) return;
        _dicStatModifier = Stats(eStatRefType.NORMAL_BASE, eStatRefType.NORMAL_INCREASE, GetEquipStatLayer(), SpecItemSmelt?.equip_up_value);
        OnUpdateStatValue.Raise(this);
    }

    public void SetBasicStatValue()
    {
        _dicBasicStatModifier = Stats(eStatRefType.OWNING_BASE, eStatRefType.OWNING_INCREASE, GetBasicStatLayer(), SpecItemSmelt?.basic_up_value);
        OnUpdateBasicStatValue.Raise(this);
    }

    public bool AddLevel()
    {
        if (Fields.Level >= MaxLevel) return false;
        AddLevelQuietly();
        UpdateEffects();
        OnUpdateProperty.Raise();
        ContentUnlockSystem.CheckCondition(true);
        ReportLevels(1);
        return true;
    }

    /// <summary>For bulk level-ups: stats, missions and the save are deferred until <see cref="AnnounceLevels"/>.</summary>
    internal void AddLevelQuietly()
    {
        Fields.Level++;
        UpdateEnchantSpec();
    }

    /// <summary>Ends a bulk level-up. The caller checks the content unlocks once for all items.</summary>
    internal void AnnounceLevels(int levels)
    {
        UpdateEffects();
        OnUpdateProperty.Raise();
        ReportLevels(levels);
    }

    private protected override void UpdateEffects()
    {
        SetStatValue();
        SetBasicStatValue();
    }

    void ReportLevels(int levels)
    {
        foreach (var mission in LevelMissions) MissionConditionSystem.ReportMission(mission, levels);
        PDManager.RequestSave(Category);
    }

    void UpdateEnchantSpec()
    {
        LevelUpEnchantSpec = SpecCall.GetItemEnchantByLevel(Fields.Id, Fields.Level, LevelUp);
        MergeEnchantSpec = SpecCall.GetItemEnchantByLevel(Fields.Id, Fields.Level, Merge);
    }

    void UpdateSmeltLevelSpec() => smeltLevelSpec = SpecCall.GetItemSmeltLevel(SpecItem.rarity, Fields.SmeltLevel);

    bool MaySmelt() => IsSmeltableType && Fields.SmeltLevel < MaxSmeltLevel && smeltLevelSpec is not null;

    /// <summary>The base stats plus the growth per level. Smelting adds the same amount to each non-zero stat.</summary>
    Dictionary<eStat, StatModifier> Stats(eStatRefType first, eStatRefType growth, eStatLayerOrder layer, long? perSmelt)
    {
        int group = SpecItem.stat_group_id;
        var values = new OrderedDictionary<eStat, double>();
        foreach (var (stat, value) in SpecCall.GetStatByGroupId(group, first)?.DicStat ?? []) values[stat] = value;
        foreach (var (stat, value) in SpecCall.GetStatByGroupId(group, growth)?.DicStat ?? [])
            values[stat] = values.GetValueOrDefault(stat) + value * (Fields.Level - 1);

        long smelted = IsSmeltableType ? (perSmelt ?? 0) * Fields.SmeltLevel : 0;
        return values.Where(static stat => stat.Value != 0)
            .ToDictionary(static stat => stat.Key, stat => new StatModifier(stat.Value + smelted, eStatMode.FLAT, layer, -1));
    }
}
