using Newtonsoft.Json;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>One kind of draw: how often it was made, and the level that this has brought.</summary>
public sealed partial class SummonData
{
    eSummonType? summonType;

    public SummonData(string type)
    {
        Type = type;
        Level = 1;
    }

    [JsonIgnore] public Callbacks OnPropertyUpdated { get; } = new();

    /// <summary>NONE for a kind that the game doesn't know.</summary>
    [JsonIgnore] public eSummonType SummonType => summonType ??= Enum.TryParse(Type, out eSummonType type) ? type : eSummonType.NONE;

    /// <summary>Of the current level.</summary>
    [JsonIgnore] public SpecSummonInfo? Spec => SpecCall.GetSummonInfo(SummonType, Level);

    /// <summary>The draws that lead from this level to the next; 0 for a level that has no end.</summary>
    public long GetNeedSummonCount(int level) => SpecCall.GetSummonInfo(SummonType, level)?.enchant_count ?? 0;

    /// <summary>The draws made within the current level.</summary>
    public long GetCurSummonCount()
    {
        long count = AccSummonCount;
        for (int level = 1; level < Level; level++) count -= GetNeedSummonCount(level);
        return count;
    }

    public bool CanLevelUp() => GetNeedSummonCount(Level) is not 0 and var need && GetCurSummonCount() >= need;

    /// <summary>The last level is full too.</summary>
    public bool IsMaxCount() =>
        Level == SpecCall.GetSummonInfoGroup(SummonType).Select(static row => row.level).DefaultIfEmpty().Max() && GetNeedSummonCount(Level) <= GetCurSummonCount();

    /// <summary>Counts the level anew. One that was filled to the last draw waits for the next.</summary>
    public void InitLevel()
    {
        long left = AccSummonCount;
        for (Level = 1; GetNeedSummonCount(Level) is not 0 and var need && left > need; Level++) left -= need;
    }

    /// <summary>One level at most comes with it; the next call brings the rest.</summary>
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

    /// <summary>False, and nothing happens, when there is less than that.</summary>
    public bool UseMillage(long val)
    {
        if (Mileage < val) return false;
        SetMillage(Mileage - val);
        return true;
    }

    public bool IsCostumeMileageFull(SummonData data) => Mileage >= PDManager.Data.Summon.GetCostumeMillageMax(data);

    /// <summary>False when it was taken already.</summary>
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
