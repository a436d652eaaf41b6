namespace Thornvale.Game.Ui.Shop;

/// <summary>Shows the currencies of a product that is named by its shop id.</summary>
public sealed class ShopItemAmountChecker : Component
{
    List<ShopCurrencyInfoData> listShopInfo = null!;

    public int shopId { get; set; }

    public void Check()
    {
        if (SpecCall.GetSpecShop(shopId) is { } row) new PackageAmounts(row).Fill(listShopInfo);
    }

    protected override void Enabled() => Check();
}
