/*
 * Tells single from multiple attack areas; an unset value is NONE.
 */
namespace Thornvale.Game.Battle.Core;

public enum eAttackAreaType
{
    NONE = 0,
    SINGLE = 1,
    MULTI = 2,
}
