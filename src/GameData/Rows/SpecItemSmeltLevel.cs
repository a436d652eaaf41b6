/*
 * Gives the material count for a smelting level of a rarity.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecItemSmeltLevel : SpecRow
{
    public int rarity;
    public int level;
    public long material_count;
}
