/*
 * Holds the experience figure of one summer pass level.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecSummerPassLevel : SpecRow
{
    public int exp;
}
