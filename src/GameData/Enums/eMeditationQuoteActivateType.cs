/*
 * Names the event that activates a SpecMeditationQuote row, or NONE.
 */
namespace Thornvale.GameData.Enums;

public enum eMeditationQuoteActivateType
{
    NONE = 0,
    STAGE_CLEAR = 1,
}
