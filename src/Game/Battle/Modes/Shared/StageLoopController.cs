using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Modes;

/// <summary>
/// The base of modes that climb an endless line of stages: the hero walks in, fights the waves and the boss, and walks on to the next
/// stage. After a failure he repeats a stage until the player sends him on. A subclass sets its battle data in <c>Init</c> and brings
/// the boss.
/// </summary>
public abstract partial class StageLoopController : BattleController
{
    /// <summary>The walk from one stage to the next, in world units.</summary>
    public static readonly float STAGE_MOVE_X_DIST = 40;

    /// <summary>Beyond this x the battle restarts at the origin, because floats lose precision.</summary>
    public static readonly float STAGE_MOVE_X_MAX_THRES = 50000;

    /// <summary>The next normal wave starts when no more than this many enemies are left.</summary>
    const int FewLeft = 3;

    const float SpawnInterval = .05f, EntryX = -20;
    const int CollectEvery = 5, CleanUpAfter = 30;

    float _stageMoveGoalPosX;
    int _garbageCollectingCount;

    /// <summary>A boss makes its entrance.</summary>
    public bool IsBringingBoss => State == eBattleState.READY && BattleDataBase.HasBoss(Data.CurWaveSpawn);

    protected static PlayerStage Progress => PDManager.Data.Stage;

    /// <summary>UP fights the boss and moves on; LOOP repeats the stage's normal waves.</summary>
    protected abstract eStageClimbType ClimbType { get; set; }

    /// <summary>Once this stage is cleared it loops, whatever the climb type.</summary>
    protected abstract int LastStageOrder { get; }

    protected virtual BGM BossMusic => BGM.bgm_boss;

    protected IReadOnlyList<SpecSpawn> BossRows => [.. Data.CurWaveSpawn.Where(static row => row.IsBoss)];

    BattleDataBase Data => StageData!;
    bool IsLastWave => Data.Wave == Data.GetMaxWave();
    bool IsBossNext => BattleDataBase.HasBoss(Data.NextWaveSpawn);

    /// <summary>In any other state a sequence already decides what comes next.</summary>
    bool IsInNormalWave => State == eBattleState.BATTLE && !BattleDataBase.HasBoss(Data.CurWaveSpawn);

    public override void Init()
    {
        _garbageCollectingCount = 0;
        SelectFirstWeapon();
        base.Init();
        _ = MoveStageIn();
    }

    public override void DespawnEnemy(UnitBase enemy)
    {
        var type = enemy.UnitType;
        base.DespawnEnemy(enemy);
        if (type != eUnitType.BOSS || UnitSpawner.Boss is not null)
        {
            // A boss wave starts, and a stage ends, only on an empty field.
            int mayBeLeft = IsLastWave || IsBossNext ? 0 : FewLeft;
            if (UnitSpawner.ListSpawnedUnit.Count > mayBeLeft || UnitSpawner.IsProgressing) return;
        }
        if (IsWaveOpen) DoNextBattleAction();
    }

    public override void DoNextBattleAction()
    {
        base.DoNextBattleAction();
        bool isAtTheEnd = Data.SpecStage?.stage_order == Progress.HighestClearStage && Progress.HighestClearStage >= LastStageOrder;
        if (ClimbType == eStageClimbType.LOOP || isAtTheEnd)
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

    /// <summary>Skips the rest of the stage.</summary>
    public void ForceGoNextStage()
    {
        if (!IsInNormalWave) return;
        CloseWave();
        SetState(eBattleState.END);
        _ = Data.ClearStage(() => _ = GotoNextStage());
    }

    /// <summary>Skips to the boss wave. Enemies on the field stay.</summary>
    public void ForceGoBossWave()
    {
        if (!IsInNormalWave) return;
        CloseWave();
        while (!IsLastWave && !BattleDataBase.HasBoss(Data.CurWaveSpawn)) Data.AddWave();
        _ = TryEnemySpawn();
    }

    public override void TimerOut() => hero.ForceKill();

    /// <summary>A beaten boss lies there for some seconds before the stage ends. Leaving it meanwhile is a victory too.</summary>
    public override void Escape()
    {
        bool isWon = State == eBattleState.END && IsWaveOpen && BattleDataBase.HasBoss(Data.CurWaveSpawn);
        base.Escape();
        if (isWon) _ = Data.ClearStage(null);
    }

    public override void PayKill(Enemy enemy, bool isByHeroSide)
    {
        if (!isByHeroSide) return;
        StageDrops.PayEnemy(enemy);
        GiveExperience(enemy.Position);
        MissionConditionSystem.ReportMission(eMissionType.KILL_MONSTER, 1);
    }

    public override async GameTask Fail()
    {
        CloseWave();
        var token = NewToken(CTS_PROGRESS);
        SetState(eBattleState.END);
        var timer = Data.GetTimer();
        timer?.Stop();
        PopupManager.TryShowIslandAlarm("PopupIslandAlarm_StageFail".Localize(Utils.GetStageText(Data.SpecStage)), eIslandAlarmType.STAGE_FAIL);
        AutoSpeechSystem.CreateDialogue(SpecCall.GetRandomLocalize("R_NormalWave_Hero_Die_"), 1.5f, eSpeechBubbleOrderLevel.TWO, false,
            eSpeechBubbleType.NORMAL);
        bool isBossWave = BattleDataBase.HasBoss(Data.CurWaveSpawn);
        if (Progress.CheckIsBestStage()) ReportFailure(isBossWave, timer is { Done: true });

        await Wait.Seconds(2, token);
        LobbyUI.FadeInOutPanel.FadeOutIn(() =>
        {
            if (this == null) return;
            ClimbType = eStageClimbType.LOOP;
            if (!isBossWave) Progress.DecreaseCurStage();
            OnRestartAfterFailure(isBossWave);
            Restart();
        });
    }

    /// <summary>Runs between stages, where a pause is not noticed.</summary>
    public void CheckGarbageCollecting()
    {
        bool isFull = _garbageCollectingCount > CleanUpAfter;
        if (isFull || _garbageCollectingCount != 0 && _garbageCollectingCount % CollectEvery == 0) Utils.CleanUpMemory();
        if (isFull) _garbageCollectingCount = 0;
        _garbageCollectingCount++;
    }

    /// <summary>
    /// Spawns the boss and waits until its entrance is over. The hero is healed and the timer paused before; the HUD, which this step
    /// hides, returns after it.
    /// </summary>
    protected abstract GameTask BringBoss(CancellationToken token);

    /// <summary>The hero has reached the first stage after <c>Init</c>.</summary>
    protected virtual void OnWalkedIn() { }

    /// <param name="from">Where the enemy fell.</param>
    protected virtual void GiveExperience(Vector3 from) { }

    /// <summary>Called in the middle of the fade, before <c>Init</c> runs again.</summary>
    protected virtual void OnRestartAfterFailure(bool wasBossWave) { }

    async GameTask MoveStageIn()
    {
        this.CancelTask(CTS_SPAWN);
        var token = NewToken(CTS_PROGRESS);
        SetState(eBattleState.READY);
        Data.GetTimer()?.Pause();
        StartWalkIn(EntryX);
        await Wait.Until(static () => hero.Position.X > 0, token);

        OnWalkedIn();
        EndWalkIn();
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
        if (!token.IsCancellationRequested) OpenWave();
    }

    void Begin()
    {
        _ = TryEnemySpawn();
        if (Progress.CheckIsBestStage()) LogManager.STAGE_START(Utils.GetStageText(Data.SpecStage));
    }

    void Restart()
    {
        // Called in the middle of a fade; the player may have left the mode meanwhile.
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
