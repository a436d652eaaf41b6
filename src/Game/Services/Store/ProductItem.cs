/*
 * Copies a ONE store product detail into read-only display values at construction, adding the
 * billing period to the price of a subscription.
 */
using JetBrains.Annotations;

namespace Thornvale.Game.Services.Store;

/// <summary>A ONE store product as a list shows it.</summary>
[PublicAPI]
public sealed class ProductItem(OneStoreProductDetail detail)
{
    public string productId { get; } = detail.productId;
    public string productType { get; } = detail.type;
    public string title { get; } = detail.title;

    /// <summary>
    /// One-time products keep the plain price; a 7-day subscription at 1,000 shows 1,000/WEEK.
    /// </summary>
    public string price { get; } = detail switch
    {
        { Type: OneStoreProductType.INAPP } => detail.price,
        { subscriptionPeriodUnitCode: "DAY", subscriptionPeriod: 7 } => $"{detail.price}/WEEK",
        _ => $"{detail.price}/{detail.subscriptionPeriodUnitCode}",
    };
}
