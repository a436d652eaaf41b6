using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Shop;

namespace Thornvale.Game.Ui.Offers;

/// <summary>Presents products that have no offer popup of their own. Those that arrive while it is open follow one by one.</summary>
[Popup(ePopupType.PRODUCT_INFO)]
public sealed class PopupProductInfo : PopupBase
{
    public sealed class ProductInfo
    {
        public List<eProductID> listPopupID = [eProductID.NONE];
        public SceneObject panel = null!;
    }

    readonly List<CellShopView> listCellShopView = [];
    readonly Queue<eProductID> listWaitData = [];

    List<ProductInfo> listPackageInfo = null!;
    eProductID shown;

    /// <summary>Called once, when the last product is closed.</summary>
    public Action? OnClose { get; set; }

    public void SetOnCloseAction(Action? action) => OnClose = action;

    public void AddWaitData(eProductID productId) => listWaitData.Enqueue(productId);

    public void SetData(eProductID productId)
    {
        shown = productId;
        foreach (var info in listPackageInfo) info.panel.SetActive(info.listPopupID.Contains(productId));
        if (listCellShopView.Count == 0) Object.GetAllBelow(listCellShopView, includeInactive: true);
        foreach (var cell in listCellShopView)
        {
            cell.UpdateView();
            cell.SetOnCompleteAction(_ => OnClickClose());
        }
    }

    public override void OnClickClose()
    {
        if (listWaitData.TryDequeue(out var next))
        {
            // Through the manager, since opening again takes a popup off the stack for a moment.
            PopupManager.Show<PopupProductInfo>()?.SetData(next);
            return;
        }
        var onClose = OnClose;
        OnClose = null;
        onClose?.Invoke();
        base.OnClickClose();
    }

    protected override void Enabled() => Subscribe(ProductUnlockSystem.OnWithdrawn, product =>
    {
        if (product == shown) OnClickClose();
    });
}
