/*
 * Offers a count of an item for a cost, without shop groups.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecMartialArtsShopSeason : SpecRow
{
    public int item_id;
    public int item_count;
    public int cost;
}
