/*
 * Links a pet item to its prefab and skill, and gives its basic and equip effects as base and up
 * values.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecPet : SpecRow
{
    public string? prefab_id;
    public int item_id;
    public int skill_id;
    public eHeroEffect basic_effect_key;
    public long basic_effect_base_value;
    public long basic_effect_up_value;
    public eHeroEffect equip_effect_key;
    public long equip_effect_base_value;
    public long equip_effect_up_value;
}
