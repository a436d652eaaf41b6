namespace Thornvale.GameData.Rows;

public sealed partial class SpecDispatchExpMultByGrade
{
    public int id;
    public int grade;
    public int mult;
}
