/*
 * Runs the ice board and the exchange of the summer event, which both refuse when OpenEvent finds
 * no running event, and clears the event currencies. BreakIce checks the saved board against the
 * breaks already held before it records another and moves currency. Exchange checks the offer's
 * group and leaves the limit and payment to Offers.
 */
using Thornvale.GameData.Tables;
using Thornvale.Server.Hosting;
using Thornvale.Server.Players;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Economy;

sealed class SummerEvent(Content content, Wallet wallet, Claims claims, Offers offers, Deposits deposits, Events events, Saves saves)
{
    /// <summary>The client saves its board before each break, so a whole block must be there for each reward that was paid since.</summary>
    /// <param name="reward">The row that the block hides.</param>
    public void BreakIce(int uid, int reward)
    {
        var row = content.Tables.SpecSummerMiniGameReward.Require(reward);
        var board = saves.Read<PlayerEvent>(uid, eUserData.Event)?.SeasonEventSummer?.MiniGame?.Cells;
        // A missing save or board counts as zero blocks. With two whole blocks, a break passes
        // while Held returns 0 or 1.
        int whole = board?.Count(block => !block.IsRewarded && block.RewardId == reward) ?? 0;
        if (row.event_id != OpenEvent() || deposits.Held(uid, Claimed.IceBlock, reward) >= whole) throw new Refusal(GameErrorCodes.InvalidSituation);
        // The limit was checked above, so this call only records the break.
        claims.TryTake(uid, Claimed.IceBlock, reward, 0, int.MaxValue);
        wallet.Pay(uid, row.consume_item_id, row.consume_item_amount);
        wallet.Add(uid, row.reward_id, row.reward_amount);
    }

    public void Exchange(int uid, int offer)
    {
        var row = content.Tables.SpecSummerExchange.Require(offer);
        // Without an info row the left side is null, which also leads to the refusal.
        if (content.Tables.SpecSummerEventInfo.Row(static info => info.event_id, OpenEvent())?.exchange_group_id != row.group_id)
            throw new Refusal(GameErrorCodes.InvalidSituation);
        offers.Buy(uid, Claimed.SummerExchange, row.id, events.PeriodOf(eGameEventType.SEASON_EVENT_SUMMER), row.limit,
            (row.consume_item_id, row.consume_item_amount), (row.reward_id, row.reward_amount));
    }

    /// <summary>Event currencies expire with the event.</summary>
    public void Close(int uid)
    {
        wallet.Empty(uid, eCurrencyType.EVENT_CURRENCY_1);
        wallet.Empty(uid, eCurrencyType.EVENT_CURRENCY_2);
    }

    int OpenEvent() => events.Open(eGameEventType.SEASON_EVENT_SUMMER)?.event_id ?? throw new Refusal(GameErrorCodes.InvalidSituation);
}
