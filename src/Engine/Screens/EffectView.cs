using Thornvale.Engine.Drawing;
using Thornvale.Engine.Effects;
using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Screens;

/// <summary>An effect on a screen, from its element's middle, on real time. It begins anew whenever the element is switched on.</summary>
public sealed class EffectView : Component
{
    Effect? made;
    string shown = "";

    /// <summary>Name of a file below content/effects.</summary>
    public string Effect { get; set; } = "";

    /// <summary>1 makes it as large as in the fight.</summary>
    public float Zoom { get; set; } = 1;

    /// <summary>Fade, tint or stop it here; null before the element is first active.</summary>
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
        node.SetParent(Object, keepsWorldPlace: false);
        node.Place = Placement.Identity with { Scale = new Vector3(Zoom / Scenery.UnitSize) };
        foreach (var part in node.GetAllBelow<Effect>(includeInactive: true)) part.UsesRealTime = true;
        made = node.Get<Effect>();
        node.SetActive(true);
    }
}
