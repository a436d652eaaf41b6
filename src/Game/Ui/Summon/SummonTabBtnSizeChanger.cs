/*
 * Marks a tab as selected and animates its size toward the matching one of two sizes.
 */
namespace Thornvale.Game.Ui.Summon;

/// <summary>A tab button of the summon page, enlarged and highlighted while selected.</summary>
public sealed class SummonTabBtnSizeChanger : Component
{
    const float Seconds = .25f;

    SceneObject goChosen = null!;

    public Vector2 originSize { get; set; } = new(120, 98);
    /// <summary>
    /// 1.3 times the original size in both directions: 120 to 156 and 98 to 127.4.
    /// </summary>
    public Vector2 targetSize { get; set; } = new(156, 127.4f);

    public void SetSelected(bool selected)
    {
        var rect = Object.Rect!;
        goChosen.SetActive(selected);
        // Stops an unfinished resize, so that two tweens do not set the size at once.
        Tweens.KillOf(rect);
        Tweens.Vector(rect, rect.Size, selected ? targetSize : originSize, Seconds, static (on, size) => on.Size = size).RealTime();
    }
}
