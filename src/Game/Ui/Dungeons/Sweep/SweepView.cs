/*
 * Drives the panel that trades entries for the rewards of several clears. SetData binds a level,
 * opens the panel, resets the counter and subscribes to ticket changes and the next day; the
 * counter buttons then move the count between 1 and maxCount. TrySweep awaits the DungeonSweep,
 * shows the rewards, refreshes the dungeon popup and closes the panel. Watching an advert adds a
 * ticket instead and restarts the counter. Subclasses change the steps through the virtual
 * methods, which the base calls while SetData is still running.
 */
using JetBrains.Annotations;
using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Rewards;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>Clears a level several times at once without a battle. Pays with tickets first, then with advert entries.</summary>
public class SweepView : SubPanel
{
    protected CellItemView cell = null!;
    protected SceneObject goActiveSweep = null!, goInactiveSweep = null!, goAdSweep = null!;
    SceneObject goTicket = null!, goAdCount = null!;
    Label txtSweepCounter = null!, txtTicketCount = null!, txtAdCount = null!;
    Label? txtTitle = null;
    Image imgTicketIcon = null!;
    Button btnLeast = null!, btnLess = null!, btnMore = null!, btnMost = null!;

    DungeonSweep sweep = null!;
    Action? OnClose;
    /// <summary>
    /// True while a sweep is awaited, so that a second click cannot start another one.
    /// </summary>
    bool isSweeping;

    public int counter { get; set; }

    public int maxCount { get; set; }

    protected SpecStage _binededStage { get; private set; } = null!;
    protected SpecDungeonCondition _binededCondition { get; private set; } = null!;

    eDungeonType DungeonType => _binededCondition.dungeon_type;
    int TicketId => _binededCondition.ticket_item_id;
    long Tickets => ItemSystem.GetAmount(TicketId);
    int AdsLeft => GetDungeon().GetAdAvailCount(_binededStage.stage_order);
    bool IsAdNeeded => GetDungeon().GetAdState(_binededStage.stage_order) == eAdCondition.AD_AVAIL && !IsAdFree;

    /// <summary>Advert entries pay for a sweep only where the advert may be skipped.</summary>
    int Payable => (int)Math.Min(Tickets + (IsAdFree ? AdsLeft : 0), SpecCall.Option(eOption.SWEEP_MAX_COUNT_ONCE));

    static bool IsAdFree => AdNetworkManager.IsAdFree;

    /// <summary>
    /// Payable is read afresh because a ticket change redraws the view without resetting maxCount.
    /// If maxCount was 5 and only 2 entries remain, a counter of 3 is refused.
    /// </summary>
    protected virtual bool CanSweep => counter >= 1 && counter <= Math.Min(maxCount, Payable) && DungeonMasterPack.IsValid;

    public DungeonData GetDungeon() => PDManager.Data.Dungeon.GetDungeon(DungeonType);

    /// <summary>Opens the panel on a level.</summary>
    /// <param name="onClose">Called when the panel starts to close.</param>
    public virtual void SetData(SpecStage stageData, SpecDungeonCondition conditionData, Action? onClose)
    {
        (_binededStage, _binededCondition, OnClose) = (stageData, conditionData, onClose);
        // Restart below draws the rewards through this object, so it must be set first.
        sweep = DungeonSweep.Of(stageData, conditionData);
        Open();
        SoundManager.PlaySFX(SFX.sfx_popup_toast);
        Restart();
        // The panel can be given a new level without being closed, and the old handlers would then
        // run beside the new ones.
        UnsubscribeAll();
        Subscribe(ItemSystem.ChangesOf(TicketId), UpdateView);
        Subscribe(TimeManager.OnNextDay, Restart);
    }

    public void InitCounter()
    {
        // With 2 tickets, 3 advert entries and adverts skipped, the maximum is 5 unless the
        // option's limit is lower. With nothing to pay, both numbers become 0, which CanSweep
        // refuses.
        maxCount = Payable;
        counter = Math.Min(maxCount, 1);
    }

    public void OnClickCounter(int value)
    {
        // Clamp throws when its upper bound is below 1, so an empty maximum has to leave here.
        if (maxCount == 0) return;
        counter = Math.Clamp(counter + value, 1, maxCount);
        UpdateView();
    }

    public virtual void OnClickSweep()
    {
        // The sweep is started without waiting for it; TrySweep checks CanSweep again by itself.
        // When the pack is valid but the count cannot be paid, the toast explains why.
        if (CanSweep) _ = TrySweep();
        else if (DungeonMasterPack.Require()) PopupManager.ShowToast("Dungeon_NoEntries".Localize());
    }

    public void OnClickAD()
    {
        if (IsAdFree) ShowAds();
        else PopupDungeonAskAds.Ask(TicketId, ShowAds);
    }

