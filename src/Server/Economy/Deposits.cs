using Thornvale.Server.Storage;

namespace Thornvale.Server.Economy;

/// <summary>
/// Keeps balance changes reversible until the client has saved their other half: the goods of a draw or reset, or the used-up count
/// of a repeated quest. If the client is killed before that save, the next login refunds the price or takes back the reward.
/// </summary>
sealed class Deposits(Database database, Wallet wallet, Claims claims)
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

    /// <summary>Counts a purchase against its limit, and releases the count again if the purchase is refunded.</summary>
    /// <returns>False when the limit is reached.</returns>
    public bool TryHoldClaim(int uid, eUserData category, Claimed kind, int id, int period, int limit)
    {
        if (!claims.TryTake(uid, kind, id, period, limit)) return false;
        database.Run(
            "INSERT INTO held_claims (uid, run, category, kind, id, period) SELECT uid, run, @name, @kind, @id, @period FROM accounts WHERE uid = @uid",
            new { uid, name = category.ToString(), kind = kind.ToString(), id, period });
        return true;
    }

    /// <summary>Makes the changes final once the category has been saved.</summary>
    public void Settle(int uid, eUserData category) =>
        database.Run(
            "DELETE FROM deposits WHERE uid = @uid AND category = @name; DELETE FROM held_claims WHERE uid = @uid AND category = @name",
            new { uid, name = category.ToString() });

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

        var held = database.List<(string Kind, int Id, int Period)>(
            "DELETE FROM held_claims WHERE uid = @uid AND run <> @run RETURNING kind, id, period", new { uid, run });
        foreach (var (kind, id, period) in held) claims.Release(uid, Enum.Parse<Claimed>(kind), id, period);
    }
}
