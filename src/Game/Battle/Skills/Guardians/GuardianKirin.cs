/*
 * Runs the kirin's summon in world space rather than below the camera. Play slides the bodies in,
 * hands them to the game manager's object, lets them catch up with the hero whenever the stage
 * scrolls, and starts the first chain. The chains call back into WaitMove and FlyOff, and the last
 * one ends the summon through ForceStop. The slide, the fade and the flight share one tween id, so
 * that a single call stops them.
 */
using JetBrains.Annotations;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills;

/// <summary>Slides in behind the units, follows the hero while the stage scrolls, and starts its two chains.</summary>
public sealed class GuardianKirin() : GuardianSkillBase(Look)
{
    public const float POS_Z = 15;
    public const string GUARDIAN_KIRIN_TWEEN_ID = "GUARDIAN_KIRIN_TWEEN_ID";

    const string runName = "Run";
    const float StartBehind = 10, SlideSeconds = 1.6f, FadeSeconds = 2.5f, HandOverDelay = 1.7f, LoopSeconds = 1;
    const float CatchUpRate = .15f, BasePace = 2.5f, MaxPace = 999, SpeedUnit = .0001f, ExitX = 30;

    static readonly GuardianLook Look = new("guardians/kirin", 1.4f, "331C00", Color.Parse("#FFE08A"),
        eDamageTextType.GUARDIAN_KIRIN_NORMAL, ePoolFXType.FX_Kirin_Appear, ePoolFXType.FX_Kirin_ShockWave, 5, HasShadow: true);

    [PublicAPI] public Figure SaBodyAddictive => SaBodyAdditive;

    protected override Vector3 HitEffectPosition => SaBody.Object.WorldPosition;

    /// <summary>
    /// A unit without a state module counts as standing still.
    /// </summary>
    bool IsStageMoving => unit.fsmModule?.State == eUnitState.STAGE_MOVE;

    public override async GameTask Play()
    {
        ResetSubParams();
        _ = base.Play();
        var summon = Open();
        // Follows Open, which resets the phase to 0.
        Phase = FirstPhase;
        SlideIn();
        // Slightly longer than the slide of 1.6 seconds, so the bodies have arrived before they
        // change parents. The fade still runs on.
        if (!await summon.Seconds(HandOverDelay)) return;

        MoveBodiesBelow(InGameManager.Instance!.Object);
        InGameManager.Battle?.ListTrObject.Add(SaBody.Object);
        InGameManager.Battle?.ListTrObject.Add(SaBodyAdditive.Object);
        if (!await WaitAnimAndDo() || !await WaitMove()) return;

        Animate(loopName, isLoop: true);
        // The stage can start to scroll during the loop or while there is no enemy, so the kirin
        // catches up after each of these waits.
        if (await summon.Seconds(LoopSeconds) && await WaitMove() && await WaitForTarget() && await WaitMove()) PlayChainSkill();
    }

    /// <summary>Does not clear the chains, so that their lightning fields keep dealing damage after the summon.</summary>
    public override void ForceStop()
    {
        // Otherwise a running fade or flight would go on changing the bodies after the summon.
        Tweens.Kill(GUARDIAN_KIRIN_TWEEN_ID);
        InGameManager.Battle?.ListTrObject.Remove(SaBody.Object);
        InGameManager.Battle?.ListTrObject.Remove(SaBodyAdditive.Object);
        base.ForceStop();
    }

    /// <summary>Runs after the hero while the stage scrolls, the faster the farther behind.</summary>
    /// <returns>False when the summon has ended meanwhile.</returns>
    public async GameTask<bool> WaitMove()
    {
        if (!IsStageMoving) return true;

        var summon = Summon;
        Animate(runName, isLoop: true);
        // Goes on after the stage has stopped until the kirin has reached the hero's X.
        while (IsStageMoving || SaBody.Object.WorldPosition.X < unit.Position.X)
        {
            // A gap of 10 gives a pace of 4 (10 * .15 + 2.5). A kirin more than about 16.7 ahead
            // gets 0, so it waits and does not run backward.
            float pace = Math.Clamp((unit.Position.X - SaBody.Object.WorldPosition.X) * CatchUpRate + BasePace, 0, MaxPace);
            float speed = pace * (SpecCall.Option(eOption.HERO_DEFAULT_MOVE_SPEED) + 1) * SpeedUnit;
            SaBody.Object.CustomMove(Vector3.UnitX * speed);
            SaBodyAdditive.Object.CustomMove(Vector3.UnitX * speed);
            if (!await summon.EndOfFrame()) return false;
        }
        Animate(loopName, isLoop: true);
        return true;
    }

    /// <summary>Leaves the view to the right, however the view moves meanwhile.</summary>
    internal void FlyOff(float seconds)
    {
        // Comes before the tween, whose start and end are X positions relative to the follower.
        MoveBodiesBelow(CameraManager.Follower.Object);
        Tweens.Number(this, SaBody.Object.Position.X, ExitX, seconds, static (kirin, x) =>
            kirin.SaBody.Object.Position = kirin.SaBodyAdditive.Object.Position = kirin.SaBody.Object.Position with { X = x }).Id(GUARDIAN_KIRIN_TWEEN_ID);
    }

    /// <summary>The kirin stands in the world and sorts by its own depth.</summary>
    protected override void UpdateOrder()
    {
        // Uses the body's own depth, since the hero's says nothing about a kirin that stands
        // behind him. The glow is drawn one step above the body.
        int ground = Facing.OrderOf(SaBody.Object.WorldPosition.Z);
        (SaBody.Order, SaBodyAdditive.Order) = (ground + 1, ground + 2);
    }

    void SlideIn()
    {
        float middle = CameraManager.Follower.Object.WorldPosition.X;
        // Open has already shown the bodies, so they are made transparent and put at the start
        // before anything waits.
        SetAlpha(0);
        PlaceBodies(middle - StartBehind);
        Tweens.Number(this, 0, 1, FadeSeconds, static (kirin, alpha) => kirin.SetAlpha(alpha)).Id(GUARDIAN_KIRIN_TWEEN_ID);
        // The goal is fixed at the start: with the follower at x 50, the kirin slides from 40 to
        // 50.
        Tweens.Number(this, middle - StartBehind, middle, SlideSeconds, static (kirin, x) => kirin.PlaceBodies(x)).Id(GUARDIAN_KIRIN_TWEEN_ID);
    }

    void PlaceBodies(float x) => SaBody.Object.WorldPosition = SaBodyAdditive.Object.WorldPosition = new Vector3(x, 0, POS_Z);

    /// <summary>
    /// The glow keeps its quarter share throughout the fade: alpha .8 gives it .2.
    /// </summary>
    void SetAlpha(float alpha) => (SaBody.Tint, SaBodyAdditive.Tint) = (Color.White.WithAlpha(alpha), Look.Glow.WithAlpha(alpha * GlowShare));
}
