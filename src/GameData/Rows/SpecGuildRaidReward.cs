namespace Thornvale.GameData.Rows;

public sealed partial class SpecGuildRaidReward
{
    public int id;
    public int reward_id;
    public long reward_count;
}
