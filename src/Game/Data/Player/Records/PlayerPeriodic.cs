using JetBrains.Annotations;
using Thornvale.Game.RedDots;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The running timers: one of each group and id.</summary>
public sealed partial class PlayerPeriodic : IPlayerDataBase
{
    public void InitData()
    {
        // A timer of an unknown group stays in the save but does not run.
        foreach (var timer in PeriodicItems)
            if (Enum.TryParse(timer.GroupKey, out ePeriodicKey _)) timer.InitData();
    }

    [PublicAPI]
    public bool TryGetPeriodicData(ePeriodicKey groupKey, int id, out PeriodicData? periodicData) => (periodicData = GetData(groupKey, id)) is not null;

    public bool HasData(ePeriodicKey groupKey, int id) => GetData(groupKey, id) is not null;

    public PeriodicData? GetData(ePeriodicKey groupKey, int id)
    {
        for (int i = 0; i < PeriodicItems.Count; i++)
            if (PeriodicItems[i].Id == id && PeriodicItems[i].GroupKey == groupKey.ToEnumString()) return PeriodicItems[i];
        return null;
    }

    public List<PeriodicData> GetData(ePeriodicKey groupKey) => [.. PeriodicItems.Where(timer => timer.GroupKey == groupKey.ToEnumString())];

    /// <summary>Returns false without adding if a timer with that group and id exists.</summary>
    public bool AddData(PeriodicData data)
    {
        if (HasData(data.PeriodicGroupKey, data.Id))
        {
            data.Clear();
            return false;
        }
        PeriodicItems.Add(data);
        Announce(data.PeriodicGroupKey);
        return true;
    }

    public bool RemoveData(ePeriodicKey groupKey, int id) => GetData(groupKey, id) is { } timer && RemoveData(timer);

    public bool RemoveData(PeriodicData data)
    {
        data.Clear();
        // Compared by reference, because messages with the same values are equal.
        int at = PeriodicItems.ToList().FindIndex(timer => ReferenceEquals(timer, data));
        if (at < 0) return false;
        PeriodicItems.RemoveAt(at);
        Announce(data.PeriodicGroupKey);
        return true;
    }

    static void Announce(ePeriodicKey groupKey)
    {
        RedDotManager.CheckAndAddRedDotRequestByPeriodicUpdate(groupKey);
        PDManager.RequestSave(eUserData.Periodic);
    }
}
