using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Screens;

/// <summary>
/// The rectangle of an object on a screen. It hangs at the parent's rectangle by its anchors and follows each change of it at
/// once; the object's own position is its pivot, so positions in the world may be read and written as everywhere. A unit of a
/// screen is a unit of the world at scale 1, y points up.
/// </summary>
public sealed partial class Rect : Component
{
    Vector2 anchorMin = new(.5f);
    Vector2 anchorMax = new(.5f);
    Vector2 pivot = new(.5f);
    Vector2 size = new(100);

    public Rect? Parent => Object.Parent?.Rect;

    /// <summary>The element of a template that this object was built from.</summary>
    internal Xml.Part? Source { get; set; }

    /// <summary>The part of the parent to which this rectangle keeps its distances: lower left and upper right as shares of it.</summary>
    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => anchorMin = value;
    }

    /// <inheritdoc cref="AnchorMin"/>
    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => anchorMax = value;
    }

    /// <summary>Where the object's position lies, as a share of the size; scaling and turning go round it. Changing it moves nothing.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set
        {
            if (pivot == value) return;
            var shift = (value - pivot) * size;
            var before = Local;
            pivot = value;
            foreach (var child in Object.ChildList) child.Rect?.ParentResized(before, Local);
            var turned = Vector3.Transform(new Vector3(shift, 0) * Object.Scale, Object.Rotation);
            Object.Position += turned;
            SpoilReach();
        }
    }

    /// <summary>Setting it keeps the pivot's place. A layout group may stretch it again.</summary>
    public Vector2 Size
    {
        get => size;
        set
        {
            natural = value;
            if (size != value) Resize(value);
            Parent?.ChildWantsLayout(this);
        }
    }

    public float Width
    {
        get => size.X;
        set => Size = size with { X = value };
    }

    public float Height
    {
        get => size.Y;
        set => Size = size with { Y = value };
    }

    /// <summary>The pivot's place seen from the anchors' (between the two, where they differ).</summary>
    public Vector2 AnchoredPosition
    {
        get => Here - AnchorPoint(ParentArea);
        set => Here = AnchorPoint(ParentArea) + value;
    }

    /// <summary>The lower left corner, seen from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => Here + Local.Min - ParentArea.At(anchorMin);
        set => SetCorners(ParentArea.At(anchorMin) + value, Here + Local.Max);
    }

    /// <summary>The upper right corner, seen from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => Here + Local.Max - ParentArea.At(anchorMax);
        set => SetCorners(Here + Local.Min, ParentArea.At(anchorMax) + value);
    }

    /// <summary>Seen from the object's own position.</summary>
    public Area Local => new(-pivot * size, (Vector2.One - pivot) * size);

    /// <summary>The upright rectangle around this one in the world.</summary>
    public Area InWorld => Local.Through(Object.World);

    /// <summary>The upright rectangle around this one in another object's space.</summary>
    public Area In(SceneObject other) =>
        Matrix4x4.Invert(other.World, out var toOther) ? Local.Through(Object.World * toOther) : default;

    /// <summary>Hangs the rectangle at anchors and keeps distances to them; what is not given is measured by the size.</summary>
    public void Stretch(Vector2 from, Vector2 to, Vector2 offsetMin = default, Vector2 offsetMax = default)
    {
        anchorMin = from;
        anchorMax = to;
        var parent = ParentArea;
        SetCorners(parent.At(from) + offsetMin, parent.At(to) + offsetMax);
    }

    /// <summary>Covers the parent, whatever its size.</summary>
    public void Fill() => Stretch(Vector2.Zero, Vector2.One);

    /// <summary>Hangs at one point of the parent.</summary>
    public void Hang(Vector2 anchor, Vector2 position, Vector2 newSize)
    {
        anchorMin = anchorMax = anchor;
        Size = newSize;
        AnchoredPosition = position;
    }

    /// <summary>Moves the rectangle below another one, also of another canvas, without moving or resizing it on the screen.</summary>
    public void SetParent(Rect parent) => Object.SetParent(parent.Object);

    Vector2 Here
    {
        get => new(Object.Position.X, Object.Position.Y);
        set => Object.Position = new Vector3(value, Object.Position.Z);
    }

    Area ParentArea => Parent is { } parent ? parent.Local : default;

    Vector2 AnchorPoint(in Area parent) => parent.At(anchorMin + (anchorMax - anchorMin) * pivot);

    void SetCorners(Vector2 min, Vector2 max)
    {
        Size = max - min;
        Here = min + size * pivot;
    }

    void Resize(Vector2 value, bool isLaidOut = false)
    {
        if (IsHome) value = Drawing.Scenery.ViewSize;
        var before = Local;
        size = value;
        var now = Local;
        for (int i = 0; i < Object.ChildList.Count; i++) Object.ChildList[i].Rect?.ParentResized(before, now);
        SpoilReach();
        if (!isLaidOut && IsArranging) WantLayout();
    }

    void ParentResized(in Area before, in Area now)
    {
        var shift = AnchorPoint(now) - AnchorPoint(before);
        if (shift != Vector2.Zero) Here += shift;
        var grown = size + (anchorMax - anchorMin) * (now.Size - before.Size);
        if (grown != size) Resize(grown);
    }

    internal override void Attach(SceneObject owner)
    {
        base.Attach(owner);
        owner.Rect = this;
        Parent?.SpoilReach();
    }

    internal void ObjectMoved()
    {
        if (IsHome) StayHome();
        Parent?.SpoilReach();
    }

    /// <summary>Distances to the anchors, which an element takes along to a new parent unless it is to stay where it is seen.</summary>
    internal (Vector2 Min, Vector2 Max) Edges => (OffsetMin, OffsetMax);

    internal void ParentChanged((Vector2 Min, Vector2 Max)? edges)
    {
        if (edges is { } kept) Stretch(anchorMin, anchorMax, kept.Min, kept.Max);
        Parent?.SpoilReach();
        if (IsArranging) WantLayout();
    }

    internal void ChildrenChanged()
    {
        SpoilReach();
        if (IsArranging) WantLayout();
    }

    protected override void Enabled()
    {
        Parent?.SpoilReach();
        if (IsArranging) WantLayout();
        else Parent?.ChildWantsLayout(this);
    }

    protected override void Disabled()
    {
        // While inactive it isn't told of changes below.
        isReachCurrent = false;
        if (Object.Parent is { IsActive: true }) Parent?.ChildWantsLayout(this);
        Parent?.SpoilReach();
    }

    public override string ToString() => Object is null ? "Rect" : $"Rect of {Object}";
}
