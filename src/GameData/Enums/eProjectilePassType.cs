/*
 * Says whether a SpecProjectile ends or flies on when it hits.
 */
namespace Thornvale.GameData.Enums;

public enum eProjectilePassType
{
    NONE = 0,
    HIT_DESTROY = 1,
    HIT_PASS = 2,
    HIT_ONLY_TARGET = 3,
    HIT_PASS_AND_DESTROY_TARGET = 4,
}
