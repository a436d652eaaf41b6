/*
 * Numbers the step-up package kinds from 0, so WEAPON is the default.
 */
namespace Thornvale.GameData.Enums;

public enum eStepUpPackageType
{
    WEAPON = 0,
    PET = 1,
    JEWEL = 2,
    COSTUME_TICKET = 3,
}
