/*
 * Holds the exp for a season pass level, identified by the row id.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecSeasonPassLevel : SpecRow
{
    public int exp;
}
