namespace Thornvale.GameData.Rows;

public sealed partial class SpecSeasonPassLevel
{
    public int id;
    public int exp;
}
