using Thornvale.Engine.Timing;

namespace Thornvale.Engine.Screens;

public enum PressMotion { Scale, Jelly, None }

/// <summary>
/// A button that shrinks while pressed and can repeat at an increasing rate while held. It runs on real time. When disabled it passes the
/// touch to other handlers on its element and its ancestors.
/// </summary>
public class Button : Control, IPressed
{
    const float HoldDelay = .3f;
    const float HoldInterval = .05f;
    const float JellyStep = .1f;

    /// <summary>A button that has taken the place of another ignores clicks for this long, so that a double click does not act on both.</summary>
    const float ReplacementLock = .4f;

    /// <summary>How far the pointer may move between the clicks of a double click, in view units.</summary>
    const float SamePlace = 32;

    const string MotionName = "Press";

    bool isPressed, isCancelled;
    int count;
    float heldFor, sinceLast;
    double lockedUntil, shownAt;
    Vector3 restScale = Vector3.One;

    public Callbacks Clicked { get; set; } = new();

    /// <summary>Raised whenever a press ends: on release, leave, click and cancel, and when the button is enabled or disabled.</summary>
    public Callbacks PressEnded { get; set; } = new();

    public PressMotion Motion { get; set; }

    /// <summary>Width and height while pressed, as shares of those at rest.</summary>
    public Vector2 PressedScale { get; set; } = new(.94f);

    public float MotionTime { get; set; } = .2f;

    /// <summary>How long further clicks are ignored after one.</summary>
    public float ClickLock { get; set; } = .1f;

    /// <summary>Clicks again while it is held.</summary>
    public bool IsRepeating { get; set; }

    /// <summary>Ends the press without <see cref="Confirm"/> and stops repeating. For actions that cannot continue.</summary>
    public void Cancel()
    {
        isCancelled = true;
        Reset();
    }

    /// <summary>Runs after each click's listeners unless one of them cancelled the press.</summary>
    protected virtual void Confirm() { }

    protected override void Created() => restScale = Object.Scale;

    protected override void Enabled()
    {
        lockedUntil = 0;
        shownAt = Time.RealTotal;
        Reset();
        Tweens.Kill(MotionId);
        Object.Scale = restScale;
    }

    protected override void Disabled()
    {
        lockedUntil = 0;
        Reset();
    }

    void IPressed.Press(Touch touch)
    {
        isPressed = true;
        isCancelled = false;
        if (Motion == PressMotion.Scale) ScaleTo(restScale * new Vector3(PressedScale, 1), MotionTime);
        else if (Motion == PressMotion.Jelly) Wobble();
    }

    void IPressed.Release(Touch touch)
    {
        if (Motion != PressMotion.None) ScaleTo(restScale, MotionTime);
        Reset();
    }

    void IPressed.Click(Touch touch)
    {
        if (Time.RealTotal < lockedUntil || HasJustReplaced(touch.LastClick, touch.Position)) return;
        touch.LastClick = (Object.Id, touch.Position);
        if (count == 0) Clicked.Raise();
        if (!isCancelled) Confirm();
        Reset();
        if (IsRunning) lockedUntil = Time.RealTotal + ClickLock;
    }

    bool HasJustReplaced((int Button, Vector2 Position) last, Vector2 position) =>
        Time.RealTotal - shownAt < ReplacementLock && last.Button != Object.Id && last.Button != 0 && Vector2.Distance(last.Position, position) < SamePlace;

    void IPressed.Hold(Touch touch)
    {
        if (!isPressed || !IsRepeating) return;
        if (heldFor < HoldDelay)
        {
            heldFor += Time.RealDelta;
            return;
        }
        if (sinceLast < HoldInterval)
        {
            sinceLast += Time.RealDelta;
            return;
        }

        sinceLast = 0;
        touch.LastClick = (Object.Id, touch.Position);
        count = Faster(count);
        int clicks = count / 60 + 1;
        for (int i = 0; i < clicks && isPressed; i++)
        {
            Clicked.Raise();
            if (isPressed) Confirm();
        }
    }

    /// <summary>The longer a button is held, the more clicks each tick raises.</summary>
    static int Faster(int count)
    {
        count++;
        foreach (int bound in (ReadOnlySpan<int>)[30, 60, 120, 150, 180, 240])
            if (count <= bound) count++;
        return count <= 500 ? count + count / 10 : count;
    }

    void Reset()
    {
        isPressed = false;
        count = 0;
        heldFor = sinceLast = 0;
        PressEnded.Raise();
    }

    TweenId MotionId => new(MotionName, Object.Id);

    void ScaleTo(Vector3 scale, float seconds) => Start(scale, seconds).Replaces(MotionId);

    Tween Start(Vector3 to, float seconds, Vector3? from = null) =>
        Tweens.Vector(Object, from ?? Object.Scale, to, seconds, static (on, scale) => on.Scale = scale).Ease(Ease.OutBack).RealTime();

    void Wobble()
    {
        Vector3 narrow = restScale * new Vector3(.9f, 1.1f, 1), wide = restScale * new Vector3(1.1f, .9f, 1);
        Tweens.Sequence()
            .Append(Start(narrow, JellyStep))
            .Append(Start(wide, JellyStep, narrow))
            .Append(Start(restScale, JellyStep, wide))
            .Tween.RealTime().Replaces(MotionId);
    }
}
