/*
 * Names the bonuses that a SpecFoxGradeEffect row can give in its three bonus slots; an unset slot
 * reads as NONE.
 */
namespace Thornvale.GameData.Enums;

public enum eFoxGradeEffect
{
    NONE = 0,
    PLAYER_EXP = 1,
    DAILY_QUEST_REWARD_BONUS = 2,
    FREE_AD_GIFT_FREE_COIN = 3,
    TRAIN_COST = 4,
    OFFLINE_REWARD = 5,
    BOSS_LIMIT_TIME = 6,
    SUMMON_EQUIPMENT = 7,
    SUMMON_PET = 8,
    GUARDIAN_BLESS = 9,
    PRESET_SLOT = 10,
    CARD_DECOMPOSE_BONUS = 11,
}
