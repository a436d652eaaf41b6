/*
 * Tells SpawnEnemy how to choose ring slots: RANDOM may repeat one at once, UNIFORM only after all
 * twelve are used, and NONE sets no position.
 */
namespace Thornvale.Game.Battle.Core;

public enum eUnitSpawnPosType
{
    NONE = -1,
    RANDOM = 0,
    UNIFORM = 1,
}
