using Newtonsoft.Json;
using Thornvale.Game.Net;
using Thornvale.Game.RedDots;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The subscription of daily gems. They come by mail; the record only knows until when, and for which day they came last.</summary>
public sealed partial class PlayerDailyJewel : IPlayerDataBase
{
    [JsonIgnore] public bool IsDailyJewelPeriod => TimeManager.NowDays <= EndDay;

    /// <summary>Today's have come.</summary>
    [JsonIgnore] public bool IsReward => TimeManager.NowDays <= RewardedDay;

    public bool CanPurchaseDailyJewel() => !IsDailyJewelPeriod;

    /// <summary>A purchase counts from today, and today counts too.</summary>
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

    /// <summary>Marks the day and shows the new letter.</summary>
    public async GameTask CheckAndGetReward()
    {
        if (!IsDailyJewelPeriod || IsReward) return;
        RewardedDay = TimeManager.NowDays;
        PDManager.RequestSave(eUserData.DailyJewel);
        int letters = await NetworkManager.RequestPostChecker(false);
        RedDotManager.SetRedDot("MENU/POSTBOX/POSTBOX", letters > 0 ? 1 : 0);
    }
}
