/*
 * Names the phases of a battle; Jostle separates units only during BATTLE.
 */
namespace Thornvale.Game.Battle.Core;

public enum eBattleState
{
    NONE = 0,
    READY = 1,
    BATTLE = 2,
    END = 3,
}
