/*
 * Numbers the weapons from 1; the default value 0 matches no member.
 */
namespace Thornvale.GameData.Enums;

public enum eWeaponType
{
    NONE = -1,
    RAPIER = 1,
    HAMMER = 2,
    GATLING = 3,
    SPEAR = 4,
    CROSSBOW = 5,
    SHAN = 6,
}
