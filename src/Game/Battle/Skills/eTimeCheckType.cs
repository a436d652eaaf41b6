/*
 * Tells scaled from unscaled time, with a further value, ONLY_CLOVERBUFF.
 */
namespace Thornvale.Game.Battle.Skills;

public enum eTimeCheckType
{
    SCALED = 0,
    UNSCALED = 1,
    ONLY_CLOVERBUFF = 2,
}
