namespace Thornvale.GameData.Rows;

public sealed partial class SpecDispatchExpMultByBreak
{
    public int id;
    public int break_level;
    public int mult;
}
