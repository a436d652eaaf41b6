/*
 * Pairs a reward id with a count for the guild raid.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecGuildRaidReward : SpecRow
{
    public int reward_id;
    public long reward_count;
}
