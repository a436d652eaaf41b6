/*
 * Keys with explicit numbers, so reordering the lines changes no value.
 */
namespace Thornvale.Game.Data.Player;

public enum ePeriodicKey
{
    MEDITATION_TRAINING = 0,
    MEDITATION_TRAINING_AD = 1,
    MEDITATION_MINIGAME_POINT = 2,
    SUMMON_AD = 3,
    DUNGEON_TICKET = 4,
    SHOP_TIME_DEAL = 5,
    DISPATCH = 6,
}
