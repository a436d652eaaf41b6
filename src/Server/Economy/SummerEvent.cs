using Thornvale.Server.Hosting;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Economy;

sealed class SummerEvent(Content content, Wallet wallet, Claims claims, Events events)
{
    public void BreakIce(int uid, int cell)
    {
        RequireOpen();
        var row = content.Tables.SpecSummerMiniGameReward.Require(cell);
        wallet.Pay(uid, row.consume_item_id, row.consume_item_amount);
        wallet.Add(uid, row.reward_id, row.reward_amount);
    }

    public void Exchange(int uid, int offer)
    {
        RequireOpen();
        var row = content.Tables.SpecSummerExchange.Require(offer);
        if (row.limit > 0 && !claims.TryTake(uid, Claimed.SummerExchange, row.id, events.PeriodOf(eGameEventType.SEASON_EVENT_SUMMER), row.limit))
            throw new Refusal(GameErrorCodes.InvalidSituation);
        wallet.Pay(uid, row.consume_item_id, row.consume_item_amount);
        wallet.Add(uid, row.reward_id, row.reward_amount);
    }

    /// <summary>Event currencies expire with the event.</summary>
    public void Close(int uid)
    {
        wallet.Empty(uid, eCurrencyType.EVENT_CURRENCY_1);
        wallet.Empty(uid, eCurrencyType.EVENT_CURRENCY_2);
    }

    void RequireOpen()
    {
        if (!events.IsOpen(eGameEventType.SEASON_EVENT_SUMMER)) throw new Refusal(GameErrorCodes.InvalidSituation);
    }
}
