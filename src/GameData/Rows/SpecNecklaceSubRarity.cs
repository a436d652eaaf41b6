namespace Thornvale.GameData.Rows;

public sealed partial class SpecNecklaceSubRarity
{
    public int id;
    public int sub_rarity;
    public long prob;
}
