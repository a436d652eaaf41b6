/*
 * Categories numbered from 0, so an unset value means WEAPON, not "none".
 */
namespace Thornvale.Game.Data.Player;

public enum ePresetCategory
{
    WEAPON = 0,
    ARMOR = 1,
    GUARDIAN = 2,
    COSTUME = 3,
    PET = 4,
    RELIC = 5,
    MONSTER_CARD = 6,
}
