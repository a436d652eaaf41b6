/*
 * Rebuilds the mission list from the player's quests at each UpdateView and passes it to the
 * scroller, or shows the empty content in its place when the season is over.
 */
using Thornvale.Game.Systems.Events;

namespace Thornvale.Game.Ui.Passes;

/// <summary>The season's daily missions, then its season-long ones. Claimed ones stay listed.</summary>
public sealed class SeasonPassMissionView : Component
{
    readonly List<QuestData> listData = [];

    CellList _scroller = null!;
    SlotSeasonPassQuest slotTemplate = null!;
    SceneObject goMissionContent = null!, goEmptyContent = null!;

    public void UpdateView()
    {
        InitData();
        _scroller.Show(listData, slotTemplate, static (slot, quest) => slot.Init(quest), keepsPosition: true);
    }

    public void InitData()
    {
        listData.Clear();
        // Without an open season the list stays empty and both content objects keep their last
        // state.
        if (EventScheduleSystem.TryGetOpenedEvent(eGameEventType.SEASON_PASS) is not { } season) return;

        bool isOver = season.EventState == eEventInfoState.AFTER_PROGRESS;
        goMissionContent.SetActive(!isOver);
        goEmptyContent.SetActive(isOver);
        // The list was cleared above, so a finished season leaves the scroller without rows.
        if (isOver) return;

        var quests = PDManager.Data.Quest;
        listData.AddRange(quests.GetQuestByCategory(eQuestCategory.SEASON_PASS_DAILY)
            .Concat(quests.GetQuestByCategory(eQuestCategory.SEASON_PASS_SEASON)));
    }
}
