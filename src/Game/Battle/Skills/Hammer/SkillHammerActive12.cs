/*
 * Swings the hammer once along a line. Run sets the range, starts the motion and stores the aim;
 * HitTarget then uses both, so it must come after Run.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.Hammer;

/// <summary>A swing that hits a line toward the target.</summary>
public sealed class SkillHammerActive12 : WeaponSkill
{
    const float HoldTime = .37f;

    /// <summary>
    /// Taken once, when the swing starts, so the effect and the hit area share one line even if the
    /// target moves meanwhile.
    /// </summary>
    Vector3 direction;

    public SkillHammerActive12() : base(SkillFamily.Hammer) => IsWaitUntilAnimEnd = true;

    public override GameTask HitTarget()
    {
        var look = Has(eHeroEffect.SKILL_HAMMER_1_RANGE_UP)
            ? ePoolFXType.FX_Hammer_Active01_Attack_Mastery : ePoolFXType.FX_Hammer_Active01_Attack;
        SkillFx.Show(look, unit.Position, 3).TurnTo(direction);
        BattleFeelEffect.Impact(eCameraVibrate.STRONG, isFlashing: true);
        MakeAttackArea(unit.Position, direction);
        return GameTask.Done;
    }

    protected override GameTask Run(Lifetime use)
    {
        rangeMult = By(eHeroEffect.SKILL_HAMMER_1_RANGE_UP);
        Hold();
        Perform(eAnimKey.Attack_1, 1.5);
        direction = AimDirection;
        return ReleaseAfter(use, HoldTime);
    }
}
