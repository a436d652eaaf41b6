using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Screens;

/// <summary>How an element is shown together with everything in it.</summary>
public sealed class Group : Component
{
    bool clips;

    /// <summary>From 0, which costs nothing, to 1. It changes nothing about touches.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Hides what stands out over the element's rectangle, also from touches.</summary>
    public bool Clips
    {
        get => clips;
        set
        {
            if (clips == value) return;
            clips = value;
            Object.Rect?.SpoilReach();
        }
    }

    /// <summary>False lets all touches through to what lies behind.</summary>
    public bool TakesTouches { get; set; } = true;

    /// <summary>Takes touches but does nothing with them: for panels that are on their way out.</summary>
    public bool IsFrozen { get; set; }

    internal override void Attach(SceneObject owner)
    {
        base.Attach(owner);
        if (owner.Rect is { } rect) rect.Group = this;
    }
}
