/*
 * Generates 20 levels for each boost: req_value grows by 4 a level, and buff_value rises from
 * 12000 to 14850 for TIME_SCALE and follows Clover for the others.
 */
namespace Thornvale.Balance.Tables;

/// <summary>Timed boosts that grow with use.</summary>
public static class CloverTables
{
    const int MaxLevel = 20;

    public static IEnumerable<SpecCloverBuff> Buffs() =>
        from type in Enum.GetValues<eCloverBuffType>()
        where type != eCloverBuffType.NONE
        from level in Enumerable.Range(1, MaxLevel)
        select new SpecCloverBuff
        {
            // The level takes the last two digits of the id, so MaxLevel must stay below 100.
            id = 100 * (int)type + level, buff_type = type, level = level, req_value = 4 * level,
            buff_value = type == eCloverBuffType.TIME_SCALE ? 12000 + 150 * (level - 1) : Clover(level - 1),
        };
}
