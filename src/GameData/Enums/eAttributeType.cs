/*
 * Names the elements; an unset value reads as NONE.
 */
namespace Thornvale.GameData.Enums;

public enum eAttributeType
{
    NONE = 0,
    FIRE = 1,
    ICE = 2,
    LIGHTNING = 3,
}
