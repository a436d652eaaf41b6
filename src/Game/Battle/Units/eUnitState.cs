/*
 * UnitFSMModule picks enter and update hooks by these; NONE has neither.
 */
namespace Thornvale.Game.Battle.Units;

public enum eUnitState
{
    NONE = 0,
    IDLE = 1,
    MOVE = 2,
    ATTACK = 3,
    SKILL = 4,
    DEATH = 5,
    STUN = 6,
    RUSH = 7,
    STAGE_MOVE = 8,
}
