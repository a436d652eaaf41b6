/*
 * Takes one summon offer from tap to result. Init ties the button to a record, a draw count and a
 * way to pay, and until then a tap does nothing. TrySummon checks card room and price, then
 * summons at once or shows an advert whose close callback summons. TryRepeat makes the same checks
 * but goes straight to the summon. These routes meet in Summon, which picks the system call by
 * summon type and then invokes OnSummon so that the owner can redraw.
 */
using JetBrains.Annotations;
using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.Summon;
using Thornvale.Game.Ui.Rewards;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Summon;

/// <summary>Performs a summon of a fixed draw count, paid with a currency or with an advert.</summary>
public sealed class ButtonSummon : Component
{
    const string Place = "summon";

    static readonly Dictionary<eCurrencyType, string> LackMessages = new()
    {
        [eCurrencyType.GEM] = "Currency_Lack_GEM",
        [eCurrencyType.COSTUME_SUMMON_TICKET] = "Currency_Lack_CostumeSummonTicket",
        [eCurrencyType.CARD_STONE] = "Currency_Lack_CardStone",
        [eCurrencyType.RAID_COIN] = "Currency_Lack_RaidCoin",
    };

    Label textSummonInfo = null!;
    SceneObject? goAdOff = null;
    SummonData? _bindedData;
    SpecSummonCost? cost;
    bool _isAd;

    /// <summary>Called after every summon request, whatever its result.</summary>
    public Action? OnSummon { get; set; }

    public int Count { get; private set; }

    /// <summary>
    /// An advert needs no cost row here. A paid button without one, such as an unbound button, is
    /// not affordable.
    /// </summary>
    public bool IsAffordable => _isAd || cost is not null && SummonSystem.CanPay(cost);

    protected override void Created() => Get<Button>()?.Clicked.Add(OnClick);

    /// <summary>Binds one cost row to each button, smallest draw count first, and hides the surplus buttons.</summary>
    public static void Bind(List<ButtonSummon> buttons, SummonData record, bool isAd, Action onSummon)
    {
        // Nothing is sorted here, so the buttons take the order in which GetOffers returns the
        // rows.
        var offers = SummonSystem.GetOffers(record.SummonType, isAd);
        foreach (var (index, button) in buttons.Index())
        {
            button.Object.SetActive(index < offers.Count);
            // With two offers and three buttons, indexes 0 and 1 are bound; button 2 is only
            // hidden and keeps its earlier record.
            if (index < offers.Count) button.Init(record, offers[index].draw_count, isAd);
            button.OnSummon = onSummon;
        }
    }

    public void Init(SummonData bindedData, int count, bool isAd)
    {
        (_bindedData, Count, _isAd) = (bindedData, count, isAd);
        cost = SpecCall.GetSummonCost(bindedData.SummonType, count, isAd ? 1 : 0);
        textSummonInfo.TextLocalize(isAd ? "PopupSummon_Ad_Summon_Count" : "PopupSummon_Summon_Count", count);
        if (!isAd) InitCurrencyView();
    }

    /// <summary>Shows the price. The pay button keeps its colour in step with the balance.</summary>
    public void InitCurrencyView()
    {
        if (cost is not null) Get<PayButton>()?.SetPrice(cost.consume_item_id, cost.consume_item_count);
    }

    [PublicAPI]
    public void UpdateShowHideState() => Object.SetActive(IsAffordable);

    public void ActiveAdButton(bool isActive)
    {
        goAdOff?.SetActive(!isActive);
        Object.SetActive(isActive);
    }

    public void OnClick() => _ = TrySummon();

    public async GameTask TrySummon()
    {
        // Room is checked before the popup closes, so a full inventory leaves the last rewards on
        // screen.
        if (_bindedData is not { } data || !CheckRoom(data)) return;

        // The card draw animation plays behind the reward popup.
        if (data.SummonType == eSummonType.MONSTER_CARD && PopupManager.GetPopup<PopupReward>() is { IsOpen: true } rewards)
            rewards.OnClickClose();
        if (!CheckPrice()) return;

        if (_isAd) AdNetworkManager.ShowRewardAVIAd(Place, OnAdClosed);
        else await Summon(data);
    }

    /// <summary>
    /// Needs a bound record. The advert route has one, because TrySummon returns early without it.
    /// </summary>
    public GameTask OnAdComplete() => Summon(_bindedData!);

    /// <summary>Starts an automatic retry. Returns false and shows a toast if the card inventory is full or the price cannot be paid.</summary>
    public bool TryRepeat()
    {
        if (_bindedData is not { } data || !CheckRoom(data) || !CheckPrice()) return false;

        _ = Summon(data, isAutoRetry: true);
        return true;
    }

    static bool CheckRoom(SummonData data)
    {
        bool isFull = data.SummonType == eSummonType.MONSTER_CARD && PDManager.Data.MonsterCard.IsInventoryFull();
        if (isFull) PopupManager.ShowToast("PopupMonsterCard_Inventory_InventoryFull".Localize());
        return !isFull;
    }

    bool CheckPrice()
    {
        if (IsAffordable) return true;

        // A currency outside LackMessages, or a missing cost row, refuses the summon without a
        // toast.
        if (cost is not null && LackMessages.TryGetValue((eCurrencyType)cost.consume_item_id, out string? key))
            PopupManager.ShowToast(key.Localize());
        return false;
    }

    void OnAdClosed(bool isWatched)
    {
        if (!isWatched) return;

        // Not awaited, so the watched advert is logged without waiting for the summon's result.
        _ = OnAdComplete();
        LogManager.AD_REWARD(Place, _bindedData!.SummonType.ToEnumString());
    }

    async GameTask Summon(SummonData data, bool isAutoRetry = false)
    {
        var type = data.SummonType;
        // A type that is neither costume nor card falls through to the general call.
        if (type == eSummonType.COSTUME_NORMAL || SummonSystem.IsSpecialCostumeSummonType(type)) await SummonSystem.SummonCostume(data, Count);
        else if (type == eSummonType.MONSTER_CARD) await SummonSystem.SummonMonsterCard(data, Count, isAutoRetry);
        else await SummonSystem.Summon(data, Count, _isAd);
        // Comes after the await, so a listener that redraws reads the state that the request left
        // behind.
        OnSummon?.Invoke();
    }
}
