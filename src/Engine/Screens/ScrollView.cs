using Thornvale.Engine.Drawing;
using Thornvale.Engine.Objects;
using Thornvale.Engine.Timing;

namespace Thornvale.Engine.Screens;

/// <summary>
/// A window onto content that is larger than it. Follows fingers and the wheel, runs on when let go, gives way beyond its ends and
/// comes back. All on real time.
/// </summary>
public sealed class ScrollView : Component, IDragged, IWheeled
{
    /// <summary>Share of the speed that is left after a second of running on.</summary>
    const float Slide = .135f;

    /// <summary>The farther beyond an end, the harder it pulls.</summary>
    const float Stiffness = .55f;

    const float ReturnTime = .1f, WheelTime = .07f;
    const float WheelStep = 130;
    const float SlowestRun = 12, QuickEnoughToCatch = 250;

    const float IndicatorWidth = 5, IndicatorMargin = 12, ShortestIndicator = 40;

    static readonly Color IndicatorColor = Color.Parse("#93A7F0C0");

    Rect? content;
    Vector2 speed;
    Vector2? goal;
    Vector2 grip; // the finger minus the unbound position
    bool isHeld, isMoving;

    /// <summary>What moves; by default the first child.</summary>
    public Rect Content
    {
        get => content ??= Object.ChildList[0].Rect!;
        set => content = value;
    }

    public bool IsHorizontal { get; set; }
    public bool IsVertical { get; set; } = true;

    /// <summary>Gives way beyond the ends instead of stopping there.</summary>
    public bool IsElastic { get; set; } = true;

    /// <summary>Raised when the content has moved, by whomever.</summary>
    public Callbacks Moved { get; set; } = new();

    /// <summary>Raised with true when it begins to move and with false when it has come to rest.</summary>
    public Callbacks<bool> MovingChanged { get; set; } = new();

    /// <summary>In units a second, seen like <see cref="Position"/>.</summary>
    public Vector2 Speed => speed;

    public bool IsHeld => isHeld;

    public Vector2 ViewSize => View.Size;

    /// <summary>How far the content has been scrolled: its left edge leaves the view to the left, its upper edge upwards.</summary>
    public Vector2 Position
    {
        get
        {
            Area view = View.Local, inside = InView;
            return new Vector2(view.Min.X - inside.Min.X, inside.Max.Y - view.Max.Y);
        }
        set
        {
            var way = value - Position;
            if (way == Vector2.Zero) return;
            Content.Object.Position += new Vector3(-way.X, way.Y, 0);
            Moved.Raise();
        }
    }

    /// <summary>The greatest position; 0 on an axis where everything is in view.</summary>
    public Vector2 Range => Vector2.Max(Vector2.Zero, InView.Size - View.Size);

