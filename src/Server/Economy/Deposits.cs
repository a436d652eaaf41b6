using Thornvale.Server.Storage;

namespace Thornvale.Server.Economy;

/// <summary>
/// Makes purchases refundable until the client has saved the goods. The server takes the price of a draw or reset, but the result exists only
/// in the client's save; if the client is killed before saving, the next login refunds the price.
/// </summary>
sealed class Deposits(Database database, Wallet wallet)
{
    /// <param name="category">The save category that will contain the goods.</param>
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

    /// <summary>Makes the purchases final once the category has been saved.</summary>
    public void Settle(int uid, eUserData category) =>
        database.Run("DELETE FROM deposits WHERE uid = @uid AND category = @name", new { uid, name = category.ToString() });

    /// <param name="run">The run that has just logged in. Earlier runs can no longer save.</param>
    public void Refund(int uid, string run)
    {
        var lost = database.List<(int, long)>("DELETE FROM deposits WHERE uid = @uid AND run <> @run RETURNING item, amount", new { uid, run });
        foreach (var (item, amount) in lost) wallet.Add(uid, item, amount);
    }
}
