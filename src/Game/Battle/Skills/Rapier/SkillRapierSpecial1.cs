/*
 * Drops TargetCount pieces of ice around the hero at short intervals, then plays the chained skill
 * for one last piece on his position. Both skills go through DropIce, which shows the effect and
 * starts the drop object on it. From then on each piece runs on its own lifetime: it waits,
 * strikes and despawns.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.Rapier;

/// <summary>A shower of ice that follows the hero.</summary>
public sealed class SkillRapierSpecial11() : WeaponSkill(SkillFamily.Special)
{
    const string Call = "Skill_Dialogue_Rapier_Special_1";
    const float Interval = .07f, BeforeTheLast = .5f, InnerShare = .7f;

    protected override async GameTask Run(Lifetime use)
    {
        SetDontPlayAutoChainSkill(true);
        Announce(Call);
        CameraManager.VibrateCamera(eCameraVibrate.NORMAL);
        Perform(eAnimKey.Idle);
        for (int i = 0; i < parameter.TargetCount; i++)
        {
            // The hero's position is read anew for each piece, so the shower moves with him. A
            // Range of 10 passes the bounds 7 and 10.
            var point = unit.Position + Utils.RandomSphereInPoint(InnerShare * parameter.Range, parameter.Range);
            SkillRapierSpecial1Drop.DropIce(this, ePoolFXType.FX_Rapier_Special_1_Drop, point);
            if (!await use.Seconds(Interval)) return;
        }
        // The last piece falls only if the use lasts through this wait.
        if (await use.Seconds(BeforeTheLast)) PlayChainSkill();
    }
}

/// <summary>The final, largest piece, which falls at the hero's position.</summary>
public sealed class SkillRapierSpecial12() : WeaponSkill(SkillFamily.Special)
{
    protected override GameTask Run(Lifetime use)
    {
        SkillRapierSpecial1Drop.DropIce(this, ePoolFXType.FX_Rapier_Special_1_LastDrop, unit.Position);
        return GameTask.Done;
    }
}

/// <summary>One falling piece of ice.</summary>
public sealed class SkillRapierSpecial1Drop : SkillObject
{
    const float FallTime = .2f, LyingTime = 6;

    // Set by the template.
    public bool isShowFlash;
    public eCameraVibrate vibType;

    /// <summary>
    /// The effect of the given look must carry this component, or the call throws on null.
    /// </summary>
    public static void DropIce(SkillBase skill, ePoolFXType look, Vector3 point) =>
        SkillFx.Show(look, point, 7).Get<SkillRapierSpecial1Drop>()!.Play(skill);

    protected override async GameTask Run(Lifetime life)
    {
        // Delays the strike until the piece has landed, .2 seconds after the effect appears.
        if (!await life.Seconds(FallTime)) return;
        BattleFeelEffect.Impact(vibType, isShowFlash);
        Strike();
        await DespawnAfter(life, LyingTime);
    }
}
