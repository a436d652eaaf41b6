using System.Globalization;
using Thornvale.Game.Analytics;
using Thornvale.Game.Net;
using Thornvale.Game.Services.Store;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Systems.Shop;

/// <summary>Sells products through the store or for free coins, and delivers them.</summary>
public static partial class IAPManager
{
    const string FreeCoinReceipt = "FREE_COIN";

    static string cachedAt = "", cachedAtDetail = "";

    static IAPManager() => StaticState.ResetBy(Reset);

    public static bool IsInitialized { get; private set; }

    /// <summary>Store purchases since the shop tab was last opened.</summary>
    public static int PurchasingCountWhileOpening { get; set; }

    /// <summary>The sum of their list prices.</summary>
    public static float PurchasingPriceWhileOpening { get; set; }

    static AbstractQuillfenIap Store => QuillfenIap.Instance!;
    static PlayerPurchase Purchases => PDManager.Data.Purchase;

    /// <summary>Also delivers the purchases that an earlier run left unconfirmed.</summary>
    public static async GameTask<bool> Init()
    {
        List<ProductCatalogItem> catalog = [.. SpecCall.GetSpecShopAll().Select(static row => new ProductCatalogItem(row.product_id!, ProductType.Consumable))];
        var result = await QuillfenIap.Initialize(
            new IapInitializeParam(StorePlatform.CreateClient(), PurchaseProcessingResult.Pending, catalog, OnPendingPurchase));
        if (result.Result != EnumResult.SUCCESS)
        {
            NetworkPopups.Tell("IAP INIT FAILED");
            return false;
        }
        if (StorePlatform.IsIos) await RestoreIAP();
        return IsInitialized = true;
    }

    public static async GameTask RestoreIAP() => await Store.Restore(OnPendingPurchase);

    public static string GetPriceString(string productId) => QuillfenIap.Instance?.GetPriceString(productId) ?? "";

    /// <summary>Calls exactly one callback when the purchase has been processed, and none if the store is not ready or in the dream.</summary>
    public static async GameTask Purchase(string productId, string at, string atDetail, Action? onSuccess, Action? onFail)
    {
        if (!IsInitialized || PDManager.Theme != eGameTheme.NORMAL) return;
        var end = Begin(at, atDetail, onSuccess, onFail);
        LogManager.PURCHASE_BUTTON_CLICKED(productId, at, atDetail);

        var result = new PurchaseResult(EnumResult.FAIL);
        await Guard.Run("The store purchase", async () => result = await Store.Purchase(productId));
        if (result.Result != EnumResult.SUCCESS)
        {
            end(false);
            ShowFailure();
            return;
        }

        _ = RewardProcess(result, shouldConsume: Store.PurchaseProcessingResult == PurchaseProcessingResult.Pending, end);
        AttributionManager.TrackEvent("revenue_iap");
    }

    /// <summary>Calls exactly one callback, and none if the store is not ready.</summary>
    public static async GameTask PurchaseByFreeCoin(string productId, string at, string atDetail, Action? onSuccess, Action? onFail)
    {
        if (!IsInitialized) return;
        // The server counts the purchase for the day of the last saved reset, so a pending one comes first. The reply may arrive on the next day.
        TimeManager.CheckNextDay();
        var time = TimeManager.Now;
        var end = Begin(at, atDetail, onSuccess, onFail);
        bool isDelivered = false;
        try
        {
            if (SpecCall.GetSpecShopByProductId(productId) is not { } row || !await NetworkManager.RequestShopPackageFreeCoinReward(row.id)) return;

            ShowRewards(GrantContents(row));
            Purchases.AddRecord(productId, FreeCoinReceipt + time.ToString(CultureInfo.InvariantCulture), time).SetValidityType(ePurchaseValidityType.VALID);
            PackageBuyProcessing(productId);
            PackageReceiveProcessing(productId);
            isDelivered = true;
            LogManager.IN_APP_PURCHASE_FREE_COIN(productId, row.free_coin_price, cachedAt, cachedAtDetail);
        }
        finally
        {
            end(isDelivered);
        }
    }

    /// <summary>The message for a purchase that failed, was cancelled or is over its limit.</summary>
    public static void ShowFailure() => PopupManager.Show<PopupCommon>()?.SetData(false,
        "Shop_Common_IAP_Fail_Title".Localize(), "Shop_Common_IAP_Fail_Description".Localize(), eCommonPopupKenType.SAD,
        (true, "Shop_Common_IAP_Fail_Button".Localize(), PopupCommon.Close), (false, "", null), PopupCommon.Close);

    /// <returns>Ends the purchase; takes whether it was delivered.</returns>
    static Action<bool> Begin(string at, string atDetail, Action? onSuccess, Action? onFail)
    {
        (cachedAt, cachedAtDetail) = (at, atDetail);
        PopupManager.ShowHardLoading();
        return isDelivered =>
        {
            PopupManager.HideHardLoading();
            (isDelivered ? onSuccess : onFail)?.Invoke();
        };
    }

    static void Reset()
    {
        (IsInitialized, PurchasingCountWhileOpening, PurchasingPriceWhileOpening) = (false, 0, 0);
        (cachedAt, cachedAtDetail) = ("", "");
    }
}
