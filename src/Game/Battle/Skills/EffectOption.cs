using JetBrains.Annotations;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Skills;

/// <summary>Scales a pooled effect for one use, or keeps it on the ground.</summary>
public sealed class EffectOption : Component
{
    readonly List<Effect> _listParticle = [];

    /// <summary>Keeps the effect at height 0 while it follows its parent.</summary>
    public bool isStayInGround { get; set; }

    /// <summary>Scales only the effect's first part.</summary>
    public bool isScaleOnlyChile { get; set; }

    /// <summary>A factor on the authored size.</summary>
    public void SetScale(float value)
    {
        foreach (var effect in _listParticle) effect.Size = value;
    }

    [PublicAPI] public float GetScale() => _listParticle is [var first, ..] ? first.Size : 1;

    public void SetScaleOrigin() => SetScale(1);

    protected override void Created()
    {
        if (Get<Effect>() is not { } own) return;
        // The size of a parent effect also applies to its children.
        if (isScaleOnlyChile && Object.Children is [var look, ..] && look.Get<Effect>() is { } shown) own = shown;
        _listParticle.Add(own);
    }

    protected override void Enabled() => SetScaleOrigin();

    protected override void Update()
    {
        if (isStayInGround) Object.WorldPosition = Object.WorldPosition with { Y = 0 };
    }
}

/// <summary>Lets code fade an effect.</summary>
public sealed class FXCustomizer : Component
{
    /// <summary>Replaces the effect's alpha.</summary>
    public void SetAlpha(float alpha)
    {
        if (Get<Effect>() is { } effect) effect.Alpha = alpha;
    }

    /// <summary>Runs in real time, and stops when the effect returns to its pool.</summary>
    public void Fade(float from, float to, float seconds)
    {
        Tweens.KillOf(this);
        SetAlpha(from);
        Tweens.Number(this, from, to, seconds, static (own, alpha) => own.SetAlpha(alpha)).RealTime();
    }

    public void SetColorOrigin()
    {
        if (Get<Effect>() is { } effect) effect.Tint = Color.White;
    }

    protected override void Enabled() => SetColorOrigin();

    protected override void Disabled() => Tweens.KillOf(this);
}

/// <summary>Draws an effect behind the units instead of over them.</summary>
[PublicAPI]
public sealed class FxLayerConverter : Component
{
    protected override void Created()
    {
        foreach (var effect in Object.GetAllBelow<Effect>(includeInactive: true))
            if (effect.IsEnabled && effect.SortingLayer == SortingLayers.Character) effect.SortingLayer = SortingLayers.GroundEffects;
    }
}
