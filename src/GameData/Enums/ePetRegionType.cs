/*
 * Numbers the pet regions from 1 to 6; 0 names no region.
 */
namespace Thornvale.GameData.Enums;

public enum ePetRegionType
{
    FOREST = 1,
    DESERT = 2,
    OCEAN = 3,
    SNOW_FIELD = 4,
    VOLCANO = 5,
    SKY = 6,
}
