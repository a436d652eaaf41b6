using JetBrains.Annotations;
using Newtonsoft.Json;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The draw count, level and mileage of one summon type.</summary>
public sealed partial class SummonData
{
    eSummonType? summonType;

    public SummonData(string type)
    {
        Type = type;
        Level = 1;
    }

    [JsonIgnore] public Callbacks OnPropertyUpdated { get; } = new();

    /// <summary>NONE if the stored name is unknown.</summary>
    [JsonIgnore] public eSummonType SummonType => summonType ??= Enum.TryParse(Type, out eSummonType type) ? type : eSummonType.NONE;

    /// <summary>For the current level.</summary>
    [JsonIgnore] public SpecSummonInfo? Spec => SpecCall.GetSummonInfo(SummonType, Level);

    /// <summary>The draws needed to complete a level; 0 if it has no limit.</summary>
    public long GetNeedSummonCount(int level) => SpecCall.GetSummonInfo(SummonType, level)?.enchant_count ?? 0;

    /// <summary>The draws made within the current level.</summary>
    public long GetCurSummonCount()
    {
        long count = AccSummonCount;
        for (int level = 1; level < Level; level++) count -= GetNeedSummonCount(level);
        return count;
    }

    public bool CanLevelUp() => GetNeedSummonCount(Level) is not 0 and var need && GetCurSummonCount() >= need;

    /// <summary>True once the last level's draw count is reached.</summary>
    public bool IsMaxCount() =>
        Level == SpecCall.GetSummonInfoGroup(SummonType).Select(static row => row.level).DefaultIfEmpty().Max() && GetNeedSummonCount(Level) <= GetCurSummonCount();

    /// <summary>Recomputes the level. A count exactly on a threshold gives the lower level until the next draw.</summary>
    public void InitLevel()
    {
        long left = AccSummonCount;
        for (Level = 1; GetNeedSummonCount(Level) is not 0 and var need && left > need; Level++) left -= need;
    }

    /// <summary>Gains at most one level per call; later calls catch up.</summary>
    public void AddSummonCount(long val)
    {
        AccSummonCount += val;
        AddLevel();
        Announce();
    }

    public bool AddLevel()
    {
        if (!CanLevelUp() || IsMaxCount()) return false;
        Level++;
        Announce();
        return true;
    }

    public void SetMillage(long val)
    {
        Mileage = val;
        Announce();
    }

    /// <summary>Returns false and changes nothing if the amount is too small.</summary>
    public bool UseMillage(long val)
    {
        if (Mileage < val) return false;
        SetMillage(Mileage - val);
        return true;
    }

    [PublicAPI]
    public bool IsCostumeMileageFull(SummonData data) => Mileage >= PDManager.Data.Summon.GetCostumeMillageMax(data);

    /// <summary>Returns false if it was already claimed.</summary>
    [PublicAPI]
    public bool AddLevelReward(int level)
    {
        if (LevelRewards.Contains(level)) return false;
        LevelRewards.Set(LevelRewards.Append(level).Order());
        PDManager.RequestSave(eUserData.Summon);
        return true;
    }

    void Announce()
    {
        OnPropertyUpdated.Raise();
        PDManager.RequestSave(eUserData.Summon);
    }
}
