using Thornvale.Engine.Drawing;
using Thornvale.Engine.Objects;
using Thornvale.Engine.Timing;

namespace Thornvale.Engine.Screens;

/// <summary>Scrolls content by drag and wheel, with inertia and elastic ends. It runs on real time.</summary>
public sealed class ScrollView : Control, IDragged, IWheeled
{
    /// <summary>The share of the speed that remains after one second of inertia.</summary>
    const float Slide = .135f;

    /// <summary>The resistance to dragging past an end.</summary>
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

    /// <summary>Allows overscroll with a spring back.</summary>
    public bool IsElastic { get; set; } = true;

    /// <summary>Raised whenever the content has moved, also by code.</summary>
    public Callbacks Moved { get; set; } = new();

    /// <summary>Raised with true when it begins to move and with false when it has come to rest.</summary>
    public Callbacks<bool> MovingChanged { get; set; } = new();

    /// <summary>In units per second, in the direction of <see cref="Position"/>.</summary>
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
            // A view that scrolls along one axis keeps its content's margins on the other.
            if (IsHorizontal != IsVertical) way[IsVertical ? 0 : 1] = 0;
            if (way == Vector2.Zero) return;
            Content.Object.Position += new Vector3(-way.X, way.Y, 0);
            Moved.Raise();
        }
    }

    /// <summary>The greatest position; 0 on an axis where everything is in view.</summary>
    public Vector2 Range => Vector2.Max(Vector2.Zero, InView.Size - View.Size);

    /// <summary>From 0 to 1 on each axis. y points up, so 1 is the top.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            Vector2 range = Range, at = Position;
            return new Vector2(range.X > 0 ? at.X / range.X : 0, range.Y > 0 ? 1 - at.Y / range.Y : 1);
        }
        set => Position = Range * new Vector2(value.X, 1 - value.Y);
    }

    /// <summary>The position that centres an element of the content, moved by the offset and then clamped to the ends.</summary>
    public Vector2 PositionOf(Rect element, Vector2 offset = default) => Vector2.Clamp(CenterOn(element) + offset, Low, High);

    internal Vector2 CenterOn(Rect element)
    {
        var target = element.In(View.Object).Center - View.Local.Center;
        return Position + new Vector2(IsHorizontal ? target.X : 0, IsVertical ? -target.Y : 0);
    }

    /// <summary>Set by a component that moves the view between these positions while no finger does.</summary>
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
        list.Fill(Object.World, new Area(corner, corner + size), new Paint(IndicatorColor));
    }

    Rect View => Content.Parent!;
    Vector2 Low => Guide?.Low ?? Vector2.Zero;
    Vector2 High => Guide?.High ?? Range;

    /// <summary>The content's bounds in the view's space.</summary>
    Area InView => Content.Local.Transform(Content.Object.Local);

    internal override void Attach(SceneObject owner)
    {
        base.Attach(owner);
        owner.GetOrAdd<Group>().Clips = true;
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
            // A finger that rests before lifting leaves no inertia.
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
                    // Past an end, the spring back replaces the remaining inertia.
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

    /// <summary>Frame-rate independent approach that snaps when nearly there.</summary>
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
        // A touch that stops a moving list must not click the cell under it.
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

    /// <summary>In the content's units, to the right and down like a position.</summary>
    Vector2 FingerIn(Touch touch)
    {
        var scale = View.Object.WorldScale;
        return touch.Position / new Vector2(scale.X, -scale.Y);
    }

    /// <summary>Maps an unconstrained drag position to its elastic position.</summary>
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

    /// <summary>The inverse mapping, so that a list caught during its spring back does not jump.</summary>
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
