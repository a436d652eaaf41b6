using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using System.Text;
using Thornvale.Server.Economy;
using Thornvale.Server.Hosting;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Players;

/// <summary>Keeps what clients save, one text a category, and gives it back unchanged.</summary>
sealed class Saves(Database database, Portraits portraits, Deposits deposits)
{
    /// <summary>Refuses texts that a client could not read again: one of them would lock the player out at the next start.</summary>
    public void Store(int uid, IEnumerable<UserDataInfo> parts)
    {
        foreach (var part in parts)
        {
            if (!Enum.TryParse(part.Category, out eUserData category) || Enum.GetName(category) != part.Category || Read(part.Data) is not { } record)
                throw new Refusal(GameErrorCodes.SetUserdataFailed);

            database.Run("INSERT OR REPLACE INTO saves (uid, category, data) VALUES (@uid, @Category, @Data)", new { uid, part.Category, part.Data });
            portraits.Update(uid, category, record);
            deposits.Settle(uid, category);
        }
    }

    public IEnumerable<UserDataInfo> Load(int uid, ICollection<string> categories) =>
        database.List<UserDataInfo>("SELECT category, data FROM saves WHERE uid = @uid", new { uid })
            .Where(part => categories.Contains(part.Category));

    public bool HasAny(int uid) => database.Find<bool>("SELECT EXISTS (SELECT 1 FROM saves WHERE uid = @uid)", new { uid });

    static JObject? Read(string data)
    {
        if (!Packed.TryUnpack(data, out byte[]? text)) return null;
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
