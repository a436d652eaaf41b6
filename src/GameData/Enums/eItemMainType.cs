/*
 * Numbers the item kinds used by SpecItem and SpecItemSmelt; 0 is unnamed, and CURRENCY stands
 * apart at 99.
 */
namespace Thornvale.GameData.Enums;

public enum eItemMainType
{
    NONE = -1,
    WEAPON = 1,
    ARMOR = 2,
    ACCESSORY = 3,
    PET = 4,
    COSTUME = 5,
    SHOP = 6,
    PACKAGE = 7,
    FOR_DISPLAY = 8,
    POINT = 9,
    RELIC = 10,
    MONSTER_CARD = 11,
    RANDOM_BOX = 12,
    SOUVENIR = 13,
    RING = 14,
    CURRENCY = 99,
}
