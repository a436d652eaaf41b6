using Thornvale.Game.Battle.Skills;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>The gator's normal attack: a strike at the nearest targets.</summary>
public sealed class SkilGatorNormalAttack : SkillEnemyAttack
{
    const float EffectTime = 3;

    public override GameTask Attack()
    {
        _ = base.Attack();
        SkillFx.Show(ePoolFXType.FX_Gatorboss_Atk1, unit.ProjectileAnchor!.WorldPosition, EffectTime).Scale = unit.Anim!.FlipScale;
        return GameTask.Done;
    }
}
