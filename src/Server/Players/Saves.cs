using Thornvale.Server.Economy;
using Thornvale.Server.Hosting;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Players;

/// <summary>Stores one save per category and returns it unchanged.</summary>
sealed class Saves(Database database, PublicProfiles profiles, Deposits deposits)
{
    /// <summary>Inflated bytes per request. A full save takes about 100 KB; only the purchase history grows without limit.</summary>
    const int MaxSize = 4 * 1024 * 1024;

    /// <summary>The number of requests that were stored.</summary>
    public long Count { get; private set; }

    /// <summary>
    /// Refuses data that the client could not parse, because it would block the player's next login. PERF: call it before the transaction, because
    /// it takes longer than writing the data.
    /// </summary>
    public static void Check(IEnumerable<UserDataInfo> parts)
    {
        int budget = MaxSize;
        foreach (var part in parts)
        {
            if (!Enum.TryParse(part.Category, out eUserData category) || Enum.GetName(category) != part.Category
                || !GzipText.TryUnpack(part.Data, budget, out byte[]? json) || !SaveReader.IsJsonObject(json))
                throw new Refusal(GameErrorCodes.SetUserdataFailed);
            budget -= json.Length;
        }
    }

    /// <param name="parts">Must have passed <see cref="Check"/>.</param>
    public void Store(int uid, ICollection<UserDataInfo> parts)
    {
        // PERF: most of a full save is as it was, and is not written again.
        foreach (var part in parts)
            if (database.Run(
                "INSERT INTO saves (uid, category, data) VALUES (@uid, @Category, @Data) ON CONFLICT DO UPDATE SET data = @Data WHERE data <> @Data",
                new { uid, part.Category, part.Data }) > 0)
                profiles.Update(uid, Enum.Parse<eUserData>(part.Category), part.Data);
        deposits.Settle(uid, parts.Select(static part => part.Category));
        Count++;
    }

    public IEnumerable<UserDataInfo> Load(int uid, ICollection<string> categories) =>
        database.List<UserDataInfo>("SELECT category, data FROM saves WHERE uid = @uid", new { uid })
            .Where(part => categories.Contains(part.Category));

    /// <summary>Null when the category has never been saved or is unreadable.</summary>
    public T? Read<T>(int uid, eUserData category) where T : class
    {
        string? data = database.Find<string>("SELECT data FROM saves WHERE uid = @uid AND category = @name", new { uid, name = category.ToString() });
        return data is not null && GzipText.TryUnpack(data, MaxSize, out byte[]? json) ? SaveReader.Read<T>(json) : null;
    }

    public bool HasAny(int uid) => database.Find<bool>("SELECT EXISTS (SELECT 1 FROM saves WHERE uid = @uid)", new { uid });
}
