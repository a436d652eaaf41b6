/*
 * Plays one gun attack as two chained skills. The first braces at the target, hits an area ahead
 * and holds through the charge; the second hits from the hero's own position and throws him back.
 * The second takes its direction from the first through PrevChainedSkill, so it can only run after
 * it.
 */
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.Gatling;

/// <summary>Charges the gun and hits an area in front of the hero.</summary>
public sealed class SkillGatlingActive31 : GatlingBarrage
{
    const float ChargeTime = 1, Ahead = 3;

    protected override GameTask Run(Lifetime use)
    {
        TakeSlowBonus(eHeroEffect.SKILL_GATLING_3_ATK_RATE_UP_SPEED_DOWN, count: 5, interval: 200);
        BraceAtTarget();
        // Reads direction, so it comes after the bracing.
        SeyReady();
        return ReleaseAfter(use, ChargeTime);
    }

    void SeyReady()
    {
        MakeAttackArea(unit.Position + direction * Ahead, direction);
        CameraManager.VibrateCamera(eCameraVibrate.WEAK);
        ShowAtMuzzle(ePoolFXType.FX_Gatling_Active03_Ready);
    }
}

/// <summary>The blast that follows the charge; its recoil pushes the hero back.</summary>
public sealed class SkillGatlingActive32 : GatlingBarrage
{
    const float HoldTime = .4f, Recoil = 3, RecoilTime = .3f;
    const int MastersHits = 3, MastersInterval = 300;

    protected override GameTask Run(Lifetime use)
    {
        TakeSlowBonus(eHeroEffect.SKILL_GATLING_3_ATK_RATE_UP_SPEED_DOWN);
        bool isMastered = Has(eHeroEffect.SKILL_GATLING_3_ADD_HIT);
        // Three applications instead of the configured count need both the mastery effect and an
        // attack ability on the skill.
        if (isMastered && AbilityOf(eSkillAbility.atk_power_rate_up) is { } blast)
        {
            blast.SetApplyCount(MastersHits);
            blast.SetApplyIntervalTime(MastersInterval);
            SetAbilityDuration();
        }
        Brace(((SkillGatlingActive31)PrevChainedSkill!).direction);
        MakeAttackArea(unit.Position, direction);
        // A hero at x 10 who fires along +X is pulled to x 7.
        unit.MovePull(unit.Position - direction * Recoil, RecoilTime, true);

        var look = isMastered ? ePoolFXType.FX_Gatling_Active03_Attack_Additional : ePoolFXType.FX_Gatling_Active03_Attack;
        _ = TrackPlayer(ShowAtMuzzle(look), use);
        BattleFeelEffect.Impact(eCameraVibrate.STRONG, isFlashing: true, hitStop: 150);
        return ReleaseAfter(use, HoldTime);
    }

    async GameTask TrackPlayer(SceneObject trFx, Lifetime use)
    {
        // The effect may end before the hold does, so the loop watches its lifetime as well as the
        // use.
        var life = trFx.Lifetime;
        while (await use.EndOfFrame() && !life.IsOver && Pending && IsLeading) trFx.WorldPosition = Muzzle;
    }
}
