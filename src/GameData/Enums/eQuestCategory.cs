/*
 * Groups SpecQuest rows by kind; NONE is -1, so an unset category reads as DAILY.
 */
namespace Thornvale.GameData.Enums;

public enum eQuestCategory
{
    NONE = -1,
    DAILY = 0,
    DAILY_PROGRESS = 1,
    WEEKLY = 2,
    ACHIEVEMENT = 3,
    REPEATED = 4,
    SEASON_PASS_DAILY = 5,
    SEASON_PASS_SEASON = 6,
    EVENT_SUMMER = 7,
    FOX_GRADE_DAILY = 8,
    FOX_GRADE_ACHIEVEMENT = 9,
    NEWBIE = 10,
    NEWBIE_PROGRESS = 11,
}
