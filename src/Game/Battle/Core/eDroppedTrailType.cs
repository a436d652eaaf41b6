/*
 * Names the trails of a drop, with four separate values for gear.
 */
namespace Thornvale.Game.Battle.Core;

public enum eDroppedTrailType
{
    NONE = 0,
    GOLD = 1,
    GEM = 2,
    GEAR_1 = 3,
    GEAR_2 = 4,
    GEAR_3 = 5,
    GEAR_4 = 6,
}
