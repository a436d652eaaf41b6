/*
 * Sorts SpecMeditationObject rows into block kinds; an unset type reads as NONE.
 */
namespace Thornvale.GameData.Enums;

public enum eMeditationBlockType
{
    NONE = 0,
    NORMAL = 1,
    MASTER = 2,
    MONEY = 3,
    FOX_ORB = 4,
    DUNGEON_TICKET = 5,
}
