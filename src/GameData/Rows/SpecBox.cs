namespace Thornvale.GameData.Rows;

public sealed partial class SpecBox
{
    public int id;
    public int group_id;
    public int reward_type;
    public int reward_id;
    public long reward_count;
    public int rate;
}
