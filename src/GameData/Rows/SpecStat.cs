namespace Thornvale.GameData.Rows;

public sealed partial class SpecStat
{
    public int id;
    public string? name;
    public int group_id;
    public eStatRefType type;
    public int level;
    public long atk_power;
    public long atk_power_rate;
    public long max_hp;
    public long max_hp_rate;
    public long skill_power_rate;
    public long critical_rate;
    public long critical_damage_rate;
    public long atk_speed;
    public long hp_regen;
    public long hp_regen_rate;
    public long swap_cooltime;
    public long swap_cooltime_rate;
    public long double_critical_rate;
    public long double_critical_damage_rate;
    public long enemy_damage_up;
}
