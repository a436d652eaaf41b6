/*
 * Lists the tags by which ObjectReference.GetReference finds an enabled object.
 */
namespace Thornvale.Game.Services;

public enum eObjectRefType
{
    GOLD_DUNGEON_GOLD_ICON = 0,
    GOLD_DUNGEON_INFO_UI = 1,
    MAIN_UI_SKY_ISLAND = 2,
}
