/*
 * Holds the exp for a player level, identified by the row id.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecPlayerLevel : SpecRow
{
    public long exp;
}
