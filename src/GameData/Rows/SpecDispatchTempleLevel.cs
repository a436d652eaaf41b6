/*
 * Gives the fame needed for a level of the dispatch temple.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecDispatchTempleLevel : SpecRow
{
    public int level;
    public long need_fame;
}
