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

    /// <summary>Within this distance in x, it is drawn where the two face each other.</summary>
    const float SideSlack = .8f;

    /// <summary>Farther from where it stands, a boss would seem to strike at nothing. Only the dragon's tail would need more.</summary>
    const float LargestOffset = 5;

    /// <summary>A boss that charges past the hero is drawn no farther from him than this, so that it turns within the picture.</summary>
    const float LongestCharge = 3.8f;

    /// <summary>How far behind the hero a boss passes him as it enters.</summary>
    const float PassingLane = 3.5f;

    /// <summary>From his feet to his eyes.</summary>
    const float HeroHeight = 1.95f;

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

    bool CanTurn => Unit is { Anim.IsFlipLocked: false, CurPlayingSkill: not { FlipLock: true } };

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
        float side = MathF.Abs(fromHero.X) > SideSlack ? MathF.Sign(fromHero.X) : NearSide(hero, fromHero);
        // An entrance turns the boss to and fro.
        float width = IsEntering || Unit.Anim!.Flip == side > 0 ? ReachAhead : ReachBehind;
        float missing = Math.Clamp(width + (hero.Death ? LyingHeroRoom : HeroRoom) - side * fromHero.X, 0, LargestOffset);
        // The nearer one covers the other as far back as he is tall, and farther if the camera looks along the ground.
        float shade = (fromHero.Z < 0 ? Height : HeroHeight) / MathF.Sin(float.DegreesToRadians(CameraManager.RotationX));
        float overlap = Fade(MathF.Abs(fromHero.Z), shade, shade + 3);
        float passing = IsEntering ? Fade(MathF.Abs(Unit.Anim!.Object.WorldPosition.X - hero.Position.X), width / 2, width) : 0;
        return new Vector3(side * missing * overlap, 0, passing * PassingLane);
    }

    /// <summary>He faces the one whom he strikes. A boss that can't turn now, or whom he leaves alone, has him in front of it.</summary>
    float NearSide(Hero hero, Vector3 fromHero)
    {
        // Two that enter in line with him stand on either side.
        bool isOnLeft = IsEntering ? fromHero.X < 0 || fromHero is { X: 0, Z: < 0 }
            : CanTurn && ReferenceEquals(hero.target, Unit) ? hero.Anim!.Flip : !Unit.Anim!.Flip;
        return isOnLeft ? -1 : 1;
    }
}
