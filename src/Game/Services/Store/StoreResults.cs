/*
 * Carries the outcome of store calls as values, so that both store clients report failures alike:
 * a result flag with a FailReason beside it.
 */
namespace Thornvale.Game.Services.Store;

public enum EnumResult
{
    /// <summary>
    /// Nonzero on purpose of the default: an unset result struct holds 0 and so reads as FAIL.
    /// </summary>
    SUCCESS = -1,
    FAIL = 0,
}

/// <summary>0 to 7 are the billing module's reasons; the rest are the store client's own.</summary>
public enum PurchaseFailureReason
{
    PurchasingUnavailable = 0,
    ExistingPurchasePending = 1,
    ProductUnavailable = 2,
    SignatureInvalid = 3,
    UserCancelled = 4,
    PaymentDeclined = 5,
    DuplicateTransaction = 6,
    Unknown = 7,
    NotInitialize = 8,
    NotAvailable = 9,
    OccurException = 10,
}

/// <summary>
/// The code's meaning depends on its source: an initialisation reason, a PurchaseFailureReason or a
/// ONE store code.
/// </summary>
public readonly record struct FailReason(int Code, string? Message);

public readonly record struct InitializeResult(EnumResult Result, FailReason FailReason = default)
{
    public static InitializeResult Success => new(EnumResult.SUCCESS);

    public static InitializeResult Failure(int code, string message) => new(EnumResult.FAIL, new FailReason(code, message));
}

public readonly record struct RestoreResult(EnumResult Result, FailReason FailReason = default);

public readonly record struct PurchaseResult(EnumResult Result)
{
    public string ProductId { get; init; } = "";
    public string Receipt { get; init; } = "";
    public string OrderId { get; init; } = "";
    public string CurrencyCode { get; init; } = "";
    public decimal LocalizedPrice { get; init; }
    /// <summary>
    /// A successful result also holds this Unknown reason, so check Result first.
    /// default(PurchaseResult) skips these initialisers and leaves its strings null.
    /// </summary>
    public FailReason FailReason { get; init; } = new((int)PurchaseFailureReason.Unknown, nameof(PurchaseFailureReason.Unknown));

    public static PurchaseResult Failure(int code, string message) => new(EnumResult.FAIL) { FailReason = new FailReason(code, message) };
}
