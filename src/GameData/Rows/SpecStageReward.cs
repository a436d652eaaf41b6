namespace Thornvale.GameData.Rows;

public sealed partial class SpecStageReward
{
    public int id;
    public int group_id;
    public int item_id;
    public long item_count;
}
