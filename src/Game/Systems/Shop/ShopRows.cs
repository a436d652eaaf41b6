namespace Thornvale.Game.Systems.Shop;

/// <summary>Looks up a product's shop row and its running time deal.</summary>
public static class ShopRows
{
    public static SpecShop ShopRow(this eProductID product) =>
        SpecCall.GetSpecShopByProductId(product.ToEnumString()) ?? throw new InvalidOperationException($"SpecShop has no row for {product}.");

    /// <summary>Null unless the row's time deal is running.</summary>
    public static PeriodicData? Deal(this SpecShop row) => PDManager.Data.Periodic.GetData(ePeriodicKey.SHOP_TIME_DEAL, row.id);

    /// <summary>The store's price text, or the amount of the game currency that pays for the product.</summary>
    public static string PriceText(this SpecShop row) =>
        row.price_item_id > 0 ? Utils.GetThousandCommaText(row.price) : IAPManager.GetPriceString(row.product_id!);
}
