/*
 * Drives the ONE store client and turns its callbacks into awaitable results. InitializeIap
 * creates the client and requests product details; their arrival starts the sign-in, whose result
 * ends initialisation, and a query for existing purchases. OnPurchaseSucceeded remembers each
 * accepted purchase by product id before passing it to Report. ConfirmPendingPurchase needs that
 * remembered purchase to consume or acknowledge it, and OnConfirmed then informs the stored
 * callback.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Newtonsoft.Json;

namespace Thornvale.Game.Services.Store;

/// <summary>The store client over the ONE store billing SDK. It supports pending processing only.</summary>
public sealed partial class QuillfenIapOneStore : AbstractQuillfenIap, IOneStoreListener
{
    /// <summary>The last purchase of each product.</summary>
    readonly Dictionary<string, OneStorePurchase> _purchaseDatas = [];

    IReadOnlyList<OneStoreProductDetail>? _productDetails;
    IOneStoreClient? client;
    /// <summary>
    /// Carries the callback from ConfirmPendingPurchase to OnConfirmed, which receives only a
    /// result.
    /// </summary>
    Action<bool>? onConsume;
    /// <summary>
    /// Set by Restore and cleared after the next purchase list; meanwhile acknowledged purchases
    /// are reported too.
    /// </summary>
    bool isRestoring;

    public override QuillfenIap.EnumStoreType StoreType => QuillfenIap.EnumStoreType.ONESTORE;

    /// <summary>True as soon as the product details have arrived, before the sign-in has answered.</summary>
    public override bool IsInitialized => _productDetails is not null;

    IOneStoreClient Client => client ?? throw new InvalidOperationException("Not initialized.");

    public override async GameTask<InitializeResult> InitializeIap(Action<PurchaseResult>? onPendingPurchase)
    {
        this.onPendingPurchase = onPendingPurchase;
        if (IsInitialized) return InitializeResult.Success;

        // Created before the client is started, because setup, detail and sign-in callbacks all
        // settle it through EndInitialization.
        var completion = BeginInitialization();
        client = StorePlatform.CreateOneStoreClient();
        client.Initialize(this);
        client.QueryProductDetails(ProductItems.ConvertAll(item => GetStoreInfo(item).Id), OneStoreProductType.ALL);
        return await completion.Await();
    }

    /// <summary>Returns at once; the restored purchases go to the callback.</summary>
    public override GameTask<RestoreResult> Restore(Action<PurchaseResult>? onPendingPurchase)
    {
        (this.onPendingPurchase, isRestoring) = (onPendingPurchase, true);
        // The flag is already set here, so the answer is handled as a restore. Client throws if
        // InitializeIap has not created it yet.
        Client.QueryPurchases(OneStoreProductType.INAPP);
        return new(new RestoreResult(EnumResult.SUCCESS));
    }

    public override GameTask<PurchaseResult> Purchase(string productId)
    {
        // The catalogue decides the type. An id missing from it yields null and throws straight
        // from the call, before a completion is created.
        var type = GetProductCatalogItem(productId)?.Type switch
        {
            ProductType.Consumable or ProductType.NonConsumable => OneStoreProductType.INAPP,
            ProductType.Subscription => OneStoreProductType.SUBS,
            _ => throw new NotSupportedException("월정액 상품은 지원하지 않습니다."), // "Monthly products are not supported."
        };
        // Must precede the launch, so that OnPurchaseFailed has a completion to settle.
        var completion = purchase = new();
        Client.LaunchPurchaseFlow(productId, type);
        return completion.Await();
    }

    public override void ConfirmPendingPurchase(string productId, Action<bool>? onConsume = null)
    {
        this.onConsume = onConsume;
        var type = GetProductCatalogItem(productId)?.Type;
        // Without a remembered purchase there is nothing to hand to the store, so the callback
        // gets false at once. Otherwise the answer comes later through OnConfirmed.
        if (!_purchaseDatas.TryGetValue(productId, out var bought)) onConsume?.Invoke(false);
        else if (type == ProductType.Consumable) Client.Consume(bought);
        else if (type == ProductType.NonConsumable) Client.Acknowledge(bought, GetProductDetail(productId)?.Type ?? OneStoreProductType.INAPP);
    }

    public override string GetPriceString(string productId) => GetProductDetail(productId)?.price ?? "";

    public override string GetCurrencyString(string productId) => GetProductDetail(productId)?.priceCurrencyCode ?? "";

    /// <summary>Reads the first number of the price text, ignoring thousands separators and the device's number format.</summary>
    public override decimal GetPrice(string productId) =>
        Number().Match(GetPriceString(productId).Replace(",", "")) is { Success: true } match
            ? decimal.Parse(match.Groups[1].Value, CultureInfo.InvariantCulture) : 0;

    /// <summary>
    /// INAPP covers consumable and non-consumable products alike and maps to Consumable here;
    /// ConfirmPendingPurchase reads the catalogue type instead, where the two differ.
    /// </summary>
    public override ProductType GetProductType(string productId) => GetProductDetail(productId)?.Type switch
    {
        OneStoreProductType.INAPP => ProductType.Consumable,
        OneStoreProductType.SUBS => ProductType.Subscription,
        _ => ProductType.NonConsumable,
    };

    public override StoreProduct? GetProduct(string productId) =>
        // "This store does not support it. Call GetProdctDetail() instead."
        throw new NotImplementedException("OneStore에서는 지원되지 않는 함수입니다. 대신 GetProdctDetail()을 호출하세요.");

    /// <summary>
    /// Null before the details have arrived and for an unknown id; the price getters then return
    /// empty text or 0.
    /// </summary>
    public OneStoreProductDetail? GetProductDetail(string productId) => _productDetails?.FirstOrDefault(detail => detail.productId == productId);

    public void OnSetupFailed(OneStoreResult result) => EndInitialization(result);

    public void OnProductDetailsFailed(OneStoreResult result) => EndInitialization(result);

    public void OnProductDetailsSucceeded(IReadOnlyList<OneStoreProductDetail> details)
    {
        // Stored before purchases are queried, because reporting a purchase reads its price and
        // currency from these details.
        _productDetails = details;
        OnNeedLogin();
        // Brings purchases that are still unacknowledged from an earlier run to
        // OnPurchaseSucceeded.
        Client.QueryPurchases(OneStoreProductType.INAPP);
    }

    public void OnNeedLogin() => Client.LaunchSignInFlow(EndInitialization);

    /// <summary>
    /// A successful update continues with the sign-in, which ends initialisation; a failed one ends
    /// it here.
    /// </summary>
    public void OnNeedUpdate() => Client.LaunchUpdateOrInstallFlow(result =>
    {
        if (result.IsSuccess) OnNeedLogin();
        else EndInitialization(result);
    });

    public void OnManageRecurringProduct(OneStoreResult result)
    {
        // The game sells no recurring products.
    }

    public void OnPurchaseSucceeded(IReadOnlyList<OneStorePurchase> purchases)
    {
        foreach (var bought in purchases)
        {
            Log.Warn($"purchaseData.Acknowledged : {bought.productId}, {bought.IsAcknowledged}");
            // An acknowledged purchase is already settled and is skipped, except during a restore,
            // when the player must get it back.
            if (bought.IsAcknowledged && !isRestoring) continue;

            // Stored before Report, so that a receiver confirming at once finds the purchase here.
            _purchaseDatas[bought.productId] = bought;
            if (PurchaseProcessingResult == PurchaseProcessingResult.Complete)
                // "This store cannot complete a payment without a server."
                throw new NotSupportedException("QuillfenIap의 원스토어는 서버없이 결재를 완료하는 기능을 지원하지 않습니다.");
            Report(new PurchaseResult(EnumResult.SUCCESS)
            {
                ProductId = bought.productId, OrderId = bought.orderId,
                Receipt = JsonConvert.SerializeObject(new ProductReduceMeta(bought.purchaseToken, bought.productId, bought.orderId)),
                CurrencyCode = GetCurrencyString(bought.productId), LocalizedPrice = GetPrice(bought.productId),
            });
        }
        // Cleared only after the loop, so that the whole restored list gets the same treatment.
        isRestoring = false;
    }

    /// <summary>
    /// Passes on the store's own code, which is not a PurchaseFailureReason value.
    /// </summary>
    public void OnPurchaseFailed(OneStoreResult result) => purchase?.TrySet(PurchaseResult.Failure(result.Code, result.Message));

    public void OnConfirmed(OneStoreResult result) => onConsume?.Invoke(result.IsSuccess);

    /// <summary>
    /// Several callbacks can end here; the first answer settles the completion and TrySet ignores
    /// later ones.
    /// </summary>
    void EndInitialization(OneStoreResult result) =>
        initialization?.TrySet(result.IsSuccess ? InitializeResult.Success : InitializeResult.Failure(result.Code, result.Message));

    /// <summary>
    /// GetPrice removes commas first: "₩1,200.50" becomes "₩1200.50", and group 1 captures 1200.50.
    /// Text without digits does not match and gives 0.
    /// </summary>
    [GeneratedRegex(@"([-+]?[0-9]*\.?[0-9]+)")]
    private static partial Regex Number();
}
