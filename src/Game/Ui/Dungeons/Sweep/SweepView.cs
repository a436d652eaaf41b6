using Thornvale.Game.Analytics;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Ui.Rewards;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>Clears a level several times at once without a battle. Pays with tickets first, then with advert entries.</summary>
public class SweepView : SubPanel
{
    protected const string At = "dungeon";

    protected CellItemView cell = null!;
    protected SceneObject goActiveSweep = null!, goInactiveSweep = null!, goAdSweep = null!;
    SceneObject goTicket = null!, goAdCount = null!;
    Label txtSweepCounter = null!, txtTicketCount = null!, txtAdCount = null!;
    Label? txtTitle = null;
    Image imgTicketIcon = null!;
    Button btnLeast = null!, btnLess = null!, btnMore = null!, btnMost = null!;

    Action? OnClose;
    bool isSweeping;

    public int counter { get; set; }

    public int maxCount { get; set; }

    protected SpecStage _binededStage { get; private set; } = null!;
    protected SpecDungeonCondition _binededCondition { get; private set; } = null!;

    /// <summary>The item log detail for the tickets and rewards.</summary>
    protected virtual string Detail => $"dungeon_{DungeonType}";

    eDungeonType DungeonType => _binededCondition.dungeon_type;
    int TicketId => _binededCondition.ticket_item_id;
    long Tickets => ItemSystem.GetAmount(TicketId);
    int AdsLeft => GetDungeon().GetAdAvailCount(_binededStage.stage_order);
    bool IsAdNeeded => GetDungeon().GetAdState(_binededStage.stage_order) == eAdCondition.AD_AVAIL && !IsAdFree;

    /// <summary>Advert entries pay for a sweep only where the advert may be skipped.</summary>
    int Payable => (int)Math.Min(Tickets + (IsAdFree ? AdsLeft : 0), SpecCall.Option(eOption.SWEEP_MAX_COUNT_ONCE));

    static bool IsAdFree => PDManager.Data.Purchase.HasValidRecord(eProductID.qvex_pack_ad_free);

    protected virtual bool CanSweep => counter >= 1 && counter <= Math.Min(maxCount, Payable) && DungeonMasterPack.IsValid;

    public DungeonData GetDungeon() => PDManager.Data.Dungeon.GetDungeon(DungeonType);

    /// <summary>Opens the panel on a level.</summary>
    /// <param name="onClose">Called when the panel starts to close.</param>
    public virtual void SetData(SpecStage stageData, SpecDungeonCondition conditionData, Action? onClose)
    {
        (_binededStage, _binededCondition, OnClose) = (stageData, conditionData, onClose);
        Open();
        SoundManager.PlaySFX(SFX.sfx_popup_toast);
        Restart();
        UnsubscribeAll();
        Subscribe(ItemSystem.ChangesOf(TicketId), UpdateView);
        Subscribe(TimeManager.OnNextDay, Restart);
    }

    public void InitCounter()
    {
        maxCount = Payable;
        counter = Math.Min(maxCount, 1);
    }

    public void OnClickCounter(int value)
    {
        if (maxCount == 0) return;
        counter = Math.Clamp(counter + value, 1, maxCount);
        UpdateView();
    }

    public virtual void OnClickSweep()
    {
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
        goActiveSweep.SetActive(CanSweep && !IsAdNeeded);
        goAdSweep.SetActive(IsAdNeeded);
        goInactiveSweep.SetActive(!CanSweep && !IsAdNeeded);
    }

