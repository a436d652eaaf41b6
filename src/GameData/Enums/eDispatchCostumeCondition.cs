/*
 * Names dispatch costume conditions: 1 to 3 match the numbers of eAttributeType, 4 to 9 are
 * weapons.
 */
namespace Thornvale.GameData.Enums;

public enum eDispatchCostumeCondition
{
    NONE = 0,
    ATTRIBUTE_FIRE = 1,
    ATTRIBUTE_ICE = 2,
    ATTRIBUTE_LIGHTENING = 3,
    WEAPON_RAPIER = 4,
    WEAPON_HAMMER = 5,
    WEAPON_GATLING = 6,
    WEAPON_SPEAR = 7,
    WEAPON_CROSSBOW = 8,
    WEAPON_SHAN = 9,
}
