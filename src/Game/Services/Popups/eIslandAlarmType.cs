/*
 * The kinds of stage notice; whichever the kind, a newer notice replaces one still waiting.
 */
namespace Thornvale.Game.Services;

public enum eIslandAlarmType
{
    STAGE_CLEAR = 0,
    BOSS_APPEAR = 1,
    BOSS_CLEAR = 2,
    STAGE_FAIL = 3,
}
