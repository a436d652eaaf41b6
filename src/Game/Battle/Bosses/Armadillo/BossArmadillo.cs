/*
 * Stages a boss whose entrance is one timed sequence: the body is switched on, crosses the field
 * three times and ends on the unit's own spot, idle and taunting. The first two passes each kill a
 * fixed number of enemies, the third kills all that are left. ForceMoveCustom has no part in this;
 * the charge skill calls it to move the unit itself.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>The armadillo. Its entrance is three rolls across the field, each of which kills part of its escort.</summary>
public sealed class BossArmadillo : StageBoss
{
    const float APPEAR_MOVE_POS_X = 20, LaneSpread = 5, CrossTime = .5f;
    const int Trampled = 3;

    public override Color ShoutColor { get; } = new(.3f, .85f, .8f);
    protected override string Key => "ARMADILLO";
    protected override SFX Cry => SFX.BOSS_ARMADILLO_VOX;
    protected override float LockTime => 3.9f;
    protected override float SlamReach => 4;

    /// <summary>A forced move that replaces a running one.</summary>
    public GameTask ForceMoveCustom(Vector3 goalPos, float duration, Action? onUpdate, Action? onComplete, bool isTween)
    {
        // Cleared first, so that ForceMove doesn't take the earlier move for one still under way.
        IsForceMoving = false;
        return ForceMove(goalPos, duration, onUpdate, onComplete, isTween);
    }

    protected override void AddEntrance(Sequence steps)
    {
        // Lane draws a new depth at each call, so the middle is kept: both halves of the first
        // pass must meet in one point, where the time scale changes.
        var middle = Lane(0);
        // The CallAt times are fixed seconds and don't follow CrossTime: the blows at .9 and 1.45
        // come .25, half a CrossTime, after the turns at .65 and 1.2. The last roll ends at the
        // local origin, which takes back the random depth.
        steps
            .Call(RollIn)
            .Append(Roll(Lane(1), middle, CrossTime / 2))
            .Call(static () => TimeManager.SetMultTimeScale(Suspense))
            .Append(Roll(middle, Lane(-1), CrossTime / 2))
            .CallAt(.35f, static () => TimeManager.SetMultTimeScale(1))
            .CallAt(.35f, EmoteUnit)
            .CallAt(.35f, () => Trample(eCameraVibrate.WEAK))
            .CallAt(.65f, () => Anim!.SetFlip(false))
            .Append(Roll(Lane(-1), Lane(1), CrossTime))
            .CallAt(.9f, () => Trample(eCameraVibrate.NORMAL))
            .CallAt(1.2f, () => Anim!.SetFlip(true))
            .Append(Roll(Lane(1), Lane(-1), CrossTime))
            .CallAt(1.45f, () => Slam(eCameraVibrate.STRONG))
            .CallAt(1.45f, KillAllEnemy)
            .CallAt(1.75f, () => Anim!.SetFlip(false))
            .Append(Roll(Lane(-1), Vector3.Zero, 1))
            .Call(Anim!.PlayIdle)
            .Call(Taunt);
    }

    void RollIn()
    {
        WatchBoss();
        Body.SetActive(true);
        Anim!.SetFlip(true);
        Anim.PlayerCustomAnim(nameof(eAnimKey.Attack_2_2), true, 1);
        SoundManager.PlaySFX(SFX.BOSS_ARMADILLO_ACTIVE11);
    }

    /// <summary>A local position for the body, at a random depth.</summary>
    /// <param name="side">-1 far to the left, 1 far to the right.</param>
    static Vector3 Lane(int side) => new(side * APPEAR_MOVE_POS_X, 0, Dice.Looks.Next(-LaneSpread, LaneSpread));

    Tween Roll(Vector3 from, Vector3 to, float seconds) => MoveBody(from, to, seconds).Ease(Ease.Linear);

    void Trample(eCameraVibrate strength)
    {
        Slam(strength);
        KillCountEnemy(Trampled);
    }
}
