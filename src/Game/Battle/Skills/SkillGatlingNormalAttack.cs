/*
 * Plays one attack motion per use and fires a volley when the inherited HitTarget calls
 * CreateProjectile. Play only starts the motion, so targets are chosen at the moment of firing and
 * not when the skill begins. The second class differs only in its motion name.
 */
namespace Thornvale.Game.Battle.Skills;

/// <summary>The gatling's plain fire: a bullet for each of the nearest, whichever way they stand.</summary>
public class SkillGatlingNormalAttack : SkillProjectile
{
    const float BulletTime = 10, FlameTime = 2;

    public SkillGatlingNormalAttack() => fxType = ePoolFXType.FX_Gatling_Projectile_NormalAttack;

    private protected virtual string Motion => nameof(eAnimKey.Attack_1);

    public override GameTask Play()
    {
        _ = base.Play();
        unit.Anim?.PlayAttack(Motion, false, 1);
        return GameTask.Done;
    }

    public override void CreateProjectile(Vector3 shotAnchorPos)
    {
        var view = (HeroAnim)unit.Anim!;
        // Aims before the barrel and muzzle positions are read, at the last known position if
        // there is no target.
        view.UpdateAimBone(unit.HasTarget ? unit.target!.Position : unit.LastTargetPos, eShotAnchorType.SMOOTH);
        var barrel = view.BoneAimTr.Object.WorldPosition;
        using var targets = BattleUnitFinder.FindNearTargetListInRange(unit, parameter.TargetCount, parameter.Range, eFindType.NEAR, false);
        listShootingProjectile.Clear();
        foreach (var target in targets)
        {
            var muzzle = view.GetAimPos();
            Shoot(muzzle, target, Ground.Direction(Object.WorldPosition, target.Position), BulletTime);

            var way = CameraManager.MainCam.ToView(barrel) - CameraManager.MainCam.ToView(unit.Position);
            var flame = FXManager.PoolSpawnFx(ePoolFXType.FX_Gatling_MuzzleFlame, FlameTime);
            flame.WorldPosition = muzzle;
            // Turns the flame by the barrel's offset from the unit in view space: (1, 1) gives 45
            // degrees and (-1, 0) gives 180.
            flame.Angles = new Vector3(0, 0, MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
        }
    }
}

/// <inheritdoc/>
public sealed class SkillGatlingNormalAttack2 : SkillGatlingNormalAttack
{
    private protected override string Motion => nameof(eAnimKey.Attack_2);
}
