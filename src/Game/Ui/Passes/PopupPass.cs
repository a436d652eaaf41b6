/*
 * Shows one page of steps, chosen by SelectedType and ActiveIdx, with its banner, tabs and
 * claim-all button. Show subscribes to the player's changes, lets AutoSetIdxAndType pick a page
 * and calls InitData, whose tab selection leads through OnTypeTabSelectEvent and
 * OnIndexTabSelectEvent to UpdateView. Type tabs, group tabs and centred strips all end in
 * OnIndexTabSelectEvent, which sets ActiveIdx, redraws and starts the delayed move of the strip.
 * UpdateView fetches the page again from the player's data, so the subscribed events can call it
 * directly.
 */
using Thornvale.Game.Systems.Passes;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Passes;

/// <summary>The stage, level, hunt and summon passes. One group of one type is a page.</summary>
[Popup(ePopupType.PASS)]
public sealed class PopupPass : PopupBase
{
    public sealed class BannerInfo
    {
        public ePassType passType;
        public PassBanner banner = null!;
        public SceneObject buyButtonRoot = null!;
    }

    const float StripDelay = .1f;

    /// <summary>In the order in which an opening looks for something to claim.</summary>
    static readonly ePassType[] Types = [ePassType.HUNT, ePassType.STAGE_CLEAR, ePassType.LEVEL, ePassType.SUMMON];

    /// <summary>
    /// Filled by GroupsOf at the first request for a type. Only group ids from the spec table are
    /// kept here, while the steps are fetched anew by PageOf.
    /// </summary>
    readonly Dictionary<ePassType, List<int>> dicPassGroupIDs = [];

    CellList _basicScroller = null!, _huntScroller = null!;
    CellPass cellPass = null!;
    UCTabGroup tabTypeGroup = null!, tabSummonIndexGroup = null!;
    SnapStrip tabStageIndexGroup = null!, tabLevelIndexGroup = null!;
    List<CellPassLevel> listCellPassStage = null!, listCellPassLevel = null!;
    SceneObject goVipLock = null!, goBasicScrollView = null!, goHuntScrollView = null!;
    List<SceneObject> listGoClaimAll = null!;
    List<Label> listTxtClaimCount = null!;
    List<BannerInfo> listBannerInfo = null!;

    /// <summary>The selected group.</summary>
    public int ActiveIdx { get; private set; } = 1;

    public ePassType SelectedType { get; private set; } = ePassType.HUNT;

    CellList _targetScroller => SelectedType == ePassType.HUNT ? _huntScroller : _basicScroller;
    List<PassData> listData => PageOf(SelectedType, ActiveIdx);

    /// <summary>
    /// Only the type is remembered. The group is chosen again at each opening.
    /// </summary>
    protected internal override object? Remembered { get => SelectedType; set => SelectedType = (ePassType)value!; }

    public override void Show()
    {
        base.Show();
        var player = PDManager.Data;
        foreach (var change in (Callbacks[])[player.Stage.OnStageChanged, player.Level.OnLevelChanged, player.Purchase.OnUpdatePurchase, TimeManager.OnNextDay])
            Subscribe(change, UpdateView);
        Subscribe(tabStageIndexGroup.Centered, OnCenteredEvent);
        Subscribe(tabLevelIndexGroup.Centered, OnCenteredEvent);
        // Has to precede InitData, which selects the tab of the type that is set here.
        AutoSetIdxAndType();
        InitData();
    }

    /// <summary>Finds the first page with something to claim. Without one the type stays as it was.</summary>
    public void AutoSetIdxAndType()
    {
        ActiveIdx = 1;
        foreach (var type in Types)
        {
            if (FirstClaimableGroup(type) is not { } group) continue;
            (SelectedType, ActiveIdx) = (type, group);
            return;
        }
    }

    public void InitData()
    {
        tabSummonIndexGroup.OnTabSelectEvent.Add(OnIndexTabSelectEvent);
        tabTypeGroup.OnTabSelectEvent.Add(OnTypeTabSelectEvent);
        foreach (var tab in listCellPassStage.Concat(listCellPassLevel)) tab.SetData(OnIndexTabSelectEvent);
        // The handlers must be attached by now, because this selection is what draws the first
        // page.
        tabTypeGroup.Select((int)SelectedType);
        foreach (var info in listBannerInfo) info.banner.Init();
    }

    public void OnTypeTabSelectEvent(int type)
    {
        SelectedType = (ePassType)type;
        // Needs the new SelectedType, since it searches the groups of that type, and must run
        // before ActiveIdx is used below.
        AutoSetIdx();
        goBasicScrollView.SetActive(SelectedType != ePassType.HUNT);
        goHuntScrollView.SetActive(SelectedType == ePassType.HUNT);
        if (SelectedType == ePassType.SUMMON) tabSummonIndexGroup.Select(ActiveIdx);
        else OnIndexTabSelectEvent(ActiveIdx);
    }

