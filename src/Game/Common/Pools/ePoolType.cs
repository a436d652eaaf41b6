/*
 * Numbers seven categories of pools, from 0 to 6 without gaps.
 */
namespace Thornvale.Game.Common;

public enum ePoolType
{
    FX = 0,
    ENEMY = 1,
    BOSS = 2,
    UI = 3,
    SKILL = 4,
    BG = 5,
    PET = 6,
}
