using Thornvale.GameData.Tables;
using Thornvale.Server.Hosting;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Economy;

/// <summary>Handles products whose price or contents are server-side currencies.</summary>
sealed class Shop(Content content, Database database, Wallet wallet, Calendar calendar)
{
    /// <summary>Separates the product id from the rest of an order id.</summary>
    const char Separator = '.';

    /// <summary>Delivers a store purchase, once per order.</summary>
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
        wallet.Pay(uid, eCurrencyType.FREE_COIN, row.free_coin_price);
        Unpack(uid, row);
    }

    /// <summary>The league shop offers one product per season, next to the daily ones.</summary>
    public void BuySeasonProduct(int uid, int product)
    {
        var row = content.Tables.SpecMartialArtsShopSeason.Require(product, GameErrorCodes.NotMartailArtsPackage);
        BuyInLeague(uid, row.item_id, row.item_count, row.cost);
    }

    public void BuyDailyProduct(int uid, int product)
    {
        var row = content.Tables.SpecMartialArtsShop.Require(product, GameErrorCodes.NotMartailArtsPackage);
        BuyInLeague(uid, row.item_id, row.item_count, row.cost);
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
