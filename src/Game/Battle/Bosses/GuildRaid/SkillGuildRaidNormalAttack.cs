using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>The colossus's plain strike. Its effect is the same for every attribute.</summary>
public sealed class SkillGuildRaidNormalAttack : SkillBase
{
    const float MotionSeconds = 1, EffectSeconds = 1.5f;

    public override async GameTask Play()
    {
        ResetSubParams();
        _ = base.Play();
        var use = ThisUse;
        unit.Anim!.PlayAttack(eAnimKey.Attack_1.ToEnumString(), false, 1);

        // An attribute skill may have begun meanwhile, whose charge the idle motion must not replace.
        if (await use.Seconds(MotionSeconds) && unit.CurPlayingSkill == this) unit.Anim.PlayIdle();
    }

    public override GameTask HitTarget()
    {
        var hit = base.HitTarget();
        CreateFX();
        return hit;
    }

    public override void CreateFX() => SkillFx.Show(ePoolFXType.FX_GuildBoss_Ice_01, AimPoint, EffectSeconds);
}
