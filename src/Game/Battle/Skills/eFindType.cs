/*
 * Selects how a target search picks units; the spear gate passes NEAR.
 */
namespace Thornvale.Game.Battle.Skills;

public enum eFindType
{
    NEAR = 0,
    RANDOM = 1,
    HEMISPHERE_DIRECTION = 2,
}
