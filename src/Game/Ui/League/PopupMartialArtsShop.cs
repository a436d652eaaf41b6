/*
 * Shows the league shop's products and reset price. Show draws them once and subscribes UpdateView
 * to OnProductReset, so a reset confirmed in resetView comes back here as a redraw.
 */
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.League;

/// <summary>The league coin shop: the season's product in slot 0, and eight products of the day.</summary>
[Popup(ePopupType.MARTIALARTS_SHOP)]
public sealed class PopupMartialArtsShop : PopupBase
{
    MartialArtsShopResetView resetView = null!;
    List<SlotMartialArtsProduct> listProduct = null!;
    Label txtResetPrice = null!;

    public override void Show()
    {
        base.Show();
        resetView.Object.SetActive(false);
        Subscribe(PDManager.Data.LeagueShop.OnProductReset, UpdateView);
        UpdateView();
    }

    public void UpdateView()
    {
        var shop = PDManager.Data.LeagueShop;
        // The position in the list is the shop's product index, so the order of listProduct
        // matters.
        foreach (var (i, slot) in listProduct.Index()) slot.InitData(shop.GetShopData(i));
        txtResetPrice.Write(shop.ResetCost);
    }

    public void OnClickReset() => resetView.Show();
}
