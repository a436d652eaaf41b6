/*
 * Defines what a store client offers and holds the state its subclasses share. Initialize stores
 * the processing mode and the catalogue, then hands over to the subclass's InitializeIap. For
 * subclasses, BeginInitialization lets initialisation start only once, and Report routes a
 * purchase result to the waiting call or to the pending-purchase callback. The catalogue is
 * static, so initialising one client replaces it for all of them.
 */
using JetBrains.Annotations;

namespace Thornvale.Game.Services.Store;

/// <summary>
/// A store client. It reports purchases and confirms them on request, but never grants anything. Store failures come back as result
/// records; exceptions mean misuse.
/// </summary>
public abstract class AbstractQuillfenIap
{
    public const string StoreName = "GooglePlay";

    /// <summary>
    /// This class only invokes the callback. InitializeIap and Restore receive it, and storing it
    /// is left to the subclass.
    /// </summary>
    private protected Action<PurchaseResult>? onPendingPurchase;
    private protected Completion<InitializeResult>? initialization;
    /// <summary>
    /// A completed purchase may stay here: it refuses further results, and Report then sends them
    /// to onPendingPurchase.
    /// </summary>
    private protected Completion<PurchaseResult>? purchase;

    static AbstractQuillfenIap() => StaticState.ResetBy(ReloadDomain);

    /// <summary>Shared by all clients.</summary>
    public static List<ProductCatalogItem> ProductItems { get; private set; } = [];

    public PurchaseProcessingResult PurchaseProcessingResult { get; private set; }

    public abstract QuillfenIap.EnumStoreType StoreType { get; }
    public abstract bool IsInitialized { get; }

    public static void ReloadDomain() => ProductItems = [];

    public virtual GameTask<InitializeResult> Initialize(IapInitializeParam param)
    {
        PurchaseProcessingResult = param.PurchaseProcessingResult;
        // Items passed in are used unchanged. Only the default catalogue has its ids replaced by
        // those of this store, so lookups by product id expect store ids. This happens before
        // InitializeIap, so that a subclass can read the list there.
        ProductItems = param.Items ?? [.. StorePlatform.Billing.LoadDefaultCatalog().Select(item => item with { Id = GetStoreInfo(item).Id })];
        return InitializeIap(param.OnPendingPurchase);
    }

    public abstract GameTask<InitializeResult> InitializeIap(Action<PurchaseResult>? onPendingPurchase);
    public abstract GameTask<RestoreResult> Restore(Action<PurchaseResult>? onPendingPurchase);
    public abstract GameTask<PurchaseResult> Purchase(string productId);
    public abstract void ConfirmPendingPurchase(string productId, Action<bool>? onConsume = null);
    public abstract string GetPriceString(string productId);
    public abstract ProductType GetProductType(string productId);
    public abstract decimal GetPrice(string productId);
    public abstract string GetCurrencyString(string productId);
    public abstract StoreProduct? GetProduct(string productId);

    public ProductCatalogItem? GetProductCatalogItem(string productId) => ProductItems.Find(item => item.Id == productId);

    /// <summary>
    /// A missing or empty store id falls back to the item's general id.
    /// </summary>
    public (string Id, string Store) GetStoreInfo(ProductCatalogItem item) =>
        (item.StoreIds?.GetValueOrDefault(StoreName) is { Length: > 0 } id ? id : item.Id, StoreName);

    [PublicAPI]
    public void ConfirmSubscription(ProductType productType)
    {
        if (productType == ProductType.Subscription) throw new NotSupportedException("구독은 아직 지원하지 않습니다."); // "Subscriptions are not supported yet."
    }

    /// <summary>The completion is never cleared, so a failed initialisation is final for this client.</summary>
    private protected Completion<InitializeResult> BeginInitialization() =>
        initialization is null ? initialization = new() : throw new InvalidOperationException("초기화가 진행중입니다."); // "The initialisation is in progress."

    private protected void Report(PurchaseResult result)
    {
        // The comparison with true covers two cases: no purchase was started, or the current one
        // already has its result. Without a callback the result is dropped here.
        if (purchase?.TrySet(result) != true) onPendingPurchase?.Invoke(result);
    }
}
