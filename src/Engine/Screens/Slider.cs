using Thornvale.Engine.Objects;
using Thornvale.Engine.Timing;

namespace Thornvale.Engine.Screens;

/// <summary>A value between two ends: a gauge, or a control if it takes touches.</summary>
public sealed class Slider : Component, IPressed, IDragged
{
    float min, max = 1, current;

    /// <summary>Filled to the value's share.</summary>
    public Image? Fill { get; set; }

    /// <summary>Stands at the value, on the track between its own halves.</summary>
    public Rect? Handle { get; set; }

    public float Min
    {
        get => min;
        set
        {
            min = value;
            Value = current;
        }
    }

    public float Max
    {
        get => max;
        set
        {
            max = value;
            Value = current;
        }
    }

    public bool HasWholeSteps { get; set; }

    /// <summary>Clamped to the range; NaN counts as the minimum. Setting it raises no event.</summary>
    public float Value
    {
        get => current;
        set
        {
            float next = HasWholeSteps ? MathF.Round(value) : value;
            current = next > min ? MathF.Min(next, max) : min;
            Show();
        }
    }

    /// <summary>The value as a part of the way between the ends.</summary>
    public float Share
    {
        get => max > min ? (current - min) / (max - min) : 0;
        set => Value = min + value * (max - min);
    }

    /// <summary>Raised when a finger has changed the value.</summary>
    public Callbacks<float> Changed { get; set; } = new();

    protected override void Created() => Show();

    void Show()
    {
        if (Fill != null) Fill.Share = Share;
        if (Handle == null) return;
        var track = Handle.Parent!.Local.Grown(new Vector2(-Handle.Width / 2, 0));
        Handle.Object.Position = Handle.Object.Position with { X = track.Min.X + track.Size.X * Share };
    }

    void IPressed.Press(Touch touch) => Follow(touch);

    bool IDragged.WantsDrag(Touch touch) => Object.Rect!.TakesTouches && MathF.Abs(touch.Way.X) >= MathF.Abs(touch.Way.Y);

    void IDragged.Drag(Touch touch) => Follow(touch);

    void Follow(Touch touch)
    {
        var rect = Object.Rect!;
        if (!rect.TakesTouches) return;
        var track = rect.Local.Grown(new Vector2(-(Handle?.Width ?? 0) / 2, 0));
        float before = current;
        Share = (rect.ToLocal(touch.Position).X - track.Min.X) / track.Size.X;
        if (current != before) Changed.Raise(current);
    }
}
