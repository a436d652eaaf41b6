/*
 * Tells flat stat changes from added and multiplied percentages; 0 is unnamed.
 */
namespace Thornvale.GameData.Enums;

public enum eStatMode
{
    FLAT = 100,
    PERCENT_ADD = 200,
    PERCENT_MULT = 300,
}
