/*
 * Describes a raid shop trade: the item consumed, the item received and the weekly count.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecBossRaidShop : SpecRow
{
    public int weekly_count;
    public int consume_item_id;
    public long consume_item_count;
    public int reward_item_id;
    public long reward_item_count;
}
