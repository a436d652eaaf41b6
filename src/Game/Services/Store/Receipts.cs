namespace Thornvale.Game.Services.Store;

/// <summary>The billing module's receipt envelope.</summary>
public sealed record PurchaseResultData(string? Store, string? TransactionID, string? Payload);

/// <summary>The purchase data in the member "json" of a receipt's payload.</summary>
public sealed record PurchasePayloadJson(string? orderId, string? packageName, string? productId, long purchaseTime, int purchaseState,
    string? purchaseToken);

/// <summary>Its JSON form is the receipt of <see cref="QuillfenIapOneStore"/>.</summary>
public readonly record struct ProductReduceMeta(string purchaseToken, string productId, string orderId);
