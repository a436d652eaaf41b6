/*
 * Gives the basic and equip gains from smelting for an item type and rarity.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecItemSmelt : SpecRow
{
    public eItemMainType type;
    public int rarity;
    public long basic_up_value;
    public long equip_up_value;
}
