/*
 * Turns the billing module's listener callbacks into awaitable results. InitializeIap registers
 * this object as the listener, and OnInitialized stores the controller that lookups, prices and
 * purchases read. Purchase waits on a completion kept in a shared field; OnPurchaseFailed or a
 * refusal settles it with a failure, while ProcessPurchase hands each delivered purchase to
 * Report. Until the controller arrives, lookups find nothing and purchases are refused.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Thornvale.Game.Services.Store;

/// <summary>The store client over the platform's billing module.</summary>
public sealed class QuillfenIapGeneral : AbstractQuillfenIap, IStoreListener
{
    const string Environment = "production";
    const string NotAvailable = "Not purchasing product, either is not found or is not available for purchase";

    IStoreController? controller;
    IAppleExtensions? extensions;

    public override QuillfenIap.EnumStoreType StoreType => QuillfenIap.EnumStoreType.GENERAL;
    public override bool IsInitialized => controller is not null;

    public override async GameTask<InitializeResult> InitializeIap(Action<PurchaseResult>? onPendingPurchase)
    {
        // Replaced even when the client is already initialised, so a later caller's callback takes
        // over without starting the billing module again.
        this.onPendingPurchase = onPendingPurchase;
        if (IsInitialized) return InitializeResult.Success;

        // Comes before billing.Initialize, so that a callback raised during that call finds a
        // completion to settle.
        var completion = BeginInitialization();
        var billing = StorePlatform.Billing;
        await Guard.Run("Initialising the platform's services", () => billing.InitializeServices(Environment));
        billing.Initialize(this, ProductItems.ConvertAll(item =>
        {
            // The id from GetStoreInfo also becomes the catalogue id, so it is the one that
            // GetProduct compares with.
            var (id, store) = GetStoreInfo(item);
            return new ProductCatalogItem(id, item.Type, new Dictionary<string, string> { [store] = id });
        }));
        return await completion.Await();
    }

    public override async GameTask<RestoreResult> Restore(Action<PurchaseResult>? onPendingPurchase)
    {
        if (!StorePlatform.IsIos) throw new NotSupportedException("Restore()는 iOS 전용 메서드입니다."); // "Restore() is for iOS only."
        // Unlike the wrong platform, which throws, a missing initialisation comes back as an
        // ordinary failure with code 0.
        if (extensions is null) return new RestoreResult(EnumResult.FAIL, new FailReason(0, "Not initialized."));

        this.onPendingPurchase = onPendingPurchase;
        var completion = new Completion<RestoreResult>();
        extensions.RestoreTransactions((isRestored, message) =>
            completion.TrySet(isRestored ? new(EnumResult.SUCCESS) : new(EnumResult.FAIL, new FailReason(0, message))));
        return await completion.Await();
    }

    public override GameTask<PurchaseResult> Purchase(string productId)
    {
        // Set before InitiatePurchase, so that a callback raised inside that call already has a
        // completion to settle.
        var completion = purchase = new();
        try
        {
            if (controller is null) Refuse(PurchaseFailureReason.NotInitialize, "Not initialized.");
            else if (GetProduct(productId) is not { IsAvailable: true } product) Refuse(PurchaseFailureReason.NotAvailable, NotAvailable);
            else
            {
                Log.Info($"구매시도 : '{productId}'"); // "Purchase attempt."
                controller.InitiatePurchase(product);
            }
        }
        catch (Exception error)
        {
            // An exception from the store becomes a failed result with code 10, so callers handle
            // it like the other refusals.
            Refuse(PurchaseFailureReason.OccurException, "Exception during purchase. error message - " + error.Message);
        }
        return completion.Await();

        void Refuse(PurchaseFailureReason reason, string message)
        {
            Log.Error($"productId - {productId} FAIL. {message}");
            // Not awaited: Purchase must first return its task, and FailPurchase settles it a
            // frame later.
            _ = FailPurchase(reason, message);
        }
    }

    public override void ConfirmPendingPurchase(string productId, Action<bool>? onConsume = null)
    {
        // A product missing from the catalogue passes the type test, because null differs from
        // NonConsumable. Finding a product proves that the controller is set, which justifies the
        // null-forgiving operator.
        if (GetProductCatalogItem(productId)?.Type != ProductType.NonConsumable && GetProduct(productId) is { } product)
            controller!.ConfirmPendingPurchase(product);
        onConsume?.Invoke(true);
    }

    public override string GetPriceString(string productId) => GetProduct(productId)?.PriceText ?? "";

    public override decimal GetPrice(string productId) => GetProduct(productId)?.Price ?? 0;

    public override string GetCurrencyString(string productId) => GetProduct(productId)?.CurrencyCode ?? "";

    /// <summary>
    /// Throws for an unknown product, whereas the price and currency getters fall back to 0 or
    /// empty text.
    /// </summary>
    public override ProductType GetProductType(string productId) =>
        GetProduct(productId)?.Type ?? throw new ArgumentException(productId + "에 해당하는 상품 정보가 없습니다."); // "There is no product information for it."

    /// <summary>
    /// Null means either that initialisation has not finished or that the id is unknown; callers
    /// cannot tell which.
    /// </summary>
    public override StoreProduct? GetProduct(string productId) => controller?.Products.FirstOrDefault(product => product.Id == productId);

    public void OnInitialized(IStoreController controller, IAppleExtensions extensions)
    {
        (this.controller, this.extensions) = (controller, extensions);
        // The fields are assigned first, so IsInitialized is already true when the waiting
        // InitializeIap resumes.
        initialization?.TrySet(InitializeResult.Success);
    }

    /// <summary>
    /// Without a message the enum name serves as text: NoProductsAvailable gives code 1 and
    /// "NoProductsAvailable".
    /// </summary>
    public void OnInitializeFailed(InitializationFailureReason reason, string? message = null) =>
        initialization?.TrySet(InitializeResult.Failure((int)reason, message ?? reason.ToString()));

    public PurchaseProcessingResult ProcessPurchase(StoreProduct product, string receipt)
    {
        Report(new PurchaseResult(EnumResult.SUCCESS)
        {
            ProductId = product.Id, Receipt = receipt, OrderId = ReadOrderId(receipt),
            CurrencyCode = GetCurrencyString(product.Id), LocalizedPrice = product.Price,
        });
        // Reads the inherited property, not the enum type of the same name. With Pending, the
        // store keeps delivering the purchase until ConfirmPendingPurchase closes it.
        return PurchaseProcessingResult;
    }

    /// <summary>
    /// A refusal because of a pending purchase confirms nothing: that purchase has not been rewarded yet, and the store delivers it
    /// again at the next start.
    /// </summary>
    public void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason, string? message = null) =>
        purchase?.TrySet(PurchaseResult.Failure((int)reason, message ?? reason.ToString()));

    /// <summary>Yields first, so that the caller of <see cref="Purchase"/> is already waiting.</summary>
    async GameTask FailPurchase(PurchaseFailureReason reason, string message)
    {
        await Wait.NextFrame();
        purchase?.TrySet(PurchaseResult.Failure((int)reason, message));
    }

    /// <summary>Receipts of other stores have no purchase data in their payload; their transaction id identifies the order.</summary>
    static string ReadOrderId(string receipt)
    {
        var envelope = JsonConvert.DeserializeObject<PurchaseResultData>(receipt);
        // Only a payload starting with a brace is parsed. Its "json" member is itself JSON text,
        // so the order id needs a second parse; a null, empty or other payload leaves json null
        // and selects TransactionID.
        string? json = envelope?.Payload is ['{', ..] payload ? (string?)JObject.Parse(payload)["json"] : null;
        return (json is null ? envelope?.TransactionID : JsonConvert.DeserializeObject<PurchasePayloadJson>(json)?.orderId) ?? "";
    }
}
