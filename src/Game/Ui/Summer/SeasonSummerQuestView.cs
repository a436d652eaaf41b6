/*
 * Lists the summer event quests in pooled cells, counts down to the daily reset and offers one
 * button that claims them all at once. Init draws once and then follows the clock: the quarter
 * tick refreshes only the countdown and the quick button, while a new day also rebuilds the cells.
 * A single claim goes from a cell to QuestSystem, a claim of all from the view to
 * SummerEventSystem, and both then request the same red dots.
 */
using JetBrains.Annotations;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Events;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.Quests;

namespace Thornvale.Game.Ui.Summer;

/// <summary>The summer event's quests, which the daily reset renews.</summary>
public sealed class SeasonSummerQuestView : Component
{
    readonly List<CellQuestSummer> listCell = [];
    Label txtTimer = null!;
    SceneObject trCellRoot = null!, goQuickButton = null!;

    static List<QuestData> Quests => PDManager.Data.Quest.GetExposableQuestByCategory(eQuestCategory.EVENT_SUMMER);

    public void Init()
    {
        UpdateView();
        Subscribe(TimeManager.OnQuarterTick, CheckTimer);
        Subscribe(TimeManager.OnNextDay, UpdateView);
    }

    public void UpdateView()
    {
        InitCell(Quests);
        CheckTimer();
    }

    public void InitCell(List<QuestData> list)
    {
        Utils.SetCellListSize(listCell, list.Count, trCellRoot, ePoolUIType.Slot_Quest_Summer);
        foreach (var (cell, quest) in listCell.Zip(list.InClaimOrder()))
        {
            cell.Init(quest);
            cell.OnReward = UpdateQuickButton;
            // Moving each cell to the end in turn leaves the siblings in claim order, whatever
            // order the reused cells had.
            cell.Object.SetLast();
        }
    }

    /// <summary>Also follows quests that the running fight completes.</summary>
    public void CheckTimer()
    {
        var left = ContentResetSystem.GetDailyQuestLeftTimeSpan();
        txtTimer.Text = left.ToString(@"hh\:mm\:ss");
        // The comparison is strict: with an option of 3600, exactly one hour left already shows
        // the warning colour.
        txtTimer.Color = left.TotalSeconds > SpecCall.Option(eOption.QUEST_POPUP_TIME_RED_SECOND) ? Color.White : Facade.COLOR_CURRENCY_LACK;
        UpdateQuickButton();
    }

    public void UpdateQuickButton() => goQuickButton.SetActive(Quests.Exists(static quest => quest.IsRewardable));

    public void OnClickDailyClaimAll() => _ = TryGetDailyQuestAllReward();

    public async GameTask TryGetDailyQuestAllReward()
    {
        if (!await SummerEventSystem.RewardAllQuest()) return;
        // The view may have stopped during the await; then only the red dots are still updated.
        if (IsRunning) UpdateView();
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.QUEST | eRedDotFlag.MINIGAME_EVENT_SUMMER);
    }
}

public sealed class CellQuestSummer : CellSingleRewardQuest
{
    [PublicAPI]
    public bool CanGetAdReward => Data.CanGetAdReward;

    public override async GameTask TryGetNormalReward()
    {
        if (!CanGetNormalReward) return;
        await QuestSystem.RewardQuestNormal(Data, false);
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.QUEST | eRedDotFlag.MINIGAME_EVENT_SUMMER);
    }
}
