/*
 * StageBoss parses a boss's Key into these names and throws if none matches.
 */
namespace Thornvale.Game.Battle.Bosses;

public enum eBossCutSceneType
{
    NONE = 0,
    ARGER = 1,
    PELICAN = 2,
    WHITE_OWL = 3,
    MANDRILL = 4,
    ARMADILLO = 5,
    RED_GECKO = 6,
    SCARECROW = 7,
    DREAM_PHOENIX = 8,
    DREAM_ICE_DRAGON = 9,
    DREAM_KIRIN = 10,
}
