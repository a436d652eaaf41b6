/*
 * Sorts SpecSkill rows by normal or active use and by movement.
 */
namespace Thornvale.GameData.Enums;

public enum eSkillType
{
    NONE = 0,
    NORMAL_ATTACK = 1,
    NORMAL_RUSH = 2,
    NORMAL_BACKRUSH = 3,
    ACTIVE_ATTACK = 4,
    ACTIVE_RUSH = 5,
    ACTIVE_BACKRUSH = 6,
}
