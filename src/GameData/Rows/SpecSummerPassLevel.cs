namespace Thornvale.GameData.Rows;

public sealed partial class SpecSummerPassLevel
{
    public int id;
    public int exp;
}
