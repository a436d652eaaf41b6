/*
 * Sells a product for free coins next to its normal price. Init binds the row, and until then
 * redraws and clicks do nothing. While enabled, the button follows the coin balance and switches
 * between its on and off look. A successful purchase redraws it, raises OnComplete for the host
 * cell and logs the coins spent.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Shop;

namespace Thornvale.Game.Ui.Shop;

/// <summary>The second buy button of a product cell, which pays with free coins.</summary>
public sealed class ShopFreeCoinBtn : Component
{
    const int FreeCoin = (int)eCurrencyType.FREE_COIN;
    const string At = "shop", AtDetail = "default";

    List<Label> listPrice = null!;
    SceneObject goOn = null!, goOff = null!;
    SpecShop? binededData;

    public eCellShopViewActionType actionType { get; set; }

    /// <summary>Raised after a successful purchase.</summary>
    public Callbacks OnComplete { get; } = new();

    /// <summary>
    /// A balance equal to the price is enough. Needs a bound row, which the callers check first.
    /// </summary>
    bool IsAffordable => ItemSystem.GetAmount(FreeCoin) >= binededData!.free_coin_price;

    public void Init(int shopId)
    {
        binededData = SpecCall.GetSpecShop(shopId);
        UpdateView();
    }

    public void UpdateView()
    {
        if (binededData is not { } row) return;
        // A price of 0 means the product is not sold for free coins, so the button hides.
        Object.SetActive(row.free_coin_price != 0);
        goOn.SetActive(IsAffordable);
        goOff.SetActive(!IsAffordable);
        foreach (var price in listPrice) price.Text = Utils.GetThousandCommaText(row.free_coin_price);
    }

    public void OnClickPurchase()
    {
        if (binededData is not { } row) return;
        // An InfoLink button opens the product's information whatever the balance is.
        if (actionType == eCellShopViewActionType.InfoLink) PopupManager.ShowProductInfo(row.producId);
        else if (IsAffordable) _ = TryPurchase();
        else PopupManager.ShowToast("Currency_Lack_FREE_COIN".Localize());
    }

    public GameTask TryPurchase() => IAPManager.PurchaseByFreeCoin(binededData!.product_id!, At, AtDetail, OnBought, null);

    protected override void Enabled()
    {
        Subscribe(ItemSystem.ChangesOf(FreeCoin), UpdateView);
        UpdateView();
    }

    void OnBought()
    {
        UpdateView();
        OnComplete.Raise();
        LogManager.HARD_CURRENCY_SPENT(eCurrencyType.FREE_COIN, binededData!.free_coin_price, At, AtDetail);
    }
}
