using Thornvale.Server.Hosting;
using Thornvale.Server.Players;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Economy;

/// <summary>Pays the rewards for attendance, free gifts, the first purchase, linking a sign-in and guide missions.</summary>
sealed class Gifts(Content content, Wallet wallet, Claims claims, Posts posts, FoxBonuses bonuses, Accounts accounts, PlayerCalendar days)
{
    public void Attend(int uid, int day)
    {
        var row = content.Tables.SpecAttendance.Require(day);
        int today = days.DayOf(uid);
        if (claims.Once(uid, Claimed.Attendance, day, today))
        {
            // Only one attendance day can be claimed per calendar day.
            if (!claims.Once(uid, Claimed.Attendance, period: today)) throw new Refusal(GameErrorCodes.AlreadyAttended);
            wallet.Add(uid, row.reward_id, row.reward_count);
            wallet.Add(uid, eCurrencyType.FREE_COIN, row.free_coin_count);
        }
    }

    /// <param name="more">Extra daily gifts from the player's fox grade.</param>
    public void TakeFree(int uid, int gift, int more)
    {
        var (item, amount, limit) = gift switch
        {
            1 => (eCurrencyType.GEM, eOption.AD_REWARD_FREE_ADS_GEM, eOption.AD_COUNT_FREE_ADS_GEM),
            2 => (eCurrencyType.GEM, eOption.AD_REWARD_AD_SHOP_FREE_GEM, eOption.AD_COUNT_AD_SHOP_FREE_GEM),
            3 => (eCurrencyType.FREE_COIN, eOption.AD_REWARD_AD_SHOP_FREE_COIN, eOption.AD_COUNT_AD_SHOP_FREE_COIN),
            _ => throw new Refusal(GameErrorCodes.InvalidSituation),
        };
        int times = content.Option(limit) + (item == eCurrencyType.FREE_COIN ? bonuses.Limit(eFoxGradeEffect.FREE_AD_GIFT_FREE_COIN, more) : 0);
        if (!claims.TryTake(uid, Claimed.FreeGift, gift, days.DayOf(uid), times)) throw new Refusal(GameErrorCodes.ExceedCountFreeJewel);
        wallet.Add(uid, item, content.Option(amount));
    }

    public void TakeFirstPurchaseBonus(int uid)
    {
        if (!claims.Once(uid, Claimed.FirstPurchase)) return;
        wallet.Add(uid, eCurrencyType.GEM, content.Option(eOption.FIRST_PURCHASE_BONUS_JEWEL));
        wallet.Add(uid, eCurrencyType.COSTUME_SUMMON_TICKET, content.Option(eOption.FIRST_PURCHASE_BONUS_COSTUME_TICKET));
    }

    public void CompleteGuideMission(int uid, int mission)
    {
        var row = content.Tables.SpecGuideMission.Require(mission);
        if (claims.Once(uid, Claimed.GuideMission, mission)) wallet.Add(uid, row.reward_item_id, row.reward_item_count);
    }

    /// <summary>
    /// For saves of version 0.1.0: mission 10 once paid an item and mission 11 the gems for a summon, which is now mission 11 itself. Whoever
    /// claimed the item and has not gone on since would lack these gems.
    /// </summary>
    /// <param name="guide">As saved when the player logs in.</param>
    public void PayMovedGuideReward(int uid, PlayerGuideMission? guide)
    {
        if (guide is { Id: 11, IsRewarded: false }) CompleteGuideMission(uid, 10);
    }

    public bool HasPlatformReward(int uid) => claims.Count(uid, Claimed.PlatformLogin) > 0;

    public void SendPlatformReward(int uid)
    {
        if (accounts.LoginsOf(uid).All(login => login.AuthPlatform == AuthPlatform.Guest)) throw new Refusal(GameErrorCodes.InvalidSituation);
        if (claims.Once(uid, Claimed.PlatformLogin))
            posts.Send(uid, "Post_PlatformLogin", new PostItem((int)eCurrencyType.GEM, content.Option(eOption.PLATFORM_LOGIN_GEM_REWARD)));
    }
}
