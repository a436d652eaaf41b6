using Newtonsoft.Json;
using Thornvale.Server.Hosting;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Players;

/// <summary>Extracts the publicly visible values from incoming saves. They are stored in the <c>portraits</c> table.</summary>
sealed class PublicProfiles(Database database, Content content)
{
    /// <summary>Key of the equipped loadout; higher numbers are stored presets.</summary>
    const int Worn = 0;

    /// <summary>Bytes of JSON. Real saves of the categories read here take a few KB.</summary>
    const int MaxSaveSize = 128 * 1024;

    /// <summary>Longer values are dropped, because they would be sent to every player who opens a ranking.</summary>
    public const int MaxTextLength = 512;

    public PublicProfile Of(int uid) => Of([uid])[0];

    /// <summary>In the same order. The stage is at most the last one, whatever the client has saved.</summary>
    public List<PublicProfile> Of(IEnumerable<int> uids) =>
        database.List<PublicProfile>(
            """
            SELECT value AS uid, nickname, min(stage, @LastStage) AS stage, level, tower, weapons, costumes, jewels_until, jewels_product
            FROM json_each(@uids) LEFT JOIN accounts ON accounts.uid = value LEFT JOIN portraits ON portraits.uid = value ORDER BY key
            """, new { uids = JsonConvert.SerializeObject(uids), content.LastStage });

    public void Update(int uid, eUserData category, string data)
    {
        switch (category)
        {
            case eUserData.Stage: Set(uid, "stage", Number(Read<PlayerStage>(data).BestStage)); break;
            case eUserData.Level: Set(uid, "level", Number(Read<PlayerLevel>(data).Level)); break;
            case eUserData.Dungeon: Set(uid, "tower", Number(Read<PlayerDungeon>(data).TrialTower?.HighestClearStage ?? 0)); break;
            case eUserData.DungeonPreset:
                var worn = Read<PlayerDungeonPreset>(data).DefaultPresets.GetValueOrDefault(Worn) ?? new DefaultPreset();
                Set(uid, "weapons", JsonConvert.SerializeObject(worn.EquippedWeaponIds));
                Set(uid, "costumes", JsonConvert.SerializeObject(worn.EquippedCostumeIds));
                break;
            case eUserData.DailyJewel:
                var jewels = Read<PlayerDailyJewel>(data);
                Set(uid, "jewels_until", Number(jewels.EndDay));
                Set(uid, "jewels_product", jewels.LastPurchaseProductId);
                break;
        }
    }

    static T Read<T>(string data) where T : class =>
        GzipText.TryUnpack(data, MaxSaveSize, out byte[]? json) && SaveReader.Read<T>(json) is { } save
            ? save : throw new Refusal(GameErrorCodes.SetUserdataFailed);

    /// <summary>Out-of-range values become 0, because they would break every ranking that includes the player.</summary>
    static long Number(long saved) => saved is >= 0 and <= int.MaxValue ? saved : 0;

    /// <param name="column">A constant, never client input: it is inserted into the SQL.</param>
    void Set(int uid, string column, object? value) =>
        database.Run($"INSERT INTO portraits (uid, {column}) VALUES (@uid, @value) ON CONFLICT (uid) DO UPDATE SET {column} = @value",
            new { uid, value = value is string { Length: > MaxTextLength } ? null : value });
}

sealed class PublicProfile
{
    public int Uid { get; init; }

    /// <summary>Null until the player has chosen one.</summary>
    public string? Nickname { get; init; }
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
