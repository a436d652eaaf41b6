/*
 * Names the dispatch regions; an unset value reads as NONE.
 */
namespace Thornvale.GameData.Enums;

public enum eDispatchRegionType
{
    NONE = 0,
    GRASS = 1,
    DESERT = 2,
    SEA_SIDE = 3,
    SNOW = 4,
    VOLCANIC = 5,
    CAVE = 6,
}
