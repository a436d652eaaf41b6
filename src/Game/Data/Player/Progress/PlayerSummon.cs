using Newtonsoft.Json;
using Thornvale.Game.Systems.Summon;
using Thornvale.Game.World;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The levels of the draws, which grow with their number, and the costume banner that runs now.</summary>
public sealed partial class PlayerSummon : IPlayerDataBase
{
    /// <summary>So many draws of costumes come before the banners are shown.</summary>
    const int DrawsBeforeBanners = 5;

    DateTime? nextStart;

    /// <summary>Of the costume banner that runs now; none without one.</summary>
    [JsonIgnore] public SummonData? CurrSpecialSummonData { get; private set; }

    public void CheckData()
    {
        foreach (var row in SpecCall.GetSummonInfoByFirst(InGameManager.Theme))
            if (Find(row.type) is null) Summons.Add(new SummonData(row.type.ToEnumString()));
        foreach (var summon in Summons) summon.InitLevel();

        InitCurrentSpecialCostumeSummonData();
        if (InGameManager.Theme != eGameTheme.NORMAL) return;
        TimeManager.OnNextHour += LookForBanner;
        TimeManager.OnNextDay += LookForBanner;
        TimeManager.OnTick += LookForEnd;
    }

    /// <summary>All draws of equipment and pets.</summary>
    public long GetSummonByJewelTotalCount() =>
        (Find(eSummonType.EQUIPMENT)?.AccSummonCount ?? 0) + (Find(eSummonType.PET)?.AccSummonCount ?? 0);

    /// <summary>At this mileage a draw of costumes brings one of the finest.</summary>
    public int GetCostumeMillageMax(SummonData data) =>
        data.SummonType == eSummonType.COSTUME_NORMAL ? SpecCall.Option(eOption.SUMMON_COSTUME_MILLAGE_MAX)
        : SummonSystem.IsSpecialCostumeSummonType(data.SummonType) ? SpecCall.Option(eOption.SUMMON_COSTUME_PICKUP_MILLAGE_MAX)
        : int.MaxValue;

    public int GetSpecialCostumeSummonMileage() => SpecialCostumeMileage;

    /// <summary>All special banners share it.</summary>
    public void SetSpecialCostumeSummonMileage(int mileage)
    {
        SpecialCostumeMileage = mileage;
        CurrSpecialSummonData?.SetMillage(mileage);
    }

    /// <summary>Looks for the special banner that runs now, and when the next one begins.</summary>
    public void InitCurrentSpecialCostumeSummonData()
    {
        if (InGameManager.Theme != eGameTheme.NORMAL) return;
        (CurrSpecialSummonData, nextStart) = (null, null);
        var now = TimeManager.Now;
        foreach (var banner in SpecCall.GetPickupSummonInfos())
        {
            if (!SummonSystem.IsSpecialCostumeSummonType(banner.type)) continue;
            var start = banner.startDateTimeToUTCDateTime;
            if (start <= now && now < banner.endDateTimeToUTCDateTime) CurrSpecialSummonData = Find(banner.type);
            else if (start > now && !(nextStart <= start)) nextStart = start;
        }
        if (CurrSpecialSummonData is { } running && running.Mileage != SpecialCostumeMileage) running.SetMillage(SpecialCostumeMileage);
    }

    public void CheckEndAndInit()
    {
        var now = TimeManager.Now;
        if (CurrSpecialSummonData is { } running ? now > EndOf(running) : now >= nextStart) InitCurrentSpecialCostumeSummonData();
    }

    /// <summary>No special banner is to be shown.</summary>
    public bool IsPickUpEnd() =>
        !(Find(eSummonType.COSTUME_NORMAL)?.AccSummonCount >= DrawsBeforeBanners) || CurrSpecialSummonData is not { } running || TimeManager.Now > EndOf(running);

    public DateTime GetPickUpEndDate() => CurrSpecialSummonData is { } running ? EndOf(running) : TimeManager.Now;

    static DateTime EndOf(SummonData banner) => banner.Spec?.endDateTimeToUTCDateTime ?? DateTime.MinValue;

    // The clock keeps these for good, so they ask for the record of the moment.
    static void LookForBanner() => PDManager.NormalThemeData.Summon.InitCurrentSpecialCostumeSummonData();

    static void LookForEnd()
    {
        if (InGameManager.Theme == eGameTheme.NORMAL) PDManager.NormalThemeData.Summon.CheckEndAndInit();
    }

    /// <summary>None for a kind that belongs to another theme.</summary>
    public SummonData? Find(eSummonType type)
    {
        for (int i = 0; i < Summons.Count; i++)
            if (Summons[i].SummonType == type) return Summons[i];
        return null;
    }
}
