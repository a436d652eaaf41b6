/*
 * Describes one reward of a box group, with its rate.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecBox : SpecRow
{
    public int group_id;
    public int reward_type;
    public int reward_id;
    public long reward_count;
    public int rate;
}
