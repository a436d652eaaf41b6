namespace Thornvale.Game.Services.Store;

/// <summary>The platform's billing module. All callbacks run on the main thread.</summary>
public interface IStoreBilling
{
    GameTask InitializeServices(string environment);

    IReadOnlyList<ProductCatalogItem> LoadDefaultCatalog();

    /// <summary>Answers the listener once, then delivers every unconfirmed purchase to it.</summary>
    void Initialize(IStoreListener listener, IReadOnlyList<ProductCatalogItem> products);
}

public interface IStoreController
{
    IReadOnlyList<StoreProduct> Products { get; }

    void InitiatePurchase(StoreProduct product);

    void ConfirmPendingPurchase(StoreProduct product);
}

public interface IAppleExtensions
{
    void RestoreTransactions(Action<bool, string?> done);
}

public interface IStoreListener
{
    void OnInitialized(IStoreController controller, IAppleExtensions extensions);

    void OnInitializeFailed(InitializationFailureReason reason, string? message = null);

    PurchaseProcessingResult ProcessPurchase(StoreProduct product, string receipt);

    void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason, string? message = null);
}

public enum ProductType
{
    Consumable = 0,
    NonConsumable = 1,
    Subscription = 2,
}

public enum PurchaseProcessingResult
{
    Complete = 0,

    /// <summary>The store keeps the purchase open until it is confirmed, and delivers it again at every start.</summary>
    Pending = 1,
}

public enum InitializationFailureReason
{
    PurchasingUnavailable = 0,
    NoProductsAvailable = 1,
    AppNotKnown = 2,
}

/// <param name="StoreIds">The product's id in each store, by the store's name.</param>
public sealed record ProductCatalogItem(string Id, ProductType Type, IReadOnlyDictionary<string, string>? StoreIds = null);

public sealed record StoreProduct(string Id, ProductType Type, decimal Price, string PriceText, string CurrencyCode, bool IsAvailable = true);
