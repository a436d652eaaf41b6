/*
 * Sorts units into kinds; UnitTemplates picks the health bar's look by them.
 */
namespace Thornvale.Game.Battle.Units;

public enum eUnitType
{
    NONE = 0,
    HERO = 1,
    ENEMY = 2,
    BOSS = 3,
    ALLY = 4,
}
