using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Tutorial;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Modes;

/// <summary>
/// The endless road: the hero walks in, wave follows wave, the last one brings the boss, and behind him lies the next stage. Where he falls
/// he goes one stage back and fights on there until the player sends him up again.
/// </summary>
public sealed partial class StageBattleController : BattleController
{
    public static readonly int STAGE_STEP_MAX = 5;

    /// <summary>From one stage to the next, in world units.</summary>
    public static readonly float STAGE_MOVE_X_DIST = 40;

    /// <summary>Beyond it the world begins anew: floats get coarse there.</summary>
    public static readonly float STAGE_MOVE_X_MAX_THRES = 50000;

    /// <summary>So few may be left when the next wave comes.</summary>
    const int FewLeft = 3;

    const float SpawnInterval = .05f, EntryX = -20;
    const int CollectEvery = 5, CleanUpAfter = 30;

    float _stageMoveGoalPosX;
    int _garbageCollectingCount;

    /// <summary>One wave leads on once. Enemies whose end is seen late don't start another one.</summary>
    bool isWaveOpen;

    static StageBattleController() => StaticState.ResetBy(static () => StageClimbType = eStageClimbType.UP);

    /// <summary>UP leads past the boss to the next stage, LOOP fights the same waves again without him.</summary>
    public static eStageClimbType StageClimbType { get; set; }

    /// <summary>"2-14"</summary>
    public static string NameOf(SpecStage? stage) =>
        stage is null ? "" : $"{stage.chapter_order}-{Utils.GetStageForDisplay(stage.stage_order)}";

    static PlayerStage Progress => PDManager.Data.Stage;

    BattleDataBase Data => StageData!;
    bool IsLastWave => Data.Wave == Data.GetMaxWave();
    bool IsBossNext => BattleDataBase.HasBoss(Data.NextWaveSpawn);

    /// <summary>At any other moment the stage is on its way somewhere already.</summary>
    bool IsInNormalWave => State == eBattleState.BATTLE && !BattleDataBase.HasBoss(Data.CurWaveSpawn);

    public override void Init()
    {
        PDManager.DeleteDreamData(InGameManager.IsNeedResetSystem);
        InGameManager.IsNeedResetSystem = false;
        StageData = new BattleStageData();
        _garbageCollectingCount = 0;
        isWaveOpen = false;
        if (Progress.IsStageSelectState) StageClimbType = eStageClimbType.LOOP;

        var weapons = PDManager.Data.Weapon;
        weapons.SetSelectedIdx(weapons.EquippedItem(0) is not null ? 0 : weapons.EquippedItem(1) is not null ? 1 : 2);
        base.Init();
        _ = MoveStageIn();

        TutorialManager.CheckTutorial();
        HeroEffectSystem.UpdateEquippedGuardian();
        ProductUnlockSystem.CheckKey(eProductUnlockKey.CARD_STONE_SORRY_1, false);
        ProductUnlockSystem.CheckKey(eProductUnlockKey.CARD_STONE_SORRY_2, false);
    }

    public override void DespawnEnemy(UnitBase enemy)
    {
        var type = enemy.UnitType;
        base.DespawnEnemy(enemy);
        if (type != eUnitType.BOSS)
        {
            // The boss has the field for himself.
            int mayBeLeft = IsLastWave || IsBossNext ? 0 : FewLeft;
            if (UnitSpawner.ListSpawnedUnit.Count > mayBeLeft || UnitSpawner.IsProgressing) return;
        }
        if (isWaveOpen) DoNextBattleAction();
    }

    public override void DoNextBattleAction()
    {
        isWaveOpen = false;
        base.DoNextBattleAction();
        int last = SpecCall.GetMaxStage(eStageType.NORMAL).stage_order;
        bool isAtTheEnd = Data.SpecStage?.stage_order == Progress.HighestClearStage && Progress.HighestClearStage >= last;
        if (StageClimbType == eStageClimbType.LOOP || isAtTheEnd)
        {
            if (!IsLastWave && !IsBossNext)
            {
                Data.AddWave();
                _ = TryEnemySpawn();
                return;
            }
            Data.SetData();
            Progress.OnStageChanged.Raise();
            HealHero();
            _ = TryEnemySpawn();
            PDManager.RequestSave(eUserData.Stage);
        }
        else if (!IsLastWave)
        {
            Data.AddWave();
            _ = TryEnemySpawn();
            return;
        }
        else
        {
            SetState(eBattleState.END);
            _ = Data.ClearStage(() => _ = GotoNextStage());
        }
        CheckGarbageCollecting();
    }

    /// <summary>The player wants to go on without a fight.</summary>
    public void ForceGoNextStage()
    {
        if (!IsInNormalWave) return;
        CloseWave();
        SetState(eBattleState.END);
        _ = Data.ClearStage(() => _ = GotoNextStage());
    }

