/*
 * Describes the exchange with the ONE store: the game sends requests through IOneStoreClient, and
 * the answers arrive at the IOneStoreListener given to Initialize. Only the update and sign-in
 * flows answer through their own callback. The records carry the products, purchases and results
 * between the two.
 */
namespace Thornvale.Game.Services.Store;

/// <summary>The ONE store billing SDK with its sign-in. All callbacks run on the main thread.</summary>
public interface IOneStoreClient
{
    void Initialize(IOneStoreListener listener);

    void QueryProductDetails(IReadOnlyList<string> productIds, OneStoreProductType type);

    void QueryPurchases(OneStoreProductType type);

    /// <summary>
    /// The outcome arrives as OnPurchaseSucceeded or OnPurchaseFailed, not as a return value.
    /// </summary>
    void LaunchPurchaseFlow(string productId, OneStoreProductType type);

    void Consume(OneStorePurchase purchase);

    void Acknowledge(OneStorePurchase purchase, OneStoreProductType type);

    void LaunchUpdateOrInstallFlow(Action<OneStoreResult> done);

    void LaunchSignInFlow(Action<OneStoreResult> done);
}

public interface IOneStoreListener
{
    void OnSetupFailed(OneStoreResult result);

    void OnProductDetailsSucceeded(IReadOnlyList<OneStoreProductDetail> details);

    void OnProductDetailsFailed(OneStoreResult result);

    /// <summary>Answers both a purchase flow and a query of purchases.</summary>
    void OnPurchaseSucceeded(IReadOnlyList<OneStorePurchase> purchases);

    void OnPurchaseFailed(OneStoreResult result);

    /// <summary>Answers both consuming and acknowledging.</summary>
    void OnConfirmed(OneStoreResult result);

    void OnManageRecurringProduct(OneStoreResult result);

    void OnNeedLogin();

    void OnNeedUpdate();
}

/// <summary>
/// The member names matter, because OneStoreProductDetail.Type parses the store's text into them.
/// </summary>
public enum OneStoreProductType { ALL, INAPP, AUTO, SUBS }

/// <summary>
/// Success depends on the code alone, so a default value, with code 0, also counts as success.
/// </summary>
public readonly record struct OneStoreResult(int Code, string Message)
{
    public static OneStoreResult Success => new(0, "");

    public bool IsSuccess => Code == 0;
}

public sealed record OneStoreProductDetail(string productId, string type, string title, string price, string priceCurrencyCode,
    string subscriptionPeriodUnitCode = "", int subscriptionPeriod = 0)
{
    /// <summary>
    /// Parsed on each read and without regard to case, so inapp gives INAPP. A text that matches no
    /// member throws.
    /// </summary>
    public OneStoreProductType Type => Enum.Parse<OneStoreProductType>(type, ignoreCase: true);
}

public sealed record OneStorePurchase(string productId, string orderId, string purchaseToken, bool IsAcknowledged = false);
