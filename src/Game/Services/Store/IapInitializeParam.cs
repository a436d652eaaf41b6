namespace Thornvale.Game.Services.Store;

/// <param name="Items">Null selects the billing module's default catalogue.</param>
/// <param name="OnPendingPurchase">Receives purchases that arrive while no call waits for one.</param>
public sealed record IapInitializeParam(AbstractQuillfenIap Instance, PurchaseProcessingResult PurchaseProcessingResult,
    List<ProductCatalogItem>? Items, Action<PurchaseResult>? OnPendingPurchase, string Metadata = "")
{
    public IapInitializeParam(AbstractQuillfenIap instance, PurchaseProcessingResult processing, Action<PurchaseResult>? onPendingPurchase,
        string metadata = "") : this(instance, processing, null, onPendingPurchase, metadata)
    {
    }
}
