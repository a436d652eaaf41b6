/*
 * Names area shapes; an unset value is SINGLE, since NONE is -1.
 */
namespace Thornvale.GameData.Enums;

public enum eAoeType
{
    NONE = -1,
    SINGLE = 0,
    ROUND = 1,
    RECT = 2,
    ALL = 3,
}
