namespace Thornvale.GameData.Rows;

public sealed partial class SpecNecklaceReward
{
    public int id;
    public int level;
    public int count;
    public int rarity;
    public long prob;
}
