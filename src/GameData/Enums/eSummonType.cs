/*
 * Numbers the summon kinds; the special costume numbers are not consecutive but 4, 6, 7, 9 and 11.
 */
namespace Thornvale.GameData.Enums;

public enum eSummonType
{
    NONE = 0,
    EQUIPMENT = 1,
    PET = 2,
    COSTUME_NORMAL = 3,
    COSTUME_SPECIAL = 4,
    MONSTER_CARD = 5,
    COSTUME_SPECIAL_2 = 6,
    COSTUME_SPECIAL_3 = 7,
    DREAM_EQUIPMENT = 8,
    COSTUME_SPECIAL_4 = 9,
    RING = 10,
    COSTUME_SPECIAL_5 = 11,
}
