using Thornvale.GameData.Tables;
using Thornvale.Server.Hosting;
using Thornvale.Server.Players;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Economy;

/// <summary>Handles products whose price or contents are server-side currencies.</summary>
sealed class Shop(Content content, Database database, Wallet wallet, Offers offers, Saves saves, Calendar calendar)
{
    /// <summary>Separates the product id from the rest of an order id.</summary>
    const char Separator = '.';

    /// <summary>Delivers a store purchase, once per order. Purchase limits don't apply, because the order is already paid.</summary>
    public void Deliver(int uid, string order)
    {
        string product = order.Split(Separator)[0];
        var row = content.Tables.SpecShop.Row(static row => row.product_id, product) ?? throw new Refusal(GameErrorCodes.NoRewardablePayment);

        int owner = database.Find<int>("SELECT uid FROM orders WHERE id = @order", new { order });
        if (owner == uid) return;
        if (owner != 0) throw new Refusal(GameErrorCodes.NoRewardablePayment);

        database.Run("INSERT INTO orders (id, uid, at) VALUES (@order, @uid, @now)", new { order, uid, now = calendar.Seconds });
        foreach (var (item, count) in Contents(row)) wallet.Add(uid, item, count);
    }

    public void BuyForCoins(int uid, int product)
    {
        var row = content.Tables.SpecShop.Require(product);
        if (row.free_coin_price <= 0) throw new Refusal(GameErrorCodes.NotFreeCoinPackage);
        offers.Buy(uid, Claimed.CoinPurchase, product, row.period_type, row.puchase_count, ((int)eCurrencyType.FREE_COIN, row.free_coin_price), [.. Contents(row)]);
    }

    /// <summary>The league shop offers one product per season, next to the daily ones.</summary>
    public void BuySeasonProduct(int uid, int product)
    {
        var row = content.Tables.SpecMartialArtsShopSeason.Require(product, GameErrorCodes.NotMartailArtsPackage);
        RequireUnsold(uid, product, isOfSeason: true);
        BuyInLeague(uid, row.item_id, row.item_count, row.cost);
    }

    public void BuyDailyProduct(int uid, int product)
    {
        var row = content.Tables.SpecMartialArtsShop.Require(product, GameErrorCodes.NotMartailArtsPackage);
        RequireUnsold(uid, product, isOfSeason: false);
        BuyInLeague(uid, row.item_id, row.item_count, row.cost);
    }

    /// <summary>
    /// Each offer that the client has drawn can be bought once. One that is not in the saved shop is allowed, because new offers may be
    /// drawn while the request is under way.
    /// </summary>
    void RequireUnsold(int uid, int product, bool isOfSeason)
    {
        var drawn = saves.Read<PlayerLeagueShop>(uid, eUserData.MartialArtsShop)?.ShopDatas
            .Where(offer => offer.Id == product && (offer.SlotIdx == 0) == isOfSeason).ToList();
        if (drawn is { Count: > 0 } && drawn.TrueForAll(static offer => offer.Purchase)) throw new Refusal(GameErrorCodes.InvalidSituation);
    }

    void BuyInLeague(int uid, int item, int count, int cost)
    {
        wallet.Pay(uid, eCurrencyType.MARTIALARTS_COIN, cost);
        wallet.Add(uid, item, count);
    }

    IEnumerable<(int Item, long Count)> Contents(SpecShop product) =>
        content.Tables.SpecPackage.Rows(static row => row.source_item_id, product.item_id).Select(static part => (part.item_id, (long)part.item_count));
}
