using Thornvale.Game.Systems.FoxGrade;
using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Systems.Summon;

/// <summary>The summon banners. The server rolls every draw and takes the currencies that it keeps; the rest is booked here.</summary>
public static partial class SummonSystem
{
    static readonly eSummonType[] SpecialTypes =
    [
        eSummonType.COSTUME_SPECIAL, eSummonType.COSTUME_SPECIAL_2, eSummonType.COSTUME_SPECIAL_3,
        eSummonType.COSTUME_SPECIAL_4, eSummonType.COSTUME_SPECIAL_5,
    ];

    /// <summary>How often a day an advertisement pays for a draw.</summary>
    public static int GetSummonAdMaxCount(eSummonType type) => type switch
    {
        eSummonType.EQUIPMENT => SpecCall.Option(eOption.SUMMON_EQUIPMENT_AD_DAILY_LIMIT)
            + FoxGradeSystem.GetValue(eFoxGradeEffect.SUMMON_EQUIPMENT),
        eSummonType.PET => SpecCall.Option(eOption.SUMMON_PET_AD_DAILY_LIMIT) + FoxGradeSystem.GetValue(eFoxGradeEffect.SUMMON_PET),
        _ => 0,
    };

    /// <summary>The costume banners that run between two dates. A new list.</summary>
    public static List<eSummonType> GetSpecialCostumeSummonTypes() => [.. SpecialTypes];

    public static bool IsSpecialCostumeSummonType(eSummonType type) => Array.IndexOf(SpecialTypes, type) >= 0;

    /// <summary>Of the banners that run between two dates the first that runs now.</summary>
    public static SpecSummonInfo? GetActivePickUpSummon() => SpecCall.GetPickupSummonInfos().FirstOrDefault(static banner =>
        banner.startDateTimeToUTCDateTime <= TimeManager.Now && TimeManager.Now < banner.endDateTimeToUTCDateTime);

    /// <summary>The prices of a banner, from the smallest draw.</summary>
    public static List<SpecSummonCost> GetOffers(eSummonType type, bool isAd) =>
        [.. SpecCall.GetSummonCost(type).Where(cost => cost.ad_able == (isAd ? 1 : 0)).OrderBy(static cost => cost.draw_count)];

    /// <summary>The draws that advertisements still pay for today.</summary>
    public static int GetSummonAdLeftCount(eSummonType type) => type switch
    {
        eSummonType.EQUIPMENT => PDManager.Data.Profile.AdCountSummonEquipment,
        eSummonType.PET => PDManager.Data.Profile.AdCountSummonPet,
        _ => 0,
    };

    /// <summary>The wait after an advertisement's draw, while it lasts.</summary>
    public static PeriodicData? GetAdTimer(SpecSummonCost cost) => PDManager.Data.Periodic.GetData(ePeriodicKey.SUMMON_AD, cost.id);

    public static bool CanPay(SpecSummonCost cost) => ItemSystem.GetAmount(cost.consume_item_id) >= cost.consume_item_count;
}
