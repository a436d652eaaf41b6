using System.Text;
using Thornvale.Server.Economy;
using Thornvale.Server.Hosting;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Players;

/// <summary>Stores one save per category and returns it unchanged.</summary>
sealed class Saves(Database database, PublicProfiles profiles, Deposits deposits)
{
    /// <summary>Inflated bytes per request. A full save takes about 100 KB; only the purchase history grows without limit.</summary>
    const int MaxSize = 4 * 1024 * 1024;

    /// <summary>Refuses data that the client could not parse, because it would block the player's next login.</summary>
    public void Store(int uid, IEnumerable<UserDataInfo> parts)
    {
        int budget = MaxSize;
        foreach (var part in parts) budget -= Store(uid, part, budget);
        deposits.Settle(uid, parts.Select(static part => part.Category));
    }

    /// <param name="budget">The most bytes that it may inflate to.</param>
    /// <returns>The number of bytes that it inflates to. Most of a full save is as it was, and counts as 0.</returns>
    int Store(int uid, UserDataInfo part, int budget)
    {
        if (!Enum.TryParse(part.Category, out eUserData category) || Enum.GetName(category) != part.Category)
            throw new Refusal(GameErrorCodes.SetUserdataFailed);
        // A refusal below rolls this back.
        if (database.Run(
            "INSERT INTO saves (uid, category, data) VALUES (@uid, @Category, @Data) ON CONFLICT DO UPDATE SET data = @Data WHERE data <> @Data",
            new { uid, part.Category, part.Data }) == 0) return 0;

        if (!GzipText.TryUnpack(part.Data, budget, out byte[]? json) || !SaveReader.IsJsonObject(json)
            || PublicProfiles.Read(category, json) is not { } values)
            throw new Refusal(GameErrorCodes.SetUserdataFailed);
        profiles.Update(uid, values);
        return json.Length;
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

    /// <summary>Changes a record that the client will load. Does nothing if it has never been saved or is unreadable.</summary>
    public void Change<T>(int uid, eUserData category, Action<T> change) where T : class
    {
        if (Read<T>(uid, category) is not { } record) return;
        string before = SaveReader.Write(record);
        change(record);
        string after = SaveReader.Write(record);
        if (after == before) return;

        var part = new UserDataInfo { Category = category.ToString(), Data = GzipText.Pack(Encoding.UTF8.GetBytes(after)) };
        Store(uid, part, MaxSize);
    }

    public bool HasAny(int uid) => database.Find<bool>("SELECT EXISTS (SELECT 1 FROM saves WHERE uid = @uid)", new { uid });
}
