using Thornvale.Engine.Drawing;
using Thornvale.Engine.Effects;
using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Screens;

/// <summary>Plays an effect at the centre of a UI element, on real time. It restarts whenever the element is activated.</summary>
public sealed class EffectView : Component
{
    Effect? made;
    string shown = "";

    /// <summary>Name of a file below content/effects.</summary>
    public string Effect { get; set; } = "";

    /// <summary>1 makes it as large as in the fight.</summary>
    public float Zoom { get; set; } = 1;

    /// <summary>The running effect; null before the element is first active.</summary>
    public Effect? Playing => made;

    public void Play() => made?.Play();

    public void Stop() => made?.Stop();

    protected override void Enabled()
    {
        if (shown == Effect || Effect.Length == 0) return;
        made?.Object.DestroyNow();
        shown = Effect;
        var node = Object.Loop.Effects.Make(Effect);
        node.SetActive(false);
        node.SetParent(Object, keepsWorldTransform: false);
        node.Transform = Transform.Identity with { Scale = new Vector3(Zoom / Rendering.UnitSize) };
        foreach (var part in node.GetAllBelow<Effect>(includeInactive: true)) part.UsesRealTime = true;
        made = node.Get<Effect>();
        node.SetActive(true);
    }
}
