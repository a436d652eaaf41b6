/*
 * The default is ALWAYS_VALID, so NOT_VALID has to be set explicitly.
 */
namespace Thornvale.Game.Data.Player;

public enum ePurchaseValidityType
{
    ALWAYS_VALID = 0,
    NOT_VALID = 1,
    VALID = 2,
}
