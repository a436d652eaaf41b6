using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Staging;

/// <summary>Draws the unit that the hero escorts behind him while they travel, and lets it roll out of his way in a fight.</summary>
public sealed class EscortSpacer : FigureSpacer
{
    /// <summary>The distance at which neither covers the other.</summary>
    const float Distance = 3.1f;

    /// <summary>Within this distance in x, it stays on the side where it is drawn. Farther from where it stands, monsters would strike at nothing.</summary>
    const float SideSlack = 1.2f;

    protected override float Rate => 2.5f;
    protected override bool IsStaged => true;

    protected override Vector3 OffsetFrom(Hero hero)
    {
        var fromHero = Unit.Position - hero.Position;
        bool isTravelling = InGameManager.Battle is { State: eBattleState.READY };
        float seen = MathF.Abs(fromHero.X) > SideSlack ? fromHero.X : Object.WorldPosition.X - hero.Position.X;
        float side = isTravelling || seen < 0 ? -1 : 1;
        // In front of him it hides him up to the chest.
        float shade = fromHero.Z < 0 ? Height : 1;
        float overlap = isTravelling ? 1 : Fade(MathF.Abs(fromHero.Z), shade, shade + 2);
        return new Vector3(side * Math.Clamp(Distance - side * fromHero.X, 0, 2 * Distance) * overlap, 0, 0);
    }
}
