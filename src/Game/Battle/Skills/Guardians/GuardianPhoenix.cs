/*
 * Runs the phoenix's summon from its appearance to its departure, without a chain. Play only
 * starts the motions and waits; the blows come from the hit events of the body's animation, which
 * the base class passes to HitTarget. A wait that returns false means the summon was stopped, and
 * Play goes no further.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills;

/// <summary>Hovers in front of the view, strikes at each hit event of its attack animation and leaves by itself.</summary>
public sealed class GuardianPhoenix() : GuardianSkillBase(Look)
{
    const float LoopSeconds = 1.5f, OutSeconds = 2;

    static readonly Vector3 Place = new(0, 6, 17);

    static readonly GuardianLook Look = new("guardians/phoenix", 1.65f, "270006", Color.Parse("#FFB04A"),
        eDamageTextType.GUARDIAN_PHEONIX_NORMAL, ePoolFXType.FX_Pheonix_Appear, ePoolFXType.FX_Pheonix_Attack, 5);

    /// <summary>
    /// On the ground at the phoenix's X, whatever its height and depth.
    /// </summary>
    protected override Vector3 HitEffectPosition => new(SaBody.Object.WorldPosition.X, 0, 0);

    public override async GameTask Play()
    {
        ResetSubParams();
        MissionConditionSystem.ReportMission(eMissionType.USE_GUARDIAN_PHOENIX, 1);
        _ = base.Play();
        HangBodiesBelow(CameraManager.ObjectFollower.Object, Place);
        var summon = Open();
        if (!await WaitAnimAndDo()) return;

        Phase = FirstPhase;
        Animate(loopName, isLoop: true);
        if (!await summon.Seconds(LoopSeconds) || !await WaitForTarget()) return;

        Animate(AttackName);
        if (!await WaitAnimAndDo()) return;

        Phase = SecondPhase;
        // With no enemy left, the phoenix loops in phase 6 until one appears, and only then
        // leaves.
        if (!await IdleUntilTarget()) return;

        Animate(outName);
        Phase = LastPhase;
        if (await summon.Seconds(OutSeconds)) ForceStop();
    }
}
