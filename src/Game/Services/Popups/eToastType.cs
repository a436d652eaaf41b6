/*
 * Decides how PopupManager.ShowToast delivers a toast: NORMAL at once, the others through
 * MessageLane.
 */
namespace Thornvale.Game.Services;

public enum eToastType
{
    NORMAL = 0,
    CONTENT_UNLOCK = 1,
    GUIDE_MISSION = 2,
}
