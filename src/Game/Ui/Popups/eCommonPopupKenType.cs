/*
 * Numbers four moods from 0 for NICE to 3 for SAD.
 */
namespace Thornvale.Game.Ui.Popups;

public enum eCommonPopupKenType
{
    NICE = 0,
    HAPPY = 1,
    NORMAL = 2,
    SAD = 3,
}
