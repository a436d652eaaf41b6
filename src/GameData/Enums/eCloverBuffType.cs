/*
 * Names the clover buffs; an unset value reads as NONE.
 */
namespace Thornvale.GameData.Enums;

public enum eCloverBuffType
{
    NONE = 0,
    ATK_POWER_RATE_UP = 1,
    MAX_HP_RATE_UP = 2,
    BOSS_DAMAGE_UP = 3,
    GOLD_GAIN_RATE_UP = 4,
    TIME_SCALE = 5,
}
