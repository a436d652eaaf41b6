/*
 * Fires one projectile after another from the place the projectile anchor had when HitTarget was
 * called. ShootCustom fills listOffsetTargets with random targets and walks through it, waiting
 * .05 s after each shot and stopping when the use ends.
 */
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>The mandrill's volley: projectiles fired one after another.</summary>
public sealed class SkillMandrillActive11 : SkillProjectile
{
    const float FarReach = 100, Scatter = .4f, Interval = .05f;

    public SkillMandrillActive11() => fxType = ePoolFXType.FX_Mandrill_Projectile_ActiveAttack;

    public override GameTask Play()
    {
        _ = base.Play();
        unit.Anim!.PlaySkill(nameof(eAnimKey.Attack_2), false, 1);
        return GameTask.Done;
    }

    public override GameTask HitTarget() => ShootCustom(unit.ProjectileAnchor!.WorldPosition);

    public async GameTask ShootCustom(Vector3 shotAnchorPos)
    {
        var use = ThisUse;
        listShootingProjectile.Clear();
        // Targets may repeat, so a lone hero gets every projectile.
        FindOffsetTargets(parameter.Range + FarReach, eFindType.RANDOM, true);
        for (int i = 0; i < listOffsetTargets.Count; i++)
        {
            // A listed target may have died during the waits. If no living one takes its place,
            // the shot is skipped together with its pause.
            if (AliveOrNext(listOffsetTargets[i]) is not { } target) continue;
            float side = Dice.Rules.Next(-Scatter, Scatter);
            // Only the start is shifted, by up to .4 to either side. The direction still runs from
            // the boss's root to the target, so shots at one standing hero fly side by side.
            Shoot(shotAnchorPos + new Vector3(0, 0, side), target, Ground.Direction(Object.WorldPosition, target.Position));
            if (!await use.Seconds(Interval)) return;
            SoundManager.PlaySFX(SFX.BOSS_MANDRILL_ACTIVE12);
        }
    }
}
