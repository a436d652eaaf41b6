namespace Thornvale.GameData.Rows;

public sealed partial class SpecBossRaidReward
{
    public int id;
    public long min_score;
    public long max_score;
    public long reward_coin;
}
