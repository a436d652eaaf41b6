/*
 * Yields the weighted contents of reward boxes as rows of group, item, count and share, first from
 * the season's table and then from the dispatch table once per box, with its counts scaled.
 */
namespace Thornvale.Balance.Tables;

/// <summary>
/// Boxes that the server opens: the season pass's beyond its last step, and those of dispatches, richer with every five levels.
/// </summary>
static class Gifts
{
    public const int Season = 601, Dispatch = 611;
    /// <summary>
    /// The boxes take the groups 611 to 616, one each.
    /// </summary>
    const int DispatchBoxes = 6;

    public static IEnumerable<(int Group, int Item, long Count, double Share)> Boxes()
    {
        (eCurrencyType Item, long Count, double Share)[] season =
        [
            (eCurrencyType.GEM, 50, .3), (eCurrencyType.COSTUME_SUMMON_TICKET, 1, .1), (eCurrencyType.SKILL_SCROLL_ALL, 30, .2),
            (eCurrencyType.CARD_STONE, 20, .2), (eCurrencyType.FOX_ORB_STONE, 20, .2),
        ];
        foreach (var (item, count, share) in season) yield return (Season, (int)item, count, share);

        (eCurrencyType Item, long Count, double Share)[] dispatch =
        [
            (eCurrencyType.GEM, 20, .2), (eCurrencyType.SMELT_STONE, 500, .2), (eCurrencyType.SKILL_SCROLL_ALL, 10, .15),
            (eCurrencyType.MEDITATION_TRAIN_STONE, 10, .14),
            (eCurrencyType.ATTRIBUTE_STONE_FIRE, 10, .1), (eCurrencyType.ATTRIBUTE_STONE_ICE, 10, .1),
            (eCurrencyType.ATTRIBUTE_STONE_LIGHTNING, 10, .1), (eCurrencyType.COSTUME_SUMMON_TICKET, 1, .01),
        ];
        // The product comes before the halving, so odd factors keep their half: 10 gives 10, 15,
        // 20 and so on up to 35. A count of 1 stays 1, and the shares of each table add up to 1.
        for (int box = 0; box < DispatchBoxes; box++)
            foreach (var (item, count, share) in dispatch)
                yield return (Dispatch + box, (int)item, count == 1 ? 1 : count * (2 + box) / 2, share);
    }
}
