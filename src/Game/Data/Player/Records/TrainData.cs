using Newtonsoft.Json;
using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.FoxGrades;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Progression;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>
/// The training of one stat. The table has bands of levels: entering a band adds its base price, and each level within it adds
/// a fixed step to the price and the stat.
/// </summary>
public sealed partial class TrainData
{
    eStat? statType;
    long _upgradeCost;
    int _maxLevel;

    public TrainData(int sysType, string statKey)
    {
        SysType = sysType;
        Key = statKey;
        UpdateUpgradeCost();
    }

    [JsonIgnore] public Callbacks OnUpdateLevel { get; } = new();

    [JsonIgnore] public eStat StatType => statType ??= Enum.TryParse(Key, out eStat stat) ? stat : eStat.None;

    /// <summary>The band of the current level.</summary>
    [JsonIgnore] public SpecTrain Spec => SpecCall.GetTrainByType(PDManager.Theme, SysType, StatType, Math.Max(1, Level))!;

    [JsonIgnore] public int MaxLevel => _maxLevel != 0 ? _maxLevel : _maxLevel = Bands.Max(static band => band.level_end);
    [JsonIgnore] public bool IsMaxLevel => Level >= MaxLevel;
    [JsonIgnore] public bool CanUpgrade => !IsMaxLevel && ItemSystem.GetAmount(Spec.material_item_id) >= UpgradeCost;

    /// <summary>The price of the next level.</summary>
    [JsonIgnore]
    public long UpgradeCost
    {
        get
        {
            if (_upgradeCost == 0) UpdateUpgradeCost();
            return _upgradeCost;
        }
    }

    /// <summary>What the next level adds to the stat.</summary>
    [JsonIgnore] public long NextGain => SpecCall.GetTrainByType(PDManager.Theme, SysType, StatType, Level + 1)!.stat_enchant_value;

    IReadOnlyList<SpecTrain> Bands => SpecCall.GetTrainBands(PDManager.Theme, SysType, StatType);

    public void InitData() => UpdateUpgradeCost();

    public void UpdateUpgradeCost()
    {
        long price = Level == 0
            ? Bands.First(static band => band.level_start == 1).material_item_base_count
            : Total(static band => band.material_item_base_count, static band => band.material_item_up_count);
        // Single precision is part of the rule: double gives different results for large prices.
        long discount = (long)((float)(price * FoxGradeSystem.GetValue(eFoxGradeEffect.TRAIN_COST)) * 0.00001f);
        _upgradeCost = price - discount;
    }

    /// <summary>Buys a level. Returns false and changes nothing if that is not possible.</summary>
    public bool TryUpgrade()
    {
        if (!CanUpgrade || !ItemSystem.UseItem(Spec.material_item_id, UpgradeCost, LogManager.Nowhere, LogManager.Nowhere)) return false;
        Level++;
        UpdateUpgradeCost();
        OnUpdateLevel.Raise();
        return true;
    }

    /// <summary>The total stat bonus of all levels.</summary>
    public double GetFinalValue() => Total(static _ => 0, static band => band.stat_enchant_value);

    public bool CanUnlock() => GetUnlockKey() is var key && (key == eContentUnlockKey.NONE || ContentUnlockSystem.CheckUnlocked(key));

    public eContentUnlockKey GetUnlockKey() => StatType switch
    {
        eStat.critical_rate => eContentUnlockKey.TRAIN_CRITTICAL_RATE,
        eStat.double_critical_rate => eContentUnlockKey.TRAIN_DOUBLE_CRITICAL_RATE,
        eStat.atk_power_rate => eContentUnlockKey.TRAIN_ATK_POWER_RATE,
        eStat.critical_damage_rate => eContentUnlockKey.TRAIN_CRITTICAL_DAMAGE_RATE,
        eStat.double_critical_damage_rate => eContentUnlockKey.TRAIN_DOUBLE_CRITICAL_DAMAGE_RATE,
        eStat.enemy_damage_up => eContentUnlockKey.TRAIN_ENEMY_DAMAGE_UP,
        _ => eContentUnlockKey.NONE,
    };

    /// <summary>Sums the bands reached. Levels beyond the table continue the last band.</summary>
    long Total(Func<SpecTrain, long> entry, Func<SpecTrain, long> perLevel)
    {
        var bands = Bands;
        long total = 0;
        foreach (var band in bands)
        {
            if (Level < band.level_start) continue;
            int last = band == bands[^1] ? Level : Math.Min(Level, band.level_end);
            total += entry(band) + perLevel(band) * (last - band.level_start + 1);
        }
        return total;
    }
}
