/*
 * Plays a thrust whose slash effect and damage run on separate paths. Play starts the motion and
 * shows the slash after a delay, while Attack finds targets and makes the attack areas. The second
 * class reuses both and swaps only the motion, the delay and the effect.
 */
namespace Thornvale.Game.Battle.Skills;

/// <summary>The rapier's thrust. It strikes from the hero toward each of the nearest.</summary>
public class SkillRapierNormalAttack : SkillBase
{
    const float EffectTime = 2, Ahead = .7f;

    private protected virtual string Motion => nameof(eAnimKey.Attack_1);

    /// <summary>Seconds into the motion until the slash is to be seen.</summary>
    private protected virtual float SlashAt => .2f;

    private protected virtual ePoolFXType Slash => ePoolFXType.FX_Rapier_NormalAttack;

    public override async GameTask Play()
    {
        ResetSubParams();
        _ = base.Play();
        var use = ThisUse;
        var view = unit.Anim!;
        view.PlayAttack(Motion, false, 1);
        // SlashAt is motion time, so a time scale of 2 turns .2 into .1 seconds. A replay or
        // clearing during the wait drops the slash.
        if (!await use.Pass(SlashAt / view.GetTimeScale())) return;

        var slash = FXManager.PoolSpawnFx(Slash, EffectTime);
        slash.WorldPosition = unit.Position + new Vector3(view.Flip ? -Ahead : Ahead, 0, 0);
        slash.Scale = view.FlipScale;
    }

    public override GameTask Attack()
    {
        // The search reaches twice the skill's range, 6 for a range of 3, but only supplies
        // directions: each area is made at the unit's own position.
        using var targets = BattleUnitFinder.FindNearTargetListInRange(unit, parameter.TargetCount, parameter.Range * 2, eFindType.NEAR, false);
        foreach (var target in targets) MakeAttackArea(unit.Position, Ground.Direction(unit.Position, target.Position));
        return GameTask.Done;
    }
}

/// <summary>The other thrust, a cut.</summary>
public sealed class SkillRapierNormalAttack2 : SkillRapierNormalAttack
{
    private protected override string Motion => nameof(eAnimKey.Attack_2);
    private protected override float SlashAt => .05f;
    private protected override ePoolFXType Slash => ePoolFXType.FX_Rapier_NormalAttack2;
}
