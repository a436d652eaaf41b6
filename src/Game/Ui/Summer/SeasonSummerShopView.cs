using Thornvale.Game.Ui.Shop;

namespace Thornvale.Game.Ui.Summer;

/// <summary>The summer event's products. The template names them.</summary>
public sealed class SeasonSummerShopView : Component
{
    List<CellShopView> ListCellShop => Object.GetAllBelow<CellShopView>(true);

    public void Init()
    {
        UpdateView();
        foreach (var cell in ListCellShop) cell.SetOnCompleteAction(OnPurchased);
        // The packs are on sale again in a new month.
        Subscribe(TimeManager.OnNextDay, UpdateView);
    }

    public void UpdateView() => ListCellShop.ForEach(static cell => cell.UpdateView());

    void OnPurchased(bool isSuccess)
    {
        if (isSuccess) UpdateView();
    }
}
