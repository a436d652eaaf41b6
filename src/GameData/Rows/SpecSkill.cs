namespace Thornvale.GameData.Rows;

/// <summary>Lengths are in hundredths of a world unit, times in milliseconds; <c>AoeModel</c> explains the aoe factors.</summary>
public sealed partial class SpecSkill : SpecRow
{
    public string? desc;
    public string? prefab_key;
    public eSkillType skill_type;
    public int chain_skill_id;
    public int chain_lock;
    public int range;
    public int projectile_id;
    public int target_count;
    public int cooltime;
    public int global_cooltime;
    public int aoe_target_count;
    public eAoeType aoe_type;
    public int aoe_factor_1;
    public int aoe_factor_2;
    public int aoe_factor_3;
    public int rush_distance;
    public int rush_speed;
    public int ap_charge;
    public string? sfx;
    public string? sub_sfx;
    public string? icon;
}
