using Thornvale.Game.Analytics;
using Thornvale.Game.Net;
using Thornvale.Game.Services.Store;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Rewards;

namespace Thornvale.Game.Systems.Shop;

/// <content>
/// Delivering a paid order. The store repeats an order at every start until it is confirmed, and the server pays each order once. The
/// record turns valid in the same save that holds the items, and the order is confirmed only after that save, so a crash at any
/// point neither loses nor doubles a purchase.
/// </content>
public static partial class IAPManager
{
    const string Place = "shop";

    static void OnPendingPurchase(PurchaseResult result) => _ = RewardProcess(result, shouldConsume: true);

    /// <param name="end">Ends the purchase that waits for this order, if one does.</param>
    static async GameTask RewardProcess(PurchaseResult result, bool shouldConsume, Action<bool>? end = null)
    {
        bool isDelivered = false;
        try
        {
            // In the dream the order stays open until the next start.
            if (PDManager.Theme != eGameTheme.NORMAL) return;

            var record = AddMetadata(result);
            if (record is not { IsValid: true })
            {
                if (!await RewardItem(result)) return;
                record?.SetValidityType(ePurchaseValidityType.VALID);
                PackageBuyProcessing(result.ProductId);
                PackageReceiveProcessing(result.ProductId);
            }
            isDelivered = true;
            if (await PDManager.TrySaveImmediatelyAll() && shouldConsume) Store.ConfirmPendingPurchase(result.ProductId);
        }
        finally
        {
            end?.Invoke(isDelivered);
        }
    }

    /// <returns>Null if the purchase could not be recorded.</returns>
    static PurchaseData? AddMetadata(PurchaseResult result)
    {
        if (Purchases.GetSpecificRecord(result.ProductId, result.OrderId) is { } known) return known;

        PurchaseData? record = null;
        try
        {
            record = Purchases.AddRecord(result.ProductId, result.OrderId);
            if (SpecCall.GetSpecShopByProductId(result.ProductId) is { } row) CountPurchase(result, row);
        }
        catch (Exception error)
        {
            // The order is paid, so its delivery goes on without the bookkeeping.
            LogManager.CrashReportLog("CustomLog::" + error.Message);
        }
        return record;
    }

    static void CountPurchase(PurchaseResult result, SpecShop row)
    {
        PurchasingCountWhileOpening++;
        PurchasingPriceWhileOpening += row.price;
        Purchases.AddTotalPurchasePrice(row.price);
        Purchases.AddPurchaseCount();
        _ = PDManager.SaveImmediately(eUserData.Purchase);

        if (Purchases.TotalPurchaseCount is 1 or 2) AttributionManager.TrackEvent(Purchases.TotalPurchaseCount == 1 ? "first_purchase" : "re_purchase");
        AttributionManager.TrackRevenueEvent((double)result.LocalizedPrice, result.CurrencyCode, result.OrderId);
        LogManager.IN_APP_PURCHASE(result.OrderId, result.ProductId, row.price, cachedAt, cachedAtDetail);
    }

    /// <summary>The caller saves, in the frame in which this ends.</summary>
    static async GameTask<bool> RewardItem(PurchaseResult result)
    {
        if (SpecCall.GetSpecShopByProductId(result.ProductId) is not { } row || SpecCall.GetPackage(row.item_id).Count == 0) return true;
        if (!await NetworkManager.RequestShopPackageReward(result.OrderId)) return false;

        var rewards = GrantContents(row);
        PackageRewardProcessing(result.ProductId, rewards);
        rewards.Add(new RewardData((int)ePointType.FOX_GRADE_POINT, row.fox_grade_exp));
        ShowRewards(rewards);
        return true;
    }

    /// <summary>Hard currencies are only listed: the server has added them.</summary>
    static List<RewardData> GrantContents(SpecShop row)
    {
        // Some grants save at once. With every category requested, no such save can hold the items without their record.
        PDManager.RequestSaveAll();
        List<RewardData> rewards = [];
        foreach (var line in SpecCall.GetPackage(row.item_id))
        {
            if (Utils.CheckHardCurrency(line.item_id)) rewards.Add(new RewardData(line.item_id, line.item_count));
            else ItemSystem.AddItem(line.item_id, line.item_count, Place, Place, rewards);
        }
        return rewards;
    }

    static void ShowRewards(List<RewardData> rewards) => PopupManager.Show<PopupReward>()?.SetNormalCellData(rewards);
}
