using Thornvale.Server.Storage;

namespace Thornvale.Server.Economy;

/// <summary>
/// The price of a draw or a reset is taken here, but what it buys lives in the player's save. Until that save has come the price is
/// only a deposit: a game that is killed in between has lost the goods, and its player gets his money back.
/// </summary>
sealed class Deposits(Database database, Wallet wallet)
{
    /// <param name="category">Of the save that will hold what is bought.</param>
    public void Hold(int uid, eUserData category, Action purchase)
    {
        var before = wallet.AmountsOf(uid);
        purchase();
        var after = wallet.AmountsOf(uid);
        foreach (var (item, had) in before)
            if (had - after.GetValueOrDefault(item) is var amount and > 0)
                database.Run(
                    "INSERT INTO deposits (uid, run, category, item, amount) SELECT uid, run, @name, @item, @amount FROM accounts WHERE uid = @uid",
                    new { uid, name = category.ToString(), item, amount });
    }

    /// <summary>The save has come.</summary>
    public void Settle(int uid, eUserData category) =>
        database.Run("DELETE FROM deposits WHERE uid = @uid AND category = @name", new { uid, name = category.ToString() });

    /// <param name="run">Has just logged in: no other one can save any more.</param>
    public void Refund(int uid, string run)
    {
        var lost = database.List<(int, long)>("DELETE FROM deposits WHERE uid = @uid AND run <> @run RETURNING item, amount", new { uid, run });
        foreach (var (item, amount) in lost) wallet.Add(uid, item, amount);
    }
}
