using Thornvale.Game.Ui.Summon;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Rewards;

// The summon section: repeat buttons and automatic repeat.
public sealed partial class PopupReward
{
    const float NextLevelDelay = .5f, LevelUpDelay = .8f, InfoSeconds = .4f;

    SceneObject goSummonRoot = null!, goSummonBottomInfoRoot = null!, goSummonTopInfoRoot = null!;
    SceneObject goSummonButtons = null!, goAutoRoot = null!, goAutoBtn = null!, goAutoCancelBtn = null!, goSummonCrest = null!, goSummonTitle = null!;
    List<SceneObject> listSummonPlace = null!;
    ButtonSummon buttonSummon10 = null!, buttonSummon30 = null!;
    Label txtSummonBottomInfo = null!;
    SummonGauge gauge = null!;
    SummonSpotlight spotlight = null!;
    (CellItemView? Cell, bool IsNew) finest;
    Action? autoRetryTarget, OnAutoRetryCancel;
    float autoRetryTime = 1.5f;
    bool isAutoRetry;

    /// <param name="firstTimeIds">The items that the player did not own before.</param>
    public void SetSummonCellData(IReadOnlyList<RewardData> listReward, IReadOnlyCollection<int>? firstTimeIds = null)
    {
        SetCells(goSummonRoot, listReward);
        ShowSummonLook(true);
        HashSet<int> unmarked = [.. firstTimeIds ?? []];
        foreach (var cell in shelf.Cells)
        {
            var item = cell.BindedData!.SpecItem;
            bool isNew = unmarked.Remove(item.id);
            if (isNew) cell.MarkNew(shelf.Zoom);
            bool isFinest = item.TotalRarity > (finest.Cell?.BindedData!.SpecItem.TotalRarity ?? 0);
            if (isFinest && SummonSpotlight.IsWorth(item, isNew)) finest = (cell, isNew);
        }
    }

    public void SetSummonState(SummonData summonData, bool isLevelUp, bool canAutoRetry = false)
    {
        goSummonRoot.SetActive(true);
        goBlockPanel.SetActive(isShowing);
        ShowCurrency(CurrencyOf(summonData.SummonType));
        OfferSummons(summonData, canAutoRetry);
        OnAutoRetryCancel = () => OfferSummons(summonData, canAutoRetry);

        goSummonBottomInfoRoot.SetActive(!summonData.IsMaxCount());
        long count = summonData.GetCurSummonCount(), need = summonData.GetNeedSummonCount(summonData.Level);
        gauge.Show(count, need);
        txtSummonBottomInfo.TextLocalize("PopupSummonCostumeResult_NextLevelNoti", Math.Max(1, need - count));
        Unfold(goSummonBottomInfoRoot, .8f, NextLevelDelay);
        goSummonTopInfoRoot.SetActive(isLevelUp);
        goSummonTitle.SetActive(!isLevelUp);
        Unfold(goSummonTopInfoRoot, 1, LevelUpDelay);
    }

    public void OnClickAuto()
    {
        isAutoRetry = true;
        autoRetryTarget?.Invoke();
    }

    public void OnClickAutoCancel()
    {
        StopAutoRetry();
        OnAutoRetryCancel?.Invoke();
    }

    void ShowSummonLook(bool isSummon)
    {
        goSummonCrest.SetActive(isSummon);
        goSummonTitle.SetActive(isSummon);
        goChest.SetActive(!isSummon);
        goTitle.SetActive(!isSummon);
        goLift.SetActive(!isSummon);
    }

    static eCurrencyType CurrencyOf(eSummonType type) => type switch
    {
        eSummonType.RING => eCurrencyType.RAID_COIN,
        eSummonType.DREAM_EQUIPMENT => eCurrencyType.DREAM_SUMMON_COIN,
        eSummonType.MONSTER_CARD => eCurrencyType.CARD_STONE,
        _ => eCurrencyType.GEM,
    };

    void OfferSummons(SummonData data, bool canAutoRetry)
    {
        int[] counts = [.. SpecCall.GetSummonCost(data.SummonType)
            .Where(static cost => cost.ad_able == 0).Select(static cost => cost.draw_count)];
        Offer(buttonSummon10, data, counts.Length > 0 ? counts.Min() : null);
        Offer(buttonSummon30, data, counts.Length > 0 ? counts.Max() : null);

        goSummonButtons.SetActive(buttonSummon10.Object.IsActiveSelf || buttonSummon30.Object.IsActiveSelf);
        listSummonPlace.ShowAll(isAutoRetry);
        goAutoRoot.SetActive(canAutoRetry && buttonSummon30.Object.IsActiveSelf);
        goAutoBtn.SetActive(!isAutoRetry);
        goAutoCancelBtn.SetActive(isAutoRetry);
        if (canAutoRetry) autoRetryTarget = Repeat;
        if (canAutoRetry && isAutoRetry)
        {
            buttonSummon10.Object.SetActive(false);
            buttonSummon30.Object.SetActive(false);
        }

        StopRoutine(nameof(RepeatSoon));
        if (isAutoRetry && counts.Length > 0) StartRoutine(RepeatSoon(), nameof(RepeatSoon));
    }

    static void Offer(ButtonSummon button, SummonData data, int? count)
    {
        button.Object.SetActive(false);
        if (count is null) return;

        button.Init(data, count.Value, isAd: false);
        button.UpdateShowHideState();
    }

    void Repeat()
    {
        if (!buttonSummon30.TryRepeat()) OnClickAutoCancel();
    }

    IEnumerator<Pause> RepeatSoon()
    {
        isSkip = true;
        yield return Pause.RealSeconds(autoRetryTime);
        autoRetryTarget?.Invoke();
    }

    void StopAutoRetry()
    {
        isAutoRetry = false;
        StopRoutine(nameof(RepeatSoon));
    }

    void Unfold(SceneObject line, float width, float delay)
    {
        line.Scale = new Vector3(width, 0, 1);
        Grow(line, InfoSeconds).Ease(Ease.OutBack).Delay(delay);
    }
}
