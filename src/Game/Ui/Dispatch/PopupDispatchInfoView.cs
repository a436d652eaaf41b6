/*
 * Draws the panel of one dispatch region from the data that Init stores, which later redraws and
 * clicks read again, so Init has to come first. UpdateView renews the subscriptions, then fills
 * the costume, store and level-up parts according to the region's state. While the region is
 * neither locked nor done, a timer tick polls for the end of the dispatch. Collecting the stores
 * redraws the panel, shows the rewards and then tells the listeners of OnComplete.
 */
using Thornvale.Game.Systems.Dispatch;
using Thornvale.Game.Ui.Rewards;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dispatch;

/// <summary>The panel of one dispatch region: its costume, its stored rewards and its level-up.</summary>
public sealed class PopupDispatchInfoView : SubPanel
{
    CurrencyCellView currencyCellView = null!;
    CellItemView costumeViewOn = null!;
    Label txtTitle = null!, txtLevel = null!, txtCompleteTime = null!, txtLevelUpCurrency = null!;
    Label txtStoredFame = null!, txtStoredDispatchExp = null!, txtStoredGiftPoint = null!;
    Label txtFamePerTick = null!, txtDispatchExpPerTick = null!, txtGiftPointPerTick = null!;
    CountdownText txtBackIn = null!;
    Image imgTemple = null!, imgRegionIcon = null!, imgConditionIcon1 = null!, imgConditionIcon2 = null!, imgStoredFame = null!, iconLevelUpCurrency = null!;
    SceneObject costumeViewOff = null!, goRedDot = null!, goStorageFull = null!, goFoxRunning = null!;
    SceneObject goCompleteOn = null!, goLevelUpOn = null!, goLevelUpOff = null!, goLevelUpMax = null!, goLevelUpCurrency = null!;

    DispatchData _bindingData = null!;

    /// <summary>Raised after the stores have been collected.</summary>
    public Callbacks OnComplete { get; } = new();

    public bool isShowed => IsOpen;

    public void Init(DispatchData data, Picture? sprTemple)
    {
        _bindingData = data;
        currencyCellView.ChangeTargetCurrency((eCurrencyType)data.Spec.exp_fame_item_id);
        imgTemple.Picture = sprTemple;
        ShowView();
        UpdateView();
    }

    public void ShowView()
    {
        // Binding another region while the panel is open only redraws it; Open is not called a
        // second time.
        if (!isShowed) Open();
    }

    public void HideView() => Hide();

    public override void Hide()
    {
        // The pin is deselected before the panel closes; without a PopupDispatch among the
        // parents, the panel just closes.
        Object.GetInParents<PopupDispatch>()?.SelectPin(null);
        base.Hide();
    }

    public void UpdateView() => UpdateView(tween: true);

    /// <param name="tween">Unused: this panel has no gauge to animate.</param>
    public void UpdateView(bool tween)
    {
        var (region, row, state) = (_bindingData, _bindingData.Spec, _bindingData.State);
        // Starting each redraw without subscriptions keeps handlers from piling up, and ends a
        // tick subscription that belonged to an earlier state.
        UnsubscribeAll();
        Subscribe(region.OnPropertyChanged, UpdateView);

        txtTitle.TextLocalize("Dispatch_Region_Name_Key_" + row.key);
        txtLevel.Text = region.Level.ToString();
        txtCompleteTime.TextLocalize("PopupDispatch_Info_CompleteTime", row.time_sec, Utils.GetClockTime(row.time_sec));
        imgRegionIcon.Picture = ResourceManager.GetBundle(eSpriteBundle.DISPATCH_REGION_ICON).GetSprite((int)row.region);
        ShowCondition(imgConditionIcon1, row.costume_condition_hard_1);
        ShowCondition(imgConditionIcon2, row.costume_condition_hard_2);
        ShowCostume();
        ShowStores();
        // Other states, DONE among them, switch off the whole level-up part, so the stores are
        // collected before the next level is offered.
        ShowLevelUp(isOffered: state is eDispatchState.READY or eDispatchState.ING);
        goFoxRunning.SetActive(state == eDispatchState.ING);
        txtBackIn.Object.SetActive(state == eDispatchState.ING);
        if (region.Periodic is { } timer) txtBackIn.Follow(() => timer.LeftTimeSpan);
        goCompleteOn.SetActive(state == eDispatchState.DONE);
        goStorageFull.SetActive(state == eDispatchState.DONE);

        // DONE gets no tick, because there is nothing left to wait for. READY and ING both keep
        // polling.
        if (state == eDispatchState.LOCKED) HideView();
        else if (state != eDispatchState.DONE) Subscribe(TimeManager.OnQuarterTick, CheckTimer);
    }

