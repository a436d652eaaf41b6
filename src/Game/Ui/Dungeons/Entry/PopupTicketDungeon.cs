/*
 * Runs the entry popup that the ticket dungeons share: the player picks a level on a snapping
 * strip, then enters or sweeps it. Show builds the cells once, and InitInfo moves the strip to the
 * focus level and binds it. From then on the strip events and LateUpdate hand an index to
 * OnSelectedEvent, and UpdateInfo stores that level in _bindedSpec and redraws the buttons. Enter
 * and sweep act on _bindedSpec, so a level must be bound before either is used.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>The entry popup of a dungeon with numbered levels and tickets: level strip, reward, enter and sweep.</summary>
/// <param name="reward">Null where <see cref="UpdateRewardInfo"/> is overridden.</param>
/// <param name="adName">The dungeon's name in advert placements and item logs.</param>
public abstract class PopupTicketDungeon(eDungeonType dungeonType, eStageType stageType, eCurrencyType? reward, string adName) : PopupBase
{
    ScrollView scroll = null!;
    SnapStrip scrollSnap = null!;
    CellRepeater trContentRoot = null!;
    CellDungeonLevel cellTemplate = null!;
    CellItemView? cellItem = null;
    SceneObject goTicketIcon = null!, goAdIcon = null!;
    Label txtTicketCount = null!;
    SceneObject goButtonEnterOn = null!, goEnterOnAdIcon = null!, goButtonEnterOff = null!, goButtonEnterNotYet = null!;
    SceneObject goActiveSweepBtn = null!, goInactiveSweepBtn = null!, goSweepAdIcon = null!;
    SweepView sweepView = null!;

    /// <summary>
    /// Index i holds the level of stage order i + 1; InitInfo and OnCellClick rely on this.
    /// </summary>
    List<CellDungeonLevel> _listCell = [];
    bool _initialized;

    /// <summary>The level in the middle of the strip; null before the first show.</summary>
    public SpecStage? _bindedSpec { get; private set; }

    /// <summary>
    /// Reads the first row of the reward group, so the group needs at least one row.
    /// </summary>
    protected long RewardCount => SpecCall.GetStageReward(_bindedSpec!.reward_group_id)[0].item_count;

    DungeonData Dungeon => PDManager.Data.Dungeon.GetDungeon(dungeonType);
    SpecDungeonCondition Condition => SpecCall.GetDungeonCondition(dungeonType)!;
    /// <summary>
    /// With HighestClearStage 4 and CurStage 5, levels 1 to 4 are cleared, level 5 can be entered
    /// but not swept, and level 6 is locked.
    /// </summary>
    bool IsCleared => Dungeon.HighestClearStage >= _bindedSpec!.stage_order;
    bool IsCurrent => Dungeon.CurStage == _bindedSpec!.stage_order;
    bool IsAdAvailable => Dungeon.GetAdState(0) == eAdCondition.AD_AVAIL;

    public bool HasTicket() => ItemSystem.GetAmount(Condition.ticket_item_id) >= 1;

    public override void Show()
    {
        base.Show();
        // Later shows reuse the cells built on the first one.
        if (!_initialized) InitCell();
        _initialized = true;

        Subscribe(scrollSnap.Centered, OnCenteredEvent);
        Subscribe(scrollSnap.Selected, OnSelectedEvent);
        sweepView.Object.SetActive(false);
        InitInfo();
        Subscribe(TimeManager.OnQuarterTick, UpdateTicketInfo);
        Subscribe(TimeManager.OnNextDay, RedrawInfo);
        UpdateTicketInfo();
        DungeonMasterPack.ShowQueuedOffer();
    }

    public void InitCell() =>
        _listCell = trContentRoot.Show(SpecCall.GetStageByType(stageType), cellTemplate, (cell, level) => cell.SetData(level, OnCellClick));

    /// <summary>Puts the focus level in the middle at once, so that an early press cannot enter another level.</summary>
    public void InitInfo()
    {
        // Stage orders start at 1 and panels at 0, so a focus order of 5 gives panel 4.
        int panel = PDManager.Data.Dungeon.GetFocusDungeonStageOrder(dungeonType) - 1;
        // The jump depends on where the cells lie, so the layout is brought up to date before it.
        Utils.ForceLayoutRebuild(scroll.Content);
        scrollSnap.StartPanel = panel;
        scrollSnap.GoTo(panel, isAnimated: false);
        // Forced, because a reopened popup may still be bound to this level while its tickets or
        // progress have changed.
        UpdateInfo(_listCell[panel].BindedSpec!, true);
    }

    public void OnCellClick(SpecStage spec) => scrollSnap.GoTo(spec.stage_order - 1);

    public void OnCenteredEvent(PanelChange change) => OnSelectedEvent(change.Now);

    public void OnSelectedEvent(int idx) => UpdateInfo(_listCell[idx].BindedSpec!, false);

    /// <param name="force">Redraws also if the level is the one shown: tickets or progress have changed.</param>
    public void UpdateInfo(SpecStage spec, bool force)
    {
        // LateUpdate arrives here through OnSelectedEvent again and again, so an unchanged level
        // returns before anything is redrawn.
        if (!force && _bindedSpec?.id == spec.id) return;
        _bindedSpec = spec;
        UpdateRewardInfo();

        bool isOpen = IsCleared || IsCurrent, canPay = HasTicket() || IsAdAvailable;
        // Exactly one of the three enter objects is active: open and payable, open but not
        // payable, or not open yet.
        goButtonEnterOn.SetActive(isOpen && canPay);
        goButtonEnterOff.SetActive(isOpen && !canPay);
        goButtonEnterNotYet.SetActive(!isOpen);
        goEnterOnAdIcon.SetActive(IsAdAvailable);
        goActiveSweepBtn.SetActive(IsCleared && canPay);
        // A cleared level shows the inactive button only when neither ticket nor advert is left.
        // The current level shows it because it must be cleared first, and a locked level shows
        // neither sweep button.
        goInactiveSweepBtn.SetActive(IsCleared ? !canPay : IsCurrent);
        goSweepAdIcon.SetActive(IsAdAvailable);
        SetSelected();
    }

    public virtual void UpdateRewardInfo() =>
        cellItem!.InitCell(eItemCellViewType.DUNGEON_REWARD, new RewardData((int)reward!, RewardCount));

    public void SetSelected()
    {
        foreach (var cell in _listCell) cell.SetSelected(cell.BindedSpec == _bindedSpec);
    }

    public void UpdateTicketInfo()
    {
        goTicketIcon.SetActive(HasTicket());
        goAdIcon.SetActive(!HasTicket());
        txtTicketCount.Text = DungeonSystem.GetDungeonTicketCountString(Condition);
    }

    public void OnClickEnter()
    {
        // The advert is tested before the ticket, so while one is available the player is asked
        // about it whatever HasTicket returns.
        if (!IsCleared && !IsCurrent) PopupManager.ShowToast("Dungeon_ClearPrevious".Localize());
        else if (IsAdAvailable) PopupDungeonAskAds.Ask(Condition.ticket_item_id, ShowAds);
        else if (!HasTicket()) PopupManager.ShowToast("Dungeon_NoEntries".Localize());
        else
        {
            DungeonSystem.EnterDungeon(dungeonType, _bindedSpec!.stage_order);
            OnClickClose();
        }
    }

    public void ShowAds()
    {
        string placement = $"{adName}_dungeon";
        AdNetworkManager.ShowRewardAVIAd(placement, isWatched =>
        {
            if (!isWatched) return;
            int ticket = Condition.ticket_item_id;
            LogManager.AD_REWARD(placement, SpecCall.GetItemById(ticket)!.main_type.ToEnumString());
            // A granted ticket leads back through the checks of OnClickEnter instead of straight
            // into the level.
            if (DungeonSystem.AddAdTicket(ticket, $"ad_dungeon_{adName}")) OnClickEnter();
        });
    }

    public void OnClickSweep()
    {
        // The pack is required last, so only a cleared level that can be paid for gets that far.
        // The sweep view receives RedrawInfo to refresh this popup.
        if (!IsCleared) PopupManager.ShowToast("Sweep_ClearFirst".Localize());
        else if (!HasTicket() && !IsAdAvailable) PopupManager.ShowToast("Dungeon_NoEntries".Localize());
        else if (DungeonMasterPack.Require()) sweepView.SetData(_bindedSpec!, Condition, RedrawInfo);
    }

    protected override void LateUpdate()
    {
        // Follows the strip while it moves, between its own events. An index of -1 means that no
        // cell is active, and the bound level is kept.
        if (scroll.IndexInMiddle() is >= 0 and var index) OnSelectedEvent(index);
    }

    /// <summary>
    /// Show subscribes this only after InitInfo has bound a level, so _bindedSpec is set when a new
    /// day begins.
    /// </summary>
    void RedrawInfo() => UpdateInfo(_bindedSpec!, true);
}
