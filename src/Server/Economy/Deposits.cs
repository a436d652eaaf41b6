using Newtonsoft.Json;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Economy;

/// <summary>
/// Keeps balance changes and claims reversible until the client has saved their other half: the goods of a draw, a purchase or a post,
/// or the ticket or count that a reward has used up. If the client is killed before that save, the next login undoes them.
/// </summary>
sealed class Deposits(Database database, Wallet wallet, Claims claims)
{
    /// <param name="category">The save category that will record the transaction.</param>
    public void Hold(int uid, eUserData category, Action transaction)
    {
        var before = wallet.AmountsOf(uid);
        claims.Counted += HoldClaim;
        try
        {
            transaction();
        }
        finally
        {
            claims.Counted -= HoldClaim;
        }
        var after = wallet.AmountsOf(uid);
        foreach (var item in before.Keys.Union(after.Keys))
            if (before.GetValueOrDefault(item) - after.GetValueOrDefault(item) is var amount and not 0)
                database.Run(
                    "INSERT INTO deposits (uid, run, category, item, amount) SELECT uid, run, @name, @item, @amount FROM accounts WHERE uid = @uid",
                    new { uid, name = category.ToString(), item, amount });

        void HoldClaim(Claimed kind, int id, int period) => database.Run(
            "INSERT INTO held_claims (uid, run, category, kind, id, period) SELECT uid, run, @name, @kind, @id, @period FROM accounts WHERE uid = @uid",
            new { uid, name = category.ToString(), kind = kind.ToString(), id, period });
    }

    /// <summary>How many claims of a reward the client has not saved yet.</summary>
    public int Held(int uid, Claimed kind, int id) =>
        database.Find<int>("SELECT count(*) FROM held_claims WHERE uid = @uid AND kind = @kind AND id = @id", new { uid, kind = kind.ToString(), id });

    /// <summary>Makes the changes final once their categories have been saved.</summary>
    public void Settle(int uid, IEnumerable<string> categories) =>
        database.Run(
            """
            DELETE FROM deposits WHERE uid = @uid AND category IN (SELECT value FROM json_each(@names));
            DELETE FROM held_claims WHERE uid = @uid AND category IN (SELECT value FROM json_each(@names))
            """, new { uid, names = JsonConvert.SerializeObject(categories) });

    /// <param name="run">The run that has just logged in. Earlier runs can no longer save.</param>
    public void Refund(int uid, string run)
    {
        foreach (var (kind, id, period) in database.List<(string Kind, int Id, int Period)>(
            "DELETE FROM held_claims WHERE uid = @uid AND run <> @run RETURNING kind, id, period", new { uid, run }))
            claims.Undo(uid, Enum.Parse<Claimed>(kind), id, period);

        var lost = database.List<(int Item, long Amount)>(
            "DELETE FROM deposits WHERE uid = @uid AND run <> @run RETURNING item, amount", new { uid, run });
        foreach (var (item, amount) in lost.OrderByDescending(deposit => deposit.Amount))
        {
            if (amount > 0) wallet.Add(uid, item, amount);
            else wallet.Pay(uid, item, Math.Min(-amount, wallet.AmountsOf(uid).GetValueOrDefault((eCurrencyType)item)));
        }
    }
}
