/*
 * Asks the player to confirm a store purchase and passes the answer to a callback. Open fills the
 * sheet, whose product must have a shop row. Confirming, closing and a withdrawal of the product
 * all end in Close.
 */
using Thornvale.Game.Services.Store;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Platform;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Shop;

/// <summary>The desktop store's confirmation dialog. It is drawn above the purchase flow's loading screen.</summary>
public sealed class PurchaseSheet : SystemSheet
{
    Label txtName = null!, txtPrice = null!;
    Image imgProduct = null!;
    Action<bool>? answer;

    /// <param name="answer">Called once, with true if the player confirmed.</param>
    public static void Open(StoreProduct product, Action<bool> answer)
    {
        var row = SpecCall.GetSpecShopByProductId(product.Id)!;
        var sheet = Present<PurchaseSheet>(PopupOrder.SystemSheet);
        sheet.answer = answer;
        sheet.txtName.TextLocalize(product.Id);
        sheet.txtPrice.TextLocalize("PurchaseSheet_Price", product.PriceText);
        sheet.imgProduct.Picture = ResourceManager.GetItemIcon(row.item_id);
        // A product withdrawn while its sheet is open counts as declined; withdrawals of other
        // products are ignored.
        sheet.Subscribe(ProductUnlockSystem.OnWithdrawn, withdrawn =>
        {
            if (withdrawn == row.producId) sheet.OnClickClose();
        });
    }

    public void OnClickConfirm()
    {
        SoundManager.PlaySFX(SFX.sfx_shop_till);
        Close(isConfirmed: true);
    }

    public override void OnClickClose() => Close(isConfirmed: false);

    void Close(bool isConfirmed)
    {
        // The sheet goes before the answer is given, so that it is already dismissed when the
        // callback continues the purchase.
        Dismiss();
        answer?.Invoke(isConfirmed);
    }
}
