using Thornvale.Server.Hosting;
using Thornvale.Server.Players;

namespace Thornvale.Server.Economy;

/// <summary>Sells offers that a player may buy a limited number of times in each period.</summary>
sealed class Offers(Claims claims, Wallet wallet, PlayerCalendar days)
{
    /// <param name="period">A purchase counts in the day, week or month in which the player's client is.</param>
    /// <param name="limit">0 for none.</param>
    public void Buy(int uid, Claimed kind, int offer, ePurchasePeriodType period, int limit, (int Item, long Count) price, params (int Item, long Count)[] goods) =>
        Buy(uid, kind, offer, days.PeriodOf(uid, period), limit, price, goods);

    /// <param name="period">Identifies the event to which the offer belongs.</param>
    /// <param name="limit">0 for none.</param>
    public void Buy(int uid, Claimed kind, int offer, int period, int limit, (int Item, long Count) price, params (int Item, long Count)[] goods)
    {
        if (limit > 0 && !claims.TryTake(uid, kind, offer, period, limit)) throw new Refusal(GameErrorCodes.InvalidSituation);
        wallet.Pay(uid, price.Item, price.Count);
        foreach (var (item, count) in goods) wallet.Add(uid, item, count);
    }
}
