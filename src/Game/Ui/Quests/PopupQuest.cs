/*
 * Lists the quests of the selected tab and offers their claims. The tab index picks the category,
 * and UpdateView rebuilds everything that depends on it: rows, timer, daily progress and the
 * claim-all button. InitTab does the same and also returns the list to its top. While the popup is
 * open, a quarter tick refreshes the timer and claim state without rebuilding the rows, and a new
 * day triggers a full update.
 */
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Quests;

/// <summary>Daily, weekly, achievement and repeated quests. Reopens on the tab that was shown last.</summary>
[Popup(ePopupType.QUEST)]
public sealed class PopupQuest : PopupBase
{
    const float ScrollDelay = .2f;

    /// <summary>By tab.</summary>
    static readonly eQuestCategory[] pages = [eQuestCategory.DAILY, eQuestCategory.WEEKLY, eQuestCategory.ACHIEVEMENT, eQuestCategory.REPEATED];

    /// <summary>
    /// One list for each kind of row. Only the list that fits the current page is filled; the
    /// others are sized to zero.
    /// </summary>
    readonly List<CellQuestNormal> listCellNormal = [];
    readonly List<CellQuestAchievement> listCellAchievement = [];
    readonly List<CellQuestRepeated> listCellRepeated = [];

    UCTabGroup tabGroup = null!;
    SceneObject goTimerRoot = null!, goClaimAll = null!, goClaimAllRoot = null!, goNothingToClaim = null!, trCellRoot = null!;
    Label txtTimer = null!, txtDays = null!, txtAbout = null!;
    ScrollView scroll = null!;
    DailyQuestProgressView dailyQuestProgressView = null!;

    int _viewType, shownDays;

    eQuestCategory Page => pages[_viewType];
    bool IsTimed => Page is eQuestCategory.DAILY or eQuestCategory.WEEKLY;
    static PlayerQuest Quests => PDManager.Data.Quest;

    /// <summary>
    /// Carries the tab index from one opening to the next. The setter casts, so the value must be a
    /// boxed int.
    /// </summary>
    protected internal override object? Remembered { get => _viewType; set => _viewType = (int)value!; }

    public override void Show()
    {
        base.Show();
        InitTab();
        Subscribe(TimeManager.OnQuarterTick, OnQuarterTick);
        Subscribe(TimeManager.OnNextDay, UpdateView);
    }

    /// <summary>Shows the selected tab from the top of its list.</summary>
    public void InitTab()
    {
        tabGroup.SelectTab(_viewType);
        scroll.RefreshTaskToken();
        UpdateView();
        // The layout is rebuilt with the new rows before the position is set, so the reset applies
        // to the finished list.
        Utils.ForceLayoutRebuild(Object.Rect);
        scroll.Stop();
        scroll.Position = Vector2.Zero;
    }

    public void OnTabSelectEvent(int idx)
    {
        // Pressing the current tab keeps the scroll position. Otherwise the index is stored first,
        // because Page is derived from it.
        if (idx == _viewType) return;
        _viewType = idx;
        InitTab();
    }

    public void UpdateView()
    {
        InitCell(Quests.GetExposableQuestByCategory(Page));
        txtAbout.TextLocalize($"PopupQuest_About_{Page.ToEnumString()}");
        goTimerRoot.SetActive(IsTimed);
        goClaimAllRoot.SetActive(Page is eQuestCategory.DAILY or eQuestCategory.REPEATED);
        dailyQuestProgressView.Object.SetActive(Page == eQuestCategory.DAILY);
        if (Page == eQuestCategory.DAILY) dailyQuestProgressView.Init();
        // Must follow the switching of goTimerRoot, since CheckTimer returns at once while that is
        // inactive.
        CheckTimer();
        UpdateQuickButton();
    }

