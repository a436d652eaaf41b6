/*
 * Stages the pelican's arrival and the hop that kills its escort. SetBossPosition moves the root
 * away from the hero, AddEntrance drops the body onto it from the sky, and Hop carries the root
 * back to the place the base class chose. The root holds the place on the ground and Body.Position
 * the offset from it, so a fall or a hop changes the height without lifting the root.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>The pelican. It drops in behind its escort and kills it with its first hop.</summary>
public sealed class BossPelican : StageBoss
{
    const float APPEAR_MOVE_POS_X = -10, APPEAR_MOVE_POS_Y = 40;

    /// <summary>How much longer than usual the first hop takes.</summary>
    const float MoveMult = 1.4f;

    const float FallAt = .5f, FallTime = 1;
    const float HopAt = 1.88f, HopTime = MoveMult * .35f, HopHeight = 2;

    public override Color ShoutColor { get; } = new(1, .42f, .45f);
    protected override string Key => "PELICAN";
    protected override SFX Cry => SFX.BOSS_PELICAN_VOX;
    protected override float LockTime => 3.5f;
    internal override Type StateMachine => typeof(BossPelicanFSMModule);

    /// <summary>-1 if the hero is to the left, else 1.</summary>
    int TowardHero => Position.X > InGameManager.Hero!.Position.X ? -1 : 1;

    public override void SetBossPosition()
    {
        base.SetBossPosition();
        // With the hero to the left the shift is -1 * -10 = 10, away from him. It never carries
        // the boss past the hero, so TowardHero keeps its sign when AddEntrance asks again,
        // provided the hero has not passed the boss.
        Object.WorldPosition += new Vector3(TowardHero * APPEAR_MOVE_POS_X, 0, 0);
    }

    protected override void AddEntrance(Sequence steps)
    {
        // 1.88 + 1.4 * .35 = 2.37 s, the moment the hop ends and the escort dies.
        const float landing = HopAt + HopTime;
        Anim!.SetFlip(TowardHero < 0);
        // An offset from the root: with the hero to the left it is (20, 40), so the body slants
        // down toward him.
        var sky = new Vector3(2 * TowardHero * APPEAR_MOVE_POS_X, APPEAR_MOVE_POS_Y, 0);
        steps
            .Call(WatchBoss)
            .CallAt(FallAt, () => Body.SetActive(true))
            .Append(MoveBody(sky, Vector3.Zero, FallTime).Ease(Ease.InCubic))
            .Insert(0, Tweens.Number(0, 1, FallAt + FallTime, TrShadow!.Get<UnitShadow>()!.Announce))
            .Call(Land)
            .Call(Taunt)
            .CallAt(1.8f, Crouch)
            .CallAt(HopAt, static () => TimeManager.SetMultTimeScale(1))
            .CallAt(HopAt, EmoteUnit)
            .Insert(HopAt, Hop(Position, Position - new Vector3(TowardHero * APPEAR_MOVE_POS_X, 0, 0)))
            .CallAt(landing, Land)
            .CallAt(landing, KillAllEnemy)
            .CallAt(landing + MoveMult * .2f, Anim.PlayIdle)
            .Pause(.5f);
    }

    void Crouch()
    {
        TimeManager.SetMultTimeScale(Suspense);
        // Played at 1 / 1.4, about .71 of its speed, to suit a hop that takes 1.4 times as long.
        Anim!.PlayerCustomAnim(nameof(eAnimKey.Move), false, 1 / MoveMult);
    }

    /// <summary>
    /// The height factor 4 * flown * (1 - flown) is 0 at both ends and 1 halfway, so the body peaks
    /// at HopHeight; at a quarter of the way it is .75 * 2 = 1.5.
    /// </summary>
    Tween Hop(Vector3 from, Vector3 to) => Tweens.Number(0, 1, HopTime, flown =>
    {
        Object.WorldPosition = Vector3.Lerp(from, to, flown);
        Body.Position = new Vector3(0, 4 * flown * (1 - flown) * HopHeight, 0);
    }).Ease(Ease.InCubic);

    void Land()
    {
        Slam(eCameraVibrate.STRONG);
        ShakeBody();
    }
}
