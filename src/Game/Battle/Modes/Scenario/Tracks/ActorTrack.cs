/*
 * Walks an actor from startPos to goalPos while a clip plays. The start event sets the animation,
 * side and first position; each update then turns the clip's normalized time into a share of the
 * way through the chosen curve.
 */
namespace Thornvale.Game.Battle.Modes;

/// <summary>Moves an actor along a line.</summary>
public sealed class ActorTrack : CustomTrack<ActorClip, ActorMixerBehaviour>;

public sealed class ActorClip : CustomClip<ActorBehaviour>;

public sealed class ActorBehaviour : CustomePlayableBehaviour
{
    public enum TweenType { Linear = 0, Deceleration = 1, Harmonic = 2, Custom = 3 }

    public const float k_RightAngleInRads = MathF.PI / 2;

    const float Tolerance = .000001f;

    static readonly Curve linearCurve = Curve.Straight;
    static readonly Curve _decelerationCurve = new(new CurveKey(0, 0, -k_RightAngleInRads, k_RightAngleInRads), new CurveKey(1, 1));
    static readonly Curve _harmonicCurve = new(new CurveKey(0, 0), new CurveKey(1, 1));

    public TweenType tweenType;
    public Curve customCurve = Curve.Straight;
    public bool flipToDirection = true;
    public string startAnim = "", endAnim = "";
    public Vector3 startPos, goalPos;

    /// <summary>
    /// The pattern needs at least two keys, so a curve with a single key is refused. The first key
    /// must match exactly, the last within Tolerance.
    /// </summary>
    bool IsCustomCurveNormalised => customCurve.Keys is [{ Time: 0, Value: 0 }, .., var last]
        && MathF.Abs(last.Time - 1) < Tolerance && MathF.Abs(last.Value - 1) < Tolerance;

    /// <returns>0 for a custom curve that doesn't lead from (0, 0) to (1, 1).</returns>
    public float EvaluateCurrentCurve(float time) => tweenType switch
    {
        TweenType.Linear => linearCurve.At(time),
        TweenType.Deceleration => _decelerationCurve.At(time),
        TweenType.Harmonic => _harmonicCurve.At(time),
        _ => IsCustomCurveNormalised ? customCurve.At(time) : 0,
    };
}

public sealed class ActorMixerBehaviour : CustomMixerBehaviour<ActorBase>
{
    protected override void OnClipStart(CustomePlayableBehaviour clip)
    {
        var walk = (ActorBehaviour)clip;
        baseObject!.PlayAnim(walk.startAnim, true, 1);
        // Only X decides the side: a walk straight along Z has equal X values and leaves the actor
        // unflipped.
        if (walk.flipToDirection) baseObject.Anim.SetFlip(walk.goalPos.X < walk.startPos.X);
        baseObject.Object.WorldPosition = walk.startPos;
    }

    protected override void OnClipUpdate(CustomePlayableBehaviour clip, float normalizedTime)
    {
        var walk = (ActorBehaviour)clip;
        // The clamp stops a custom curve from overshooting either end. From X 2 to X 6, a share of
        // .25 puts the actor at X 3.
        baseObject!.Object.WorldPosition = Vector3.Lerp(walk.startPos, walk.goalPos, Math.Clamp(walk.EvaluateCurrentCurve(normalizedTime), 0, 1));
    }

    /// <summary>
    /// Doesn't run between clips that touch, where the next clip's startAnim takes over directly.
    /// </summary>
    protected override void OnEnd(CustomePlayableBehaviour clip) => baseObject!.PlayAnim(((ActorBehaviour)clip).endAnim, true, 1);
}
