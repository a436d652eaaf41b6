/*
 * Tells whether a region can send (READY) or accrues cycles (ING).
 */
namespace Thornvale.Game.Systems.Dispatch;

public enum eDispatchState
{
    LOCKED = 0,
    READY = 1,
    ING = 2,
    DONE = 3,
}
