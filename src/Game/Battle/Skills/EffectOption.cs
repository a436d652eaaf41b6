using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Skills;

/// <summary>On an effect that is used again and again: makes it larger for one use, or keeps it on the ground.</summary>
public sealed class EffectOption : Component
{
    readonly List<Effect> _listParticle = [];

    /// <summary>Follows what carries it, but never leaves the ground.</summary>
    public bool isStayInGround { get; set; }

    /// <summary>Only what the effect's own object shows grows.</summary>
    public bool isScaleOnlyChile { get; set; }

    /// <summary>Times the size in which it was written.</summary>
    public void SetScale(float value)
    {
        foreach (var effect in _listParticle) effect.Size = value;
    }

    public float GetScale() => _listParticle is [var first, ..] ? first.Size : 1;

    public void SetScaleOrigin() => SetScale(1);

    protected override void Created()
    {
        if (Get<Effect>() is not { } own) return;
        // What is said to an upper effect holds for those below it.
        if (isScaleOnlyChile && Object.Children is [var look, ..] && look.Get<Effect>() is { } shown) own = shown;
        _listParticle.Add(own);
    }

    protected override void Enabled() => SetScaleOrigin();

    protected override void Update()
    {
        if (isStayInGround) Object.WorldPosition = Object.WorldPosition with { Y = 0 };
    }
}

/// <summary>On an effect that fades by code.</summary>
public sealed class FXCustomizer : Component
{
    /// <summary>In place of the alpha that it has.</summary>
    public void SetAlpha(float alpha)
    {
        if (Get<Effect>() is { } effect) effect.Alpha = alpha;
    }

    /// <summary>In real time. It ends when the effect goes back to its pool.</summary>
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

/// <summary>On an effect that is seen behind the fighters instead of over them.</summary>
public sealed class FxLayerConverter : Component
{
    protected override void Created()
    {
        foreach (var effect in Object.GetAllBelow<Effect>(includeInactive: true))
            if (effect.IsEnabled && effect.SortingLayer == SortingLayers.Character) effect.SortingLayer = SortingLayers.GroundEffects;
    }
}
