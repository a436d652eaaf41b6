/*
 * Describes one possible drop of a group, with its count and probability.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecDrop : SpecRow
{
    public int group_id;
    public int item_id;
    public long item_count;
    public int probability;
}
