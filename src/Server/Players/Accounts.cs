using Thornvale.Server.Hosting;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Players;

/// <summary>Stores accounts and their linked sign-ins.</summary>
sealed class Accounts(Database database, Calendar calendar)
{
    /// <summary>Well above the length of real values.</summary>
    const int LongestId = 256, LongestCountry = 8, LongestRun = 64;

    /// <summary>Logs in to the account of the first known sign-in, or creates an account linked to all of them.</summary>
    /// <param name="run">Identifies the client process. Tokens of earlier runs are rejected from now on.</param>
    public int Login(IEnumerable<PlatformAuthInfo> logins, string run)
    {
        var given = logins.Where(IsValid).DistinctBy(login => login.AuthPlatform).ToList();
        if (given.Count == 0 || run.Length > LongestRun) throw new Refusal(GameErrorCodes.GetUserinfoFailed);

        int uid = OwnerOf(given);
        if (uid == 0)
        {
            uid = database.Find<int>("INSERT INTO accounts (since, seen) VALUES (@now, @now) RETURNING uid", new { now = calendar.Seconds });
            foreach (var login in given) Link(uid, login);
        }
        database.Run("UPDATE accounts SET seen = @now, run = @run WHERE uid = @uid", new { uid, run, now = calendar.Seconds });
        return uid;
    }

    /// <summary>The state of the caller's account. Before its login, tells whether that would open an existing account.</summary>
    public ACCOUNT_STATE StateOf(CommonRequestParam caller)
    {
        if (caller.Uid != 0 || caller.PlatformAuthInfos.Count == 0) return StateOf(caller.Uid);
        return OwnerOf(caller.PlatformAuthInfos) is var uid && uid != 0 ? StateOf(uid) : ACCOUNT_STATE.Unregistered;
    }

    public ACCOUNT_STATE StateOf(int uid) => database.Find<Lifetime>("SELECT since, gone FROM accounts WHERE uid = @uid", new { uid }) switch
    {
        null => ACCOUNT_STATE.NotExist,
        { Gone: null } => ACCOUNT_STATE.Registered,
        _ => ACCOUNT_STATE.Unregistered,
    };

    /// <summary>The run id of the account's latest login; null if there is no such account, or no longer.</summary>
    public string? RunOf(int uid) => database.Find<string>("SELECT run FROM accounts WHERE uid = @uid AND gone IS NULL", new { uid });

    public DateTimeOffset Since(int uid) =>
        DateTimeOffset.FromUnixTimeSeconds(database.Find<long>("SELECT since FROM accounts WHERE uid = @uid", new { uid }));

    public DateTimeOffset LastSeen(int uid) =>
        DateTimeOffset.FromUnixTimeSeconds(database.Find<long>("SELECT seen FROM accounts WHERE uid = @uid", new { uid }));

    public void SetCountry(int uid, string country)
    {
        if (country.Length > LongestCountry) throw new Refusal(GameErrorCodes.InvalidSituation);
        database.Run("UPDATE accounts SET country = @country WHERE uid = @uid", new { uid, country });
    }

    public List<PlatformAuthInfo> LoginsOf(int uid) =>
        database.List<PlatformAuthInfo>("SELECT platform AS auth_platform, auth_id FROM logins WHERE uid = @uid ORDER BY platform", new { uid });

    /// <summary>Links a sign-in, replacing the account's existing one for that platform.</summary>
    public void SetLogin(int uid, PlatformAuthInfo? login)
    {
        if (login is null || !IsValid(login) || OwnerOf(login) is var owner && owner != 0 && owner != uid)
            throw new Refusal(GameErrorCodes.InvalidCompareAuthId);

        database.Run("DELETE FROM logins WHERE uid = @uid AND platform = @platform", new { uid, platform = login.AuthPlatform });
        Link(uid, login);
    }

    public void RemoveLogin(int uid, PlatformAuthInfo? login)
    {
        // Removing the last sign-in would make the account unreachable.
        if (LoginsOf(uid).All(linked => linked.AuthPlatform == login?.AuthPlatform)) throw new Refusal(GameErrorCodes.InvalidSituation);
        database.Run("DELETE FROM logins WHERE uid = @uid AND platform = @platform", new { uid, platform = login?.AuthPlatform });
    }

    /// <summary>The account linked to this id on any platform, or 0.</summary>
    public int OwnerOf(string authId) => database.Find<int>("SELECT uid FROM logins WHERE auth_id = @authId", new { authId });

    /// <summary>Deletes the player's data and keeps only a tombstone. The next login with the same sign-in creates a new account.</summary>
    public void Unregister(int uid)
    {
        string[] tables =
            ["logins", "saves", "portraits", "replies", "balances", "deposits", "held_claims", "claims", "posts", "league", "departures", "guild_result_members"];
        foreach (string table in tables) database.Run($"DELETE FROM {table} WHERE uid = @uid", new { uid });
        database.Run("UPDATE accounts SET gone = @now, nickname = NULL, country = NULL WHERE uid = @uid", new { uid, now = calendar.Seconds });
    }

    int OwnerOf(IEnumerable<PlatformAuthInfo> logins) => logins.Select(OwnerOf).FirstOrDefault(static owner => owner != 0);

    int OwnerOf(PlatformAuthInfo login) =>
        database.Find<int>("SELECT uid FROM logins WHERE platform = @platform AND auth_id = @id",
            new { platform = login.AuthPlatform, id = login.AuthId });

    void Link(int uid, PlatformAuthInfo login) =>
        database.Run("INSERT OR IGNORE INTO logins (platform, auth_id, uid) VALUES (@platform, @id, @uid)",
            new { uid, platform = login.AuthPlatform, id = login.AuthId });

    static bool IsValid(PlatformAuthInfo login) =>
        Enum.IsDefined(login.AuthPlatform) && login.AuthPlatform != AuthPlatform.Unspecified && login.AuthId.Length is > 0 and <= LongestId;

    sealed record Lifetime(long Since, long? Gone);
}
