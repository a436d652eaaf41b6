namespace Thornvale.GameData.Rows;

public sealed partial class SpecPlayerLevel
{
    public int id;
    public long exp;
}
