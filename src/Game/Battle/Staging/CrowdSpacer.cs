using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Staging;

/// <summary>Draws an ordinary enemy slightly away from the hero, and from a boss that stands before it.</summary>
public sealed class CrowdSpacer : FigureSpacer
{
    /// <summary>The largest offsets in world units. The view foreshortens depth, so those behind need the most.</summary>
    const float Behind = 1.5f, InFront = 1.1f, Beside = .55f;

    /// <summary>The distance at which melee enemies stand, and the one at which the offset has faded out.</summary>
    const float Contact = 2.2f, Reach = 12;

    /// <summary>How far behind a boss an enemy is still covered by it, and the largest offset that brings it out.</summary>
    const float BossShade = 7, LargestEscortOffset = 3;

    /// <summary>An enemy that is nearer than this to a boss in x stays on the side where it is drawn.</summary>
    const float SideSlack = .8f;

    protected override Vector3 OffsetFrom(Hero hero) => CrowdOffset(Unit.Position - hero.Position) + EscortOffset();

    static Vector3 CrowdOffset(Vector3 fromHero)
    {
        var share = Vector3.Clamp(fromHero / Contact, -Vector3.One, Vector3.One);
        float distance = fromHero.Length();
        // He is drawn before all of them, so he would stand on the head of one at his feet.
        float lack = distance is > 0 and < Contact ? Contact / distance - 1 : 0;
        return new Vector3(share.X * Beside, 0, share.Z * (share.Z > 0 ? Behind : InFront)) * Fade(distance, 2 * Contact, Reach) + fromHero * lack;
    }

    Vector3 EscortOffset()
    {
        foreach (var boss in BossSpacer.All)
        {
            if (boss.Unit.Death) continue;
            var fromBoss = Unit.Position - boss.Object.WorldPosition;
            if (fromBoss.Z is < 0 or > BossShade) continue;
            float missing = Math.Clamp(boss.HalfWidth + HalfWidth - MathF.Abs(fromBoss.X), 0, LargestEscortOffset);
            float side = MathF.Abs(fromBoss.X) > SideSlack ? fromBoss.X : Object.Position.X;
            return new Vector3((side < 0 ? -missing : missing) * Fade(fromBoss.Z, BossShade / 2, BossShade), 0, 0);
        }
        return Vector3.Zero;
    }
}
