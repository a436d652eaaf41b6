namespace Thornvale.GameData.Rows;

public sealed partial class SpecDreamPassLevel
{
    public int id;
    public int exp;
}
