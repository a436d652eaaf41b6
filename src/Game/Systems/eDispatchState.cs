/*
 * Numbers the states of a dispatch in ascending order, from locked to done.
 */
namespace Thornvale.Game.Systems;

public enum eDispatchState
{
    LOCKED = 0,
    READY = 1,
    ING = 2,
    DONE = 3,
}
