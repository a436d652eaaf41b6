namespace Thornvale.Game.Common;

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

    /// <summary>
    /// Brings an element to the middle of the view, as far as the ends allow. A later call takes the place of one that still waits.
    /// </summary>
    /// <param name="offset">How far beside the middle.</param>
    /// <param name="startDelay">Seconds in which the list may still be filled.</param>
    public static async GameTask ScrollToCeneter(this ScrollView scroll, Rect target, Vector2 offset = default, bool isTween = true, float startDelay = 0, Action? callback = null)
    {
        scroll.Stop();
        scroll.RefreshTaskToken();
        var token = scroll.GetTaskToken();
        if (startDelay > 0 && await Wait.RealSeconds(startDelay, token).OrCancel) return;

        scroll.Content.Rebuild();
        var position = Vector2.Clamp(scroll.PositionOf(target) + offset, Vector2.Zero, scroll.Range);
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
