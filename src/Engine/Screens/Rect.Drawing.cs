using Thornvale.Engine.Drawing;

namespace Thornvale.Engine.Screens;

// Tells the canvas what has changed since it was last drawn. Everything else is copied from the last frame.
public sealed partial class Rect
{
    int changed, changedBelow; // the values of Rendering.Moment at the last changes

    /// <summary>Where its quads are; null if it is not shown.</summary>
    internal DrawnElement? Drawn { get; set; }

    /// <summary>Looks and lies as in a drawing, apart from what is below it.</summary>
    internal bool RestsSince(int moment) => changed < moment;

    /// <summary>So does everything below it.</summary>
    internal bool BranchRestsSince(int moment) => changedBelow < moment;

    /// <summary>To be called after each change of what the element looks like, or of its place.</summary>
    internal void LookChanged()
    {
        changed = Object.Loop.Rendering.Moment;
        BranchChanged();
    }

    /// <summary>To be called after each change of which elements are below it, and in which order.</summary>
    internal void BranchChanged()
    {
        int now = Object.Loop.Rendering.Moment;
        for (var node = this; node is not null && node.changedBelow != now; node = node.Parent) node.changedBelow = now;
    }

    void ForgetDrawing()
    {
        if (Drawn is null) return;
        Drawn.Moment = Drawn.ParentMoment = 0;
        Object.Loop.Rendering.SpareElements.Push(Drawn);
        Drawn = null;
    }
}

/// <summary>Where the quads of a shown element, and of those below it, were put into the list.</summary>
sealed class DrawnElement
{
    /// <summary>When it was last drawn one by one, rather than copied with what is below it.</summary>
    public int Moment { get; set; }

    /// <summary>When its parent was, if the element was shown then.</summary>
    public int ParentMoment { get; set; }

    /// <summary>From the first quad of its parent.</summary>
    public DrawList.Mark Start { get; set; }

    /// <summary>The number of its own quads, which come first.</summary>
    public int OwnQuads { get; set; }

    public int Quads { get; set; }

    /// <summary>Its own quads only change when it says so, and those below it too.</summary>
    public bool IsOwnStill { get; set; }

    /// <inheritdoc cref="IsOwnStill"/>
    public bool IsStill { get; set; }
}
