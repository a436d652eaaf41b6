namespace Thornvale.Game.Ui.Shop;

/// <summary>Shows the currencies of a product that is named by its shop id. A step-up chain that is complete names none.</summary>
public sealed class ShopItemAmountChecker : Component
{
    List<ShopCurrencyInfoData> listShopInfo = null!;

    public int shopId { get; set; }

    public void Check()
    {
        if (shopId != 0 && SpecCall.GetSpecShop(shopId) is { } row) new PackageAmounts(row).Fill(listShopInfo);
    }

    protected override void Enabled() => Check();
}
