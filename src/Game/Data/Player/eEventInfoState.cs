/*
 * Stages numbered in ascending order; an unset value reads as NOT_OPENED.
 */
namespace Thornvale.Game.Data.Player;

public enum eEventInfoState
{
    NOT_OPENED = 0,
    IN_PROGRESS = 1,
    AFTER_PROGRESS = 2,
    DONE = 3,
}