    /// <summary>The player calls the boss. Who is in the field stays.</summary>
    public void ForceGoBossWave()
    {
        if (!IsInNormalWave) return;
        CloseWave();
        while (!IsLastWave && !BattleDataBase.HasBoss(Data.CurWaveSpawn)) Data.AddWave();
        _ = TryEnemySpawn();
    }

    /// <summary>The boss was too strong for the time.</summary>
    public override void TimerOut() => hero.ForceKill();

    public override async GameTask Fail()
    {
        CloseWave();
        var token = NewToken(CTS_PROGRESS);
        SetState(eBattleState.END);
        var timer = Data.GetTimer();
        timer?.Stop();
        PopupManager.TryShowIslandAlarm("PopupIslandAlarm_StageFail".Localize(NameOf(Data.SpecStage)), eIslandAlarmType.STAGE_FAIL);
        AutoSpeechSystem.CreateDialogue(SpecCall.GetRandomLocalize("R_NormalWave_Hero_Die_"), 1.5f, eSpeechBubbleOrderLevel.TWO, false,
            eSpeechBubbleType.NORMAL);
        bool isBossWave = BattleDataBase.HasBoss(Data.CurWaveSpawn);
        if (Progress.CheckIsBestStage()) ReportFailure(isBossWave, timer is { Done: true });

        await Wait.Seconds(2, token);
        LobbyUI.FadeInOutPanel.FadeOutIn(() =>
        {
            if (this == null) return;
            StageClimbType = eStageClimbType.LOOP;
            if (!isBossWave) Progress.DecreaseCurStage();
            if (!Progress.IsStageSelectState)
                _ = TutorialManager.ReserveTutorial(isBossWave ? eTutorialType.FIRST_BOSS_DEATH : eTutorialType.FIRST_NORMAL_DEATH, false);
            Restart();
        });
    }

    /// <summary>Between two stages nobody minds a pause.</summary>
    public void CheckGarbageCollecting()
    {
        if (_garbageCollectingCount > CleanUpAfter)
        {
            Utils.CleanUpMemory();
            _garbageCollectingCount = 0;
        }
        else if (_garbageCollectingCount != 0 && _garbageCollectingCount % CollectEvery == 0)
            GC.Collect(0, GCCollectionMode.Optimized, blocking: false);
        _garbageCollectingCount++;
    }

    async GameTask MoveStageIn()
    {
        this.CancelTask(CTS_SPAWN);
        var token = NewToken(CTS_PROGRESS);
        SetState(eBattleState.READY);
        Data.GetTimer()?.Pause();
        CameraManager.SetSmooth(eCameraSmooth.HARD);
        hero.SetStageIn(EntryX);
        CameraManager.Follower.SetForceFollow();
        await Wait.Until(static () => hero.Position.X > 0, token);

        CameraManager.SetSmooth(eCameraSmooth.ORIGIN);
        hero.fsmModule!.ChangeState(eUnitState.IDLE);
        await Wait.Seconds(.3, token);
        Data.GetTimer()?.Resume();
        Begin();
    }

    async GameTask TryEnemySpawn()
    {
        var token = NewToken(CTS_SPAWN);
        if (BattleDataBase.HasBoss(Data.CurWaveSpawn))
        {
            await SummonBoss();
            return;
        }
        SetState(eBattleState.BATTLE);
        await UnitSpawner.SpawnEnemy(token, Data.CurWaveSpawn, eUnitSpawnPosType.RANDOM, SpawnInterval);
        if (!token.IsCancellationRequested) isWaveOpen = true;
    }

    /// <summary>Nobody more comes, and who falls now leads nowhere.</summary>
    void CloseWave()
    {
        isWaveOpen = false;
        this.CancelTask(CTS_SPAWN);
    }

    void Begin()
    {
        _ = TryEnemySpawn();
        if (Progress.CheckIsBestStage()) LogManager.STAGE_START(NameOf(Data.SpecStage));
    }

    /// <summary>Everything as it was before the first wave.</summary>
    void Restart()
    {
        // It is called from the dark of a fade, and the player may have left meanwhile.
        if (this == null) return;
        Init();
        InGameUI.SetInGameMode();
        LobbyUI.SetInGameMode();
    }

    void ReportFailure(bool isBossWave, bool isTimeOver)
    {
        string state = UnitSpawner.ListSpawnedUnit.Count.ToString();
        if (isBossWave)
        {
            var boss = UnitSpawner.ListAlivedEnemy.Find(static unit => unit.UnitType == eUnitType.BOSS)?.StatModule.Parameter;
            state = boss is null ? "" : (boss.Hp / boss.MaxHp).ToString("N2");
        }
        LogManager.STAGE_END(Data.SpecStage!.stage_order, "fail", isBossWave && isTimeOver ? "timeout" : "die", state);
    }

    static void HealHero() => hero.Heal(hero.StatModule.Parameter.MaxHp);
}
