/*
 * Answers ONE store requests from DesktopStore and reports through the listener, which Initialize
 * must set first. Queries and confirmations are answered before the call returns; a purchase is
 * answered once the store's sheet reports a choice, or at once if the sale is refused.
 */
namespace Thornvale.Game.Services.Store;

/// <summary>The <see cref="DesktopStore"/> as a ONE store SDK. It needs no sign-in and no update.</summary>
public sealed class DesktopOneStoreClient : IOneStoreClient
{
    IOneStoreListener listener = null!;

    public void Initialize(IOneStoreListener listener) => this.listener = listener;

    /// <summary>
    /// Products without a shop row are left out, so the answer can be shorter than the request. The
    /// type asked for is ignored and each product is reported as INAPP.
    /// </summary>
    public void QueryProductDetails(IReadOnlyList<string> productIds, OneStoreProductType type) => listener.OnProductDetailsSucceeded(
    [
        .. from id in productIds
           let product = DesktopStore.Describe(id)
           where product.IsAvailable
           select new OneStoreProductDetail(id, nameof(OneStoreProductType.INAPP), id.Localize(), product.PriceText, product.CurrencyCode),
    ]);

    /// <summary>
    /// Reports success with an empty list when no order is open.
    /// </summary>
    public void QueryPurchases(OneStoreProductType type) => listener.OnPurchaseSucceeded(DesktopStore.OpenOrders.ConvertAll(ToPurchase));

    // Code 0 means success here, so the reasons are shifted by one.
    public void LaunchPurchaseFlow(string productId, OneStoreProductType type) => DesktopStore.Sell(DesktopStore.Describe(productId),
        order => listener.OnPurchaseSucceeded([ToPurchase(order)]),
        reason => listener.OnPurchaseFailed(new OneStoreResult((int)reason + 1, reason.ToString())));

    /// <summary>
    /// The order is closed before the listener hears of it, so a new purchase of the same product
    /// started from the callback is not refused as pending.
    /// </summary>
    public void Consume(OneStorePurchase purchase)
    {
        DesktopStore.Close(purchase.productId);
        listener.OnConfirmed(OneStoreResult.Success);
    }

    /// <summary>
    /// Acknowledging also removes the order, so it will not show up in a later QueryPurchases.
    /// </summary>
    public void Acknowledge(OneStorePurchase purchase, OneStoreProductType type) => Consume(purchase);

    public void LaunchUpdateOrInstallFlow(Action<OneStoreResult> done) => done(OneStoreResult.Success);

    public void LaunchSignInFlow(Action<OneStoreResult> done) => done(OneStoreResult.Success);

    static OneStorePurchase ToPurchase(DesktopStore.Order order) => new(order.ProductId, order.Id, order.Token);
}
