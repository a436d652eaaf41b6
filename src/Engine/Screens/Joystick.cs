namespace Thornvale.Engine.Screens;

public enum JoystickMode
{
    /// <summary>Stands where the template puts it.</summary>
    Fixed,

    /// <summary>Appears below the finger and vanishes with it.</summary>
    Floating,

    /// <summary>Appears below the finger and is pulled along when the finger goes too far.</summary>
    Dynamic,
}

/// <summary>A virtual stick. Its element is the touch area.</summary>
public sealed class Joystick : Control, IPressed, IDragged
{
    Vector2 home;

    /// <summary>The ring; by default the first child.</summary>
    public Rect? Ring { get; set; }

    /// <summary>What moves inside; by default the ring's first child.</summary>
    public Rect? Knob { get; set; }

    public JoystickMode Mode { get; set; } = JoystickMode.Floating;

    /// <summary>How far the knob goes, as a share of the ring's half width.</summary>
    public float Reach { get; set; } = 1;

    /// <summary>Smaller moves count as none; a share of the reach.</summary>
    public float DeadZone { get; set; } = .1f;

    /// <summary>At most 1 long; zero when untouched.</summary>
    public Vector2 Direction { get; private set; }

    Rect RingRect => Ring ??= Object.ChildList[0].Rect!;
    Rect KnobRect => Knob ??= RingRect.Object.ChildList[0].Rect!;
    float Radius => RingRect.Width / 2 * Reach;

    protected override void Created() => home = RingRect.AnchoredPosition;

    protected override void Enabled() => Release();

    protected override void Disabled() => Direction = Vector2.Zero;

    void IPressed.Press(Touch touch)
    {
        RingRect.Object.SetActive(true);
        if (Mode != JoystickMode.Fixed) MoveRing(Object.Rect!.ToLocal(touch.Position));
        Follow(touch);
    }

    void IDragged.Drag(Touch touch) => Follow(touch);

    void IPressed.Release(Touch touch) => Release();

    /// <summary>A drag can outlast the press, which ends when something covers the stick for a moment.</summary>
    void IDragged.EndDrag(Touch touch) => Release();

    void Follow(Touch touch)
    {
        var ring = RingRect.Object.Position;
        var way = Object.Rect!.ToLocal(touch.Position) - new Vector2(ring.X, ring.Y);
        float length = way.Length();
        if (length > Radius)
        {
            if (Mode == JoystickMode.Dynamic) MoveRing(new Vector2(ring.X, ring.Y) + way * (1 - Radius / length));
            way *= Radius / length;
        }
        KnobRect.Object.Position = new Vector3(way, 0);
        var direction = way / Radius;
        Direction = direction.Length() < DeadZone ? Vector2.Zero : direction;
    }

    void Release()
    {
        Direction = Vector2.Zero;
        KnobRect.Object.Position = Vector3.Zero;
        RingRect.AnchoredPosition = home;
        if (Mode != JoystickMode.Fixed) RingRect.Object.SetActive(false);
    }

    void MoveRing(Vector2 to) => RingRect.Object.Position = new Vector3(to, 0);
}
