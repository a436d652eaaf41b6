/*
 * Shows one day's missions, the milestone bar and the time left. Changing the tab stores its index
 * and redraws everything, as do Show and the start of a new day. A claim in a mission cell calls
 * only InitProgress, which counts the claimed missions of all days, not just those of the open
 * tab.
 */
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Quests;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Newbie;

/// <summary>The missions of the first seven days, one tab per day, and the milestones for the number of claimed missions.</summary>
[Popup(ePopupType.NEWBIE_SPECIAL_MISSION)]
public sealed class PopupNewbieSpecialMission : PopupBase
{
    readonly List<CellNewbieMission> listCellNormal = [];

    UCTabGroup tabGroup = null!;
    SceneObject goTimerRoot = null!, trCellRootNormal = null!;
    CountdownText txtTimer = null!;
    Label txtTabTitle = null!, txtProgressCount = null!;
    Slider sliderProgress = null!;
    List<CellNewbieProgress> listCellProgress = null!;
    int _curSelectedIdx;

    static PlayerQuest Quests => PDManager.Data.Quest;

    /// <summary>
    /// Carries the open tab as a boxed int; the setter throws on null.
    /// </summary>
    protected internal override object? Remembered { get => _curSelectedIdx; set => _curSelectedIdx = (int)value!; }

    public override void Show()
    {
        base.Show();
        InitTab();
        // Needed even after InitTab, because OnTabSelectEvent returns early when the index has not
        // changed.
        UpdateView();
        Subscribe(TimeManager.OnNextDay, UpdateView);
    }

    public void InitTab() => tabGroup.SelectTab(_curSelectedIdx);

    public void OnTabSelectEvent(int idx)
    {
        if (idx == _curSelectedIdx) return;

        _curSelectedIdx = idx;
        UpdateView();
    }

    public void UpdateView()
    {
        InitCell();
        InitProgress();
        CheckTimer();
        txtTabTitle.TextLocalize("PopupNewbieSpecialMission_DayCount", _curSelectedIdx + 1);
    }

    public void InitCell()
    {
        // Tabs count from 0 and days from 1, so tab 0 shows the missions with order 1.
        var quests = Quests.GetQuestByCategory(eQuestCategory.NEWBIE)
            .Where(quest => quest.Spec!.order == _curSelectedIdx + 1)
            .InClaimOrder().ToList();
        // Zip stops at the shorter list, so the cells are first brought to the number of quests.
        Utils.SetCellListSize(listCellNormal, quests.Count, trCellRootNormal, ePoolUIType.CellNewbieMission);
        foreach (var (cell, quest) in listCellNormal.Zip(quests))
        {
            cell.Init(quest);
            cell.OnReward = InitProgress;
        }
    }

    public void InitProgress()
    {
        var milestones = Quests.GetQuestByCategory(eQuestCategory.NEWBIE_PROGRESS);
        foreach (var (cell, milestone) in listCellProgress.Zip(milestones)) cell.Init(milestone);

        // The highest milestone is the full bar: with milestones at 5, 10 and 20 and 8 claims, the
        // bar stands at .4 and the text reads 8/20. Max throws if there are no milestones.
        long last = milestones.Max(static milestone => milestone.Spec!.value);
        int taken = Quests.GetQuestByCategory(eQuestCategory.NEWBIE).Count(static quest => quest.IsRewardNormalDone);
        sliderProgress.Value = (float)taken / last;
        txtProgressCount.Text = $"{taken}/{last}";
    }

    public void CheckTimer()
    {
        goTimerRoot.SetActive(!NewbieSpecialMissionSystem.IsMaxDayCount);
        txtTimer.Follow(ContentResetSystem.GetDailyQuestLeftTimeSpan);
    }
}
