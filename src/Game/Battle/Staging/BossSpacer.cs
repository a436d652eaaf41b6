using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Staging;

/// <summary>Draws a boss that is near the hero beside him, so that neither stands in the other's picture.</summary>
public sealed class BossSpacer : FigureSpacer
{
    /// <summary>The room for the hero's body and his blade, in world units.</summary>
    const float HeroRoom = .9f, LyingHeroRoom = 1.7f;

    /// <summary>Within this distance in x, the side follows the facing of the boss, so that it never turns its back on the hero.</summary>
    const float SideSlack = .8f;

    /// <summary>Farther from where it stands, a boss would seem to strike at nothing. Only the dragon's tail would need more.</summary>
    const float LargestOffset = 5;

    /// <summary>A boss that charges past the hero is drawn no farther from him than this, so that it turns within the picture.</summary>
    const float LongestCharge = 3.8f;

    /// <summary>How far behind the hero a boss passes him as it enters.</summary>
    const float PassingLane = 3.5f;

    /// <summary>The height of the hero's head on the screen, as a depth.</summary>
    const float HeroShade = 3;

    static BossSpacer() => StaticState.ResetBy(All.Clear);

    /// <summary>Those of the bosses on the field.</summary>
    public static List<BossSpacer> All { get; } = [];

    protected override float Rate => IsCharging || IsEntering ? 30 : base.Rate;

    /// <summary>A boss that falls in the middle of a charge is still taken off the hero, in spite of the slow motion.</summary>
    protected override bool IsStaged => true;

    protected override float Seconds => Unit.Death ? Time.RealDelta : base.Seconds;

    bool IsEntering => ((Boss)Unit).BossSequencePending;

    /// <summary>The end of the fight interrupts a charge.</summary>
    bool IsCharging => Unit is { IsForceMoving: true, Death: false } && InGameManager.Battle is { State: eBattleState.BATTLE };

    protected override void Enabled()
    {
        base.Enabled();
        All.Add(this);
    }

    protected override void Disabled() => All.Remove(this);

    protected override Vector3 OffsetFrom(Hero hero)
    {
        var fromHero = Unit.Position - hero.Position;
        if (IsCharging)
        {
            float seen = LongestCharge * (1 - MathF.Exp(-MathF.Abs(fromHero.X) / LongestCharge));
            return new Vector3(MathF.CopySign(seen, fromHero.X) - fromHero.X, 0, 0);
        }
        // An entrance turns the boss to and fro.
        bool facesLeft = IsEntering ? fromHero.X > 0 : Unit.Anim!.Flip;
        float side = MathF.Abs(fromHero.X) > SideSlack ? MathF.Sign(fromHero.X) : facesLeft ? 1 : -1;
        float width = facesLeft == side > 0 ? ReachAhead : ReachBehind;
        float missing = Math.Clamp(width + (hero.Death ? LyingHeroRoom : HeroRoom) - side * fromHero.X, 0, LargestOffset);
        // A boss is tall: it overlaps a hero far behind it, but only one close in front of it.
        float shade = fromHero.Z < 0 ? Height / MathF.Sin(float.DegreesToRadians(CameraManager.DEFAULT_CAM_ROTATION_X)) : HeroShade;
        float overlap = Fade(MathF.Abs(fromHero.Z), shade, shade + 3);
        float passing = IsEntering ? Fade(MathF.Abs(Unit.Anim!.Object.WorldPosition.X - hero.Position.X), width / 2, width) : 0;
        return new Vector3(side * missing * overlap, 0, passing * PassingLane);
    }
}
