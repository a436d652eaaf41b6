using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Screens;

/// <summary>Opacity, clipping and touch settings for an element and its descendants.</summary>
public sealed class Group : Component
{
    bool clips;

    /// <summary>At 0 nothing is drawn. It does not affect touches.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Clips drawing and touches to the element's rectangle.</summary>
    public bool Clips
    {
        get => clips;
        set
        {
            if (clips == value) return;
            clips = value;
            Object.Rect?.InvalidateSubtreeBounds();
        }
    }

    /// <summary>False lets all touches through to what lies behind.</summary>
    public bool TakesTouches { get; set; } = true;

    /// <summary>Blocks touches without handling them. Used for closing panels.</summary>
    public bool IsFrozen { get; set; }

    internal override void Attach(SceneObject owner)
    {
        base.Attach(owner);
        if (owner.Rect is { } rect) rect.Group = this;
    }
}
