namespace Thornvale.Engine.Screens;

[Flags]
public enum Fit { None = 0, Width = 1, Height = 2, Both = Width | Height }

// The layout settings of a rectangle.
public sealed partial class Rect
{
    Fit fit;
    bool isIgnoredByLayout;
    Vector2 natural = new(100); // the size it was given, before a layout group stretched it
    Vector2 wanted = Vector2.Zero;
    float grow;

    /// <summary>Takes the size of what it holds: its text, its picture or what its layout group arranges.</summary>
    public Fit Fit
    {
        get => fit;
        set
        {
            if (fit == value) return;
            fit = value;
            WantLayout();
        }
    }

    /// <summary>The parent's layout group ignores it.</summary>
    public bool IsIgnoredByLayout
    {
        get => isIgnoredByLayout;
        set
        {
            if (isIgnoredByLayout == value) return;
            isIgnoredByLayout = value;
            if (Parent is { IsArranging: true } parent) parent.WantLayout();
        }
    }

    /// <summary>Its share of the length that is left over in a row or column.</summary>
    public float Grow
    {
        get => grow;
        set
        {
            if (grow == value) return;
            grow = value;
            Parent?.ChildWantsLayout(this);
        }
    }

    /// <summary>A fitted text wraps at this width; 0 for none.</summary>
    public float MaxWidth
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            ContentChanged();
        }
    }

    internal LayoutGroup? Arranger { get; set; }
    internal IMeasured? Content { get; set; }
    internal bool IsQueued { get; set; }

    internal bool IsArranging => fit != Fit.None || Arranger is { IsRunning: true };

    /// <summary>Completes all pending layout. Positions and sizes on every screen are final when it returns.</summary>
    public void Rebuild() => Object.Loop.Layouts.Flush();

    /// <summary>Marks the layout of this element dirty.</summary>
    internal void WantLayout()
    {
        if (Object is not { IsActive: true }) return;
        var top = this;
        while (top.IsArranged) top = top.Parent!;
        Object.Loop.Layouts.Add(top);
    }

    /// <summary>Reports that the size of its content changed.</summary>
    internal void ContentChanged()
    {
        if (fit != Fit.None) WantLayout();
    }

    internal int Depth
    {
        get
        {
            int depth = 0;
            for (var node = Object.Parent; node is not null; node = node.Parent) depth++;
            return depth;
        }
    }

    /// <summary>Lays out all elements connected to this one by layout groups. Widths come first, because text heights depend on them.</summary>
    internal void Arrange()
    {
        for (int axis = 0; axis < 2; axis++)
        {
            float length = Measure(axis);
            if (Fits(axis) && size[axis] != length) Resize(axis, length);
            Arranger?.ArrangeIfRunning(axis);
        }
    }

    internal float Wanted(int axis) => wanted[axis];

    internal float Measure(int axis)
    {
        float content = Arranger is { IsRunning: true } ? Arranger.Measure(axis) : Fits(axis) ? Content?.Measure(axis, this) ?? natural[axis] : 0;
        return wanted[axis] = Fits(axis) ? content : natural[axis];
    }

    /// <summary>Sets position and length on one axis, relative to the parent's position.</summary>
    internal void Take(int axis, float from, float length)
    {
        // The layout group now controls this axis, so it no longer stretches.
        if (anchorMin[axis] != anchorMax[axis]) anchorMin[axis] = anchorMax[axis] = axis == 0 ? 0 : 1;
        if (size[axis] != length) Resize(axis, length);
        var here = Here;
        here[axis] = from + pivot[axis] * length;
        if (here != Here) Here = here;
        Arranger?.ArrangeIfRunning(axis);
    }

    bool IsArranged => !isIgnoredByLayout && Parent is { Arranger.IsRunning: true };

    bool Fits(int axis) => (fit & (axis == 0 ? Fit.Width : Fit.Height)) != 0;

    void ChildWantsLayout(Rect child)
    {
        if (Arranger is { IsRunning: true } && !child.isIgnoredByLayout) WantLayout();
    }

    void Resize(int axis, float length)
    {
        var value = size;
        value[axis] = length;
        Resize(value, isLaidOut: true);
    }
}

/// <summary>Something with a size of its own, for elements that fit their content.</summary>
interface IMeasured
{
    /// <summary>Heights are measured after the width is final.</summary>
    float Measure(int axis, Rect within);

    /// <summary>How far it draws beyond its rectangle.</summary>
    float Overhang { get; }
}
