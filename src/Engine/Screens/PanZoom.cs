using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Screens;

/// <summary>
/// Pans a map inside a frame with one finger and zooms it with two or the wheel. It belongs on the frame. The map is always clamped to
/// cover the frame, also when code moves it.
/// </summary>
public class PanZoom : Control, IDragged, IWheeled
{
    const float WheelZoom = .12f;

    readonly List<Touch> fingers = [];
    Vector2 lastA, lastB;
    bool isNew; // a finger was just added, so the previous positions are not valid

    /// <summary>What is moved and scaled; by default the first child. Its anchors and pivot must be in the middle.</summary>
    public Rect? Map { get; set; }

    public float Closest { get; set; } = 2.5f;
    public float Farthest { get; set; } = 1;

    /// <summary>Half of this band of the map stays hidden above the frame.</summary>
    public float TopPadding { get; set; } = 200;

    public float ZoomSpeed { get; set; } = 1.5f;

    public float Zoom
    {
        get => MapRect.Object.Scale.X;
        set
        {
            MapRect.Object.Scale = new Vector3(Clamp(value, Farthest, Closest));
            Position = Position;
        }
    }

    /// <summary>The map's centre relative to the frame's.</summary>
    public Vector2 Position
    {
        get => MapRect.AnchoredPosition;
        set
        {
            var free = (MapRect.Size * Zoom - Object.Rect!.Size) / 2;
            MapRect.AnchoredPosition = new Vector2(Clamp(value.X, -free.X, free.X), Clamp(value.Y, TopPadding / 2 - free.Y, free.Y));
        }
    }

    /// <summary>Input is ignored while this is true.</summary>
    protected virtual bool IsBlocked => false;

    Rect MapRect => Map ??= Object.ChildList[0].Rect!;

    protected override void Disabled() => fingers.Clear();

    protected override void Update()
    {
        fingers.RemoveAll(static touch => !touch.IsDown);
        if (fingers.Count != 2 || IsBlocked) return;

        Touch a = fingers[0], b = fingers[1];
        Vector2 half = Drawing.Rendering.ViewSize / 2, stepA = a.Position - lastA, stepB = b.Position - lastB;
        (lastA, lastB) = (a.Position, b.Position);
        if (isNew)
        {
            isNew = false;
            return;
        }
        float now = Vector2.Distance(a.Position / half, b.Position / half);
        float before = Vector2.Distance((a.Position - stepA) / half, (b.Position - stepB) / half);
        ZoomBy(ZoomSpeed * (now - before) * Zoom, (a.Position + b.Position) / 2);
        Position += (stepA + stepB) / 2;
    }

    void ZoomBy(float change, Vector2 around)
    {
        float wanted = Zoom + change;
        var focus = around - Drawing.Rendering.ViewSize / 2 - Position;
        Zoom = wanted;
        if (wanted >= Farthest && wanted <= Closest) Position -= change * focus / wanted;
    }

    void IDragged.Catch(Touch touch)
    {
        fingers.Add(touch);
        isNew = true;
    }

    void IDragged.Drag(Touch touch)
    {
        if (fingers.Count == 1 && !IsBlocked) Position += touch.Step;
    }

    bool IWheeled.Wheel(float notches, Vector2 position)
    {
        if (!IsBlocked) ZoomBy(notches * WheelZoom * Zoom, position);
        return true;
    }

    /// <summary>For a map smaller than its frame the limits cross, and Math.Clamp would throw.</summary>
    static float Clamp(float value, float least, float most) => value < least ? least : value > most ? most : value;

    internal override void Attach(SceneObject owner)
    {
        base.Attach(owner);
        if (owner.Rect is not null) owner.GetOrAdd<Group>().Clips = true;
    }
}
