/*
 * Tells climbing up from looping; an unset value is UP.
 */
namespace Thornvale.Game.Battle.Core;

public enum eStageClimbType
{
    UP = 0,
    LOOP = 1,
}
