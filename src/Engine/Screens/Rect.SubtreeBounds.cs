using Thornvale.Engine.Drawing;

namespace Thornvale.Engine.Screens;

// The bounds of an element's subtree, which let drawing and hit tests skip whole branches.
public sealed partial class Rect
{
    Area subtreeBounds;
    bool areSubtreeBoundsCurrent;

    /// <summary>How far drawing may extend beyond the rectangle. Anything farther out is culled too early in a list.</summary>
    public float Overhang { get; set; }

    /// <summary>What fades, clips and blocks this element with all that is in it, if anything.</summary>
    internal Group? Group { get; set; }

    /// <summary>The bounds of this element and its active descendants, relative to the object's position.</summary>
    internal Area SubtreeBounds
    {
        get
        {
            if (!areSubtreeBoundsCurrent) MeasureSubtree();
            return subtreeBounds;
        }
    }

    internal bool Clips => Group is { Clips: true };

    void MeasureSubtree()
    {
        areSubtreeBoundsCurrent = true;
        subtreeBounds = Local.Grown(new Vector2(MathF.Max(Overhang, Content?.Overhang ?? 0)));
        if (Clips) return;
        var children = Object.ChildList;
        for (int i = 0; i < children.Count; i++)
        {
            var child = children[i];
            if (!child.IsActive || child.Rect is not { } rect) continue;
            subtreeBounds = subtreeBounds.Union(rect.SubtreeBounds.Transform(child.Local));
        }
    }

    /// <summary>Dirty bounds propagate up to the first ancestor that clips, whose bounds do not depend on its content.</summary>
    internal void InvalidateSubtreeBounds()
    {
        for (var node = this; node is { areSubtreeBoundsCurrent: true }; node = node.Parent)
        {
            node.areSubtreeBoundsCurrent = false;
            if (node.Clips) return;
        }
    }
}
