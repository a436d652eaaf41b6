/*
 * Matched to a boss's Key by name; numbers differ from eBossCutSceneType's, so never cast between
 * them.
 */
namespace Thornvale.Game.Battle.Bosses;

public enum eBossThumbnailType
{
    NONE = 0,
    ARGER = 1,
    PAN = 2,
    PELICAN = 3,
    WHITE_OWL = 4,
    MANDRILL = 5,
    ARMADILLO = 6,
    RED_GECKO = 7,
    SCARECROW = 8,
    DREAM_PHOENIX = 9,
    DREAM_ICE_DRAGON = 10,
    DREAM_KIRIN = 11,
}
