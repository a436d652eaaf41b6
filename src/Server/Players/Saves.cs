using System.Collections.Concurrent;
using System.Text;
using Thornvale.Server.Economy;
using Thornvale.Server.Hosting;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Players;

/// <summary>A save that the client can read back.</summary>
/// <param name="Size">Inflated, in bytes.</param>
/// <param name="Public">The values that others see, as <see cref="PublicProfiles.Read"/> returns them.</param>
sealed record CheckedSave(eUserData Category, string Data, int Size, (string Column, object? Value)[]? Public);

/// <summary>Stores one save per category and returns it unchanged.</summary>
sealed class Saves(Database database, PublicProfiles profiles, Deposits deposits)
{
    /// <summary>Inflated bytes per request. A full save takes about 100 KB; only the purchase history grows without limit.</summary>
    const int MaxSize = 4 * 1024 * 1024;

    /// <summary>In characters: the saves of some two thousand players.</summary>
    const int MaxRemembered = 32 * 1024 * 1024;

    /// <summary>
    /// Saves that are committed, and have not been replaced since. PERF: most of a full save is as it was, and is neither checked nor written again.
    /// </summary>
    readonly ConcurrentDictionary<(int Uid, eUserData Category), CheckedSave> known = new();

    int remembered;

    /// <summary>The number of requests that were stored.</summary>
    public long Count { get; private set; }

    /// <summary>
    /// Refuses data that the client could not parse, because it would block the player's next login. PERF: call it before the transaction, because
    /// it takes longer than writing the data.
    /// </summary>
    public List<CheckedSave> Check(int uid, IEnumerable<UserDataInfo> parts)
    {
        int budget = MaxSize;
        List<CheckedSave> saves = [];
        foreach (var part in parts)
        {
            var save = Check(uid, part, budget) ?? throw new Refusal(GameErrorCodes.SetUserdataFailed);
            budget -= save.Size;
            saves.Add(save);
        }
        return saves;
    }

    CheckedSave? Check(int uid, UserDataInfo part, int budget)
    {
        if (!Enum.TryParse(part.Category, out eUserData category) || Enum.GetName(category) != part.Category) return null;
        if (known.TryGetValue((uid, category), out var last) && last.Data == part.Data) return last.Size <= budget ? last : null;
        return GzipText.TryUnpack(part.Data, budget, out byte[]? json) && SaveReader.IsJsonObject(json)
            ? new CheckedSave(category, part.Data, json.Length, PublicProfiles.Read(category, json)) : null;
    }

    public void Store(int uid, ICollection<CheckedSave> saves)
    {
        foreach (var save in saves) Store(uid, save);
        deposits.Settle(uid, saves.Select(static save => save.Category));
        Count++;
    }

    void Store(int uid, CheckedSave save)
    {
        var key = (uid, save.Category);
        if (known.TryGetValue(key, out var last) && last.Data == save.Data) return;

        Forget(key);
        if (database.Run(
            "INSERT INTO saves (uid, category, data) VALUES (@uid, @category, @Data) ON CONFLICT DO UPDATE SET data = @Data WHERE data <> @Data",
            new { uid, category = save.Category.ToString(), save.Data }) > 0)
            profiles.Update(uid, save.Public ?? throw new Refusal(GameErrorCodes.SetUserdataFailed));
        database.AfterCommit(() => Remember(key, save));
    }

    void Remember((int, eUserData) key, CheckedSave save)
    {
        Forget(key);
        if (remembered + save.Data.Length > MaxRemembered)
        {
            known.Clear();
            remembered = 0;
        }
        known[key] = save;
        remembered += save.Data.Length;
    }

    void Forget((int, eUserData) key)
    {
        if (known.TryRemove(key, out var last)) remembered -= last.Data.Length;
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
        if (SaveReader.Write(record) is var after && after == before) return;

        var part = new UserDataInfo { Category = category.ToString(), Data = GzipText.Pack(Encoding.UTF8.GetBytes(after)) };
        foreach (var save in Check(uid, [part])) Store(uid, save);
    }

    public bool HasAny(int uid) => database.Find<bool>("SELECT EXISTS (SELECT 1 FROM saves WHERE uid = @uid)", new { uid });
}
