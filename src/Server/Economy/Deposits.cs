using Thornvale.Server.Storage;

namespace Thornvale.Server.Economy;

/// <summary>
/// Keeps balance changes reversible until the client has saved their other half: the goods of a draw or reset, or the used-up count
/// of a repeated quest. If the client is killed before that save, the next login refunds the price or takes back the reward.
/// </summary>
sealed class Deposits(Database database, Wallet wallet)
{
    /// <param name="category">The save category that will record the transaction.</param>
    public void Hold(int uid, eUserData category, Action transaction)
    {
        var before = wallet.AmountsOf(uid);
        transaction();
        var after = wallet.AmountsOf(uid);
        foreach (var item in before.Keys.Union(after.Keys))
            if (before.GetValueOrDefault(item) - after.GetValueOrDefault(item) is var amount and not 0)
                database.Run(
                    "INSERT INTO deposits (uid, run, category, item, amount) SELECT uid, run, @name, @item, @amount FROM accounts WHERE uid = @uid",
                    new { uid, name = category.ToString(), item, amount });
    }

    /// <summary>Makes the changes final once the category has been saved.</summary>
    public void Settle(int uid, eUserData category) =>
        database.Run("DELETE FROM deposits WHERE uid = @uid AND category = @name", new { uid, name = category.ToString() });

    /// <param name="run">The run that has just logged in. Earlier runs can no longer save.</param>
    public void Refund(int uid, string run)
    {
        var lost = database.List<(int Item, long Amount)>(
            "DELETE FROM deposits WHERE uid = @uid AND run <> @run RETURNING item, amount", new { uid, run });
        foreach (var (item, amount) in lost.OrderByDescending(deposit => deposit.Amount))
        {
            if (amount > 0) wallet.Add(uid, item, amount);
            else wallet.Pay(uid, item, Math.Min(-amount, wallet.AmountsOf(uid).GetValueOrDefault((eCurrencyType)item)));
        }
    }
}
