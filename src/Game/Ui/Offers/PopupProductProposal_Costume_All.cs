/*
 * Gathers the costume deals in one popup, where each tab stands for one entry of listData. Show
 * registers SelectTab with the tab group, hides the tabs that have nothing to offer and selects
 * the first running deal. SelectTab then drives the rest: it stores the index, dresses the figure,
 * points the shop cell at the product and refreshes title and tabs.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Costumes;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Shop;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Offers;

/// <summary>All running costume deals in one popup, with a tab for each.</summary>
[Popup(ePopupType.PRODUCT_PROPOSAL_COSTUME_ALL)]
public sealed class PopupProductProposal_Costume_All : PopupBase
{
    /// <summary>Its tab's number is its position in the list.</summary>
    public sealed class AllCostumeProposalData
    {
        public eProductID productId;
        public SceneObject goTab = null!, goTabChild = null!;
    }

    List<AllCostumeProposalData> listData = null!;
    UCTabGroup tabGroup = null!;
    CellShopView shopView = null!;
    ShopInfoView shopInfo = null!;
    Label txtShopTitle = null!;
    FigureView spine = null!;
    int _selectedIdx;

    /// <summary>
    /// The text key ends in the deal's name, so a deal named "X" looks up
    /// "Shop_Product_SSSCelebrationX". A product that is no costume deal gives an empty title.
    /// </summary>
    public static string GetLocalizedTitle(eProductID productId) =>
        CostumeDeal.Of(productId) is { } deal ? $"Shop_Product_SSSCelebration{deal.Name}".Localize() : "";

    public static SpecCostume? GetSpec(eProductID productId) => CostumeDeal.Of(productId) is { } deal ? SpecCall.GetCostumeByItemId(deal.CostumeItemId) : null;

    public override void Show()
    {
        base.Show();
        // Registered before AutoSelect, whose selection has to reach SelectTab to fill the popup.
        tabGroup.OnTabSelectEvent.Add(SelectTab);
        // SelectTab also does this, but it does not run when no deal is found, and the tabs must
        // be hidden then too.
        UpdateTabActive();
        AutoSelect();
    }

    /// <summary>Selects nothing while no deal runs.</summary>
    public void AutoSelect() => tabGroup.Select(listData.FindIndex(static entry => entry.productId.ShopRow().Deal() is not null));

    public void SelectTab(int idx)
    {
        // Stored first, because UpdateTitle reads the product through this index.
        _selectedIdx = idx;
        SetSkin(listData[idx].productId);
        // Forced, since the cell has hidden itself if the deal that it showed last has run out.
        shopView.SetShopID(listData[idx].productId.ShopRow().id, forceActive: true);
        shopView.SetOnCompleteAction(isBought =>
        {
            // A failed or cancelled purchase leaves the popup open, so the player can retry or
            // look at another tab.
            if (isBought) OnClickClose();
        });
        shopInfo.Init();
        UpdateView();
    }

    public void SetSkin(eProductID productId)
    {
        // Needs a product that CostumeDeal knows. For another one GetSpec returns null and this
        // line throws.
        spine.Dress(GetSpec(productId)!.item_id);
        spine.Motion = nameof(eAnimKey.Idle);
    }

    public void UpdateView()
    {
        UpdateTitle();
        UpdateTabActive();
    }

    public void UpdateTitle() => txtShopTitle.Text = GetLocalizedTitle(listData[_selectedIdx].productId);

    public void UpdateTabActive()
    {
        foreach (var entry in listData)
        {
            // A tab needs both a running deal and no purchase record, so a costume that was bought
            // loses its tab even while its deal still runs.
            bool isOffered = entry.productId.ShopRow().Deal() is not null && !PDManager.Data.Purchase.HasRecord(entry.productId);
            entry.goTab.SetActive(isOffered);
            entry.goTabChild.SetActive(isOffered);
        }
    }
}