    public void InitCell(List<QuestData> quests)
    {
        Fill(listCellNormal, ePoolUIType.Slot_Quest, IsTimed ? [.. quests.InClaimOrder()] : []);
        Fill(listCellAchievement, ePoolUIType.Slot_Achievement, Page == eQuestCategory.ACHIEVEMENT ? quests : []);
        Fill(listCellRepeated, ePoolUIType.Slot_Quest_Repeated, Page == eQuestCategory.REPEATED ? quests : []);

        // Set after each fill, because resizing the list may have brought in new rows.
        foreach (var cell in listCellNormal) cell.OnReward = UpdateProgress;
        dailyQuestProgressView.OnReward = UpdateQuickButton;
        // Brings the first claimable repeated quest into view. The delay lets InitTab put the list
        // at its top first.
        if (listCellRepeated.Find(static cell => cell.CanGetNormalReward) is { } first)
            _ = scroll.ScrollToCeneter(first.Object.Rect!, startDelay: ScrollDelay);
    }

    public void CheckTimer()
    {
        if (!goTimerRoot.IsActiveSelf) return;

        var left = Page == eQuestCategory.WEEKLY
            ? ContentResetSystem.GetWeeklyQuestLeftTimeSpanForDisplay() : ContentResetSystem.GetDailyQuestLeftTimeSpan();
        // Exactly the 8 characters of hh:mm:ss. That format leaves out whole days, so 1 day
        // 02:03:04 reads 02:03:04 and txtDays adds the day.
        Span<char> letters = stackalloc char[8];
        left.TryFormat(letters, out _, @"hh\:mm\:ss");
        txtTimer.Write(letters);
        txtTimer.Color = left.TotalSeconds > SpecCall.Option(eOption.QUEST_POPUP_TIME_RED_SECOND) ? Color.White : Facade.COLOR_CURRENCY_LACK;
        txtDays.Object.SetActive(left.Days > 0);
        // The day text is rewritten only when the number changes. It starts at 0, for which the
        // label is hidden.
        if (left.Days != shownDays) txtDays.TextLocalize("PopupQuest_Days", shownDays = left.Days);
    }

    /// <summary>
    /// Looks at the category's full quest list, not just the exposable ones that become rows.
    /// </summary>
    public void UpdateQuickButton()
    {
        var quests = Quests.GetQuestByCategory(Page);
        bool isAnyWaiting = false;
        for (int i = 0; i < quests.Count; i++) isAnyWaiting |= QuestSystem.IsWaiting(quests[i]);
        goClaimAll.SetActive(isAnyWaiting);
        goNothingToClaim.SetActive(!isAnyWaiting);
    }

    /// <summary>The daily and the repeated tab share one button.</summary>
    public void OnClickClaimAll()
    {
        if (Page == eQuestCategory.DAILY) OnClickDailyClaimAll();
        else OnClickRepeatedClaimAll();
    }

    public void OnClickDailyClaimAll() => _ = TryGetDailyQuestAllReward();

    public void OnClickRepeatedClaimAll() => _ = TryGetRepeatedQuestAllReward();

    public void OnClickNothingToClaim() => PopupManager.ShowToast("PopupQuest_NothingToClaim".Localize());

    public async GameTask TryGetDailyQuestAllReward()
    {
        if (await QuestSystem.RewardAllQuest(true) && IsRunning) UpdateView();
    }

    public async GameTask TryGetRepeatedQuestAllReward()
    {
        // Collected before the claim, since a paid quest may no longer count as claimable
        // afterwards.
        var due = listCellRepeated.FindAll(static cell => cell.CanGetNormalReward);
        if (!await QuestSystem.RewardQuestRepeatedAll() || !IsRunning) return;

        // The effects play before UpdateView, which may give these rows other quests. Rows that
        // stopped running during the wait are skipped.
        foreach (var cell in due.Where(static cell => cell.IsRunning)) cell.PlayRewardEffect();
        UpdateView();
    }

    void OnQuarterTick()
    {
        CheckTimer();
        // The battle keeps completing quests while the popup is open.
        UpdateProgress();
    }

    void UpdateProgress()
    {
        UpdateQuickButton();
        if (Page == eQuestCategory.DAILY) dailyQuestProgressView.UpdateView(true);
    }

    void Fill<T>(List<T> cells, ePoolUIType template, List<QuestData> quests) where T : CellQuestBase
    {
        // The list is brought to the right size first, so each quest has a row at its own index;
        // Init then rebinds rows that are kept.
        Utils.SetCellListSize(cells, quests.Count, trCellRoot, template);
        for (int i = 0; i < quests.Count; i++) cells[i].Init(this, quests[i]);
    }
}
