/*
 * Grades camera shakes; the value plus an option offset of 0 to 2 indexes the seven-entry Shakes
 * table.
 */
namespace Thornvale.Game.World;

public enum eCameraVibrate
{
    VERY_WEAK = 0,
    WEAK = 1,
    NORMAL = 2,
    STRONG = 3,
    VERY_STRONG = 4,
}
