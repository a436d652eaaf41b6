namespace Thornvale.Game.Systems;

/// <summary>The draws. Nothing can be drawn yet.</summary>
public static partial class SummonSystem
{
    /// <summary>How often a day an advertisement pays for a draw.</summary>
    public static int GetSummonAdMaxCount(eSummonType type) => type switch
    {
        eSummonType.EQUIPMENT => SpecCall.Option(eOption.SUMMON_EQUIPMENT_AD_DAILY_LIMIT) + FoxGradeSystem.GetValue(eFoxGradeEffect.SUMMON_EQUIPMENT),
        eSummonType.PET => SpecCall.Option(eOption.SUMMON_PET_AD_DAILY_LIMIT) + FoxGradeSystem.GetValue(eFoxGradeEffect.SUMMON_PET),
        _ => 0,
    };

    /// <summary>The costume banners that run between two dates. A new list.</summary>
    public static List<eSummonType> GetSpecialCostumeSummonTypes() =>
        [eSummonType.COSTUME_SPECIAL, eSummonType.COSTUME_SPECIAL_2, eSummonType.COSTUME_SPECIAL_3, eSummonType.COSTUME_SPECIAL_4, eSummonType.COSTUME_SPECIAL_5];

    public static bool IsSpecialCostumeSummonType(eSummonType type) => type is
        eSummonType.COSTUME_SPECIAL or eSummonType.COSTUME_SPECIAL_2 or eSummonType.COSTUME_SPECIAL_3 or eSummonType.COSTUME_SPECIAL_4 or eSummonType.COSTUME_SPECIAL_5;

    /// <summary>Draws equipment, pets or rings and shows them; false if nothing came of it.</summary>
    public static GameTask<bool> Summon(SummonData summonData, int drawCount, bool isAd) => new(false);

    public static GameTask<bool> SummonCostume(SummonData summonData, int drawCount) => new(false);

    /// <param name="isAutoRetry">Shows the cards in the reward popup, without the drawing.</param>
    public static GameTask<bool> SummonMonsterCard(SummonData summonData, int drawCount, bool isAutoRetry) => new(false);
}
