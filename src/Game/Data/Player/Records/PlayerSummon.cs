using Newtonsoft.Json;
using Thornvale.Game.Systems.Summon;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The summon levels, which grow with the number of draws, and the running costume banner.</summary>
public sealed partial class PlayerSummon : IPlayerDataBase
{
    /// <summary>Pick-up banners are hidden until this many normal costume draws.</summary>
    const int DrawsBeforeBanners = 5;

    DateTime? nextStart;

    /// <summary>The entry of the running costume banner, or null.</summary>
    [JsonIgnore] public SummonData? CurrSpecialSummonData { get; private set; }

    public void CheckData()
    {
        foreach (var row in SpecCall.GetSummonInfoByFirst(PDManager.Theme))
            if (Find(row.type) is null) Summons.Add(new SummonData(row.type.ToEnumString()));
        foreach (var summon in Summons) summon.InitLevel();

        InitCurrentSpecialCostumeSummonData();
        if (PDManager.Theme != eGameTheme.NORMAL) return;
        TimeManager.OnNextHour += LookForBanner;
        TimeManager.OnNextDay += LookForBanner;
        TimeManager.OnTick += LookForEnd;
    }

    /// <summary>The total number of equipment and pet draws.</summary>
    public long GetSummonByJewelTotalCount() =>
        (Find(eSummonType.EQUIPMENT)?.AccSummonCount ?? 0) + (Find(eSummonType.PET)?.AccSummonCount ?? 0);

    /// <summary>The mileage that guarantees a top-rarity costume.</summary>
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

    /// <summary>Finds the running special banner and the start of the next.</summary>
    public void InitCurrentSpecialCostumeSummonData()
    {
        if (PDManager.Theme != eGameTheme.NORMAL) return;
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

    /// <summary>True if no special banner should be shown.</summary>
    public bool IsPickUpEnd() =>
        !(Find(eSummonType.COSTUME_NORMAL)?.AccSummonCount >= DrawsBeforeBanners) || CurrSpecialSummonData is not { } running || TimeManager.Now > EndOf(running);

    public DateTime GetPickUpEndDate() => CurrSpecialSummonData is { } running ? EndOf(running) : TimeManager.Now;

    static DateTime EndOf(SummonData banner) => banner.Spec?.endDateTimeToUTCDateTime ?? DateTime.MinValue;

    // Static, because the subscriptions outlive any one record.
    static void LookForBanner() => PDManager.NormalThemeData.Summon.InitCurrentSpecialCostumeSummonData();

    static void LookForEnd()
    {
        if (PDManager.Theme == eGameTheme.NORMAL) PDManager.NormalThemeData.Summon.CheckEndAndInit();
    }

    /// <summary>Returns null for a summon type of another theme.</summary>
    public SummonData? Find(eSummonType type)
    {
        for (int i = 0; i < Summons.Count; i++)
            if (Summons[i].SummonType == type) return Summons[i];
        return null;
    }
}
