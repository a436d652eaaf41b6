/*
 * Names the conditions for unlocking content; 7 is unassigned, and an unset value means
 * QUEST_START, not NONE.
 */
namespace Thornvale.GameData.Enums;

public enum eContentUnlockType
{
    NONE = -1,
    QUEST_START = 0,
    QUEST_CLEAR = 1,
    STAGE_REACH = 2,
    STAGE_CLEAR = 3,
    TRAIN_MAXHP = 4,
    AUTO_ON = 5,
    ATUO_EQUIP = 6,
    GUARDIAN_SKILL_USE = 8,
    MEDITATION_MINIGAME_PLAY = 9,
    DUNGEON_ORB_CLEAR = 10,
    PLAYER_LEVEL = 11,
    TRAIN_CRI_MAX_LEVEL = 12,
    SUMMON_COUNT = 13,
    TRAIN_CRI_LEVEL = 14,
}
