/*
 * Refines the eScenarioMainType of a SpecScenario row with a style or position.
 */
namespace Thornvale.GameData.Enums;

public enum eScenarioSubType
{
    NONE = 0,
    NORMAL = 1,
    SURPRISE = 2,
    LEFT = 3,
    RIGHT = 4,
    EMOTICON = 5,
    TOP = 6,
    BOTTOM = 7,
    CENTER = 8,
}
