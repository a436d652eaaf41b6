/*
 * Identifies the tab a page belongs to; NONE means unassigned.
 */
namespace Thornvale.Game.Ui.Lobby;

public enum eTabMenuType
{
    NONE = -1,
    HERO_INFO = 0,
    GROWTH = 1,
    DUNGEON = 2,
    SUMMON = 3,
    SHOP = 4,
    DREAM_HERO_INFO = 5,
    DREAM_TRAIN = 6,
    DREAM_TREE = 7,
    DREAM_SUMMON = 8,
}