    public override void OnClickClose()
    {
        // A second close is ignored, so onClose runs once for each opening.
        if (!IsOpen) return;
        UnsubscribeAll();
        Hide();
        OnClose?.Invoke();
        SoundManager.PlaySFX(SFX.sfx_popup_close);
    }

    public virtual void UpdateView()
    {
        UpdateReward();
        txtSweepCounter.Write(counter);
        Enable(counter > 1, btnLeast, btnLess);
        Enable(counter < maxCount, btnMore, btnMost);
        imgTicketIcon.Picture = ResourceManager.GetItemIcon(TicketId);
        UpdateButton();
        UpdateTicketCount();
        UpdateDungeonText();
    }

    public virtual void UpdateReward() => cell.InitCell(eItemCellViewType.DUNGEON_REWARD, GetRewardData()[0]);

    public virtual void UpdateButton()
    {
        // The three states exclude each other: a needed advert hides both sweep buttons, otherwise
        // CanSweep picks one of them.
        goActiveSweep.SetActive(CanSweep && !IsAdNeeded);
        goAdSweep.SetActive(IsAdNeeded);
        goInactiveSweep.SetActive(!CanSweep && !IsAdNeeded);
    }

    public void UpdateTicketCount()
    {
        long held = Tickets;
        goAdCount.SetActive(held < 1 || IsAdFree);
        goTicket.SetActive(held >= 1 || IsAdFree);
        // Tickets are spent before advert entries, so this shows the part of the counter that
        // tickets cover. With 2 held and a counter of 4 it reads "x 2".
        txtTicketCount.Text = $"x {Math.Clamp(counter, 0, held)}";
        // What the maximum has beyond the held tickets is paid by advert entries. With 2 held, a
        // maximum of 5 and a counter of 4, the advert part is 4 - 2 = 2, within 0 to 3. Otherwise
        // the label shows "x 0" if adverts are skipped, or else the adverts left out of their
        // maximum.
        txtAdCount.Text = maxCount - held >= 1 ? $"x {Math.Clamp(counter - held, 0, maxCount - held)}"
            : IsAdFree ? "x 0"
            : $"{AdsLeft}/{DungeonSystem.GetDungeonTicketAdMaxCount((eCurrencyType)TicketId)}";
    }

    public void UpdateDungeonText()
    {
        if (_binededStage.stage_type != eStageType.DUNGEON_ATTRIBUTE)
            txtTitle?.Text = $"{$"StageType_{_binededStage.stage_type}".Localize()} {_binededStage.stage_order}";
    }

    public virtual void UpdatePopupDungeon() { }

    /// <summary>The rewards of the chosen count.</summary>
    public List<RewardData> GetRewardData() => sweep.RewardsOf(counter);

    public async GameTask TrySweep()
    {
        if (isSweeping || !CanSweep) return;
        List<RewardData>? rewards;
        isSweeping = true;
        try { rewards = await sweep.Run(counter); }
        finally { isSweeping = false; }

        if (rewards is null)
        {
            Log.Warn("소탕 에러"); // "The sweep has failed."
            return;
        }
        // The rewards and the popup are handled while the level is still bound and the panel open;
        // closing comes last because it calls onClose.
        ShowSweepReward(rewards);
        UpdatePopupDungeon();
        OnClickClose();
    }

    [PublicAPI]
    public void DecreaseAdCount(int count) => DungeonSystem.DecreaseAdCount((eCurrencyType)TicketId, count);

    [PublicAPI]
    public void ReportMission(int count) => sweep.ReportMission(count);

    public void ShowAds()
    {
        string placement = $"dungeon_sweep_{DungeonType}";
        AdNetworkManager.ShowRewardAVIAd(placement, isWatched =>
        {
            // An advert that was not watched to the end gives nothing and is not logged.
            if (!isWatched) return;
            LogManager.AD_REWARD(placement, DungeonSystem.TicketName(_binededCondition));
            OnAdSuccess();
        });
    }

    public void OnAdSuccess()
    {
        // When the ticket is refused, neither the reward popup nor the counter reset follows.
        if (!DungeonSystem.AddAdTicket(TicketId, "ad_dungeon_sweep_view")) return;
        ShowADReward(new RewardData(TicketId, 1));
        // The new ticket may raise the maximum, so the counter is worked out again and goes back
        // to 1.
        Restart();
        UpdatePopupDungeon();
    }

    public void ShowADReward(RewardData reward) => ShowSweepReward([reward]);

    public void ShowSweepReward(List<RewardData> rewards)
    {
        if (PopupManager.Show<PopupReward>() is not { } popup) return;
        popup.SetDungeonCellData(rewards, false);
        popup.SetSweepState(_binededStage);
    }

    static void Enable(bool isEnabled, params ReadOnlySpan<Button> buttons)
    {
        foreach (var button in buttons)
        {
            button.IsEnabled = isEnabled;
            button.SetGrey(!isEnabled);
        }
    }

    void Restart()
    {
        InitCounter();
        UpdateView();
    }
}
