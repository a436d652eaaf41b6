using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Modes;

/// <summary>The battle data of a <see cref="StageLoopController"/>: the player's current stage, its waves and kill count, and its clear.</summary>
public abstract class StageLoopData : BattleDataBase
{
    int _totalEnemyCount, _totalEnemyKillCount;

    protected static PlayerStage Progress => PDManager.Data.Stage;

    protected abstract eStageType StageType { get; }

    /// <summary>A clear advances the stage only while this theme is played.</summary>
    protected abstract eGameTheme Theme { get; }

    protected virtual float BossSeconds => SpecCall.Option(eOption.WAVE_BOSS_TIMEOUT) * .001f;

    /// <summary>The factor of the idle efficiency pack.</summary>
    protected static int PackFactor => PDManager.NormalThemeData.Purchase.HasValidRecord(eProductID.qvex_pack_idle_efficiency) ? 2 : 1;

    /// <summary>Loads the player's stage, from its first wave.</summary>
    public override void SetData()
    {
        SpecStage = SpecCall.GetStage(StageType, Progress.CurStage);
        ResetWave();
        SetTimeoutData(eTimeCheckType.SCALED);
        ResetCountData();
    }

    public void ResetCountData()
    {
        _totalEnemyKillCount = _totalEnemyCount = 0;
        foreach (var row in AllWaveSpawn) _totalEnemyCount += row.monster_count;
        OnKillCountChanged.Raise();
    }

    public override void ResetWave() => LoadWave(1);

    public override void AddWave() => LoadWave(Math.Clamp(Wave + 1, 1, Math.Max(1, GetMaxWave())));

    public override int GetMaxWave() => SpecStage!.MaxWaveCount;

    /// <summary>Only the boss wave has a time limit.</summary>
    public override void SetTimeoutData(eTimeCheckType timeCheckType) => StartTimer(HasBoss(CurWaveSpawn) ? BossSeconds : 0, timeCheckType);

    public override void AddKillCount()
    {
        _totalEnemyKillCount = Math.Min(_totalEnemyCount, _totalEnemyKillCount + 1);
        PowerSaveSystem.OnCounterChanged(ePowerSaveCounterType.KILL, 1);
        OnKillCountChanged.Raise();
    }

    public override int GetTotalEnemyCount() => _totalEnemyCount;

    public override int GetTotalEnemyKillCount() => _totalEnemyKillCount;

    public override async GameTask ClearStage(Action? onComplete)
    {
        timer?.Stop();
        var cleared = SpecStage!;
        bool isFirst = cleared.stage_order == Progress.HighestClearStage + 1;
        Progress.InitHighestClearStage(cleared.stage_order);
        // Not after the server's answer: whoever leaves before it comes would have to win this stage again.
        AdvanceFrom(cleared.stage_order);
        OnAdvanced();
        int next = Progress.CurStage;
        if (isFirst)
        {
            if (cleared.reward_group_id != 0) await TryReward(cleared);
            LogManager.STAGE_END(cleared.stage_order, "pass", "clear", "default");
        }
        if (PDManager.Theme != Theme) return;

        bool isBoss = cleared.stage_sub_type == eStageSubType.BOSS;
        PopupManager.TryShowIslandAlarm(
            (isBoss ? "PopupIslandAlarm_BossClear" : "PopupIslandAlarm_StageClear").Localize(Utils.GetStageText(cleared)),
            isBoss ? eIslandAlarmType.BOSS_CLEAR : eIslandAlarmType.STAGE_CLEAR);
        // While the server answered, the player may have left the mode or chosen another stage.
        if (!isValid || Progress.CurStage != next) return;
        SetData();
        onComplete?.Invoke();
    }

    /// <summary>Grants the rewards of a first clear.</summary>
    protected abstract GameTask RewardStage(SpecStage stage);

    protected virtual void OnAdvanced() { }

    protected static long WithGoldBonus(long count) => (long)((1 + HeroEffectSystem.ValueRate(eHeroEffect.GOLD_GAIN_RATE_UP)) * count);

    /// <summary>A player who leaves a won battle may have chosen another stage, and keeps that choice.</summary>
    static void AdvanceFrom(int won)
    {
        int chosen = Progress.CurStage;
        Progress.CurStage = won;
        Progress.IncreaseCurStage();
        if (chosen != won) Progress.CurStage = chosen;
    }

    async GameTask TryReward(SpecStage stage)
    {
        try
        {
            await RewardStage(stage);
            // With the currencies, because gold queues no save of its own.
            _ = PDManager.SaveImmediately(eUserData.Stage, eUserData.Currency);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Error($"Granting the reward of {stage} failed", error);
            LogManager.STAGE_CLEAR_CRASH(stage.stage_order, error.Message);
        }
    }
}
