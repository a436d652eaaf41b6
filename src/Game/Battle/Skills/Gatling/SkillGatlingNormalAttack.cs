/*
 * Fires at the nearest target and shows one muzzle flame for each bullet; the two attacks differ
 * only in their motion.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.Gatling;

public abstract class GatlingNormalAttack : RangedNormalAttack
{
    protected GatlingNormalAttack(eAnimKey motion) : base(motion)
    {
        fxType = ePoolFXType.FX_Gatling_Projectile_NormalAttack;
        Probability = 5000;
    }

    public override void CreateProjectile(Vector3 shotAnchorPos)
    {
        int bullets = FireAtNearest();
        var eye = CameraManager.MainCam;
        var barrel = eye.ToViewport(((HeroAnim)unit.Anim!).BoneAimTr.Object.WorldPosition) - eye.ToViewport(unit.Position);
        // Viewport offsets are fractions of the view, so each axis is scaled before the angle is
        // taken: (.1, .1) in a 1600 by 900 view gives about 29 degrees, not 45.
        float angle = float.RadiansToDegrees(MathF.Atan2(barrel.Y * Rendering.ViewSize.Y, barrel.X * Rendering.ViewSize.X));
        for (int i = 0; i < bullets; i++) SkillFx.Show(ePoolFXType.FX_Gatling_MuzzleFlame, Muzzle, 2).Angles = new Vector3(0, 0, angle);
    }
}

public sealed class SkillGatlingNormalAttack() : GatlingNormalAttack(eAnimKey.Attack_1);

public sealed class SkillGatlingNormalAttack2() : GatlingNormalAttack(eAnimKey.Attack_2);
