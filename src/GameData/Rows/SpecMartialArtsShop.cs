/*
 * Offers a count of an item for a cost within a shop group.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecMartialArtsShop : SpecRow
{
    public int group_id;
    public int item_id;
    public int item_count;
    public int cost;
}