    /// <summary>With nothing to claim it selects group 1, or the last group once every group has been begun.</summary>
    public void AutoSetIdx()
    {
        var groups = GroupsOf(SelectedType);
        // Hunt skips the search and uses group 1. For another type with groups 1, 2 and 3 and
        // nothing to claim, the result is 3 if each group has a reached step, but 1 if group 3 has
        // none.
        ActiveIdx = SelectedType == ePassType.HUNT ? 1
            : FirstClaimableGroup(SelectedType) ?? (groups.TrueForAll(group => PageOf(SelectedType, group).Exists(PassRules.IsReached)) ? groups[^1] : 1);
    }

    public void OnIndexTabSelectEvent(int groupId)
    {
        ActiveIdx = groupId;
        UpdateView();
        StartRoutine(ScrollSnapToCurrIdx(), nameof(ScrollSnapToCurrIdx));
    }

    /// <summary>
    /// Panels count from 0 and groups from 1, so centring panel 2 selects group 3.
    /// </summary>
    public void OnCenteredEvent(PanelChange change) => OnIndexTabSelectEvent(change.Now + 1);

    public void UpdateView()
    {
        foreach (var info in listBannerInfo)
        {
            info.banner.Object.SetActive(info.passType == SelectedType);
            info.buyButtonRoot.SetActive(info.passType == SelectedType);
        }
        var steps = listData;
        // The callback receives a step without its index, so the last row is recognised by
        // comparing its StageOrder with that of the final step.
        _targetScroller.Show(steps, cellPass, (cell, step) => cell.SetData(step, step.StageOrder == steps[^1].StageOrder), keepsPosition: true);
        // The selected type needs an entry in listBannerInfo, or Find yields null and this line
        // throws.
        listBannerInfo.Find(info => info.passType == SelectedType)!.banner.UpdateBanner(ActiveIdx);
        UpdateClaimBtn();
        UpdateVipLock();
        // Follows Show, so that the index fits the rows now in the list. With nothing to claim
        // FindIndex gives -1, and the list is not scrolled.
        _targetScroller.ScrollToRow(steps.FindIndex(PassRules.IsClaimable));
    }

    public void UpdateClaimBtn()
    {
        int count = listData.CountClaimable();
        listGoClaimAll.ShowAll(count > 0);
        foreach (var label in listTxtClaimCount) label.Text = $"{count}";
    }

    /// <summary>
    /// The first step answers for the whole page, and an empty page counts as locked.
    /// </summary>
    public void UpdateVipLock() => goVipLock.SetActive(listData is not [var first, ..] || !first.IsVip());

    public void OnClickClaimAll() => _ = TryGetRewardAll();

    /// <summary>
    /// The icons fly from the first active claim-all button, or from the popup itself if none is
    /// active.
    /// </summary>
    public GameTask TryGetRewardAll() => PassScreens.ClaimAll(listData, listGoClaimAll.Find(static button => button.IsActive) ?? Object, UpdateView);

    IEnumerator<Pause> ScrollSnapToCurrIdx()
    {
        yield return Pause.RealSeconds(StripDelay);
        // The type is read after the pause, so a change of tab during it is respected. Hunt and
        // summon have no snapping strip to move.
        if (SelectedType is not (ePassType.STAGE_CLEAR or ePassType.LEVEL)) yield break;

        var (strip, tabs) = SelectedType == ePassType.STAGE_CLEAR ? (tabStageIndexGroup, listCellPassStage) : (tabLevelIndexGroup, listCellPassLevel);
        foreach (var tab in tabs) tab.SetSelected(tab.GroupId == ActiveIdx);
        // A group without a tab gives -1, which Math.Max turns into the first panel.
        strip.GoTo(Math.Max(0, tabs.FindIndex(tab => tab.GroupId == ActiveIdx)));
    }

    /// <summary>
    /// Find on a list of integers returns 0 when nothing matches, so 0 is read as "no group". This
    /// works only as long as no real group has the id 0.
    /// </summary>
    int? FirstClaimableGroup(ePassType type) => GroupsOf(type).Find(group => PageOf(type, group).Exists(PassRules.IsClaimable)) is not 0 and var found ? found : null;

    List<int> GroupsOf(ePassType type) => dicPassGroupIDs.TryGetValue(type, out var groups) ? groups
        : dicPassGroupIDs[type] = [.. SpecCall.GetSpecPassAllByType(type).Select(static row => row.group_id).Distinct()];

    static List<PassData> PageOf(ePassType type, int group) => PDManager.Data.Pass.GetPassList(type, group);
}
