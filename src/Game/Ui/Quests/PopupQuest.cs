using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Quests;

/// <summary>The quests of the day and the week, the achievements and the repeated quests. It opens on the page that was shown last.</summary>
[Popup(ePopupType.QUEST)]
public sealed class PopupQuest : PopupBase
{
    const float ScrollDelay = .2f;

    /// <summary>By tab.</summary>
    static readonly eQuestCategory[] pages = [eQuestCategory.DAILY, eQuestCategory.WEEKLY, eQuestCategory.ACHIEVEMENT, eQuestCategory.REPEATED];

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
    static PlayerQuest Quests => PDManager.Data.Quest;

    public override void Show()
    {
        base.Show();
        SelectTab(_viewType);
        Subscribe(TimeManager.OnQuarterTick, Follow);
        Subscribe(TimeManager.OnNextDay, UpdateView);
    }

    public void SelectTab(eQuestCategory category) => SelectTab(Array.IndexOf(pages, category));

    public void OnTabSelectEvent(int idx)
    {
        if (idx != _viewType) SelectTab(idx);
    }

    public void UpdateView()
    {
        var quests = Quests.GetExposableQuestByCategory(Page);
        bool isTimed = Page is eQuestCategory.DAILY or eQuestCategory.WEEKLY;
        Fill(listCellNormal, ePoolUIType.Slot_Quest, isTimed ? [.. quests.OrderBy(Urgency)] : []);
        Fill(listCellAchievement, ePoolUIType.Slot_Achievement, Page == eQuestCategory.ACHIEVEMENT ? quests : []);
        Fill(listCellRepeated, ePoolUIType.Slot_Quest_Repeated, Page == eQuestCategory.REPEATED ? quests : []);

        txtAbout.TextLocalize($"PopupQuest_About_{Page.ToEnumString()}");
        goTimerRoot.SetActive(isTimed);
        goClaimAllRoot.SetActive(Page is eQuestCategory.DAILY or eQuestCategory.REPEATED);
        dailyQuestProgressView.Object.SetActive(Page == eQuestCategory.DAILY);
        if (Page == eQuestCategory.DAILY) dailyQuestProgressView.Init();
        Follow();
    }

    public void CheckTimer()
    {
        if (!goTimerRoot.IsActiveSelf) return;

        var left = Page == eQuestCategory.WEEKLY
            ? ContentResetSystem.GetWeeklyQuestLeftTimeSpanForDisplay() : ContentResetSystem.GetDailyQuestLeftTimeSpan();
        Span<char> letters = stackalloc char[8];
        left.TryFormat(letters, out _, @"hh\:mm\:ss");
        txtTimer.Write(letters);
        txtTimer.Color = left.TotalSeconds > SpecCall.Option(eOption.QUEST_POPUP_TIME_RED_SECOND) ? Color.White : Facade.COLOR_CURRENCY_LACK;
        txtDays.Object.SetActive(left.Days > 0);
        if (left.Days != shownDays) txtDays.TextLocalize("PopupQuest_Days", shownDays = left.Days);
    }

    public void UpdateQuickButton()
    {
        var quests = Quests.GetQuestByCategory(Page);
        bool isAnyWaiting = false;
        for (int i = 0; i < quests.Count; i++) isAnyWaiting |= QuestSystem.IsWaiting(quests[i]);
        goClaimAll.SetActive(isAnyWaiting);
        goNothingToClaim.SetActive(!isAnyWaiting);
    }

    public void OnClickClaimAll() => _ = Page == eQuestCategory.DAILY ? TryGetDailyQuestAllReward() : TryGetRepeatedQuestAllReward();

    public void OnClickNothingToClaim() => PopupManager.ShowToast("PopupQuest_NothingToClaim".Localize());

    /// <summary>What can be taken comes first, then what is under way.</summary>
    static int Urgency(QuestData quest) => quest.IsRewardable ? 0 : quest.IsOpened ? 1 : 2;

    void SelectTab(int idx)
    {
        tabGroup.SelectTab(_viewType = idx);
        UpdateView();
        Utils.ForceLayoutRebuild(Object.Rect);
        scroll.Stop();
        scroll.Position = Vector2.Zero;
        if (listCellRepeated.Find(static cell => cell.Data.CanGetNormalReward) is { } first)
            _ = scroll.ScrollToCeneter(first.Object.Rect!, startDelay: ScrollDelay);
        else scroll.RefreshTaskToken();
    }

    /// <summary>The fight goes on behind the popup, and with it the quests.</summary>
    void Follow()
    {
        CheckTimer();
        UpdateQuickButton();
        if (Page == eQuestCategory.DAILY) dailyQuestProgressView.UpdateView(true);
    }

    void Fill<T>(List<T> cells, ePoolUIType template, List<QuestData> quests) where T : CellQuestBase
    {
        Utils.SetCellListSize(cells, quests.Count, trCellRoot, template);
        for (int i = 0; i < quests.Count; i++) cells[i].Init(this, quests[i]);
    }

    async GameTask TryGetDailyQuestAllReward()
    {
        if (await QuestSystem.RewardAllQuest(true) && IsRunning) Follow();
    }

    async GameTask TryGetRepeatedQuestAllReward()
    {
        var due = listCellRepeated.FindAll(static cell => cell.Data.CanGetNormalReward);
        if (!await QuestSystem.RewardQuestRepeatedAll() || !IsRunning) return;

        foreach (var cell in due.Where(static cell => cell.IsRunning)) cell.Celebrate();
        UpdateView();
    }
}
