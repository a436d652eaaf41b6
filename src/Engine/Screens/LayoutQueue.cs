namespace Thornvale.Engine.Screens;

/// <summary>Elements whose layout is dirty. They are laid out once per frame before drawing, or on demand.</summary>
public sealed class LayoutQueue
{
    /// <summary>Each pass may dirty descendants. Groups that never settle are an error in a template.</summary>
    const int MaxPasses = 50;

    readonly List<Rect> waiting = [];
    readonly List<(int Depth, Rect Rect)> pass = [];

    internal void Add(Rect rect)
    {
        if (rect.IsQueued) return;
        rect.IsQueued = true;
        waiting.Add(rect);
    }

    internal void Flush()
    {
        for (int passes = 0; waiting.Count > 0; passes++)
        {
            if (passes == MaxPasses)
            {
                Log.Error($"The layout of {waiting[0]} never comes to rest.");
                foreach (var rect in waiting) rect.IsQueued = false;
                waiting.Clear();
                return;
            }

            pass.Clear();
            foreach (var rect in waiting) pass.Add((rect.Depth, rect));
            waiting.Clear();
            pass.Sort(static (a, b) => a.Depth.CompareTo(b.Depth));
            foreach (var (_, rect) in pass)
            {
                rect.IsQueued = false;
                if (rect.Object.IsActive) rect.Arrange();
            }
        }
    }
}
