namespace Thornvale.Game.Systems;

/// <summary>The draws. Nothing can be drawn yet.</summary>
public static partial class SummonSystem
{
    /// <summary>The costume banners that run between two dates. A new list.</summary>
    public static List<eSummonType> GetSpecialCostumeSummonTypes() =>
        [eSummonType.COSTUME_SPECIAL, eSummonType.COSTUME_SPECIAL_2, eSummonType.COSTUME_SPECIAL_3, eSummonType.COSTUME_SPECIAL_4, eSummonType.COSTUME_SPECIAL_5];

    public static bool IsSpecialCostumeSummonType(eSummonType type) => type is
        eSummonType.COSTUME_SPECIAL or eSummonType.COSTUME_SPECIAL_2 or eSummonType.COSTUME_SPECIAL_3 or eSummonType.COSTUME_SPECIAL_4 or eSummonType.COSTUME_SPECIAL_5;
}
