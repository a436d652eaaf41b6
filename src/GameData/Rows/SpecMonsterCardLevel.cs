/*
 * Gives the accumulated exp for a card level of a rarity.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecMonsterCardLevel : SpecRow
{
    public int rarity;
    public int level;
    public long acc_exp;
}
