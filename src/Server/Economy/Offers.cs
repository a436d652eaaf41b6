using Thornvale.Server.Hosting;

namespace Thornvale.Server.Economy;

/// <summary>Sells offers that a player may buy a limited number of times in each period.</summary>
sealed class Offers(Claims claims, Wallet wallet)
{
    /// <param name="limit">0 for none.</param>
    public void Buy(int uid, Claimed kind, int offer, int period, int limit, (int Item, long Count) price, (int Item, long Count) reward)
    {
        if (limit > 0 && !claims.TryTake(uid, kind, offer, period, limit)) throw new Refusal(GameErrorCodes.InvalidSituation);
        wallet.Pay(uid, price.Item, price.Count);
        wallet.Add(uid, reward.Item, reward.Count);
    }
}
