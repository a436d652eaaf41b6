/*
 * Strikes one area for each target found, each starting at the boss and pointing at that target,
 * with a single breath effect for the whole attack.
 */
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>The gator's breath: an area from the boss toward each target.</summary>
public sealed class SkillGatorActive1() : SkillBossStrike(eAnimKey.Attack_2)
{
    public override GameTask Attack()
    {
        using var targets = FindNearest(parameter.Range);
        foreach (var target in targets) MakeAttackArea(unit.Position, Ground.Direction(unit.Position, target.Position));
        // Stands outside the loop, so the breath shows once, even when no target was found.
        SkillFx.Show(ePoolFXType.FX_Gatorboss_Atk2, unit.ProjectileAnchor!.WorldPosition, EffectTime).Scale = unit.Anim!.FlipScale;
        return GameTask.Done;
    }
}
