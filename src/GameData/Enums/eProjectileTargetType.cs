/*
 * Chooses how a SpecProjectile is aimed: at a target, a position or a direction.
 */
namespace Thornvale.GameData.Enums;

public enum eProjectileTargetType
{
    NONE = 0,
    TARGET_GUIDE = 1,
    TARGET_POS = 2,
    TARGET_DIR_RANGE = 3,
    TARGET_DIR_INFINITE = 4,
}
