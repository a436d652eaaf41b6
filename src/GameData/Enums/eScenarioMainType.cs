/*
 * Selects how a SpecScenario step is shown: bubble, dialogue or title.
 */
namespace Thornvale.GameData.Enums;

public enum eScenarioMainType
{
    NONE = 0,
    SPEECH_BUBBLE = 1,
    DIALOGUE = 2,
    SCENARIO_TITLE = 3,
}
