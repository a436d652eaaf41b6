/*
 * Gives the probability of a necklace sub-rarity.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecNecklaceSubRarity : SpecRow
{
    public int sub_rarity;
    public long prob;
}
