/*
 * Prices and rewards a set of blocks; EventRules sums block_count over an event's rows.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecSummerMiniGameReward : SpecRow
{
    public int event_id;
    public int block_count;
    public int consume_item_id;
    public long consume_item_amount;
    public int reward_id;
    public long reward_amount;
}
