namespace Thornvale.GameData.Rows;

public sealed partial class SpecStageDailyReward
{
    public int id;
    public int stage;
    public int item_id;
    public int item_count;
}
