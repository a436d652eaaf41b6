/*
 * Describes a relic by its group, costs and hero effects; the equip effect, the two basic effects
 * and the level-up cost each have a base and an up value, while unlock_cost is a single amount.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecRelic : SpecRow
{
    public int is_use_in_dream;
    public string? group_name;
    public int group_id;
    public int order;
    public long unlock_cost;
    public long level_up_base_cost;
    public long level_up_up_cost;
    public eHeroEffect equip_type;
    public long equip_base_value;
    public long equip_up_value;
    public eHeroEffect basic_type_1;
    public long basic_base_value_1;
    public long basic_up_value_1;
    public eHeroEffect basic_type_2;
    public long basic_base_value_2;
    public long basic_up_value_2;
}
