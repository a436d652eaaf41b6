using System.Text.Json;
using System.Text.Unicode;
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
        foreach (var part in parts)
        {
            if (!Enum.TryParse(part.Category, out eUserData category) || Enum.GetName(category) != part.Category
                || !GzipText.TryUnpack(part.Data, budget, out byte[]? json) || !IsJsonObject(json))
                throw new Refusal(GameErrorCodes.SetUserdataFailed);

            budget -= json.Length;
            database.Run("INSERT OR REPLACE INTO saves (uid, category, data) VALUES (@uid, @Category, @Data)", new { uid, part.Category, part.Data });
            profiles.Update(uid, category, json);
            deposits.Settle(uid, category);
        }
    }

    public IEnumerable<UserDataInfo> Load(int uid, ICollection<string> categories) =>
        database.List<UserDataInfo>("SELECT category, data FROM saves WHERE uid = @uid", new { uid })
            .Where(part => categories.Contains(part.Category));

    /// <summary>Null when the category has never been saved or does not have this shape.</summary>
    public T? Read<T>(int uid, eUserData category) where T : class
    {
        string? data = database.Find<string>("SELECT data FROM saves WHERE uid = @uid AND category = @name", new { uid, name = category.ToString() });
        if (data is null || !GzipText.TryUnpack(data, MaxSize, out byte[]? json)) return null;
        try
        {
            return Newtonsoft.Json.JsonConvert.DeserializeObject<T>(System.Text.Encoding.UTF8.GetString(json));
        }
        catch (Newtonsoft.Json.JsonException)
        {
            return null;
        }
    }

    public bool HasAny(int uid) => database.Find<bool>("SELECT EXISTS (SELECT 1 FROM saves WHERE uid = @uid)", new { uid });

    // PERF: validates without building a tree, which would take sixty times the size of the text.
    static bool IsJsonObject(byte[] json)
    {
        try
        {
            var reader = new Utf8JsonReader(json);
            return Utf8.IsValid(json) && reader.Read() && reader.TokenType == JsonTokenType.StartObject && reader.TrySkip() && !reader.Read();
        }
        catch (JsonException)
        {
            return false;
        }
    }
}
