namespace Thornvale.GameData.Rows;

public sealed partial class SpecItemSmeltLevel
{
    public int id;
    public int rarity;
    public int level;
    public long material_count;
}
