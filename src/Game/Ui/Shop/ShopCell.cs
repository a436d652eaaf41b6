using Thornvale.Game.Systems.Shop;

namespace Thornvale.Game.Ui.Shop;

/// <summary>Base class of product cells and special cells: the sale state, the list position that follows from it, and the purchase.</summary>
public abstract class ShopCell : Component
{
    protected const string At = "shop", AtDetail = "default";

    /// <summary>Keeps the place of a sold-out cell.</summary>
    SceneObject? trTargetIndex;

    public eShopProductState State { get; private set; }

    /// <summary>Called after a purchase through this cell, with its success.</summary>
    public Action<bool>? OnComplete { get; set; }

    public void SetOnCompleteAction(Action<bool>? action) => OnComplete = action;

    public abstract void UpdateView();

    /// <summary>A sold-out cell moves to the end of its list, and returns when it is on sale again.</summary>
    protected void ApplyState(eShopProductState state)
    {
        State = state;
        if (state == eShopProductState.Complete)
        {
            trTargetIndex ??= MakePlaceholder();
            trTargetIndex.SiblingIndex = Object.SiblingIndex;
            Object.SetLast();
        }
        else if (state == eShopProductState.On && trTargetIndex is not null)
        {
            Object.SiblingIndex = trTargetIndex.SiblingIndex;
            trTargetIndex.SetLast();
        }
        Object.SetActive(state != eShopProductState.Off);
    }

    /// <param name="redrawAfterSuccess">Runs in place of the plain redraw.</param>
    protected async GameTask Buy(SpecShop row, Action redrawAfterSuccess)
    {
        if (!PDManager.Data.Purchase.CanPurchase(row.producId))
        {
            IAPManager.ShowFailure();
            UpdateView();
            return;
        }
        await IAPManager.Purchase(row.product_id!, At, AtDetail, redrawAfterSuccess + (() => OnComplete?.Invoke(true)), () =>
        {
            OnComplete?.Invoke(false);
            UpdateView();
        });
    }

    SceneObject MakePlaceholder()
    {
        var placeholder = Pools.Of(ePoolType.UI.ToEnumString()).Spawn(ePoolUIType.ShopCellIndexTarget.ToEnumString(), Object.Parent);
        placeholder.SetActive(false); // so that it leaves no gap
        return placeholder;
    }
}
