namespace Thornvale.Engine.Raylib.Drawing;

/// <summary>Places rectangles on a sheet, each as high up as it fits. Only the lower edge of what is placed is remembered, so gaps are lost.</summary>
/// <param name="top">The first free row.</param>
/// <param name="end">The row below the last free one.</param>
sealed class Skyline(int width, int top, int end)
{
    // The steps of the lower edge from left to right. Each ends where the next begins.
    readonly List<(int Left, int Bottom)> steps = [(0, top)];

    public bool TryPlace(int wide, int tall, out int left, out int top)
    {
        int place = -1;
        (left, top) = (0, end - tall + 1);
        for (int i = 0; i < steps.Count && steps[i].Left + wide <= width; i++)
        {
            int lowest = 0;
            for (int next = i; next < steps.Count && steps[next].Left < steps[i].Left + wide; next++) lowest = Math.Max(lowest, steps[next].Bottom);
            if (lowest < top) (place, left, top) = (i, steps[i].Left, lowest);
        }
        if (place < 0) return false;

        int right = left + wide, covered = place, behind = 0;
        for (; covered < steps.Count && steps[covered].Left < right; covered++) behind = steps[covered].Bottom;
        bool isLastCut = right < (covered < steps.Count ? steps[covered].Left : width);
        steps.RemoveRange(place, covered - place);
        if (isLastCut) steps.Insert(place, (right, behind));
        steps.Insert(place, (left, top + tall));
        return true;
    }

    public void Clear()
    {
        steps.Clear();
        steps.Add((0, top));
    }
}
