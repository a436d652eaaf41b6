/*
 * Gives the dispatch exp multiplier, mult, for a break level.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecDispatchExpMultByBreak : SpecRow
{
    public int break_level;
    public int mult;
}
