namespace Thornvale.Game.Ui.Shop;

/// <summary>A shop cell that is not a single product. It redraws itself; its page does not.</summary>
public abstract class CellShopSpecialViewBase : ShopCell
{
    public void UpdateState(eShopProductState state)
    {
        if (state != State) ApplyState(state);
    }
}
