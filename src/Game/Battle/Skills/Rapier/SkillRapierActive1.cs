/*
 * Plays a two-link chain in which the hero is held while he attacks. The first link fixes the aim
 * direction, lays one attack area and repeats a slash effect for abilityDuration. The second reads
 * the stored direction from the previous link, winds up and lays an area of its own.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.Rapier;

/// <summary>A flurry of thrusts on the spot.</summary>
public sealed class SkillRapierActive11() : WeaponSkill(SkillFamily.Rapier)
{
    const float SlashInterval = .05f;

    Action? slash;

    /// <summary>
    /// Set once per run, before the first slash. ShowSlash and the next link read it, so the whole
    /// combo keeps one direction even if the aim changes.
    /// </summary>
    public Vector3 targetDir { get; private set; }

    protected override async GameTask Run(Lifetime use)
    {
        rangeMult = By(eHeroEffect.SKILL_RAPIER_1_RANGE_UP);
        Tweens.Kill(TweenId);
        MissionConditionSystem.ReportMission(eMissionType.USE_RAPIER_SKILL_1, 1);
        CameraManager.VibrateCamera(eCameraVibrate.NORMAL);
        Perform(eAnimKey.Skill_2, isLoop: true);
        targetDir = AimDirection;
        Face(targetDir);
        Hold();
        ShowGhost(true);
        MakeAttackArea(unit.Position, targetDir);
        // The count fills the duration: an abilityDuration of 1 gives 1 / .05 = 20 slashes. The
        // delegate is created on the first run and reused later.
        Every(SlashInterval, (int)MathF.Round(abilityDuration / SlashInterval), slash ??= ShowSlash);
        if (!await use.Seconds(abilityDuration)) return;
        ShowGhost(false);
        Release();
    }

    void ShowSlash() => SkillFx.Show(ePoolFXType.FX_Rapier_Active02_Attack, unit.Position, 2).TurnTo(targetDir)
        .Stray(new Vector3(-2, .2f, -.5f), new Vector3(0, 2, .5f), 10).ScaleBy(rangeMult);
}

/// <summary>The thrust that ends the flurry.</summary>
public sealed class SkillRapierActive12() : WeaponSkill(SkillFamily.Rapier)
{
    const float WindUp = .2f;

    protected override async GameTask Run(Lifetime use)
    {
        rangeMult = By(eHeroEffect.SKILL_RAPIER_1_RANGE_UP);
        // The cast requires the flurry to be the previous link; any other skill there makes it
        // throw.
        var direction = ((SkillRapierActive11)PrevChainedSkill!).targetDir;
        Hold();
        Perform(eAnimKey.Attack_2);
        Face(direction);
        if (!await use.Seconds(WindUp)) return;
        SkillFx.Show(ePoolFXType.FX_Rapier_Active02_Final, unit.Position, 3).TurnTo(direction).ScaleBy(rangeMult);
        MakeAttackArea(unit.Position, direction);
        await ReleaseAfter(use, abilityDuration);
    }
}