    public void CheckTimer()
    {
        // The redraw for DONE drops the tick subscription that led here, so the full redraw
        // happens once and not on each tick.
        if (_bindingData.State == eDispatchState.DONE) UpdateView();
    }

    public void OnClickComplete()
    {
        List<RewardData> rewards = [];
        // The list goes in empty for CompleteDispatch to fill, and the popup below shows what it
        // then holds.
        DispatchSystem.CompleteDispatch(_bindingData, rewards);
        UpdateView();
        PopupManager.Show<PopupReward>()?.SetNormalCellData(rewards);
        OnComplete.Raise();
    }

    public void OnClickLevelUp()
    {
        // A refused level-up ends here, without sound or bounce.
        if (!DispatchSystem.LevelUp(_bindingData)) return;
        SoundManager.PlaySFX(SFX.sfx_levelup);
        Utils.TweenBounceObject(imgTemple.Object, 1.15f);
    }

    public void OnClickCostumeChange() => PopupManager.Show<PopupDispatchCostumeSelect>()?.SetData(_bindingData);

    static void ShowCondition(Image icon, eDispatchCostumeCondition condition)
    {
        icon.Object.SetActive(condition != eDispatchCostumeCondition.NONE);
        if (condition != eDispatchCostumeCondition.NONE) icon.Picture = DispatchSystem.GetConditionIcon(condition);
    }

    /// <summary>
    /// The amount turns red as soon as it reaches the cap: 99 of 100 keeps the normal colour, 100
    /// of 100 does not.
    /// </summary>
    static void ShowStore(Label store, Label perCycle, long stored, long cap, long gain)
    {
        string amount = Utils.GetAlphabetText(stored);
        store.Text = $"{(stored < cap ? amount : $"<color=#ff878c>{amount}</color>")}/{Utils.GetAlphabetText(cap)}";
        perCycle.Text = $"+{gain}";
    }

    void ShowCostume()
    {
        var costume = _bindingData.Costume;
        costumeViewOn.Object.SetActive(costume is not null);
        costumeViewOff.SetActive(costume is null);
        if (costume is not null) costumeViewOn.InitCell(eItemCellViewType.COS_DISPATCH_INFO, costume);
        goRedDot.SetActive(DispatchSystem.CanSend(_bindingData));
    }

    void ShowStores()
    {
        var region = _bindingData;
        // The costume bonus applies to fame alone, and the cast drops the fraction: a gain of 15
        // with a bonus of 1.5 is 22.5 and shows as 22.
        long fame = (long)(region.GetFameExp() * DispatchSystem.GetBonusExp(region.Costume));
        imgStoredFame.Picture = ResourceManager.GetItemIcon(region.Spec.exp_fame_item_id);
        ShowStore(txtStoredFame, txtFamePerTick, region.StoredFame, region.GetMaxFame(), fame);
        ShowStore(txtStoredDispatchExp, txtDispatchExpPerTick, region.StoredDispatchExp, region.GetMaxDispatchExp(), region.GetDispatchExp());
        ShowStore(txtStoredGiftPoint, txtGiftPointPerTick, region.StoredGiftPoint, region.GetMaxGiftPoint(), region.GetGiftPoint());
    }

    /// <summary>
    /// At most one of the three level-up objects is active. At level 5 of 5 only goLevelUpMax
    /// shows; at level 4 of 5 it is goLevelUpOn or goLevelUpOff, depending on whether the cost can
    /// be paid. When nothing is offered, all three are off.
    /// </summary>
    void ShowLevelUp(bool isOffered)
    {
        bool canGrow = isOffered && _bindingData.Level < _bindingData.MaxLevel, canPay = _bindingData.CanLevelUp();
        goLevelUpMax.SetActive(isOffered && !canGrow);
        goLevelUpOn.SetActive(canGrow && canPay);
        goLevelUpOff.SetActive(canGrow && !canPay);
        goLevelUpCurrency.SetActive(canGrow);
        if (!canGrow) return;
        // This reuses the icon that ShowStores has just set, so ShowStores must run before this
        // method.
        iconLevelUpCurrency.Picture = imgStoredFame.Picture;
        txtLevelUpCurrency.Text = Utils.GetAlphabetText(_bindingData.GetLevelUpCost());
        txtLevelUpCurrency.Color = canPay ? Color.White : Facade.COLOR_CURRENCY_LACK;
    }
}
