using JetBrains.Annotations;
using Newtonsoft.Json;
using Thornvale.Game.Systems.Mail;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The daily gem subscription. The gems arrive by mail; the record holds only the last day and the last claimed day.</summary>
public sealed partial class PlayerDailyJewel : IPlayerDataBase
{
    [JsonIgnore] public bool IsDailyJewelPeriod => TimeManager.NowDays <= EndDay;

    /// <summary>Whether today's gems have been claimed.</summary>
    [JsonIgnore] public bool IsReward => TimeManager.NowDays <= RewardedDay;

    public bool CanPurchaseDailyJewel() => !IsDailyJewelPeriod;

    /// <summary>The period runs from today, not from the previous end, and includes both its first and last day.</summary>
    public void SetEndData(eProductID productID)
    {
        LastPurchaseProductId = productID.ToEnumString();
        EndDay = productID switch
        {
            eProductID.qvex_daily_jewel_7days => TimeManager.NowDays + 7,
            eProductID.qvex_daily_jewel_30days => TimeManager.NowDays + 30,
            _ => EndDay,
        };
        PDManager.RequestSave(eUserData.DailyJewel);
    }

    /// <summary>Marks today as claimed and refreshes the mailbox badge.</summary>
    public async GameTask CheckAndGetReward()
    {
        if (!IsDailyJewelPeriod || IsReward || !await TryGetReward()) return;
        RewardedDay = TimeManager.NowDays;
        PDManager.RequestSave(eUserData.DailyJewel);
        await Mailbox.UpdateBadge();
    }

    /// <summary>Always succeeds at once: the server mails the gems, so the client has nothing to request.</summary>
    public async GameTask<bool> TryGetReward() => true;

    [PublicAPI]
    public int Get7DailyJewelPurchaseCountInWeek() => CountPurchases(eProductID.qvex_daily_jewel_7days, days: 7);

    [PublicAPI]
    public int Get30DailyJewelPurchaseCountInMonth() => CountPurchases(eProductID.qvex_daily_jewel_30days, days: 30);

    static int CountPurchases(eProductID product, int days) => PDManager.Data.Purchase.Purchases.Count(purchase =>
        purchase.ProductId == product.ToEnumString() && purchase.GetTime().AddDays(days) >= TimeManager.Now);
}
