/*
 * Gives the probability of a necklace count and rarity at a level.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecNecklaceReward : SpecRow
{
    public int level;
    public int count;
    public int rarity;
    public long prob;
}
