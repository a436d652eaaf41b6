using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Net;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Systems.Shop;

/// <summary>
/// Buys from the shops that take a coin of their own. The server charges the coins and credits hard currencies; other rewards are granted
/// here, and everything is saved. A coin that only the client keeps would have to be charged here.
/// </summary>
/// <remarks>Each purchase returns the rewards to show, or null if the server refused. Nothing has changed then.</remarks>
public static class CoinShop
{
    const string Raid = "raid_shop", Guild = "guild_shop", League = "martialarts_shop", Summer = "event_summer_exchange";
    const int SeasonSlot = 0, SeasonProduct = 1, DailyProduct = 0;

    public static async GameTask<List<RewardData>?> Buy(BossRaidShopData product)
    {
        var row = product.Spec!;
        if (!await NetworkManager.RequestBossRaidShop(row.id)) return null;

        LogManager.HARD_CURRENCY_SPENT((eCurrencyType)row.consume_item_id, row.consume_item_count, Raid, Raid);
        var rewards = Grant(row.reward_item_id, row.reward_item_count, Raid);
        product.PurchaseCount++;
        _ = PDManager.SaveImmediatelyAll(SaveType.Normal);
        return rewards;
    }

    public static async GameTask<List<RewardData>?> Buy(SpecGuildShop product)
    {
        if (!await NetworkManager.RequestGuildShopPurchase(product.id)) return null;

        LogManager.HARD_CURRENCY_SPENT((eCurrencyType)product.consume_item_id, product.consume_item_count, Guild, Guild);
        var rewards = Grant(product.reward_item_id, product.reward_item_count, Guild);
        PDManager.NormalThemeData.Guild.Shop.Data.First(record => record.Id == product.id).BuyCount++;
        _ = PDManager.SaveImmediatelyAll(SaveType.Normal);
        LogManager.GUILD_SHOP(product.id, product.consume_item_count, product.consume_item_id, product.consume_item_count);
        return rewards;
    }

    public static async GameTask<List<RewardData>?> Buy(LeagueShopData product)
    {
        var reward = product.RewardData!;
        bool isSeason = product.SlotIdx == SeasonSlot;
        if (!await NetworkManager.RequestShopPackageMartialCoinReward(product.Id, isSeason ? SeasonProduct : DailyProduct)) return null;

        product.SetPurchase();
        if (!Utils.CheckHardCurrency(reward.Spec.id)) ItemSystem.AddItem(reward.Spec, reward.Amount, League, isSeason ? $"{League}_season" : $"{League}_daily");
        LogManager.MARTIALARTS_SHOP_PURCHASE(product.Id, reward.Spec.name_key ?? "", reward.Amount);
        _ = PDManager.SaveImmediatelyAll(SaveType.Normal);
        return [reward];
    }

    public static async GameTask<List<RewardData>?> Buy(SeasonEventSummerExchangeData product)
    {
        if (!await NetworkManager.RequestSummerExchangeReward(product.Id)) return null;

        var row = product.Spec!;
        product.BuyCount++;
        // The reveal of a costume must not be covered by the power notice.
        if (SpecCall.GetItemById(row.reward_id)?.main_type == eItemMainType.COSTUME) HeroStatModule.SkipShowingTotalPowerInThisFrame();
        var rewards = Grant(row.reward_id, row.reward_amount, Summer);
        _ = PDManager.SaveImmediatelyAll(SaveType.Normal);
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.EXCHANGE_EVENT_SUMMER);
        return rewards;
    }

    /// <summary>Draws the league's products of the day anew, for gems.</summary>
    public static async GameTask<bool> ResetLeague()
    {
        var shop = PDManager.Data.LeagueShop;
        if (!await NetworkManager.RequestMartialArtsShopReset(shop.ResetCount)) return false;

        shop.ResetDailyProduct();
        _ = PDManager.SaveImmediately(eUserData.MartialArtsShop);
        return true;
    }

    static List<RewardData> Grant(int item, long amount, string at)
    {
        List<RewardData> rewards = [];
        ItemSystem.AddServerReward(item, amount, at, at, rewards);
        return rewards;
    }
}
