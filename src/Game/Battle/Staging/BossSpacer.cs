using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Staging;

/// <summary>Draws a boss that is near the hero beside him, so that neither stands in the other's picture.</summary>
public sealed class BossSpacer : FigureSpacer
{
    /// <summary>The room for the hero's body and his blade, in world units.</summary>
    const float HeroRoom = .9f;

    /// <summary>Within this distance in x, the side follows the facing of the boss, so that it never turns its back on the hero.</summary>
    const float SideSlack = .8f;

    /// <summary>Farther from where it stands, a boss would seem to strike at nothing. Only the dragon's tail would need more.</summary>
    const float LargestOffset = 4.5f;

    /// <summary>A boss that charges past the hero is drawn no farther from him than this, so that it turns within the picture.</summary>
    const float LongestCharge = 7;

    static BossSpacer() => StaticState.ResetBy(All.Clear);

    /// <summary>Those of the bosses on the field.</summary>
    public static List<BossSpacer> All { get; } = [];

    protected override float Rate => Unit.IsForceMoving ? 30 : base.Rate;
    protected override bool IsStaged => IsEntering || base.IsStaged;

    bool IsEntering => ((Boss)Unit).BossSequencePending;

    protected override void Enabled()
    {
        base.Enabled();
        All.Add(this);
    }

    protected override void Disabled() => All.Remove(this);

    protected override Vector3 OffsetFrom(Hero hero)
    {
        var fromHero = Unit.Position - hero.Position;
        if (Unit.IsForceMoving)
        {
            float seen = LongestCharge * (1 - MathF.Exp(-MathF.Abs(fromHero.X) / LongestCharge));
            return new Vector3(MathF.CopySign(seen, fromHero.X) - fromHero.X, 0, 0);
        }
        // An entrance turns the boss to and fro.
        bool facesLeft = IsEntering ? fromHero.X > 0 : Unit.Anim!.Flip;
        float side = MathF.Abs(fromHero.X) > SideSlack ? MathF.Sign(fromHero.X) : facesLeft ? 1 : -1;
        float width = facesLeft == side > 0 ? ReachAhead : ReachBehind;
        float missing = Math.Clamp(width + HeroRoom - side * fromHero.X, 0, LargestOffset);
        // A boss is tall: it overlaps a hero far behind it, but only one close in front of it.
        float overlap = fromHero.Z < 0 ? Fade(-fromHero.Z, 6, 9) : Fade(fromHero.Z, 3, 6);
        return new Vector3(side * missing * overlap, 0, 0);
    }
}
