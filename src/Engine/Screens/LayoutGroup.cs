using Thornvale.Engine.Drawing;
using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Screens;

public enum Align { UpperLeft, Upper, UpperRight, Left, Center, Right, LowerLeft, Lower, LowerRight }

/// <summary>Arranges the active children of its element. Disabling it leaves them in place; enabling it lays them out again.</summary>
public abstract class LayoutGroup : Component
{
    Borders padding;
    Align align;

    /// <summary>Free space along the edges.</summary>
    public Borders Padding
    {
        get => padding;
        set => Change(ref padding, value);
    }

    /// <summary>Where the children stand when there is more space than they need.</summary>
    public Align Align
    {
        get => align;
        set => Change(ref align, value);
    }

    protected Rect Rect => Object.Rect!;

    /// <summary>The length that the children need, padding included.</summary>
    internal abstract float Measure(int axis);

    internal abstract void Arrange(int axis);

    internal void ArrangeIfRunning(int axis)
    {
        if (IsRunning) Arrange(axis);
    }

    internal override void Attach(SceneObject owner)
    {
        base.Attach(owner);
        if (owner.Rect is not { } rect) throw new InvalidOperationException($"{this} needs an object with a Rect.");
        rect.Arranger = this;
    }

    protected override void Enabled() => Rect.WantLayout();

    private protected void Change<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value)) return;
        setting = value;
        if (IsRunning) Rect.WantLayout();
    }

    private protected float PaddingOf(int axis) => axis == 0 ? padding.Left + padding.Right : padding.Top + padding.Bottom;

    private protected float Inner(int axis) => Rect.Size[axis] - PaddingOf(axis);

    /// <summary>0 aligns children to the left or top edge, 1 to the opposite edge.</summary>
    private protected float ShareOf(int axis) => (axis == 0 ? (int)align % 3 : (int)align / 3) / 2f;

    /// <summary>Positions a child, measured from the left or top edge inside the padding.</summary>
    private protected void Put(Rect child, int axis, float from, float length)
    {
        var area = Rect.Local;
        if (axis == 0) child.Take(0, area.Min.X + padding.Left + from, length);
        else child.Take(1, area.Max.Y - padding.Top - from - length, length);
    }

    /// <summary>The next child from an index on that takes part in the layout, or null.</summary>
    private protected Rect? Next(ref int index)
    {
        var children = Object.ChildList;
        while (index < children.Count)
        {
            var child = children[index++];
            if (child.IsActive && child.Rect is { IsIgnoredByLayout: false } rect) return rect;
        }
        return null;
    }
}

/// <summary>Children one after another.</summary>
public abstract class Stack : LayoutGroup
{
    readonly int along;
    float spacing;
    bool stretches, expands;

    private protected Stack(int along) => this.along = along;

    public float Spacing
    {
        get => spacing;
        set => Change(ref spacing, value);
    }

    /// <summary>Stretches children across the group.</summary>
    public bool Stretches
    {
        get => stretches;
        set => Change(ref stretches, value);
    }

    /// <summary>Children share the free length evenly, unless some of them ask for it by <see cref="Screens.Rect.Grow"/>.</summary>
    public bool Expands
    {
        get => expands;
        set => Change(ref expands, value);
    }

    internal override float Measure(int axis)
    {
        float length = 0;
        int count = 0, index = 0;
        while (Next(ref index) is { } child)
        {
            float wanted = child.Measure(axis);
            length = axis == along ? length + wanted : MathF.Max(length, wanted);
            count++;
        }
        if (axis == along && count > 1) length += spacing * (count - 1);
        return length + PaddingOf(axis);
    }

    internal override void Arrange(int axis)
    {
        if (axis == along) ArrangeAlong(axis);
        else ArrangeAcross(axis);
    }

    void ArrangeAlong(int axis)
    {
        float used = 0, weights = 0;
        int count = 0, index = 0;
        while (Next(ref index) is { } child)
        {
            used += child.Wanted(axis);
            weights += child.Grow;
            count++;
        }
        if (count == 0) return;

        float free = Inner(axis) - used - spacing * (count - 1);
        bool isShared = free > 0 && (weights > 0 || expands);
        float at = isShared ? 0 : free * ShareOf(axis);
        index = 0;
        while (Next(ref index) is { } child)
        {
            float length = child.Wanted(axis);
            if (isShared) length += free * (weights > 0 ? child.Grow / weights : 1f / count);
            Put(child, axis, at, length);
            at += length + spacing;
        }
    }

    void ArrangeAcross(int axis)
    {
        float inner = Inner(axis);
        int index = 0;
        while (Next(ref index) is { } child)
        {
            float length = stretches ? inner : child.Wanted(axis);
            Put(child, axis, (inner - length) * ShareOf(axis), length);
        }
    }
}

/// <summary>Children from left to right.</summary>
public sealed class Row() : Stack(0);

/// <summary>Children from top to bottom.</summary>
public sealed class Column() : Stack(1);

/// <summary>Children in rows of cells of one size, from the upper left.</summary>
public sealed class Grid : LayoutGroup
{
    Vector2 cell, spacing;
    int columns;
    bool expands;

    // Kept between measuring and arranging: the cell size, the number of children and the number of columns.
    Vector2 measured = Vector2.Zero;
    int count;
    int used = 1;

    /// <summary>A length of zero means that of the largest child.</summary>
    public Vector2 Cell
    {
        get => cell;
        set => Change(ref cell, value);
    }

    public Vector2 Spacing
    {
        get => spacing;
        set => Change(ref spacing, value);
    }

    /// <summary>0 for as many as fit.</summary>
    public int Columns
    {
        get => columns;
        set => Change(ref columns, value);
    }

    /// <summary>Cells share the free width.</summary>
    public bool Expands
    {
        get => expands;
        set => Change(ref expands, value);
    }

    internal override float Measure(int axis)
    {
        int count = 0, index = 0;
        float longest = 0;
        while (Next(ref index) is { } child)
        {
            longest = MathF.Max(longest, child.Measure(axis));
            count++;
        }
        measured[axis] = cell[axis] > 0 ? cell[axis] : longest;
        this.count = count;
        int cells = axis == 0 ? columns > 0 ? columns : count : Rows;
        return Length(axis, cells) + PaddingOf(axis);
    }

    internal override void Arrange(int axis)
    {
        if (count == 0) return;
        if (axis == 0) used = columns > 0 ? columns : Math.Max(1, (int)((Inner(0) + spacing.X + .01f) / (measured.X + spacing.X)));
        float length = measured[axis];
        // A single partial row is aligned by its own width, not that of a full row.
        int cells = axis == 0 ? Math.Min(used, count) : Rows;
        if (axis == 0 && expands) length = MathF.Max(length, (Inner(0) - spacing.X * (used - 1)) / used);
        float start = expands && axis == 0 ? 0 : (Inner(axis) - length * cells - spacing[axis] * (cells - 1)) * ShareOf(axis);
        int index = 0;
        for (int i = 0; Next(ref index) is { } child; i++)
        {
            int place = axis == 0 ? i % used : i / used;
            Put(child, axis, start + place * (length + spacing[axis]), length);
        }
    }

    int Rows => (count + used - 1) / used;

    float Length(int axis, int cells) => cells == 0 ? 0 : cells * measured[axis] + (cells - 1) * spacing[axis];
}
