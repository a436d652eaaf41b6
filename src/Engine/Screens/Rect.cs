using Thornvale.Engine.Drawing;
using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Screens;

/// <summary>
/// The rectangle of a UI element. It is anchored to its parent's rectangle and follows it immediately. The object's position is its pivot,
/// so world positions work as for any object. One UI unit is one world unit at scale 1, y up.
/// </summary>
public sealed partial class Rect : Component
{
    /// <summary>The anchors: lower left and upper right corner as shares of the parent.</summary>
    Vector2 anchorMin = new(.5f);
    Vector2 anchorMax = new(.5f);
    Vector2 pivot = new(.5f);
    Vector2 size = new(100);

    public Rect? Parent => Object.Parent?.Rect;

    /// <summary>The element of a template that this object was built from.</summary>
    internal Xml.Part? Source { get; set; }

    /// <summary>
    /// The object's position as a share of the size, and the centre of scaling and rotation. Changing it does not move the rectangle.
    /// </summary>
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
            InvalidateSubtreeBounds();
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

    /// <summary>The pivot's position relative to the anchors, interpolated between them if they differ.</summary>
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

    /// <summary>The axis-aligned bounds in world space.</summary>
    public Area InWorld => Local.Transform(Object.World);

    /// <summary>The axis-aligned bounds in another object's space.</summary>
    public Area In(SceneObject other) =>
        Matrix4x4.Invert(other.World, out var toOther) ? Local.Transform(Object.World * toOther) : default;

    /// <summary>Sets the anchors and the offsets from them.</summary>
    public void Stretch(Vector2 from, Vector2 to, Vector2 offsetMin = default, Vector2 offsetMax = default)
    {
        anchorMin = from;
        anchorMax = to;
        var parent = ParentArea;
        SetCorners(parent.At(from) + offsetMin, parent.At(to) + offsetMax);
    }

    /// <summary>Covers the parent, whatever its size.</summary>
    public void Fill() => Stretch(Vector2.Zero, Vector2.One);

    /// <summary>Anchors the rectangle to one point of the parent.</summary>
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
        if (IsHome) value = Drawing.Rendering.ViewSize;
        var before = Local;
        size = value;
        var now = Local;
        for (int i = 0; i < Object.ChildList.Count; i++) Object.ChildList[i].Rect?.ParentResized(before, now);
        InvalidateSubtreeBounds();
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
        Parent?.InvalidateSubtreeBounds();
    }

    internal void ObjectMoved()
    {
        if (IsHome) StayHome();
        Parent?.InvalidateSubtreeBounds();
    }

    /// <summary>The offsets from the anchors. They are kept on reparenting unless the element keeps its screen position.</summary>
    internal (Vector2 Min, Vector2 Max) Edges => (OffsetMin, OffsetMax);

    internal void ParentChanged((Vector2 Min, Vector2 Max)? edges)
    {
        if (edges is { } kept) Stretch(anchorMin, anchorMax, kept.Min, kept.Max);
        Parent?.InvalidateSubtreeBounds();
        if (IsArranging) WantLayout();
    }

    internal void ChildrenChanged()
    {
        InvalidateSubtreeBounds();
        if (IsArranging) WantLayout();
    }

    protected override void Enabled()
    {
        Parent?.InvalidateSubtreeBounds();
        if (IsArranging) WantLayout();
        else Parent?.ChildWantsLayout(this);
    }

    protected override void Disabled()
    {
        // An inactive element is not notified of changes below it.
        areSubtreeBoundsCurrent = false;
        if (Object.Parent is { IsActive: true }) Parent?.ChildWantsLayout(this);
        Parent?.InvalidateSubtreeBounds();
    }

    public override string ToString() => Object is null ? "Rect" : $"Rect of {Object}";
}
