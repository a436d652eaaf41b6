/*
 * Play takes the bonuses, holds the hero and hands over to CreateProjectileCustom, which gathers
 * its whole target list before the first bolt and then fires one bolt per entry. Its result says
 * whether the volley ran to the end. If a wait is cut short it returns false, and Play leaves
 * without standing the hero up or releasing him.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.CrossBow;

/// <summary>A rapid volley at the enemies in front of the hero. Targets repeat if there are fewer than bolts.</summary>
public sealed class SkillCrossBowActive12 : SkillProjectile
{
    const float Interval = .02f, Recovery = .2f, Farther = 10;

    public SkillCrossBowActive12()
    {
        IsWaitUntilAnimEnd = false;
        fxType = ePoolFXType.FX_CrossBow_Projectile_Active1;
    }

    public override async GameTask Play()
    {
        TakeBonuses(SkillFamily.CrossBow);
        _ = base.Play();
        var use = ThisUse;
        Hold();
        Perform(eAnimKey.Attack_1, 3, isLoop: true);
        Aim(AimPoint);
        BattleFeelEffect.Impact(eCameraVibrate.NORMAL, isFlashing: true);
        if (!await CreateProjectileCustom(use)) return;
        Stand();
        await ReleaseAfter(use, Recovery);
    }

    public override GameTask HitTarget() => GameTask.Done;

    async GameTask<bool> CreateProjectileCustom(Lifetime use)
    {
        // With 7 bolts and just three enemies ahead, all in range, the list runs near, middle,
        // far, near, middle, far, near.
        int bolts = parameter.TargetCount + CountOf(eHeroEffect.SKILL_CROSSBOW_1_ADD_HIT);
        using var targets = BattleUnitFinder.FindNearTargetListInRange(unit, bolts, parameter.Range + Farther,
            eFindType.HEMISPHERE_DIRECTION, true);
        foreach (var target in targets)
        {
            CameraManager.VibrateCamera(eCameraVibrate.VERY_WEAK);
            FireAt(target);
            // The wait also follows the last bolt, so 10 bolts take about .2 seconds.
            if (!await use.Seconds(Interval)) return false;
        }
        return true;
    }
}
