/*
 * Holds the exp for a dream pass level, identified by the row id.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecDreamPassLevel : SpecRow
{
    public int exp;
}
