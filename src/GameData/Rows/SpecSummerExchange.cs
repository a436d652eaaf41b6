/*
 * Holds one ware of an exchange group; EventRules wants exactly one main item per event's group to
 * be a costume.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecSummerExchange : SpecRow
{
    public int group_id;
    public int is_main_item;
    public int limit;
    public int consume_item_id;
    public long consume_item_amount;
    public int reward_id;
    public long reward_amount;
}
