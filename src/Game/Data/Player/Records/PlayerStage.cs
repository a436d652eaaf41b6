/*
 * Tracks the current, best and highest cleared stage and whether the daily stage reward is taken.
 * A victory or defeat moves CurStage by one, between 1 and the last stage of the theme, raises
 * OnStageChanged and requests a save; BestStage follows only upwards. On a day change
 * ResetDailyStageReward fixes DailyStage at the best stage reached, and ClaimDailyStageReward
 * marks the reward as claimed.
 */
using JetBrains.Annotations;
using Newtonsoft.Json;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Dream;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Progression;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The main stage progress and the daily stage reward.</summary>
public sealed partial class PlayerStage : IPlayerDataBase
{
    [JsonIgnore] public Callbacks OnStageChanged { get; } = new();

    public void CheckData()
    {
        if (BestStage == 0) BestStage = 1;
        if (CurStage == 0) CurStage = 1;
        // On the first login day DailyStage is 0 with the reward state set, so only 0 without that
        // state counts as missing. BestStage must be filled in first, since it is copied here.
        if (DailyStage == 0 && !IsDailyStageRewardState) DailyStage = BestStage;
        if (HighestClearStage == 0) HighestClearStage = BestStage;
    }

    /// <summary>Advances after a victory. The last stage repeats.</summary>
    public void IncreaseCurStage()
    {
        CurStage++;
        // Must run before the comparison, or BestStage would pass the end. With a last stage of
        // 100, 100 becomes 101 and then 100 again, so no new best is recorded, yet the steps below
        // still report the clear.
        StopAtTheEnd();
        if (CurStage > BestStage)
        {
            BestStage = CurStage;
            _ = GuildSystem.UpdateMemberMetadataAsync(true);
        }
        OnStageChanged.Raise();
        ContentUnlockSystem.CheckCondition(true);
        MissionConditionSystem.ReportMission(eMissionType.STAGE_CLEAR, 1);
        PDManager.RequestSave(eUserData.Stage);
    }

    /// <summary>Steps back after a defeat.</summary>
    public void DecreaseCurStage()
    {
        CurStage = Math.Max(1, CurStage - 1);
        OnStageChanged.Raise();
        PDManager.RequestSave(eUserData.Stage);
    }

    /// <summary>Records a first clear.</summary>
    public void InitHighestClearStage(int stageOrder)
    {
        if (HighestClearStage > stageOrder) return;
        HighestClearStage = stageOrder;
        PDManager.RequestSave(eUserData.Stage);
    }

    /// <summary>Called by the day change, which also saves. There is no reward on the first login day.</summary>
    public void ResetDailyStageReward()
    {
        // Both sides are whole days, so a first login at 23:59 stops being the first day at
        // midnight.
        bool isFirstDay = PDManager.Data.Profile.FirstLoginTimeSecond / 86_400 == TimeManager.NowDays;
        DailyStage = isFirstDay ? 0 : BestStage;
        IsDailyStageRewardState = isFirstDay;
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.DAILY_STAGE_REWARD);
    }

    /// <summary>Call after the server has granted the reward.</summary>
    public void ClaimDailyStageReward()
    {
        IsDailyStageRewardState = true;
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.DAILY_STAGE_REWARD);
        _ = PDManager.SaveImmediately(eUserData.Stage);
    }

    public bool CheckIsBestStage() => CurStage >= BestStage;

    /// <summary>The stage's position on the progress bar, from 1.</summary>
    public int GetStageStep() => (CurStage - 1) % SpecCall.StagesOfStep + 1;

    [PublicAPI]
    public int GetChapterMaxStage(int chapter) => LastStage(eStageType.NORMAL, chapter);

    /// <summary>
    /// Max throws for a chapter without a stage of this type.
    /// </summary>
    static int LastStage(eStageType type, int chapter) =>
        SpecCall.GetStageByType(type).Where(stage => stage.chapter_order == chapter).Max(static stage => stage.stage_order);

    void StopAtTheEnd()
    {
        bool isDream = PDManager.Theme == eGameTheme.DREAM;
        int last = isDream ? LastStage(DreamSystem.GetStageType(), DreamSystem.EnabledMaxChapter) : SpecCall.GetMaxStage(eStageType.NORMAL).stage_order;
        if (CurStage <= last) return;
        CurStage = last;
        if (isDream) PopupManager.ShowToast("Dream_End".Localize());
    }
}
