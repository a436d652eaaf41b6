using Thornvale.Game.Analytics;
using Thornvale.Game.Net;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Events;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Ui.Rewards;

namespace Thornvale.Game.Systems.Passes;

/// <summary>Connects the season pass record with the event schedule, the resets, its missions and its gift boxes.</summary>
public static class SeasonPassSystem
{
    const int ExpForTopLevel = 99999;

    static PlayerSeasonPass Pass => PDManager.Data.SeasonPass;
    static bool IsOpen => EventScheduleSystem.HasOpenedEvent(eGameEventType.SEASON_PASS);

    public static void Init()
    {
        if (PDManager.Theme != eGameTheme.NORMAL) return;
        Pass.Init();
        EventScheduleSystem.OnEventStart.Add(InitSeasonPass);
        EventScheduleSystem.OnEventEnd.Add(InitSeasonPass);
    }

    public static void Clear()
    {
        EventScheduleSystem.OnEventStart.Remove(InitSeasonPass);
        EventScheduleSystem.OnEventEnd.Remove(InitSeasonPass);
    }

    public static void InitSeasonPass(eGameEventType type)
    {
        if (type != eGameEventType.SEASON_PASS) return;
        Pass.Init();
        RedrawPopup();
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.PASS_SEASON);
    }

    public static void AddPoint(int point)
    {
        if (IsOpen) Pass.AddExp(point);
    }

    /// <summary>A mission's reward count is experience for the pass.</summary>
    public static async GameTask ClaimMission(QuestData quest)
    {
        if (await QuestSystem.RewardQuestNormal(quest, false)) AddPoint((int)quest.Spec!.normal_reward_count);
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.PASS_SEASON | eRedDotFlag.QUEST);
    }

    public static void SetMaxLevel() => AddPoint(ExpForTopLevel);

    public static void ResetDailyQuest()
    {
        // A season begins at midnight, and the day change may come before the schedule's next tick.
        if (EventScheduleSystem.isInitialized) EventScheduleSystem.CheckEvent();
        if (IsOpen) ResetQuests(eQuestCategory.SEASON_PASS_DAILY);
    }

    public static void ResetSeasonQuest() => ResetQuests(eQuestCategory.SEASON_PASS_SEASON);

    /// <summary>Exchanges gift points for one box, whose contents the server draws.</summary>
    public static async GameTask SeasonPassGiftReward()
    {
        if (!IsOpen) return;
        if (await NetworkManager.RequestSummonBoxBySeasonPass(Pass.CurrSeasonSpec!.id) is (true, { } items))
        {
            List<RewardData> rewards = [];
            foreach (var item in items) ItemSystem.AddServerReward(item.ItemId, item.ItemCount, "season_pass", "season_pass_gift", rewards);
            Pass.UseGiftPoint();
            LogManager.SEASON_PASS_GIFT_HISTORY(Pass.TargetSeason, Pass.SeasonPassGiftCount);
            PopupManager.Show<PopupReward>()?.SetNormalCellData(rewards);
        }
        _ = PDManager.SaveImmediately(eUserData.SeasonPass, eUserData.Currency);
    }

    public static void RedrawPopup()
    {
        if (PopupManager.IsOpened(ePopupType.SEASON_PASS)) PopupManager.CheckAndGetPopUp(ePopupType.SEASON_PASS)?.UpdateData();
    }

    static void ResetQuests(eQuestCategory category)
    {
        var quests = PDManager.Data.Quest;
        quests.Reset(category);
        // Finished quests had left the list of those that count progress.
        quests.UpdateOpenedQuest();
        PDManager.RequestSave(eUserData.Quest, eUserData.SeasonPass);
        RedrawPopup();
    }
}
