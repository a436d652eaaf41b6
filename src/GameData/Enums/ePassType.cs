/*
 * Sorts SpecPass rows by pass kind; an unset field reads as STAGE_CLEAR.
 */
namespace Thornvale.GameData.Enums;

public enum ePassType
{
    NONE = -1,
    STAGE_CLEAR = 0,
    LEVEL = 1,
    SEASON = 2,
    EVENT_SUMMER = 3,
    HUNT = 4,
    SUMMON = 5,
    DREAM = 6,
}
