/*
 * Describes a projectile's flight and its rules for aiming and hitting.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecProjectile : SpecRow
{
    public eProjectileTargetType target_type;
    public eProjectilePassType pass_type;
    public int speed;
    public int radius;
    public int high_angle;
}
