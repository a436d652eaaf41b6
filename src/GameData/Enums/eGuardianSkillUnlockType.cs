/*
 * Selects what unlock_value in a SpecGuardianBlessSlotLevel row is measured against.
 */
namespace Thornvale.GameData.Enums;

public enum eGuardianSkillUnlockType
{
    NONE = 0,
    SKILL_LEVEL = 1,
    FOX_GRADE_LEVEL = 2,
}
