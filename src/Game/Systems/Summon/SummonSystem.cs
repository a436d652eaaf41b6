using JetBrains.Annotations;
using Thornvale.Game.Systems.FoxGrades;
using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Systems.Summon;

/// <summary>Performs summons. The server rolls the items and deducts hard currencies; everything else is applied locally.</summary>
public static partial class SummonSystem
{
    static readonly eSummonType[] SpecialTypes =
    [
        eSummonType.COSTUME_SPECIAL, eSummonType.COSTUME_SPECIAL_2, eSummonType.COSTUME_SPECIAL_3,
        eSummonType.COSTUME_SPECIAL_4, eSummonType.COSTUME_SPECIAL_5,
    ];

    /// <summary>The daily maximum of ad summons.</summary>
    public static int GetSummonAdMaxCount(eSummonType type) => type switch
    {
        eSummonType.EQUIPMENT => SpecCall.Option(eOption.SUMMON_EQUIPMENT_AD_DAILY_LIMIT)
            + FoxGradeSystem.GetValue(eFoxGradeEffect.SUMMON_EQUIPMENT),
        eSummonType.PET => SpecCall.Option(eOption.SUMMON_PET_AD_DAILY_LIMIT) + FoxGradeSystem.GetValue(eFoxGradeEffect.SUMMON_PET),
        _ => 0,
    };

    /// <summary>A new list of the time-limited costume banners.</summary>
    [PublicAPI]
    public static List<eSummonType> GetSpecialCostumeSummonTypes() => [.. SpecialTypes];

    public static bool IsSpecialCostumeSummonType(eSummonType type) => Array.IndexOf(SpecialTypes, type) >= 0;

    /// <summary>The first time-limited banner that is running, or null.</summary>
    public static SpecSummonInfo? GetActivePickUpSummon() => SpecCall.GetPickupSummonInfos().FirstOrDefault(static banner =>
        banner.startDateTimeToUTCDateTime <= TimeManager.Now && TimeManager.Now < banner.endDateTimeToUTCDateTime);

    /// <summary>A banner's price rows, by ascending draw count.</summary>
    public static List<SpecSummonCost> GetOffers(eSummonType type, bool isAd) =>
        [.. SpecCall.GetSummonCost(type).Where(cost => cost.ad_able == (isAd ? 1 : 0)).OrderBy(static cost => cost.draw_count)];

    /// <summary>The ad summons left today.</summary>
    public static int GetSummonAdLeftCount(eSummonType type) => type switch
    {
        eSummonType.EQUIPMENT => PDManager.Data.Profile.AdCountSummonEquipment,
        eSummonType.PET => PDManager.Data.Profile.AdCountSummonPet,
        _ => 0,
    };

    /// <summary>The running cooldown of an ad summon, or null.</summary>
    public static PeriodicData? GetAdTimer(SpecSummonCost cost) => PDManager.Data.Periodic.GetData(ePeriodicKey.SUMMON_AD, cost.id);

    public static bool CanPay(SpecSummonCost cost) => ItemSystem.GetAmount(cost.consume_item_id) >= cost.consume_item_count;
}
