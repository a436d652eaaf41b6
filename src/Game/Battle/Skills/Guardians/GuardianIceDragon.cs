/*
 * Runs the ice dragon's summon as one asynchronous sequence: appear, loop, strike, breathe, then
 * hand over to the chained skill. Each wait returns false once the summon has ended, and Play then
 * returns without touching the pooled bodies again. The chain normally ends the summon by calling
 * ForceStop, which also removes the breath.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills;

/// <summary>Appears below the camera, strikes the nearest enemy and starts its chain, which ends the summon.</summary>
public sealed class GuardianIceDragon() : GuardianSkillBase(Look)
{
    const float LoopSeconds = 1.5f, HitDelay = .57f, BreathDelay = .13f, BreathSeconds = 5, Fitting = .8f;
    const string Mouth = "mouth";

    static readonly Vector3 Place = new(0, 8, 16);

    static readonly GuardianLook Look = new("guardians/ice_dragon", .85f, "0E0031", Color.Parse("#7FD6F4"),
        eDamageTextType.GUARDIAN_ICE_DRAGON_NORMAL, ePoolFXType.FX_Ice_Dragon_Appear, ePoolFXType.FX_Ice_Dragon_Boom, 3)
    {
        // The blast's effect is spawned below the dragon, close to the camera; its ice must stand where the enemies are.
        HitEffectShift = new Vector3(3, 0, 10),
    };

    SceneObject trBreathRoot = null!;
    FXHandle breath;

    /// <summary>
    /// Unlike the base rule, this also freezes the fight for a hit during the summon motion.
    /// </summary>
    protected override bool StopsTimeOnHit => true;

    /// <summary>
    /// Together with HitEffectShift, an unrotated effect shows its ice at the dragon's own X (-3 +
    /// 3) and 12.5 further in Z (2.5 + 10).
    /// </summary>
    protected override Vector3 HitEffectPosition => new(SaBody.Object.WorldPosition.X - 3, 0, SaBody.Object.WorldPosition.Z + 2.5f);

    public override async GameTask Play()
    {
        ResetSubParams();
        MissionConditionSystem.ReportMission(eMissionType.USE_GUARDIAN_ICEDRAGON, 1);
        _ = base.Play();
        // Placed before Open, which makes the bodies visible.
        HangBodiesBelow(CameraManager.MainCam.Object, Place);
        SetTailScale();
        var summon = Open();
        if (!await WaitAnimAndDo()) return;

        Animate(loopName, isLoop: true);
        if (!await summon.Seconds(LoopSeconds) || !await WaitForTarget()) return;

        Animate(AttackName);
        if (!await summon.Seconds(HitDelay)) return;

        _ = HitTarget();
        Phase = FirstPhase;
        // The breath starts .7 seconds into the attack motion (.57 + .13).
        if (!await summon.Seconds(BreathDelay)) return;

        CreateBreathEffect();
        if (!await WaitAnimAndDo()) return;

        Phase = SecondPhase;
        if (await IdleUntilTarget()) PlayChainSkill();
    }

    public override void ForceStop()
    {
        // Ice that still waits its turn hangs on the chain's own use, not on the summon, so the
        // chain is cleared too.
        ChainedSkill?.Clear();
        breath.Despawn();
        base.ForceStop();
    }

    /// <summary>The dragon fits from snout to tail into the width of the view.</summary>
    public void SetTailScale() => SaBody.Object.Scale = SaBodyAdditive.Object.Scale = new Vector3(Fitting);

    public void CreateBreathEffect()
    {
        var fx = FXManager.PoolSpawnFx(ePoolFXType.FX_Ice_Dragon_Breath, BreathSeconds);
        fx.SetParent(trBreathRoot);
        fx.Position = Vector3.Zero;
        breath = new FXHandle(fx);
    }

    protected override void Created()
    {
        base.Created();
        trBreathRoot = new SceneObject("Breath", Object);
    }

    protected override void LateUpdate()
    {
        base.LateUpdate();
        // Runs after the base has reset the body's rotation, so that the breath, a child of this
        // root, follows the mouth from frame to frame.
        if (SaBody.Object.IsActive) trBreathRoot.WorldPosition = SaBody.WorldPointOf(Mouth, CameraManager.MainCam);
    }
}
