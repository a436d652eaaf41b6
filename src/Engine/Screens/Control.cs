using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Screens;

/// <summary>The base of everything that a pointer uses. Its element takes touches.</summary>
public abstract class Control : Component
{
    internal override void Attach(SceneObject owner)
    {
        base.Attach(owner);
        if (owner.Rect is { } rect) rect.TakesTouches = true;
    }
}
