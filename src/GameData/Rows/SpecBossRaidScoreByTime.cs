/*
 * Pairs a time span, min_time to max_time, with a raid score.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecBossRaidScoreByTime : SpecRow
{
    public long min_time;
    public long max_time;
    public long reward_score;
}
