/*
 * Builds what a ranking shows of each contestant. A real player's entry comes from the stored
 * profile, whose JSON is parsed once per distinct text and cached. A bot's entry is computed from
 * its repeatable generator and its stage at the given time, so nothing about it is stored.
 */
using Newtonsoft.Json;
using Thornvale.GameData.Tables;
using Thornvale.Server.Players;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Contests;

/// <summary>A player or bot as shown in rankings.</summary>
sealed record Appearance(int Uid, string Name, int Stage, int Level, IReadOnlyList<int> Weapons, Dictionary<string, string> Costumes);

sealed class Appearances(Content content, PublicProfiles profiles)
{
    const int WeaponSlots = 3;

    /// <summary>Added to the quality of a bot's costumes: they are random draws, so a beginner may have a rare one.</summary>
    const double CostumeLuck = .45;

    const int MaxLoadouts = 10_000;

    static readonly eWeaponType[] kinds = [.. Enum.GetValues<eWeaponType>().Where(kind => kind != eWeaponType.NONE)];

    /// <summary>PERF: reading the JSON of a hundred players takes longer than the rest of a ranking, and it seldom changes.</summary>
    readonly Dictionary<(string? Weapons, string? Costumes), (int[] Weapons, Dictionary<string, string> Costumes)> loadouts = [];

    /// <summary>Items by type, sorted by ascending rarity.</summary>
    Dictionary<(eItemMainType, int), SpecItem[]> Gear => content.Tables.SpecItem.Once(static items =>
        items.GroupBy(item => (item.main_type, item.sub_type))
            .ToDictionary(kind => kind.Key, kind => kind.OrderBy(item => item.rarity).ThenBy(item => item.sub_rarity).ToArray()));

    public Appearance Of(int uid) => Of([uid]).First();

    /// <summary>In the same order.</summary>
    public IEnumerable<Appearance> Of(IEnumerable<int> uids) => profiles.Of(uids).Select(Of);

    Appearance Of(PublicProfile profile)
    {
        // The texts themselves are the key, so a changed profile misses the cache and needs no
        // invalidation. Players with equal texts share one array and one dictionary, which must
        // therefore not be modified.
        var key = (profile.Weapons, profile.Costumes);
        if (!loadouts.TryGetValue(key, out var worn))
        {
            if (loadouts.Count == MaxLoadouts) loadouts.Clear();
            loadouts[key] = worn = Read(profile);
        }
        return new Appearance(profile.Uid, profile.Nickname ?? "", profile.Stage, profile.Level, worn.Weapons, worn.Costumes);
    }

    static (int[], Dictionary<string, string>) Read(PublicProfile profile)
    {
        int[] weapons = Read<int[]>(profile.Weapons) ?? [];
        // Makes exactly three slots: [7] becomes [7, 0, 0], and a fourth weapon is cut off.
        Array.Resize(ref weapons, WeaponSlots);
        var costumes = Read<Dictionary<string, int>>(profile.Costumes) ?? [];
        return (weapons, costumes.ToDictionary(static worn => worn.Key, static worn => worn.Value.ToString()));
    }

    public int StageOf(Bot bot, DateTimeOffset time) => Math.Min(bot.StageAt(time), content.LastStage);

    public Appearance Of(Bot bot, DateTimeOffset time)
    {
        int stage = StageOf(bot, time);
        // The fixed key gives a bot the same weapon kinds at every stage; only the quality of the
        // pieces grows.
        var random = bot.RandomFor(0);
        // ToArray fixes the draw. Without it, the weapons and the costumes would each shuffle
        // again and could show different kinds.
        var worn = kinds.OrderBy(_ => random.Next()).Take(WeaponSlots).ToArray();
        // A quarter of the way to the last stage already gives quality .5.
        double quality = Math.Sqrt((double)stage / content.LastStage);
        return new Appearance(bot.Uid, bot.Name, stage, 1 + (int)(3.5 * Math.Pow(stage, .55)),
            [.. worn.Select(kind => Piece(eItemMainType.WEAPON, kind, quality))],
            worn.ToDictionary(kind => kind.ToString(), kind => Piece(eItemMainType.COSTUME, kind, (quality + CostumeLuck) * random.NextDouble()).ToString()));
    }

    /// <summary>
    /// Picks by position in the rarity order: of 11 pieces, quality .5 takes index 5. The clamp is
    /// needed because a costume's quality can exceed 1. A kind without items gives 0.
    /// </summary>
    int Piece(eItemMainType type, eWeaponType kind, double quality) =>
        Gear.TryGetValue((type, (int)kind), out var pieces) ? pieces[(int)(Math.Clamp(quality, 0, 1) * (pieces.Length - 1))].id : 0;

    static T? Read<T>(string? json) where T : class
    {
        try
        {
            // Earlier versions stored texts of any length.
            return json is null or { Length: > PublicProfiles.MaxTextLength } ? null : JsonConvert.DeserializeObject<T>(json);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
