/*
 * Describes a fox orb, with its effect value and cost each split into a base and an up part;
 * effect_key is text because effect_type may be STAT or HERO_EFFECT.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecFoxOrb : SpecRow
{
    public int tier;
    public int type;
    public int order;
    public int dungeon_id;
    public int max_level;
    public eFoxOrbEffectType effect_type;
    public string? effect_key;
    public long base_value;
    public long up_value;
    public long base_cost;
    public long up_cost;
    public string? name_key;
    public string? desc_key;
    public string? icon;
}
