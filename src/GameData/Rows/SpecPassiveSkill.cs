/*
 * Describes a passive skill: a hero effect with base and up values, limited by max_level.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecPassiveSkill : SpecRow
{
    public string? name_key;
    public eHeroEffect effect_key;
    public long effect_base_value;
    public long effect_up_value;
    public int max_level;
    public string? icon;
}
