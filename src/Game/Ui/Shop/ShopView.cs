using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Shop;

/// <summary>A page of the shop. It redraws the cells below it and shows the headings that have something under them.</summary>
public sealed class ShopView : Component
{
    readonly List<CellShopView> listCellShop = [];
    readonly List<CellShopAdProductView> listCellAD = [];

    List<ShopTitle> listShopTitle = [];
    List<CellShopSpecialViewBase> listCellSpecial = [];

    public TabContentShop.eShopViewType ShopType { get; set; }

    /// <summary>The position among the product cells of the one that replaces the advert cell when its views are used up.</summary>
    public int IAP_TRADE_OFF_IDX { get; set; }

    /// <summary>The position of that advert cell among the advert cells.</summary>
    public int AD_TRADE_OFF_IDX { get; set; }

    public void UpdateView()
    {
        if (listCellShop.Count == 0) CollectCells();
        foreach (var cell in listCellShop)
        {
            cell.UpdateView();
            cell.SetOnCompleteAction(OnPurchaseEnded);
        }
        foreach (var cell in listCellAD)
        {
            cell.OnReward = UpdateView;
            cell.UpdateView();
        }
        foreach (var cell in listCellSpecial) cell.SetOnCompleteAction(OnPurchaseEnded);
        if (ShopType == TabContentShop.eShopViewType.CURRENCY) TradeOff();
        UpdateTitles();
    }

    // A ProductUnlockElement must come after this component: a cell shows itself at its first redraw, and is hidden only then.
    protected override void Enabled()
    {
        UpdateView();
        Subscribe(TimeManager.OnNextDay, UpdateView);
        Subscribe(PDManager.Data.Purchase.OnUpdatePurchase, UpdateView);
        Subscribe(Get<ProductUnlockElement>()?.Updated, UpdateView);
    }

    // Time deals and step-up chains change their state between redraws.
    protected override void LateUpdate() => UpdateTitles();

    /// <summary>Runs before any cell has moved, since positions decide what belongs to a heading.</summary>
    void CollectCells()
    {
        Object.GetAllBelow(listCellShop, includeInactive: true);
        Object.GetAllBelow(listCellAD, includeInactive: true);
        foreach (var title in listShopTitle) title.CollectCells();
    }

    void OnPurchaseEnded(bool isBought)
    {
        if (isBought) UpdateView();
    }

    void TradeOff()
    {
        bool hasViews = PDManager.Data.Profile.AdCountAdShopFreeGem > 0;
        listCellShop[IAP_TRADE_OFF_IDX].Object.SetActive(!hasViews);
        listCellAD[AD_TRADE_OFF_IDX].Object.SetActive(hasViews);
    }

    void UpdateTitles()
    {
        foreach (var title in listShopTitle) title.UpdateView();
    }
}
