namespace Thornvale.GameData.Rows;

public sealed partial class SpecMonsterCardLevel
{
    public int id;
    public int rarity;
    public int level;
    public long acc_exp;
}
