/*
 * Gives the costs of a costume enchant level for a rarity, and the equip and basic effects that
 * belong to it.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecCostumeEnchant : SpecRow
{
    public int rarity;
    public int level;
    public long material_count;
    public long cost_count;
    public eHeroEffect equip_effect_key;
    public long equip_effect_value;
    public eHeroEffect basic_effect_key;
    public long basic_effect_value;
}
