using Newtonsoft.Json;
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

    /// <summary>The public values of a save, by column; none for most categories. Null if the save is unreadable.</summary>
    public static (string Column, object? Value)[]? Read(eUserData category, byte[] json)
    {
        return category switch
        {
            eUserData.Stage => From<PlayerStage>(static save => [("stage", Number(save.BestStage))]),
            eUserData.Level => From<PlayerLevel>(static save => [("level", Number(save.Level))]),
            eUserData.Dungeon => From<PlayerDungeon>(static save => [("tower", Number(save.TrialTower?.HighestClearStage ?? 0))]),
            eUserData.DungeonPreset => From<PlayerDungeonPreset>(static save =>
            {
                var worn = save.DefaultPresets.GetValueOrDefault(Worn) ?? new DefaultPreset();
                return
                [
                    ("weapons", JsonConvert.SerializeObject(worn.EquippedWeaponIds)),
                    ("costumes", JsonConvert.SerializeObject(worn.EquippedCostumeIds)),
                ];
            }),
            eUserData.DailyJewel => From<PlayerDailyJewel>(static save =>
                [("jewels_until", Number(save.EndDay)), ("jewels_product", save.LastPurchaseProductId)]),
            _ => [],
        };

        (string, object?)[]? From<T>(Func<T, (string, object?)[]> values) where T : class =>
            json.Length <= MaxSaveSize && SaveReader.Read<T>(json) is { } save ? values(save) : null;
    }

    /// <param name="values">Their columns are constants, never client input: they are inserted into the SQL.</param>
    public void Update(int uid, IEnumerable<(string Column, object? Value)> values)
    {
        foreach (var (column, value) in values)
            database.Run(
                $"""
                INSERT INTO portraits (uid, {column}) VALUES (@uid, @value)
                ON CONFLICT DO UPDATE SET {column} = @value WHERE {column} IS NOT @value
                """, new { uid, value = value is string { Length: > MaxTextLength } ? null : value });
    }

    /// <summary>Out-of-range values become 0, because they would break every ranking that includes the player.</summary>
    static long Number(long saved) => saved is >= 0 and <= int.MaxValue ? saved : 0;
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
