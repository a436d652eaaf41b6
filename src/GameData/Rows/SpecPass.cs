/*
 * Describes a step of a pass: the value that belongs to its level, with a basic and a paid reward.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecPass : SpecRow
{
    public int pass_id;
    public ePassType pass_type;
    public int group_id;
    public int level;
    public int value;
    public int basic_reward_id;
    public int basic_reward_count;
    public int paid_reward_id;
    public int paid_reward_count;
}
