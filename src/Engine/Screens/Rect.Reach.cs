namespace Thornvale.Engine.Screens;

// The bounds of an element's subtree, which let drawing and hit tests skip whole branches.
public sealed partial class Rect
{
    Area reach;
    bool isReachCurrent;

    /// <summary>How far drawing may extend beyond the rectangle. Anything farther out is culled too early in a list.</summary>
    public float Overhang { get; set; }

    /// <summary>What fades, clips and blocks this element with all that is in it, if anything.</summary>
    internal Group? Group { get; set; }

    /// <summary>The bounds of this element and its active descendants, relative to the object's position.</summary>
    internal Area Reach
    {
        get
        {
            if (!isReachCurrent) MeasureReach();
            return reach;
        }
    }

    internal bool Clips => Group is { Clips: true };

    void MeasureReach()
    {
        isReachCurrent = true;
        reach = Local.Grown(new Vector2(MathF.Max(Overhang, Content?.Overhang ?? 0)));
        if (Clips) return;
        var children = Object.ChildList;
        for (int i = 0; i < children.Count; i++)
        {
            var child = children[i];
            if (!child.IsActive || child.Rect is not { } rect) continue;
            reach = reach.And(rect.Reach.Through(child.Local));
        }
    }

    /// <summary>Dirty bounds propagate up to the first ancestor that clips, whose bounds do not depend on its content.</summary>
    internal void SpoilReach()
    {
        for (var node = this; node is { isReachCurrent: true }; node = node.Parent)
        {
            node.isReachCurrent = false;
            if (node.Clips) return;
        }
    }
}