    /// <summary>From 0 to 1 on each axis; as everywhere upwards is more, so 1 is the top.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            Vector2 range = Range, at = Position;
            return new Vector2(range.X > 0 ? at.X / range.X : 0, range.Y > 0 ? 1 - at.Y / range.Y : 1);
        }
        set => Position = Range * new Vector2(value.X, 1 - value.Y);
    }

    /// <summary>Where it must stand so that an element of the content is in the middle, as far as the ends allow.</summary>
    public Vector2 PositionOf(Rect element) => Vector2.Clamp(CenterOn(element), Low, High);

    internal Vector2 CenterOn(Rect element)
    {
        var target = element.In(View.Object).Center - View.Local.Center;
        return Position + new Vector2(IsHorizontal ? target.X : 0, IsVertical ? -target.Y : 0);
    }

    /// <summary>Somebody else moves it when no finger does, between these positions.</summary>
    internal (Vector2 Low, Vector2 High)? Guide { get; set; }

    public void Stop()
    {
        speed = Vector2.Zero;
        goal = null;
        Tweens.KillOf(this);
    }

    /// <summary>A touch, the wheel or <see cref="Stop"/> ends it; so does killing tweens of this view.</summary>
    public Tween GlideTo(Vector2 position, float seconds = .5f, Ease ease = Ease.OutCubic)
    {
        Stop();
        return Tweens.Vector(this, Position, position, seconds, static (view, at) => view.Position = at).Ease(ease).RealTime();
    }

    /// <summary>A thin bar at the right or lower edge that shows which part of the content is in view.</summary>
    internal void DrawIndicator(DrawList list)
    {
        int axis = IsVertical ? 1 : 0;
        if (Guide is not null || Range[axis] is not (> 1 and var range)) return;

        var area = Object.Rect!.Local;
        float track = area.Size[axis] - 2 * IndicatorMargin;
        float length = MathF.Max(ShortestIndicator, track * ViewSize[axis] / (ViewSize[axis] + range));
        float from = IndicatorMargin + (track - length) * Math.Clamp(Position[axis] / range, 0, 1);
        var corner = IsVertical ? new Vector2(area.Max.X - IndicatorWidth / 2, area.Max.Y - from - length) : area.Min + new Vector2(from, 0);
        var size = IsVertical ? new Vector2(IndicatorWidth, length) : new Vector2(length, IndicatorWidth);
        list.Fill(Object.World, corner, corner + size, new Paint(IndicatorColor));
    }

    Rect View => Content.Parent!;
    Vector2 Low => Guide?.Low ?? Vector2.Zero;
    Vector2 High => Guide?.High ?? Range;

    /// <summary>The content as the view sees it.</summary>
    Area InView => Content.Local.Through(Content.Object.Local);

    internal override void Attach(SceneObject owner)
    {
        base.Attach(owner);
        owner.GetOrAdd<Group>().Clips = true;
        owner.Rect!.TakesTouches = true;
    }

    protected override void Disabled()
    {
        isHeld = false;
        speed = Vector2.Zero;
        goal = null;
        ChangeMoving(false);
    }

    protected override void Update()
    {
        if (Object.ChildList.Count == 0) return;
        if (isHeld)
        {
            // A finger that rests before it lifts throws nothing.
            speed *= MathF.Exp(-Time.RealDelta * 10);
            return;
        }
        if (Guide is not null) return;
        var before = Position;
        var position = before;
        var end = Vector2.Clamp(before, Low, High);
        float seconds = Time.RealDelta;
        if (goal is { } target)
        {
            position = Near(before, target, seconds / WheelTime);
            if (position == target) goal = null;
        }
        else
        {
            for (int axis = 0; axis < 2; axis++)
            {
                if (!(axis == 0 ? IsHorizontal : IsVertical)) continue;
                if (before[axis] != end[axis])
                {
                    // Outside of its ends the way back replaces what is left of the throw.
                    speed[axis] = 0;
                    position[axis] = IsElastic ? Near(before, end, seconds / ReturnTime)[axis] : end[axis];
                }
                else if (speed[axis] != 0)
                {
                    position[axis] += speed[axis] * seconds;
                    speed[axis] *= MathF.Pow(Slide, seconds);
                    if (MathF.Abs(speed[axis]) < SlowestRun) speed[axis] = 0;
                    if (!IsElastic) position[axis] = Math.Clamp(position[axis], 0, Range[axis]);
                }
            }
        }
        Position = position;
        ChangeMoving(position != before || speed != Vector2.Zero);
    }

    /// <summary>The same share of the way in the same time, whole when nearly there.</summary>
    static Vector2 Near(Vector2 from, Vector2 to, float times)
    {
        var next = Vector2.Lerp(from, to, 1 - MathF.Exp(-times));
        return Vector2.DistanceSquared(next, to) < .25f ? to : next;
    }

    void ChangeMoving(bool value)
    {
        if (isMoving == value) return;
        isMoving = value;
        MovingChanged.Raise(value);
    }

    void IDragged.Catch(Touch touch)
    {
        // A finger that stops a running list means the list, not the cell that happens to pass below it.
        if (speed.LengthSquared() > QuickEnoughToCatch * QuickEnoughToCatch) touch.Spend();
        Stop();
    }

    bool IDragged.WantsDrag(Touch touch)
    {
        bool isSideways = MathF.Abs(touch.Way.X) > MathF.Abs(touch.Way.Y);
        var room = High - Low;
        return isSideways ? IsHorizontal && room.X > 0 : IsVertical && room.Y > 0;
    }

    void IDragged.StartDrag(Touch touch)
    {
        isHeld = true;
        speed = Vector2.Zero;
        grip = FingerIn(touch) + Unbound(Position);
        ChangeMoving(true);
    }

    void IDragged.Drag(Touch touch)
    {
        var before = Position;
        var wanted = grip - FingerIn(touch);
        Position = Bound(new Vector2(IsHorizontal ? wanted.X : before.X, IsVertical ? wanted.Y : before.Y));
        var now = (Position - before) / MathF.Max(Time.RealDelta, 1e-4f);
        speed = Vector2.Lerp(speed, now, MathF.Min(1, Time.RealDelta * 20));
    }

    void IDragged.EndDrag(Touch touch) => isHeld = false;

    bool IWheeled.Wheel(float notches, Vector2 position)
    {
        int axis = IsVertical ? 1 : 0;
        if (Guide is not null || Range[axis] <= 0) return false;
        var target = goal ?? Position;
        Stop();
        target[axis] = Math.Clamp(target[axis] - notches * WheelStep, 0, Range[axis]);
        goal = target;
        return true;
    }

    /// <summary>Seen like a position: to the right and down, in the content's units.</summary>
    Vector2 FingerIn(Touch touch)
    {
        var scale = View.Object.WorldScale;
        return touch.Position / new Vector2(scale.X, -scale.Y);
    }

    /// <summary>From where the finger would have it to where it gives way to.</summary>
    Vector2 Bound(Vector2 position)
    {
        Vector2 low = Low, high = High, view = View.Size;
        for (int axis = 0; axis < 2; axis++)
        {
            float end = Math.Clamp(position[axis], low[axis], high[axis]), beyond = position[axis] - end;
            if (beyond == 0) continue;
            float pulled = (1 - 1 / (MathF.Abs(beyond) * Stiffness / view[axis] + 1)) * view[axis];
            position[axis] = IsElastic ? end + MathF.CopySign(pulled, beyond) : end;
        }
        return position;
    }

    /// <summary>The way back, so that a list caught while it returns doesn't jump.</summary>
    Vector2 Unbound(Vector2 position)
    {
        Vector2 low = Low, high = High, view = View.Size;
        for (int axis = 0; axis < 2; axis++)
        {
            float end = Math.Clamp(position[axis], low[axis], high[axis]), beyond = position[axis] - end;
            if (beyond == 0) continue;
            float share = MathF.Min(MathF.Abs(beyond) / view[axis], .99f);
            position[axis] = end + MathF.CopySign((1 / (1 - share) - 1) / Stiffness * view[axis], beyond);
        }
        return position;
    }
}
