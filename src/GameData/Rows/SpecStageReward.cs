/*
 * Holds one item of a reward group; rows sharing group_id belong together.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecStageReward : SpecRow
{
    public int group_id;
    public int item_id;
    public long item_count;
}
