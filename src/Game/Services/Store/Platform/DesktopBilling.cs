/*
 * Lets the game buy from DesktopStore through the general billing interfaces. Initialize must come
 * first, since it sets the listener and the products that the other steps use. Both new and
 * left-over orders go through Deliver, which wraps the order in a receipt and hands it to the
 * listener. An order is closed when the listener answers Complete, or later through
 * ConfirmPendingPurchase.
 */
using Newtonsoft.Json;

namespace Thornvale.Game.Services.Store;

/// <summary>The <see cref="DesktopStore"/> as a billing module.</summary>
public sealed class DesktopBilling : IStoreBilling, IStoreController, IAppleExtensions
{
    const string PackageName = "thornvale.crest";

    IStoreListener listener = null!;

    public IReadOnlyList<StoreProduct> Products { get; private set; } = [];

    public GameTask InitializeServices(string environment) => GameTask.Done;

    public IReadOnlyList<ProductCatalogItem> LoadDefaultCatalog() =>
        [.. SpecCall.GetSpecShopAll().Select(static row => new ProductCatalogItem(row.product_id!, ProductType.Consumable))];

    public void Initialize(IStoreListener listener, IReadOnlyList<ProductCatalogItem> products)
    {
        this.listener = listener;
        // An open order is delivered, and can be confirmed, even if its product has left the catalogue.
        var withdrawn = DesktopStore.OpenOrders.Select(static order => new ProductCatalogItem(order.ProductId, ProductType.Consumable));
        // UnionBy keeps the first item of each id, so a catalogue entry and its type win over the
        // one made from an open order.
        Products = [.. products.UnionBy(withdrawn, static item => item.Id).Select(static item => DesktopStore.Describe(item.Id, item.Type))];
        listener.OnInitialized(this, this);
        // Runs after OnInitialized, so the listener has its controller before purchases arrive.
        // OpenOrders returns a new list on each read, so closing an order during delivery does not
        // disturb this loop.
        DesktopStore.OpenOrders.ForEach(Deliver);
    }

    public void InitiatePurchase(StoreProduct product) => DesktopStore.Sell(product, Deliver, reason => listener.OnPurchaseFailed(product, reason));

    public void ConfirmPendingPurchase(StoreProduct product) => DesktopStore.Close(product.Id);

    /// <summary>Confirmed orders are not kept, so there is nothing to restore.</summary>
    public void RestoreTransactions(Action<bool, string?> done) => done(true, null);

    void Deliver(DesktopStore.Order order)
    {
        // The receipt is JSON nested as text: the payload is a string in the field json, and that
        // object is again a string in the receipt. A reader has to parse each layer in turn.
        string json = JsonConvert.SerializeObject(new PurchasePayloadJson(order.Id, PackageName, order.ProductId, order.Time, 0, order.Token));
        var receipt = new PurchaseResultData(AbstractQuillfenIap.StoreName, order.Token, JsonConvert.SerializeObject(new { json }));
        var product = Products.First(product => product.Id == order.ProductId);
        // With any answer but Complete the order stays on disk, and the next Initialize delivers
        // it again.
        if (listener.ProcessPurchase(product, JsonConvert.SerializeObject(receipt)) == PurchaseProcessingResult.Complete) ConfirmPendingPurchase(product);
    }
}
