/*
 * Names armour slots; zero is unnamed, so an unset value matches none.
 */
namespace Thornvale.GameData.Enums;

public enum eArmorType
{
    NONE = -1,
    HELMET = 1,
    SHIRTS = 2,
    NECKLACE = 3,
    RING = 4,
}
