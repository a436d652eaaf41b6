/*
 * StageBoss hides the body, plays the cut-in and then runs the steps that AddEntrance lists here:
 * the owl appears, lands in slow motion, idles and taunts.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>The white owl. It enters from above, and its landing kills its escort.</summary>
public sealed class BossWhiteOwl : StageBoss
{
    public override Color ShoutColor { get; } = new(.72f, .6f, 1);
    protected override string Key => "WHITE_OWL";
    protected override SFX Cry => SFX.BOSS_WHITEOWL_VOX;
    protected override string SpeechKey => "WHITEOWL";
    protected override float LockTime => 4;

    /// <summary>
    /// Steps run in game time: at a scale of 0.1, the 0.1 seconds from Land to the reset last about
    /// one real second. Without that reset the battle would stay slow.
    /// </summary>
    protected override void AddEntrance(Sequence steps) => steps
        .Call(WatchBoss)
        .CallAt(.5f, Descend)
        .CallAt(.9f, Land)
        .CallAt(1, static () => TimeManager.SetMultTimeScale(1))
        .CallAt(2, Anim!.PlayIdle)
        .CallAt(3, Taunt)
        .Pause(.5f);

    void Descend()
    {
        Body.SetActive(true);
        Anim!.SetFlip(false);
        Anim.SetFlipLock(true);
        Anim.PlayerCustomAnim(nameof(eAnimKey.Appear), false, 1);
    }

    void Land()
    {
        TimeManager.SetMultTimeScale(Suspense);
        Slam(eCameraVibrate.STRONG);
        KillAllEnemy();
    }
}
