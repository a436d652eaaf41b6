/*
 * Attack lays one area per target found in range, each starting at the boss's own position and
 * pointing toward that target, then shows a single breath effect at the projectile anchor, scaled
 * with his flip.
 */
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>The gator's breath, along the ground before him.</summary>
public sealed class SkillGatorActive1() : SkillBossStrike(eAnimKey.Attack_2)
{
    protected override Vector3 Center => unit.Position;

    public override GameTask Attack()
    {
        using var targets = FindNearest(parameter.Range);
        foreach (var target in targets) MakeAttackArea(Center, Ground.Direction(Center, target.Position));
        SkillFx.Show(ePoolFXType.FX_Gatorboss_Atk2, unit.ProjectileAnchor!.WorldPosition, EffectTime).Scale = unit.Anim!.FlipScale;
        return GameTask.Done;
    }
}
