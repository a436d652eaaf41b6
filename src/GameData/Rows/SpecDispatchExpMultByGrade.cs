/*
 * Gives the dispatch exp multiplier, mult, for a grade.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecDispatchExpMultByGrade : SpecRow
{
    public int grade;
    public int mult;
}
