using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Net;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.FoxGrade;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Modes;

/// <summary>The stage at which the player is: its waves, the time limit of its boss, and what a first victory brings.</summary>
public sealed class BattleStageData : BattleDataBase
{
    const string At = "stage", Detail = "stage_clear";

    int _totalEnemyCount, _totalEnemyKillCount;

    public BattleStageData() => SetData();

    static PlayerStage Progress => PDManager.Data.Stage;

    /// <summary>Takes the player's stage, from its first wave.</summary>
    public override void SetData()
    {
        SpecStage = SpecCall.GetStage(eStageType.NORMAL, Progress.CurStage);
        ResetWave();
        SetTimeoutData(eTimeCheckType.SCALED);
        _totalEnemyKillCount = _totalEnemyCount = 0;
        foreach (var row in AllWaveSpawn) _totalEnemyCount += row.monster_count;
        OnKillCountChanged.Raise();
    }

    public override void ResetWave() => LoadWave(1);
    public override void AddWave() => LoadWave(Math.Clamp(Wave + 1, 1, Math.Max(1, GetMaxWave())));
    public override int GetMaxWave() => SpecStage!.MaxWaveCount;

    /// <summary>Only the boss's wave has a limit.</summary>
    public override void SetTimeoutData(eTimeCheckType timeCheckType)
    {
        float more = (float)FoxGradeSystem.GetValue(eFoxGradeEffect.BOSS_LIMIT_TIME);
        StartTimer(HasBoss(CurWaveSpawn) ? SpecCall.Option(eOption.WAVE_BOSS_TIMEOUT) * .001f + more : 0, timeCheckType);
    }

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
        var cleared = SpecStage;
        bool isFirst = Progress.CurStage == Progress.HighestClearStage + 1;
        if (Progress.CurStage >= Progress.HighestClearStage) Progress.InitHighestClearStage(Progress.CurStage);
        if (isFirst)
        {
            if (cleared is { reward_group_id: not 0 }) await Reward(cleared);
            if (cleared is not null) LogManager.STAGE_END(cleared.stage_order, "pass", "clear", "default");
        }
        if (InGameManager.Theme != eGameTheme.NORMAL) return;

        if (cleared is not null)
        {
            bool isBoss = cleared.stage_sub_type == eStageSubType.BOSS;
            PopupManager.TryShowIslandAlarm(
                (isBoss ? "PopupIslandAlarm_BossClear" : "PopupIslandAlarm_StageClear").Localize(StageBattleController.NameOf(cleared)),
                isBoss ? eIslandAlarmType.BOSS_CLEAR : eIslandAlarmType.STAGE_CLEAR);
        }
        // The player may have gone somewhere else while the server was thinking.
        if (!isValid) return;
        Progress.IncreaseCurStage();
        PDManager.RequestSave(eUserData.Stage);
        SetData();
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.PASS_STAGE);
        onComplete?.Invoke();
    }

    /// <summary>The server grants what it keeps itself; the rest is given here.</summary>
    static async GameTask Reward(SpecStage stage)
    {
        try
        {
            await NetworkManager.RequestClearStage(stage.id);
            foreach (var reward in SpecCall.GetStageReward(stage.reward_group_id))
            {
                if (SpecCall.GetItemById(reward.item_id) is not { } item) continue;
                if (Utils.CheckHardCurrency(item.id)) NoteHardCurrency(item.id, reward.item_count);
                else ItemSystem.AddItem(item.id, AmountOf(item.id, reward.item_count), At, Detail);
                DroppedItemController.CreateDroppedItem(eDroppedItemType.INGAME, item, reward.item_count, InGameManager.Hero!.Position);
            }
            _ = PDManager.SaveImmediately(eUserData.Stage);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Error($"The reward of {stage}", error);
            LogManager.STAGE_CLEAR_CRASH(stage.stage_order, error.Message);
        }
    }

    static void NoteHardCurrency(int id, long count)
    {
        LogManager.HARD_CURRENCY_EARNED((eCurrencyType)id, count, At, Detail);
        if ((eCurrencyType)id != eCurrencyType.GEM) return;
        PDManager.Data.Profile.TotalStageEarnedGem += count;
        PDManager.Data.Profile.TotalStageEarnedGemForSession += count;
        PowerSaveSystem.OnCounterChanged(ePowerSaveCounterType.GEM, count);
    }

    static long AmountOf(int id, long count)
    {
        int pack = PDManager.Data.Purchase.HasValidRecord(eProductID.qvex_pack_idle_efficiency) ? 2 : 1;
        if ((eCurrencyType)id == eCurrencyType.GOLD)
        {
            count = (long)((1 + HeroEffectSystem.ValueRate(eHeroEffect.GOLD_GAIN_RATE_UP)) * count) * pack;
            PowerSaveSystem.OnCounterChanged(ePowerSaveCounterType.GOLD, count);
        }
        else if (Enemy.DoubledCounter((eCurrencyType)id) is { } counter)
        {
            count *= pack;
            PowerSaveSystem.OnCounterChanged(counter, count);
        }
        return count;
    }
}
