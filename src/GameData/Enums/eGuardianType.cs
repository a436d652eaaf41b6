/*
 * Numbers the guardians from 1, leaving 0 for no guardian.
 */
namespace Thornvale.GameData.Enums;

public enum eGuardianType
{
    NONE = 0,
    PHOENIX = 1,
    ICE_DRAGON = 2,
    KIRIN = 3,
}
