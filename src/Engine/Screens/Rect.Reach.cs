using Thornvale.Engine.Drawing;

namespace Thornvale.Engine.Screens;

// How far everything in an element reaches, so that drawing and touching skip whole branches that lie elsewhere.
public sealed partial class Rect
{
    Area reach;
    bool isReachCurrent;

    /// <summary>How far what is drawn here may stand out over the rectangle's edges; what stands out farther vanishes too early in a list.</summary>
    public float Overhang { get; set; }

    /// <summary>What fades, clips and blocks this element with all that is in it, if anything.</summary>
    internal Group? Group { get; set; }

    /// <summary>This element and all active ones in it, seen from the object's position.</summary>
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

    /// <summary>A stale reach means stale ones above, up to the next one that clips and so doesn't depend on what is in it.</summary>
    internal void SpoilReach()
    {
        for (var node = this; node is { isReachCurrent: true }; node = node.Parent)
        {
            node.isReachCurrent = false;
            if (node.Clips) return;
        }
    }
}
