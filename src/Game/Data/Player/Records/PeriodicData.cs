using JetBrains.Annotations;
using Newtonsoft.Json;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>
/// A countdown with an absolute end time, so it runs while the game is closed. It acts only in the theme in which it was started or
/// loaded.
/// </summary>
public sealed partial class PeriodicData
{
    eGameTheme theme = eGameTheme.NONE;

    /// <param name="duration">Seconds.</param>
    /// <param name="isAutoRemove">Whether the countdown removes itself when it ends.</param>
    public PeriodicData(int id, ePeriodicKey groupKey, long duration, bool isAutoRemove)
    {
        Id = id;
        GroupKey = groupKey.ToEnumString();
        Duration = duration;
        EndTime = TimeManager.Seconds + duration;
        AutoRemove = isAutoRemove ? 1 : 0;
        InitData();
    }

    [JsonIgnore] public long LeftTime => Math.Max(0, EndTime - TimeManager.Seconds);
    [JsonIgnore] public TimeSpan LeftTimeSpan => TimeSpan.FromSeconds(LeftTime);
    [JsonIgnore] public string LeftTimeString => Utils.GetClockTime(LeftTime);
    [JsonIgnore] public bool IsComplete => LeftTime < 1;
    [JsonIgnore] public bool IsAutoRemove => AutoRemove != 0;
    [JsonIgnore] public ePeriodicKey PeriodicGroupKey => Enum.Parse<ePeriodicKey>(GroupKey);

    /// <summary>How many runs have ended, the first one included.</summary>
    [JsonIgnore] public int CycleCount => !IsComplete ? 0 : Duration == 0 ? 1 : (int)((TimeManager.Seconds - EndTime) / Duration) + 1;

    public void InitData()
    {
        theme = PDManager.Theme;
        Listen();
    }

    public void Clear() => TimeManager.OnTick -= CheckLeftTime;

    [PublicAPI]
    public bool AddTime(long secToAdd) => SetEndTime(EndTime + secToAdd);

    public bool ReduceTime(long secToReduce) => SetEndTime(EndTime - secToReduce);

    public bool SetEndTime(long time)
    {
        EndTime = time;
        Listen();
        PDManager.RequestSave(eUserData.Periodic);
        return true;
    }

    void Listen() => TimeManager.OnTick += CheckLeftTime;

    void CheckLeftTime()
    {
        if (PDManager.Theme != theme || !IsComplete) return;
        Clear();
        if (IsAutoRemove) PDManager.Data.Periodic.RemoveData(this);
    }
}
