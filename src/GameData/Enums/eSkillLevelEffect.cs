/*
 * Names the effect of a skill level; the default is ATK_POWER_RATE_UP, not NONE.
 */
namespace Thornvale.GameData.Enums;

public enum eSkillLevelEffect
{
    NONE = -1,
    ATK_POWER_RATE_UP = 0,
}
