/*
 * Runs a dummy boss that drops from the sky, sways when hurt and ends the fight when killed. Init
 * starts the drop only if isControlBattleEnvironment is set; the drop moves Body while the root
 * stays on its place. Damage records in _hitted that health was lost, and Update turns that into a
 * sway through CheckHitAnim. KillUnit puts the state machine into DEATH, counts the kill, starts
 * the end and reports to the battle.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>The league's dummy. It drops in from above, never acts, and sways under every hit.</summary>
public sealed class BossScarecrow : Boss
{
    const float BOSS_APPEAR_POS_Y_PRE = 40, BOSS_APPEAR_POS_Y = 20, DropSeconds = .4f, LockSeconds = 1, ImpactSize = 2.5f;

    bool _hitted;

    internal override Type StateMachine => typeof(BossScarecrowFSMModule);

    public override void Init()
    {
        // Cleared before base.Init, so that a hit left from an earlier fight causes no sway.
        _hitted = false;
        base.Init();
        Anim!.SetFlip(true);
        if (isControlBattleEnvironment) ShowBossSequence();
        InGameUI.BossBar?.SetThumbnail(eBossThumbnailType.SCARECROW, "");
    }

    /// <summary>The drop is its entrance.</summary>
    public override void SpawnAction() { }

    public override bool Damage(DamageData data, bool isForce)
    {
        double before = StatModule.Parameter.Hp;
        bool isKilledNow = base.Damage(data, isForce);
        // Health is compared around the base call, so a hit that takes nothing off causes no sway.
        // The |= keeps an earlier hit when a later one before the next Update does no harm.
        _hitted |= StatModule.Parameter.Hp < before;
        return isKilledNow;
    }

    public override void KillUnit(DamageData? data)
    {
        fsmModule?.ChangeState(eUnitState.DEATH);
        SoundManager.StopEnemySFX();
        SoundManager.PlaySFX(SFX.sfx_common_drop_heavy_2);
        // Only the timer depends on the flag; the kill is counted and reported either way.
        if (isControlBattleEnvironment) InGameManager.Battle?.StageData?.GetTimer()?.Stop();
        PDManager.Data.AlwaysSave.AddEnemyKillCount();
        StartEnd(null, eSpeechBubbleSpeakerType.NORMAL);
        InGameManager.Battle?.OnKillEnemy();
    }

    public void SpawnGourndFx(float size)
    {
        SkillFx.Show(ePoolFXType.FX_Mandrill_NormalAttack_Boom, SeenPosition, EffectTime).ScaleBy(size);
        SoundManager.PlaySFX(SFX.sfx_common_explosion_1);
    }

    /// <summary>
    /// Several hits between two updates give one sway. The flag is cleared even after death, but
    /// then no motion plays, so the death motion is not replaced.
    /// </summary>
    public void CheckHitAnim()
    {
        if (!_hitted) return;
        _hitted = false;
        if (!Death) Anim!.PlayerCustomAnim(Dice.Looks.Next(2) == 0 ? "Hit1" : "Hit2", false, 1);
    }

    protected override void Update()
    {
        base.Update();
        CheckHitAnim();
    }

    void ShowBossSequence()
    {
        // 20 + 40 = 60. The body falls from 60 to 20 and then from 20 to 0, .4 s each, so it lands
        // at .8 s; with the pause of .2 s that fills the lock of one second.
        const float top = BOSS_APPEAR_POS_Y + BOSS_APPEAR_POS_Y_PRE;
        Body.SetActive(false);
        BossSequencePending = true;
        LockUnit(LockSeconds);
        Body.Position = new Vector3(0, top, 0);
        Tweens.Sequence()
            .Call(Appear)
            .Append(Drop(top, BOSS_APPEAR_POS_Y))
            .Append(Drop(BOSS_APPEAR_POS_Y, 0))
            .Call(Land)
            .Pause(.2f)
            .Call(WatchBoth)
            .Tween.Replaces(AppearTween).OnDone(() => BossSequencePending = false);
    }

    void Appear()
    {
        WatchBoss();
        Body.SetActive(true);
    }

    /// <summary>
    /// InCubic starts slowly and speeds up, so the second fall starts slowly again. The body is
    /// passed as an argument because the static lambda cannot capture it.
    /// </summary>
    Tween Drop(float from, float to) =>
        Tweens.Number(Body, from, to, DropSeconds, static (body, height) => body.Position = new Vector3(0, height, 0)).Ease(Ease.InCubic);

    /// <summary>
    /// The escort dies at the moment of impact, not when the drop begins.
    /// </summary>
    void Land()
    {
        BattleFeelEffect.Land(Body, AppearTween);
        KillAllEnemy();
        SpawnGourndFx(ImpactSize);
    }

    void WatchBoth()
    {
        WatchHero();
        CameraManager.Follower.AddTarget(trUnit);
    }
}
