/*
 * Draws one product from its table row and starts its purchase. UpdateView fills in the texts, the
 * price and the amounts, and StateOf derives the sale state from the subscription or the purchase
 * count. Time deals take another path: FollowDeal subscribes to the quarter tick, and
 * CheckLeftTime sets their state from the running deal. Many of the labels and objects are
 * optional, and a template without one just skips that part. The click handlers need a known
 * product, so shopID or Product must be set before them.
 */
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Costumes;
using static Thornvale.GameData.Enums.ePurchasePeriodType;

namespace Thornvale.Game.Ui.Shop;

/// <summary>One product, on a shop page or in a popup. Its host redraws it; only a time deal's state and clock run by themselves.</summary>
public sealed class CellShopView : ShopCell
{
    Label txtCost = null!;
    Label? txtName = null, txtDesc = null, txtSaleTag = null, txtLeftTime = null, txtLeftAmount = null, txtFoxGradePoint = null;
    Label? txtTooltipTitle = null, txtTooltipDesc = null;
    Image? imgProduct = null;
    SceneObject? goSaleTag = null, goCellOn = null, goTag = null, goCellComplete = null, goLeftAmount = null, goLimitedTag = null;
    SceneObject? goTooltip = null, goFoxGradePoint = null;
    ShopFreeCoinBtn? freeCointBtn = null;

    /// <summary>
    /// Lets the first state through even if it equals the initial value of State, so that the
    /// objects are switched at least once.
    /// </summary>
    bool _isStateViewInitialized;

    public int shopID { get; set; }

    /// <summary>Lets a template name the product instead of giving <see cref="shopID"/>.</summary>
    public eProductID Product { get; set; }

    public eCellShopViewActionType acitonType { get; set; }

    /// <summary>Null until the cell knows its product.</summary>
    public SpecShop? Spec => shopID != 0 ? SpecCall.GetSpecShop(shopID) : Product != eProductID.NONE ? Product.ShopRow() : null;

    static PlayerPurchase Purchases => PDManager.Data.Purchase;

    /// <param name="forceActive">Shows the cell even if the redraw hid it.</param>
    public void SetShopID(int shopId, bool forceActive)
    {
        // Set before the redraw, since Spec prefers a shopID other than 0 to Product.
        shopID = shopId;
        UpdateView();
        // A running cell may still follow the clock of its former product, so the deal is looked
        // up again.
        if (IsRunning) FollowDeal();
        // Comes last because both calls above can hide the cell.
        if (forceActive) Object.SetActive(true);
    }

    public override void UpdateView()
    {
        if (Spec is not { } row) return;
        // A time deal gives null here, which leaves its state to CheckLeftTime.
        if (StateOf(row) is { } state) UdpateState(state);
        txtName.TextLocalize(row.product_id);
        txtDesc.TextLocalize(DescriptionKey(row));
        imgProduct?.Picture = ResourceManager.GetItemIcon(row.item_id);
        txtCost.Text = row.PriceText();
        freeCointBtn?.Init(row.id);
        freeCointBtn?.OnComplete.Add(UpdateView);
        goSaleTag?.SetActive(row.sale_percent != 0);
        txtSaleTag?.Text = $"{row.sale_percent}%";
        UpdateLeftAmount();
        UpdateFoxGradePoint();
    }

    /// <summary>A cell without a sold-out marker always counts as on sale.</summary>
    public void UdpateState(eShopProductState state)
    {
        // Returning early skips ApplyState too, so a cell without the marker is neither moved nor
        // hidden by its state. A repeated Complete must stop here as well, or the placeholder
        // would take over the cell's place at the end of the list and the old place would be lost.
        if (goCellComplete is null || _isStateViewInitialized && state == State) return;
        _isStateViewInitialized = true;
        goCellOn?.SetActive(state == eShopProductState.On);
        goTag?.SetActive(state == eShopProductState.On);
        goCellComplete.SetActive(state == eShopProductState.Complete);
        ApplyState(state);
    }

