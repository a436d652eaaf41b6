using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Staging;

/// <summary>
/// Draws a monster beside the fighters who would otherwise cover it, or whom it would cover. It moves the parent of the figure, the
/// shadow, the health bar and the anchors of effects; the unit's position, its body and the anchors that rules read are not below it.
/// </summary>
public abstract class FigureSpacer : Component
{
    // Set by the template.
    public UnitBase Unit { get; set; } = null!;

    /// <summary>How far the figure reaches in front of its feet and behind them, in world units.</summary>
    public float ReachAhead { get; set; }

    /// <inheritdoc cref="ReachAhead"/>
    public float ReachBehind { get; set; }

    public float Height { get; set; }

    public float HalfWidth => (ReachAhead + ReachBehind) / 2;

    /// <summary>How fast the figure takes its place; the inverse is in seconds.</summary>
    protected virtual float Rate => 8;

    protected virtual bool IsStaged => !Unit.Death && (BossSpacer.All.Count > 0 || InGameManager.Battle is { State: eBattleState.BATTLE });

    protected virtual float Seconds => Time.Delta;

    protected override void Enabled() => Object.Position = Vector3.Zero;

    protected override void Update()
    {
        if (!IsStaged || InGameManager.Hero is not { } hero) return;
        float share = Unit.Anim!.Object.IsActive ? MathF.Min(Rate * Seconds, 1) : 1;
        Object.Position = Vector3.Lerp(Object.Position, OffsetFrom(hero), share);
    }

    protected abstract Vector3 OffsetFrom(Hero hero);

    /// <summary>1 up to the first distance, 0 from the second.</summary>
    protected static float Fade(float distance, float full, float none) => Math.Clamp((none - distance) / (none - full), 0, 1);
}
