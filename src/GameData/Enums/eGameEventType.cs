/*
 * Sorts SpecEventSchedule rows by event kind; an unset type reads as NONE.
 */
namespace Thornvale.GameData.Enums;

public enum eGameEventType
{
    NONE = 0,
    SEASON_EVENT_SUMMER = 1,
    SEASON_PASS = 2,
    DREAM = 3,
}
