using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using System.Text;
using Thornvale.Server.Economy;
using Thornvale.Server.Hosting;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Players;

/// <summary>Stores one save per category and returns it unchanged.</summary>
sealed class Saves(Database database, PublicProfiles profiles, Deposits deposits)
{
    /// <summary>Refuses data that the client could not parse, because it would block the player's next login.</summary>
    public void Store(int uid, IEnumerable<UserDataInfo> parts)
    {
        foreach (var part in parts)
        {
            if (!Enum.TryParse(part.Category, out eUserData category) || Enum.GetName(category) != part.Category || Read(part.Data) is not { } record)
                throw new Refusal(GameErrorCodes.SetUserdataFailed);

            database.Run("INSERT OR REPLACE INTO saves (uid, category, data) VALUES (@uid, @Category, @Data)", new { uid, part.Category, part.Data });
            profiles.Update(uid, category, record);
            deposits.Settle(uid, category);
        }
    }

    public IEnumerable<UserDataInfo> Load(int uid, ICollection<string> categories) =>
        database.List<UserDataInfo>("SELECT category, data FROM saves WHERE uid = @uid", new { uid })
            .Where(part => categories.Contains(part.Category));

    public bool HasAny(int uid) => database.Find<bool>("SELECT EXISTS (SELECT 1 FROM saves WHERE uid = @uid)", new { uid });

    static JObject? Read(string data)
    {
        if (!GzipText.TryUnpack(data, out byte[]? text)) return null;
        try
        {
            return JObject.Parse(Encoding.UTF8.GetString(text));
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
