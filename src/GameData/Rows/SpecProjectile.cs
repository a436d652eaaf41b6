namespace Thornvale.GameData.Rows;

public sealed partial class SpecProjectile
{
    public int id;
    public eProjectileTargetType target_type;
    public eProjectilePassType pass_type;
    public int speed;
    public int radius;
    public int high_angle;
}