    public void UpdateTicketCount()
    {
        long held = Tickets;
        goAdCount.SetActive(held < 1 || IsAdFree);
        goTicket.SetActive(held >= 1 || IsAdFree);
        txtTicketCount.Text = $"x {Math.Clamp(counter, 0, held)}";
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
    public virtual List<RewardData> GetRewardData() =>
        [.. SpecCall.GetStageReward(_binededStage.reward_group_id).Where(static row => row.item_id != 0)
            .Select(row => new RewardData(row.item_id, row.item_count * counter))];

    /// <summary>Asks the server first, so that a refused sweep costs nothing and shows nothing.</summary>
    public async GameTask TrySweep()
    {
        if (isSweeping || !CanSweep) return;
        int count = counter;
        List<RewardData>? rewards;
        isSweeping = true;
        try { rewards = await RequestRewards(count); }
        finally { isSweeping = false; }

        if (rewards is null)
        {
            Log.Warn("소탕 에러");
            return;
        }

        Pay(count);
        foreach (var reward in rewards)
            if (!Utils.CheckHardCurrency(reward.Spec.id)) ItemSystem.AddItem(reward.Spec, reward.Amount, At, RewardDetail);
        ReportMission(count);
        _ = PDManager.SaveImmediatelyAll(SaveType.Normal);
        Report(rewards);

        ShowSweepReward(rewards);
        UpdatePopupDungeon();
        OnClickClose();
    }

    public void DecreaseAdCount(int count) => DungeonSystem.DecreaseAdCount((eCurrencyType)TicketId, count);

    public void ReportMission(int count)
    {
        if (DungeonSystem.EnterMissionOf(DungeonType) is { } entered) MissionConditionSystem.ReportMission(entered, count);
        if (PlayerDungeon.MissionOf(DungeonType) is { } cleared) MissionConditionSystem.ReportMission(cleared, count);
        if (DungeonType != eDungeonType.BOSSRAID) MissionConditionSystem.ReportMission(eMissionType.CLEAR_DUNGEON_ANY, count);
        MissionConditionSystem.UpdateMission();
    }

    public void ShowAds()
    {
        string placement = $"dungeon_sweep_{DungeonType}";
        AdNetworkManager.ShowRewardAVIAd(placement, isWatched =>
        {
            if (!isWatched) return;
            LogManager.AD_REWARD(placement, DungeonSystem.TicketName(_binededCondition));
            OnAdSuccess();
        });
    }

    public void OnAdSuccess()
    {
        if (!DungeonSystem.AddAdTicket(TicketId, "ad_dungeon_sweep_view")) return;
        ShowADReward(new RewardData(TicketId, 1));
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

    /// <summary>Has the server grant the hard currencies and roll the necklaces.</summary>
    /// <returns>All rewards of the sweep; null if the server refused.</returns>
    protected virtual async GameTask<List<RewardData>?> RequestRewards(int count)
    {
        if (DungeonType == eDungeonType.NECKLACE)
            return await DungeonSystem.GetNecklaceRewardData(_binededStage.stage_order, count) is { Count: > 0 } rolled ? rolled : null;

        var rewards = GetRewardData();
        foreach (var row in SpecCall.GetStageReward(_binededStage.reward_group_id))
            if (Utils.CheckHardCurrency(row.item_id) && !await NetworkManager.RequestClearDungeon(row.id, count)) return null;
        return rewards;
    }

    string RewardDetail => DungeonType == eDungeonType.NECKLACE ? "dungeon_necklace" : Detail;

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

    void Pay(int count)
    {
        int tickets = (int)Math.Min(Tickets, count);
        if (tickets > 0) ItemSystem.UseItem(TicketId, tickets, At, Detail);
        if (count > tickets) DecreaseAdCount(count - tickets);
        for (int i = 0; i < count; i++) GetDungeon().AddEnterCount();
    }

    void Report(List<RewardData> rewards)
    {
        string type = DungeonType.ToEnumString();
        int level = _binededStage.stage_order;
        LogManager.DUNGEON_START(type, level, DungeonSystem.TicketName(_binededCondition), 1, "Yes", PlayCount);
        LogManager.DUNGEON_END(type, level, "Clear", string.Join(';', rewards.Select(static reward => reward.Spec.main_type)), "Clear", "Yes",
            string.Join(';', rewards.Select(static reward => reward.Amount)));
    }

    int PlayCount => DungeonType == eDungeonType.ATTRIBUTE ? counter : GetDungeon().EnterCount;
}
