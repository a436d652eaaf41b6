/*
 * Tells two dream trees apart; zero, the unset value, is neither.
 */
namespace Thornvale.GameData.Enums;

public enum eDreamTreeType
{
    RELIC = 1,
    COSTUME = 2,
}
