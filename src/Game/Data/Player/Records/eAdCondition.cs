/*
 * Names three ad states; a field left unset reads as DONT_NEED_AD.
 */
namespace Thornvale.Game.Data.Player.Records;

public enum eAdCondition
{
    DONT_NEED_AD = 0,
    AD_AVAIL = 1,
    NO_AD = 2,
}
