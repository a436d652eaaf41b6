/*
 * Splits guide missions and offline rewards by theme; the default is NORMAL.
 */
namespace Thornvale.GameData.Enums;

public enum eGameTheme
{
    NONE = -1,
    NORMAL = 0,
    DREAM = 1,
}
