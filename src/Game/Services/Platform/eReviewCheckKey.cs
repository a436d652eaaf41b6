/*
 * Names the moments at which ReviewSystem.CheckKey may ask for a review, each remembered
 * separately.
 */
namespace Thornvale.Game.Services;

public enum eReviewCheckKey
{
    GuideMission_50 = 0,
    GuideMission_124 = 1,
    FirstSSS = 2,
}
