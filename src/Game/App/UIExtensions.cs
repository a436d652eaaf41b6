namespace Thornvale.Game.App;

public static class UIExtensions
{
    const float GlideSeconds = .5f;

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
