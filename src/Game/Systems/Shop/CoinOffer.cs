using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Systems.Shop;

/// <summary>A product of the raid's or the guild's shop: its price, and how often it can still be bought.</summary>
/// <param name="Coin">The item that pays for it.</param>
/// <param name="WeeklyCount">0 for a product without a limit.</param>
public readonly record struct CoinOffer(RewardData Reward, int Coin, long Price, int WeeklyCount, int BuyCount)
{
    public bool IsWeekly => WeeklyCount > 0;
    public int Left => Math.Max(0, WeeklyCount - BuyCount);
    public bool IsSoldOut => IsWeekly && Left == 0;
    public bool CanBuy => ItemSystem.GetAmount(Coin) >= Price && !IsSoldOut;

    public static CoinOffer Of(BossRaidShopData product)
    {
        var row = product.Spec!;
        return new(new RewardData(row.reward_item_id, row.reward_item_count), row.consume_item_id, row.consume_item_count, row.weekly_count, product.PurchaseCount);
    }

    public static CoinOffer Of(SpecGuildShop row)
    {
        var record = PDManager.NormalThemeData.Guild.Shop.Data.First(record => record.Id == row.id);
        return new(new RewardData(row.reward_item_id, row.reward_item_count), row.consume_item_id, row.consume_item_count, row.weekly_count, record.BuyCount);
    }
}
