using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Staging;

/// <summary>Draws a boss that is near the hero beside him, so that neither stands in the other's picture.</summary>
public sealed class BossSpacer : FigureSpacer
{
    /// <summary>The room for the hero's body and his blade, in world units.</summary>
    const float HeroRoom = .9f, LyingHeroRoom = 1.7f;

    /// <summary>Within this distance in x, it is drawn where the two face each other.</summary>
    const float SideSlack = .8f;

    /// <summary>Farther from where it stands, a boss would seem to strike at nothing. Only the dragon's tail would need more.</summary>
    const float LargestOffset = 5;

    /// <summary>A boss that charges past the hero is drawn no farther from him than this, so that it turns within the picture.</summary>
    const float LongestCharge = 3.8f;

    /// <summary>How far behind the hero a boss passes him as it enters.</summary>
    const float PassingLane = 3.5f;

    /// <summary>
    /// Above an open page, a boss farther behind the hero or in front of him would be hidden by the HUD or the page. One that never walks up
    /// to him is always drawn so near.
    /// </summary>
    const float DepthBesideHero = .4f;

    /// <summary>From his feet to his eyes.</summary>
    const float HeroHeight = 1.95f;

    static BossSpacer() => StaticState.ResetBy(All.Clear);

    /// <summary>Those of the bosses on the field.</summary>
    public static List<BossSpacer> All { get; } = [];

    /// <summary>The boss that the hero attacks, otherwise the nearest; a living one if there is one.</summary>
    public static Boss? Opponent
    {
        get
        {
            if (InGameManager.Hero is not { } hero) return null;
            if (hero.target is Boss { Death: false } target) return target;
            Boss? next = null;
            foreach (var spacer in All)
                if (next is null || Distance(spacer.Unit) < Distance(next)) next = (Boss)spacer.Unit;
            return next;

            float Distance(UnitBase boss) => boss.Death ? float.PositiveInfinity : Vector3.Distance(boss.Position, hero.Position);
        }
    }

    protected override float Rate => IsCharging || IsEntering ? 30 : base.Rate;

    /// <summary>A boss that falls in the middle of a charge is still taken off the hero, in spite of the slow motion.</summary>
    protected override bool IsStaged => true;

    protected override float Seconds => Unit.Death ? Time.RealDelta : base.Seconds;

    bool IsEntering => ((Boss)Unit).BossSequencePending;

    /// <summary>The end of the fight interrupts a charge.</summary>
    bool IsCharging => Unit is { IsForceMoving: true, Death: false } && InGameManager.Battle is { State: eBattleState.BATTLE };

    bool WaitsForTurn => ((Boss)Unit).WaitsForTurn;

    bool CanTurn => Unit is { Anim.IsFlipLocked: false, CurPlayingSkill: not { FlipLock: true } };

    protected override void Enabled()
    {
        base.Enabled();
        All.Add(this);
    }

    protected override void Disabled() => All.Remove(this);

    /// <summary>One boss of several is shown at a time. The others shrink to nothing, and each grows when it is his turn.</summary>
    protected override void Update()
    {
        base.Update();
        bool isAway = WaitsForTurn && !Unit.Death && !ReferenceEquals(Opponent, Unit);
        Object.Scale = Vector3.Lerp(Object.Scale, isAway ? Vector3.Zero : Vector3.One, MathF.Min(Rate * Seconds, 1));
    }

    protected override Vector3 OffsetFrom(Hero hero)
    {
        if (Unit.Death && Opponent is { Death: false }) return Object.Position;
        var fromHero = Unit.Position - hero.Position;
        if (IsCharging) return WhileCharging(fromHero.X);
        float nearer = LobbyUI.IsTabClosed && !WaitsForTurn ? 0 : Math.Clamp(fromHero.Z, -DepthBesideHero, DepthBesideHero) - fromHero.Z;
        fromHero.Z += nearer;
        return (IsEntering ? WhileEntering(hero, fromHero) : WhileStanding(hero, fromHero)) + new Vector3(0, 0, nearer);
    }

    static Vector3 WhileCharging(float fromHero)
    {
        float seen = LongestCharge * (1 - MathF.Exp(-MathF.Abs(fromHero) / LongestCharge));
        return new Vector3(MathF.CopySign(seen, fromHero) - fromHero, 0, 0);
    }

    Vector3 WhileEntering(Hero hero, Vector3 fromHero)
    {
        float side = SideOf(fromHero) ?? (fromHero.X < 0 ? -1 : 1);
        // It turns to and fro.
        float passing = Fade(MathF.Abs(Unit.Anim!.Object.WorldPosition.X - hero.Position.X), ReachAhead / 2, ReachAhead);
        return new Vector3(Aside(hero, fromHero, side, ReachAhead), 0, passing * PassingLane);
    }

    Vector3 WhileStanding(Hero hero, Vector3 fromHero)
    {
        float side = SideOf(fromHero) ?? SideFaced(hero);
        return new Vector3(Aside(hero, fromHero, side, Unit.Anim!.Flip == side > 0 ? ReachAhead : ReachBehind), 0, 0);
    }

    static float? SideOf(Vector3 fromHero) => MathF.Abs(fromHero.X) > SideSlack ? MathF.Sign(fromHero.X) : null;

    /// <summary>He faces the one whom he strikes. A boss that can't turn now, or whom he leaves alone, has him in front of it.</summary>
    float SideFaced(Hero hero) => (CanTurn && ReferenceEquals(hero.target, Unit) ? hero.Anim!.Flip : !Unit.Anim!.Flip) ? -1 : 1;

    /// <summary>How far the boss is drawn to this side of its place, to leave room for the hero.</summary>
    /// <param name="width">How far it reaches towards him.</param>
    float Aside(Hero hero, Vector3 fromHero, float side, float width)
    {
        float missing = Math.Clamp(width + (hero.Death ? LyingHeroRoom : HeroRoom) - side * fromHero.X, 0, LargestOffset);
        // The nearer one covers the other as far back as he is tall, and farther if the camera looks along the ground.
        float shade = (fromHero.Z < 0 ? Height : HeroHeight) / MathF.Sin(float.DegreesToRadians(CameraManager.RotationX));
        return side * missing * Fade(MathF.Abs(fromHero.Z), shade, shade + 3);
    }
}
