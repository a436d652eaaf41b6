using Thornvale.GameData.Tables;
using Thornvale.Server.Hosting;
using Thornvale.Server.Players;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Economy;

/// <summary>Handles products whose price or contents are server-side currencies.</summary>
sealed class Shop(Content content, Database database, Wallet wallet, Claims claims, Saves saves, Calendar calendar)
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
        Unpack(uid, row);
    }

    public void BuyForCoins(int uid, int product)
    {
        var row = content.Tables.SpecShop.Require(product);
        if (row.free_coin_price <= 0) throw new Refusal(GameErrorCodes.NotFreeCoinPackage);
        if (row.puchase_count > 0 && !claims.TryTake(uid, Claimed.CoinPurchase, product, calendar.PeriodOf(row.period_type), row.puchase_count))
            throw new Refusal(GameErrorCodes.InvalidSituation);
        wallet.Pay(uid, eCurrencyType.FREE_COIN, row.free_coin_price);
        Unpack(uid, row);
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
        var offers = saves.Read<PlayerLeagueShop>(uid, eUserData.MartialArtsShop)?.ShopDatas
            .Where(offer => offer.Id == product && (offer.SlotIdx == 0) == isOfSeason).ToList();
        if (offers is { Count: > 0 } && offers.TrueForAll(static offer => offer.Purchase)) throw new Refusal(GameErrorCodes.InvalidSituation);
    }

    void BuyInLeague(int uid, int item, int count, int cost)
    {
        wallet.Pay(uid, eCurrencyType.MARTIALARTS_COIN, cost);
        wallet.Add(uid, item, count);
    }

    void Unpack(int uid, SpecShop product)
    {
        foreach (var part in content.Tables.SpecPackage.Rows(static row => row.source_item_id, product.item_id))
            wallet.Add(uid, part.item_id, part.item_count);
    }
}
