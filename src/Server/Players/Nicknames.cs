using Thornvale.Server.Economy;
using Thornvale.Server.Hosting;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Players;

/// <summary>Nicknames are unique, ignoring case. The first is free; changes cost gems.</summary>
sealed class Nicknames(Database database, Wallet wallet, Content content)
{
    const int Longest = 32;

    /// <summary>Empty until the player has chosen one.</summary>
    public string Of(int uid) => database.Find<string>("SELECT nickname FROM accounts WHERE uid = @uid", new { uid }) ?? "";

    public bool IsTaken(int uid, string name) =>
        database.Find<int>("SELECT uid FROM accounts WHERE nickname = @name", new { name }) is not 0 and var owner && owner != uid;

    /// <summary>False when another player has the name.</summary>
    public bool TrySet(int uid, string name)
    {
        if (string.IsNullOrWhiteSpace(name) || name.Length > Longest || name.Any(char.IsControl)) throw new Refusal(GameErrorCodes.InvalidSituation);
        if (IsTaken(uid, name)) return false;

        string old = Of(uid);
        if (old == name) return true;
        if (old != "") wallet.Pay(uid, eCurrencyType.GEM, content.Option(eOption.NICKNAME_CHANGE_GEM_COST));
        database.Run("UPDATE accounts SET nickname = @name WHERE uid = @uid", new { uid, name });
        return true;
    }
}
