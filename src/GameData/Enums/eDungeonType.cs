/*
 * Numbers the dungeon kinds; SCENARIO is 0, so an unset field reads as SCENARIO, not NONE.
 */
namespace Thornvale.GameData.Enums;

public enum eDungeonType
{
    NONE = -1,
    SCENARIO = 0,
    GOLD = 1,
    GEM = 2,
    ORB = 3,
    SKILL = 4,
    ATTRIBUTE = 5,
    MONSTER_CARD = 6,
    TRIAL_TOWER = 7,
    NECKLACE = 8,
    MARTIALARTS = 9,
    DREAM = 10,
    GUILDRAID = 11,
    BOSSRAID = 12,
}
