using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Thornvale.Server.Hosting;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Players;

/// <summary>Extracts the publicly visible values from incoming saves. They are stored in the <c>portraits</c> table.</summary>
sealed class PublicProfiles(Database database)
{
    /// <summary>JSON path of the equipped loadout; higher numbers are stored presets.</summary>
    const string Worn = "DefaultPresets.0.";

    /// <summary>Bytes of JSON. The categories read here are parsed into a tree, and real ones take a few KB.</summary>
    const int MaxSaveSize = 128 * 1024;

    /// <summary>Longer values are dropped, because they would be sent to every player who opens a ranking.</summary>
    public const int MaxTextLength = 512;

    public PublicProfile Of(int uid) =>
        database.Find<PublicProfile>("SELECT * FROM portraits WHERE uid = @uid", new { uid }) ?? new PublicProfile();

    public void Update(int uid, eUserData category, byte[] json)
    {
        if (category is not (eUserData.Stage or eUserData.Level or eUserData.Dungeon or eUserData.DungeonPreset or eUserData.DailyJewel)) return;

        var save = Parse(json) ?? throw new Refusal(GameErrorCodes.SetUserdataFailed);
        switch (category)
        {
            case eUserData.Stage: Set(uid, "stage", Number(save, "BestStage")); break;
            case eUserData.Level: Set(uid, "level", Number(save, "Level")); break;
            case eUserData.Dungeon: Set(uid, "tower", Number(save, "TrialTower.HighestClearStage")); break;
            case eUserData.DungeonPreset:
                Set(uid, "weapons", save.SelectToken(Worn + "EquippedWeaponIds")?.ToString(Formatting.None));
                Set(uid, "costumes", save.SelectToken(Worn + "EquippedCostumeIds")?.ToString(Formatting.None));
                break;
            case eUserData.DailyJewel:
                Set(uid, "jewels_until", Number(save, "EndDay"));
                Set(uid, "jewels_product", (save.SelectToken("LastPurchaseProductId") as JValue)?.Value as string);
                break;
        }
    }

    static JObject? Parse(byte[] json)
    {
        try
        {
            return json.Length <= MaxSaveSize ? JObject.Parse(Encoding.UTF8.GetString(json)) : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Out-of-range values become 0, because they would break every ranking that includes the player.</summary>
    static long Number(JToken save, string path) => save.SelectToken(path) is JValue { Value: long number and >= 0 and <= int.MaxValue } ? number : 0;

    /// <param name="column">A constant, never client input: it is inserted into the SQL.</param>
    void Set(int uid, string column, object? value) =>
        database.Run($"INSERT INTO portraits (uid, {column}) VALUES (@uid, @value) ON CONFLICT (uid) DO UPDATE SET {column} = @value",
            new { uid, value = value is string { Length: > MaxTextLength } ? null : value });
}

sealed class PublicProfile
{
    public int Stage { get; init; }
    public int Level { get; init; }
    public int Tower { get; init; }

    /// <summary>JSON, as in the save: the three weapon slots, and the costume of each weapon kind.</summary>
    public string? Weapons { get; init; }
    public string? Costumes { get; init; }

    /// <summary>Last day of a daily jewel subscription, counted from the year 1.</summary>
    public long JewelsUntil { get; init; }
    public string? JewelsProduct { get; init; }
}
