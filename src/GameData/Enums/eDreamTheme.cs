/*
 * Names dream elements from 0, one below their eAttributeType numbers, so a direct cast
 * mismatches.
 */
namespace Thornvale.GameData.Enums;

public enum eDreamTheme
{
    FIRE = 0,
    ICE = 1,
    LIGHTENING = 2,
}
