/*
 * Three choices for a slot; an unset value reads as CHANGE.
 */
namespace Thornvale.Game.Data.Player;

public enum eDreamDataSlotChangeType
{
    CHANGE = 0,
    DELETE = 1,
    LET_IT_BE = 2,
}
