using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <summary>
/// Draws a monster slightly away from the hero, or from a boss that stands before it, who would otherwise cover it. It moves the parent
/// of the figure, shadow, health bar and speech anchor; the unit's position, its body and the anchors that rules read are not below it.
/// </summary>
public sealed class FigureSpacer : Component
{
    /// <summary>The largest offsets of an ordinary enemy, in world units. The view foreshortens depth, so those behind need the most.</summary>
    const float Behind = 1.5f, InFront = .6f, Beside = .55f;

    /// <summary>The distance at which melee enemies stand, and the one at which the offset has faded out.</summary>
    const float Contact = 2.2f, Reach = 12;

    const float LargestBossOffset = 2.8f;

    /// <summary>How far behind a boss an enemy is still covered by it, and the largest offset that brings it out.</summary>
    const float BossShade = 7, LargestEscortOffset = 3;

    static readonly List<FigureSpacer> bosses = [];

    /// <summary>Within this distance in x, the side follows the facing of the boss, so that it never turns its back on the hero.</summary>
    const float SideSlack = .8f;

    const float Rate = 5;

    // Set by the template.
    public Enemy Unit { get; set; } = null!;
    public float HalfWidth { get; set; }

    static FigureSpacer() => StaticState.ResetBy(bosses.Clear);

    protected override void Enabled()
    {
        Object.Position = Vector3.Zero;
        if (Unit is Boss) bosses.Add(this);
    }

    protected override void Disabled() => bosses.Remove(this);

    protected override void Update()
    {
        if (Unit.Death || InGameManager.Battle is not { State: eBattleState.BATTLE } || InGameManager.Hero is not { } hero) return;
        var fromHero = Unit.Position - hero.Position;
        var goal = Unit is Boss boss ? BossOffset(boss, fromHero) : CrowdOffset(fromHero) + EscortOffset();
        Object.Position = Vector3.Lerp(Object.Position, goal, MathF.Min(Rate * Time.Delta, 1));
    }

    /// <summary>A boss that is in line with the hero is drawn beside him, so that both faces show.</summary>
    Vector3 BossOffset(Boss boss, Vector3 fromHero)
    {
        if (boss.BossSequencePending) return Vector3.Zero;
        float side = MathF.Abs(fromHero.X) > SideSlack ? MathF.Sign(fromHero.X) : boss.Anim!.Flip ? 1 : -1;
        float missing = Math.Clamp(HalfWidth + Beside - side * fromHero.X, 0, LargestBossOffset);
        // A boss is tall: it overlaps a hero far behind it, but only one close in front of it.
        float overlap = fromHero.Z < 0 ? Fade(-fromHero.Z, 6, 9) : Fade(fromHero.Z, 3, 6);
        return new Vector3(side * missing * overlap, 0, 0);
    }

    static Vector3 CrowdOffset(Vector3 fromHero)
    {
        var share = Vector3.Clamp(fromHero / Contact, -Vector3.One, Vector3.One);
        return new Vector3(share.X * Beside, 0, share.Z * (share.Z > 0 ? Behind : InFront)) * Fade(fromHero.Length(), 2 * Contact, Reach);
    }

    /// <summary>An enemy behind a boss is drawn beside him, on the side where it stands.</summary>
    Vector3 EscortOffset()
    {
        foreach (var boss in bosses)
        {
            if (boss.Unit.Death) continue;
            var fromBoss = Unit.Position - boss.Object.WorldPosition;
            if (fromBoss.Z is < 0 or > BossShade) continue;
            float missing = Math.Clamp(boss.HalfWidth + HalfWidth - MathF.Abs(fromBoss.X), 0, LargestEscortOffset);
            // One that stands right behind him stays on the side where it is drawn.
            float side = MathF.Abs(fromBoss.X) > SideSlack ? fromBoss.X : Object.Position.X;
            return new Vector3((side < 0 ? -missing : missing) * Fade(fromBoss.Z, BossShade / 2, BossShade), 0, 0);
        }
        return Vector3.Zero;
    }

    /// <summary>1 up to the first distance, 0 from the second.</summary>
    static float Fade(float distance, float full, float none) => Math.Clamp((none - distance) / (none - full), 0, 1);
}