    public void UpdateLeftAmount()
    {
        if (goLeftAmount is null || goLimitedTag is null || Spec is not { } row) return;
        // These two take their limit from ProductUnlockSystem instead of the row, and the
        // visibility of both tags is left as it is.
        if (row.producId is eProductID.qvex_pack_summon_stone_sale_1 or eProductID.qvex_pack_summon_stone_sale_2)
        {
            WriteLeftAmount(row, ProductUnlockSystem.GetLimitPurchaseAmount(row.producId));
            return;
        }

        // A puchase_count of 0 means no limit. Such products and time deals show goLimitedTag in
        // place of an amount.
        bool isCounted = row.period_type != TIME_DEAL && row.puchase_count != 0;
        goLeftAmount.SetActive(isCounted);
        goLimitedTag.SetActive(!isCounted);
        if (isCounted) WriteLeftAmount(row, row.puchase_count);
    }

    public void UpdateFoxGradePoint()
    {
        goFoxGradePoint?.SetActive(Spec!.fox_grade_exp > 0);
        txtFoxGradePoint?.Text = $"+{Spec!.fox_grade_exp}";
    }

    public void CheckLeftTime()
    {
        // A running deal is on sale. Without one, a purchase record makes the cell sold out, and a
        // deal that was never bought disappears.
        if (Spec!.Deal() is { } deal)
        {
            txtLeftTime?.Text = deal.LeftTimeString;
            UdpateState(eShopProductState.On);
        }
        else if (Purchases.HasRecord(Spec!.producId)) UdpateState(eShopProductState.Complete);
        else Object.SetActive(false);
    }

    public void OnClickPurchase()
    {
        // An InfoLink cell proposes the product's information instead of buying.
        if (acitonType == eCellShopViewActionType.InfoLink) ProductInfoProposalSystem.Instance?.AddProductId(Spec!.producId, force: true);
        else _ = TryPurchase();
    }

    public GameTask TryPurchase() => Buy(Spec!, UpdateView);

    public void OnClickTooltipOpen()
    {
        goTooltip?.SetActive(true);
        txtTooltipTitle.TextLocalize(Spec!.product_id);
        txtTooltipDesc.TextLocalize(DescriptionKey(Spec));
    }

    public void OnClickTooltipClose() => goTooltip?.SetActive(false);

    public void OnClickCostumeDetail() => CostumeChoice.Preview();

    protected override void Enabled() => FollowDeal();

    /// <summary>
    /// A tooltip left open would otherwise still be open when the cell is shown again.
    /// </summary>
    protected override void Disabled() => OnClickTooltipClose();

    void FollowDeal()
    {
        // Drops the earlier subscription first, so that binding again neither doubles the tick nor
        // keeps one for a product that is no time deal.
        UnsubscribeAll();
        if (txtLeftTime is null || Spec?.period_type != TIME_DEAL) return;
        Subscribe(TimeManager.OnQuarterTick, CheckLeftTime);
        // Sets clock and state at once instead of waiting for the first tick.
        CheckLeftTime();
    }

    void WriteLeftAmount(SpecShop row, int limit)
    {
        string key = row.period_type switch
        {
            DAILY => "Shop_Period_Daily",
            WEEKLY => "Shop_Period_Weekly",
            MONTHLY => "Shop_Period_Monthly",
            _ => "Shop_Period_Once",
        };
        // With a limit of 3 and 1 purchase in the current period this shows 2/3.
        txtLeftAmount.TextLocalize(key, $"{limit - Purchases.GetRecordCountInPeriod(row)}/{limit}");
    }

    /// <summary>Null for a time deal, whose state follows its timer.</summary>
    static eShopProductState? StateOf(SpecShop row)
    {
        // The two subscriptions share one state: while no purchase is possible, the one bought
        // last is sold out and the other is Off.
        if (row.producId is eProductID.qvex_daily_jewel_7days or eProductID.qvex_daily_jewel_30days)
        {
            var subscription = PDManager.Data.DailyJewel;
            if (subscription.CanPurchaseDailyJewel()) return eShopProductState.On;
            return subscription.LastPurchaseProductId == row.product_id ? eShopProductState.Complete : eShopProductState.Off;
        }
        if (row.period_type == TIME_DEAL) return null;
        // With a puchase_count of 2 the product is on sale after 1 purchase in the period and sold
        // out after 2; with 0 it stays on sale.
        return row.puchase_count == 0 || row.puchase_count > Purchases.GetRecordCountInPeriod(row) ? eShopProductState.On : eShopProductState.Complete;
    }

    static string DescriptionKey(SpecShop row) => "Product_Desc_" + row.product_id;
}
