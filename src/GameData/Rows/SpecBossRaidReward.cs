/*
 * Pairs a score span, min_score to max_score, with a coin reward.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecBossRaidReward : SpecRow
{
    public long min_score;
    public long max_score;
    public long reward_coin;
}
