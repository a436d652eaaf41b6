/*
 * Runs Pan's entrance and death. Init places the boss five units along X from the hero and starts
 * a tweened sequence, in which the body stays hidden until the gate has opened. KillUnit sets the
 * battle to READY, pays the reward, starts the closing speech and reports the kill. The two
 * projectile spots made in Created are read by the normal attack, which alternates from the left
 * one to the right.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>The orb dungeon's boss. It appears in front of the hero. Its death only pauses the battle; the controller ends it.</summary>
public sealed class BossPan : Boss
{
    const string LeftSpot = "left", RightSpot = "right";
    const string StartLines = "R_OrbDungeon_Pan_Dialogue_Start_", DeathLines = "R_OrbDungeon_Pan_Dialogue_Death_";
    const float Ahead = 5, LockTime = 3, GateTime = 2, GatePitch = .5f, StartleTime = 1.5f, TauntTime = 4;

    public SceneObject TrProjectileLeft { get; private set; } = null!;
    public SceneObject TrProjectileRight { get; private set; } = null!;
    public SceneObject TrFxBottom => trUnit;

    public override void Init()
    {
        base.Init();
        // Set after base.Init, so that this place wins over one chosen there. The hero must
        // already exist.
        Object.WorldPosition = InGameManager.Hero!.Position + new Vector3(Ahead, 0, 0);
        ShowBossSequence();
        InGameUI.BossBar?.SetThumbnail(eBossThumbnailType.PAN, "");
    }

    /// <summary>The entrance's gate replaces the usual spawn effect.</summary>
    public override void SpawnAction() { }

    public override void KillUnit(DamageData? data)
    {
        Fall();
        Anim!.PlayerCustomAnim(nameof(eAnimKey.Death), true, 1);
        InGameManager.Battle?.SetState(eBattleState.READY);
        Guard.Run(() => StageDrops.PayDungeonBoss(this, "dungeon_orb"));
        StartEnd(SpecCall.GetRandomLocalize(DeathLines), eSpeechBubbleSpeakerType.EVIL);
        InGameManager.Battle?.OnKillEnemy();
    }

    protected override void Created()
    {
        DeathFx = "";
        TrProjectileLeft = AddSpot(LeftSpot);
        TrProjectileRight = AddSpot(RightSpot);
    }

    void ShowBossSequence()
    {
        // Stays true until the sequence's OnDone clears it, after the camera has gone back to the
        // hero.
        BossSequencePending = true;
        Body.SetActive(false);
        // The lock is given 3 s, but the sequence's last step comes at 4 s, so the lock is the
        // first of the two to end.
        LockUnit(LockTime);
        Tweens.Sequence()
            .Call(WatchBoss)
            .CallAt(1, OpenGate)
            .CallAt(2, StepOut)
            .CallAt(3, () => CreateDialogue(SpecCall.GetRandomLocalize(StartLines), eSpeechBubbleSpeakerType.EVIL, TauntTime))
            .CallAt(4, WatchHero)
            .Tween.Id(AppearTween).OnDone(() => BossSequencePending = false);
    }

    /// <summary>
    /// Called at 1 s and shown for two seconds, so the gate is still there when the body appears at
    /// 2 s.
    /// </summary>
    void OpenGate()
    {
        SkillFx.Show(ePoolFXType.FX_PanAppear, Position, GateTime);
        SoundManager.PlaySFX(SFX.sfx_common_sweep, GatePitch);
    }

    void StepOut()
    {
        Body.SetActive(true);
        Anim!.SetFlip(true);
        SoundManager.PlaySFX(SFX.BOSS_PAN_VOX);
        Startle(InGameManager.Hero!, StartleTime);
    }
}
