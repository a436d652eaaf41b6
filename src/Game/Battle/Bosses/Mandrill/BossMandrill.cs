using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>The mandrill. It enters from the right and slams the ground three times; the first slam kills its escort.</summary>
public sealed class BossMandrill : StageBoss
{
    const float APPEAR_MOVE_POS_X = 20, ThrowingHandX = .3f;

    public override Color ShoutColor { get; } = new(1, .5f, .16f);
    protected override string Key => "MANDRILL";
    protected override SFX Cry => SFX.BOSS_MANDRILL_VOX;
    protected override float LockTime => 3.7f;
    protected override float SlamReach => 4;
    protected override ePoolFXType SlamFx => ePoolFXType.FX_Mandrill_NormalAttack_Boom;

    protected override void AddEntrance(Sequence steps) => steps
        .Call(StormIn)
        .Append(MoveBody(new Vector3(APPEAR_MOVE_POS_X, 0, 0), Vector3.Zero, 2))
        .Call(Halt)
        .CallAt(2.1f, static () => TimeManager.SetMultTimeScale(1))
        .CallAt(2.1f, EmoteUnit)
        .CallAt(2.3f, () => Raise(isFlip: true))
        .CallAt(2.5f, () => Drum(eCameraVibrate.STRONG))
        .CallAt(2.5f, KillAllEnemy)
        .CallAt(2.6f, () => Raise(isFlip: false))
        .CallAt(2.8f, () => Drum(eCameraVibrate.NORMAL))
        .CallAt(2.9f, () => Raise(isFlip: true))
        .CallAt(3.1f, () => Drum(eCameraVibrate.NORMAL))
        .CallAt(3.2f, Anim!.PlayIdle)
        .CallAt(3.2f, UpdateDirection)
        .Pause(.5f);

    /// <summary>Projectiles fly parallel to the line from the root to the hero, so an anchor far from the root would make them miss.</summary>
    protected override void Created() => ProjectileAnchor!.Position = ProjectileAnchor.Position with { X = ThrowingHandX };

    void StormIn()
    {
        CameraManager.Follower.SetTarget(Body);
        Body.SetActive(true);
        Anim!.SetFlip(true);
        Anim.PlayMove();
    }

    void Halt()
    {
        Anim!.PlayIdle();
        Taunt();
        CameraManager.VibrateCamera(eCameraVibrate.NORMAL);
        TimeManager.SetMultTimeScale(Suspense);
    }

    void Raise(bool isFlip)
    {
        Anim!.SetFlip(isFlip);
        Anim.PlayerCustomAnim(nameof(eAnimKey.Attack_1), false, 2);
    }

    void Drum(eCameraVibrate strength)
    {
        Slam(strength);
        ShakeBody();
    }
}
