/*
 * Describes a level of a dream tree node, with its point cost and reward.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecDreamTree : SpecRow
{
    public eDreamTreeType type;
    public string? name_key;
    public int level;
    public long point_cost;
    public int reward_id;
    public int reward_amount;
}
