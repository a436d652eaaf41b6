using Thornvale.Engine.Input;
using Thornvale.Game.Services.Store;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Shop;

/// <summary>The desktop store's question before a purchase. It lies above the loading screen that the purchase flow keeps up.</summary>
public sealed class PurchaseSheet : Component
{
    Label txtName = null!, txtPrice = null!;
    Image imgProduct = null!;
    Action<bool>? answer;

    /// <param name="answer">Called once, with true if the player confirmed.</param>
    public static void Open(StoreProduct product, Action<bool> answer)
    {
        var canvas = Canvas.Make(nameof(PurchaseSheet));
        (canvas.Order, canvas.IsOnTop) = (PopupOrder.PurchaseSheet, true);
        var sheet = Templates.Build<PurchaseSheet>(canvas.Object);
        sheet.answer = answer;
        sheet.txtName.TextLocalize(product.Id);
        sheet.txtPrice.TextLocalize("PurchaseSheet_Price", product.PriceText);
        sheet.imgProduct.Picture = ResourceManager.GetItemIcon(SpecCall.GetSpecShopByProductId(product.Id)!.item_id);
        SoundManager.PlaySFX(SFX.sfx_popup);
    }

    public void OnClickConfirm()
    {
        SoundManager.PlaySFX(SFX.sfx_shop_till);
        Close(isConfirmed: true);
    }

    public void OnClickClose() => Close(isConfirmed: false);

    protected override void Enabled() => InputManager.AddEscapeStack(Object, OnClickClose);

    protected override void Disabled() => InputManager.RemoveEscapeStack(Object);

    // The loading screen blocks the game's own handling of the back key.
    protected override void Update()
    {
        if (PopupLoading.LOADING_LOCK && Loop.Current.Keys.WasPressed(Key.Escape)) OnClickClose();
    }

    void Close(bool isConfirmed)
    {
        Object.Parent!.DestroyNow();
        answer?.Invoke(isConfirmed);
    }
}
