/*
 * Gives the material count for an item's enchant level, and a merge reward.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecItemEnchant : SpecRow
{
    public int item_id;
    public int level;
    public int type;
    public long material_item_count;
    public int merge_reward_item_id;
}
