namespace Thornvale.GameData.Rows;

public sealed partial class SpecBossRaidScoreByTime
{
    public int id;
    public long min_time;
    public long max_time;
    public long reward_score;
}
