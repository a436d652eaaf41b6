using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>
/// The base of the stage bosses: standard placement, entrance with a cut-in, kill and despawn. A subclass gives its keys and overrides
/// <see cref="AddEntrance"/>.
/// </summary>
public abstract class StageBoss : Boss
{
    protected const float SlamSize = 2.5f;

    /// <summary>The time scale of the slow motion before an entrance's impact.</summary>
    protected const float Suspense = .1f;

    const float Spread = 5;

    /// <summary>The boss's name in the text keys, thumbnails and cut-ins: "WHITE_OWL".</summary>
    protected abstract string Key { get; }

    /// <summary>The sound of its entrance.</summary>
    protected virtual SFX Cry => SFX.None;

    /// <summary>The boss's part of its dialogue's text keys.</summary>
    protected virtual string SpeechKey => Key;

    protected virtual eBossThumbnailType Thumbnail => ValueOfKey<eBossThumbnailType>();

    /// <summary>NONE for a boss without an entrance.</summary>
    protected virtual eBossCutSceneType CutScene => ValueOfKey<eBossCutSceneType>();

    /// <summary>Seconds for which the entrance locks all units, at least as long as the steps of <see cref="AddEntrance"/>.</summary>
    protected virtual float LockTime => 0;

    /// <summary>How far in front of the boss a slam's effect appears.</summary>
    protected virtual float SlamReach => 0;

    protected virtual ePoolFXType SlamFx => ePoolFXType.FX_Spirit_Ground;

    /// <summary>Whether its death calls the controller's <c>OnKillEnemy</c>.</summary>
    protected virtual bool ReportsKill => true;

    bool HasEntrance => isControlBattleEnvironment && CutScene != eBossCutSceneType.NONE;

    public override void Init()
    {
        base.Init();
        SetBossPosition();
        if (HasEntrance) StartEntrance(ShowBossSequence());
        InGameUI.BossBar?.SetThumbnail(Thumbnail, "");
    }

    public override void SpawnAction()
    {
        if (!HasEntrance) base.SpawnAction();
    }

    /// <summary>Places the boss at the centre of the living enemies, else near the hero.</summary>
    public virtual void SetBossPosition()
    {
        var others = UnitSpawner.ListAlivedEnemy;
        var place = Vector3.Zero;
        foreach (var unit in others) place += unit.Position;
        if (others.Count > 0) place /= others.Count;
        else place = InGameManager.Hero!.Position + new Vector3(Dice.Rules.Next(-Spread, Spread), 0, Dice.Rules.Next(-Spread, Spread));
        Object.WorldPosition = place with { Y = 0 };
    }

    public void SpawnGourndFx(float size)
    {
        SkillFx.Show(SlamFx, SeenPosition + Anim!.Mirrored(new Vector3(SlamReach, 0, 0)), EffectTime).Scale = new Vector3(size);
        SoundManager.PlaySFX(SFX.sfx_common_explosion_2);
    }

    public override void KillUnit(DamageData? data)
    {
        Fall();
        var battle = InGameManager.Battle;
        if (isControlBattleEnvironment && battle != null)
        {
            battle.SetState(eBattleState.END);
            battle.StageData?.GetTimer()?.Stop();
        }
        Guard.Run(StageDrops.PayBoss, this);
        MissionConditionSystem.ReportMission(eMissionType.KILL_BOSS, 1);
        PDManager.Data.AlwaysSave.AddEnemyKillCount();
        StartEnd(isControlBattleEnvironment ? Line("Death") : null, eSpeechBubbleSpeakerType.NORMAL);
        if (ReportsKill) battle?.OnKillEnemy();
    }

    /// <summary>Adds the entrance's steps, in game time. They start after the cut-in, with the body hidden.</summary>
    protected virtual void AddEntrance(Sequence steps) { }

    protected void Taunt()
    {
        UpdateDirection();
        CreateDialogue(Line("Start"), eSpeechBubbleSpeakerType.EVIL, SpeechTime);
        SoundManager.PlaySFX(Cry);
    }

    protected void Slam(eCameraVibrate strength)
    {
        CameraManager.VibrateCamera(strength);
        CameraManager.FlashEffect();
        SpawnGourndFx(SlamSize);
    }

    protected void ShakeBody() => BattleFeelEffect.ShakeBody(Body, AppearTween, new Vector3(BattleFeelEffect.Sway, BattleFeelEffect.Sway, 0));

    /// <summary>Both positions are local to the boss's root.</summary>
    protected Tween MoveBody(Vector3 from, Vector3 to, float seconds) =>
        Tweens.Vector(Body, from, to, seconds, static (body, place) => body.Position = place);

    T ValueOfKey<T>() where T : struct, Enum =>
        Enum.TryParse(Key, out T value) ? value : throw new InvalidOperationException($"{typeof(T).Name} lacks {Key}.");

    string Line(string moment) => SpecCall.GetRandomLocalize($"R_NormalWave_{SpeechKey}_Dialogue_{moment}_");

    IEnumerator<Pause> ShowBossSequence()
    {
        BossSequencePending = true;
        Body.SetActive(false);
        int stage = InGameManager.Battle?.StageData?.SpecStage?.id ?? 0;
        InGameUI.CutScene?.PlayBoss(stage, $"BossName_BOSS_{Key}".Localize(), $"BossSubName_BOSS_{Key}".Localize(), CutScene);
        _ = BossStop();
        yield return Pause.Frame;

        LockUnit(LockTime);
        SetCollider(false);
        var steps = Tweens.Sequence();
        AddEntrance(steps);
        steps.Tween.Replaces(AppearTween).OnDone(EndEntrance);
    }

    void EndEntrance()
    {
        WatchHero();
        Anim!.SetFlipLock(false);
        SetCollider(true);
        BossSequencePending = false;
    }
}
