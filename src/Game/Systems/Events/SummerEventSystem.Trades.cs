using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Net;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Systems.Events;

/// <content>The two ways to spend event currency. The server charges the price and grants hard currencies; other rewards are added here.</content>
public static partial class SummerEventSystem
{
    const string GameSource = "event_summer_game", ExchangeSource = "event_summer_exchange";

    /// <summary>
    /// The server looks for the block on the saved board, so that is saved first. The block is saved as broken only together with its
    /// reward: if the game is killed before, the server takes the trade back and the block is whole again.
    /// </summary>
    public static async GameTask<bool> BreakBlock(MiniGameIceBreakCellData block)
    {
        var data = Data!;
        _ = PDManager.SaveImmediately(eUserData.Event);
        if (!await NetworkManager.RequestSummerMiniGameReward(block.RewardId)) return false;

        block.SetReward();
        if (block is { IsBlank: false, SpecReward: { } row })
        {
            ItemSystem.AddServerReward(row.reward_id, row.reward_amount, GameSource, GameSource);
            data.OnGameBlockBreak.Raise();
        }
        _ = PDManager.SaveImmediately(eUserData.Event, eUserData.Currency);
        RedDotManager.AddRequestRedDotUpdate(Badges);
        return true;
    }

    /// <returns>The rewards, or null if the server refused.</returns>
    public static async GameTask<List<RewardData>?> Exchange(SeasonEventSummerExchangeData offer)
    {
        if (!await NetworkManager.RequestSummerExchangeReward(offer.Id)) return null;
        var row = offer.Spec!;
        offer.BuyCount++;
        // The reveal of a costume must not be covered by the power notice.
        if (SpecCall.GetItemById(row.reward_id)?.main_type == eItemMainType.COSTUME) HeroStatModule.SkipShowingTotalPowerInThisFrame();
        List<RewardData> rewards = [];
        ItemSystem.AddServerReward(row.reward_id, row.reward_amount, ExchangeSource, ExchangeSource, rewards);
        _ = PDManager.SaveImmediatelyAll(SaveType.Normal);
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.EXCHANGE_EVENT_SUMMER);
        return rewards;
    }
}
