/*
 * Plays a charge and then a series of dashes as two links of a chain. The charge fixes the
 * direction and lays a first attack area ahead of the hero; the dashes read that direction from
 * the previous link. Each dash lays its own area and moves the hero, while the loop in Run sets
 * the pauses and the number of dashes.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.Rapier;

/// <summary>A short charge before the dashes.</summary>
public sealed class SkillRapierActive21() : WeaponSkill(SkillFamily.Rapier)
{
    const float Duration = .3f, Ahead = 2;

    public Vector3 targetDir { get; private set; }

    protected override GameTask Run(Lifetime use)
    {
        criticalDamageMult = By(eHeroEffect.SKILL_RAPIER_2_CRITICAL_DAMAGE_RATE_UP);
        MissionConditionSystem.ReportMission(eMissionType.USE_RAPIER_SKILL_2, 1);
        Perform(eAnimKey.Idle, isLoop: true);
        Hold();
        targetDir = AimDirection;
        MakeAttackArea(unit.Position + targetDir * Ahead, targetDir);
        SkillFx.Show(ePoolFXType.FX_Rapier_Active01_Charging, unit.Position).TurnTo(targetDir);
        return ReleaseAfter(use, Duration);
    }
}

/// <summary>Dashes through the enemies, alternately forward and back.</summary>
public sealed class SkillRapierActive22() : WeaponSkill(SkillFamily.Rapier)
{
    const int Dashes = 2;
    const float FirstPause = .4f, Pause = .3f, MoveDuration = .2f, Way = 8;

    protected override async GameTask Run(Lifetime use)
    {
        criticalDamageMult = By(eHeroEffect.SKILL_RAPIER_2_CRITICAL_DAMAGE_RATE_UP);
        var direction = ((SkillRapierActive21)PrevChainedSkill!).targetDir;
        Hold();
        if (IsLeading) unit.Anim?.PlaySkill(nameof(eAnimKey.Skill_2), true, 1, FirstPause, 2);
        // A stun or a weapon switch ends the dashes.
        for (int count = 0; IsLeading && count < Dashes + CountOf(eHeroEffect.SKILL_RAPIER_2_ADD_HIT); count++)
        {
            // Even counts go forward and odd ones back, so two dashes aim 8 units out and 8 back;
            // one extra hit adds another dash forward.
            Dash(count % 2 == 0 ? direction : -direction);
            // Both pauses are longer than MoveDuration, so a dash has had its time before the next
            // one reads the hero's position.
            if (!await use.Seconds(count == 0 ? FirstPause : Pause)) return;
        }
        // Also reached when the hero stops leading between dashes, whereas an ended use returns
        // from inside the loop.
        Stand();
        Release();
    }

    void Dash(Vector3 direction)
    {
        // Taken before the move, so that the area, the effect and the goal share one starting
        // point.
        var start = unit.Position;
        Face(direction);
        BattleFeelEffect.Impact(eCameraVibrate.NORMAL, hitStop: 150);
        MakeAttackArea(start, direction);
        SkillFx.Show(ePoolFXType.FX_Rapier_Active01_Attack, start).TurnTo(direction);
        _ = unit.ForceMove(start + direction * Way, MoveDuration);
    }
}
