using Thornvale.Engine.Objects;
using Thornvale.Engine.Timing;

namespace Thornvale.Engine.Screens;

public readonly record struct PanelChange(int Now, int Before);

/// <summary>
/// Snaps the <see cref="ScrollView"/> on the same object so that one child of its content is centred. It moves the view directly, so
/// killing the view's tweens does not stop it.
/// </summary>
public sealed class SnapStrip : Component, IWheeled
{
    const float SnapTime = .3f;

    /// <summary>A flick travels as far as its speed would in this time, and at least one panel above this speed.</summary>
    const float ThrowTime = .12f, QuickThrow = 400;

    ScrollView? scroll;
    int target;
    Vector2 from;
    float elapsed = SnapTime;
    bool wasHeld, hasStarted;

    /// <summary>In the middle when the strip is first shown.</summary>
    public int StartPanel { get; set; }

    /// <summary>The panel on which the strip rests or rested last.</summary>
    public int Current { get; private set; }

    /// <summary>Raised when it has come to rest on another panel, never for panels passed on the way.</summary>
    public Callbacks<PanelChange> Centered { get; set; } = new();

    /// <summary>Raised when a finger has let go and the panel is chosen to which the strip moves.</summary>
    public Callbacks<int> Selected { get; set; } = new();

    public ScrollView Scroll => scroll ??= Get<ScrollView>() ?? throw new InvalidOperationException($"{this} needs a ScrollView beside it.");

    int Axis => Scroll.IsHorizontal ? 0 : 1;

    public void GoTo(int panel, bool isAnimated = true)
    {
        hasStarted = true;
        target = panel;
        from = Scroll.Position;
        elapsed = isAnimated ? 0 : SnapTime;
        if (!isAnimated) Rest();
    }

    protected override void LateUpdate()
    {
        int last = Count() - 1;
        if (last < 0) return;
        // Panels may have been added, removed or laid out anew since the last frame.
        Object.Rect!.Rebuild();
        Scroll.Guide = (Vector2.Min(PlaceOf(0), PlaceOf(last)), Vector2.Max(PlaceOf(0), PlaceOf(last)));
        if (!hasStarted)
        {
            Current = Math.Clamp(StartPanel, 0, last);
            GoTo(Current, isAnimated: false);
        }

        if (Scroll.IsHeld)
        {
            wasHeld = true;
            return;
        }
        if (wasHeld)
        {
            wasHeld = false;
            GoTo(AfterThrow(last));
            Selected.Raise(target);
        }

        target = Math.Clamp(target, 0, last);
        if (elapsed < SnapTime)
        {
            elapsed += Time.RealDelta;
            float share = Ease.OutCubic.At(MathF.Min(1, elapsed / SnapTime));
            Scroll.Position = Vector2.Lerp(from, PlaceOf(target), share);
            if (elapsed >= SnapTime) Rest();
        }
        else
        {
            Scroll.Position = PlaceOf(target);
        }
    }

    void Rest()
    {
        if (Panel(target) is not null) Scroll.Position = PlaceOf(target);
        if (target == Current) return;
        var change = new PanelChange(target, Current);
        Current = target;
        Centered.Raise(change);
    }

    int AfterThrow(int last)
    {
        float speed = Scroll.Speed[Axis], aim = Scroll.Position[Axis] + speed * ThrowTime;
        int nearest = 0;
        for (int i = 1; i <= last; i++)
            if (MathF.Abs(PlaceOf(i)[Axis] - aim) < MathF.Abs(PlaceOf(nearest)[Axis] - aim)) nearest = i;
        if (nearest == Current && MathF.Abs(speed) > QuickThrow) nearest += Math.Sign(speed);
        return Math.Clamp(nearest, 0, last);
    }

    Vector2 PlaceOf(int panel) => Panel(panel) is { } rect ? Scroll.CenterOn(rect) : Scroll.Position;

    int Count()
    {
        int count = 0;
        foreach (var child in Scroll.Content.Object.ChildList)
            if (child is { IsActive: true, Rect: not null }) count++;
        return count;
    }

    Rect? Panel(int index)
    {
        foreach (var child in Scroll.Content.Object.ChildList)
            if (child is { IsActive: true, Rect: { } rect } && index-- == 0) return rect;
        return null;
    }

    bool IWheeled.Wheel(float notches, Vector2 position)
    {
        GoTo(Math.Clamp(target - Math.Sign(notches), 0, Math.Max(0, Count() - 1)));
        Selected.Raise(target);
        return true;
    }
}
