/*
 * Numbers five kinds of link explicitly, from 0 to 4.
 */
namespace Thornvale.Game.Common;

public enum eProbLinkType
{
    EQ = 0,
    PET = 1,
    NECKLACE = 2,
    RING = 3,
    DREAM_EQ = 4,
}
