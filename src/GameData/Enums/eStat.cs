/*
 * Numbers the stats in blocks of a thousand, so that a plain stat and its rate variant lie in
 * different blocks, such as max_hp at 1002 and max_hp_rate at 3002.
 */
namespace Thornvale.GameData.Enums;

public enum eStat
{
    None = 0,
    atk_power = 1001,
    max_hp = 1002,
    critical_rate = 1003,
    double_critical_rate = 1004,
    atk_speed = 2001,
    hp_regen = 2002,
    swap_cooltime = 2003,
    atk_power_rate = 3001,
    max_hp_rate = 3002,
    critical_damage_rate = 3003,
    hp_regen_rate = 3004,
    swap_cooltime_rate = 3005,
    skill_power_rate = 3006,
    double_critical_damage_rate = 3007,
    enemy_damage_up = 4001,
}
