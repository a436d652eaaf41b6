using JetBrains.Annotations;

namespace Thornvale.Game.Common;

[PublicAPI]
public static class UIExtensions
{
    const float GlideSeconds = .5f;

    // Distances from the anchors, positive towards the inside.
    public static float GetLeft(this Rect rt) => rt.OffsetMin.X;
    public static float GetBottom(this Rect rt) => rt.OffsetMin.Y;
    public static float GetRight(this Rect rt) => -rt.OffsetMax.X;
    public static float GetTop(this Rect rt) => -rt.OffsetMax.Y;
    public static void SetLeft(this Rect rt, float left) => rt.OffsetMin = rt.OffsetMin with { X = left };
    public static void SetBottom(this Rect rt, float bottom) => rt.OffsetMin = rt.OffsetMin with { Y = bottom };
    public static void SetRight(this Rect rt, float right) => rt.OffsetMax = rt.OffsetMax with { X = -right };
    public static void SetTop(this Rect rt, float top) => rt.OffsetMax = rt.OffsetMax with { Y = -top };

    /// <summary>The axis-aligned bounds of a rectangle's corners in the space of another object; empty without a rectangle.</summary>
    public static (Vector3 Center, Vector3 Size) TransformBoundsTo(this Rect? source, SceneObject target)
    {
        if (source == null) return default;
        Vector2 low = -source.Pivot * source.Size, high = low + source.Size;
        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (var corner in (ReadOnlySpan<Vector2>)[low, high, new(low.X, high.Y), new(high.X, low.Y)])
        {
            var point = target.ToLocal(source.Object.ToWorld(new Vector3(corner, 0)));
            (min, max) = (Vector3.Min(min, point), Vector3.Max(max, point));
        }
        return ((min + max) / 2, max - min);
    }

    /// <summary>A distance as a share of the content's hidden length; 0 when nothing is hidden.</summary>
    /// <param name="axis">0 for x, 1 for y, 2 for z.</param>
    public static float NormalizeScrollDistance(this ScrollView scrollRect, int axis, float distance)
    {
        float hidden = (scrollRect.Content.TransformBoundsTo(scrollRect.Object).Size - new Vector3(scrollRect.ViewSize, 0))[axis];
        return hidden == 0 ? 0 : distance / hidden;
    }

    /// <summary>Scrolls an element to the centre of the view, within the scroll range. A new call cancels one that is still waiting.</summary>
    /// <param name="offset">The offset from the centre.</param>
    /// <param name="startDelay">Real seconds to wait first, so that the list can be filled.</param>
    public static async GameTask ScrollToCeneter(this ScrollView scroll, Rect target, Vector2 offset = default, bool isTween = true, float startDelay = 0, Action? callback = null)
    {
        scroll.Stop();
        scroll.RefreshTaskToken();
        var token = scroll.GetTaskToken();
        if (startDelay > 0 && await Wait.RealSeconds(startDelay, token).OrCancel) return;

        scroll.Content.Rebuild();
        var position = Vector2.Clamp(scroll.PositionOf(target, offset), Vector2.Zero, scroll.Range);
        if (isTween)
        {
            scroll.GlideTo(position, GlideSeconds).OnDone(() => callback?.Invoke());
            return;
        }
        scroll.Position = position;
        callback?.Invoke();
    }

    /// <inheritdoc cref="ScrollToCeneter(ScrollView, Rect, Vector2, bool, float, Action?)"/>
    public static async GameTask ScrollToCeneter(this CellList scroller, int idx, float startDelay = 0, float tweenTime = 0, Ease ease = Ease.OutCubic)
    {
        scroller.Scroll.Stop();
        scroller.RefreshTaskToken();
        var token = scroller.GetTaskToken();
        if (startDelay > 0 && await Wait.RealSeconds(startDelay, token).OrCancel) return;
        scroller.JumpTo(idx, viewShare: .5f, cellShare: .5f, tweenTime, ease);
    }
}
