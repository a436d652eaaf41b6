/*
 * Numbers the skill slots; ACTIVE_3 (5) comes before ACTIVE_2 (6).
 */
namespace Thornvale.Game.Battle.Skills;

public enum eSkillSlotType
{
    NONE = 0,
    NORMAL_ATTACK = 1,
    NORMAL_ATTACK2 = 2,
    RUSH = 3,
    ACTIVE_1 = 4,
    ACTIVE_3 = 5,
    ACTIVE_2 = 6,
    GUARDIAN = 7,
    ACTIVE_COSTUME = 8,
}
