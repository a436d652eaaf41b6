/*
 * Holds one item and its count as a daily reward of a stage.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecStageDailyReward : SpecRow
{
    public int stage;
    public int item_id;
    public int item_count;
}
