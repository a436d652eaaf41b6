/*
 * Names the motions of a drop; an unset value is NONE.
 */
namespace Thornvale.Game.Battle.Core;

public enum eDroppedMotionType
{
    NONE = 0,
    GUIDE = 1,
    JUMP = 2,
    FLOATING = 3,
}
