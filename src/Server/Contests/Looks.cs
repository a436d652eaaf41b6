/*
 * Builds the name, stage, level, weapons and costumes that others see, for an account or for a
 * Neighbour. For an account they come from its stored portrait. For a Neighbour they are computed
 * from his uid and the time, with a generator seeded by his uid, so the same moment gives the same
 * look.
 */
using Newtonsoft.Json;
using Thornvale.GameData.Tables;
using Thornvale.Server.Players;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Contests;

/// <summary>How somebody appears to others.</summary>
sealed record Look(int Uid, string Name, int Stage, int Level, IReadOnlyList<int> Weapons, Dictionary<string, string> Costumes);

sealed class Looks(Content content, Portraits portraits, Nicknames nicknames)
{
    const int WeaponSlots = 3;

    static readonly eWeaponType[] kinds = [.. Enum.GetValues<eWeaponType>().Where(kind => kind != eWeaponType.NONE)];

    /// <summary>Order of the last main stage.</summary>
    public int LastStage => content.Tables.SpecStage.Rows(static row => row.stage_type, eStageType.NORMAL)[^1].stage_order;

    /// <summary>Each kind of gear, from the plainest piece to the finest.</summary>
    Dictionary<(eItemMainType, int), SpecItem[]> Gear => content.Tables.SpecItem.Once(static items =>
        items.GroupBy(item => (item.main_type, item.sub_type))
            .ToDictionary(kind => kind.Key, kind => kind.OrderBy(item => item.rarity).ThenBy(item => item.sub_rarity).ToArray()));

    public Look Of(int uid)
    {
        var portrait = portraits.Of(uid);
        int[] weapons = Read<int[]>(portrait.Weapons) ?? [];
        // Pads with 0 or cuts off, so that a look has exactly three weapons whatever was stored.
        Array.Resize(ref weapons, WeaponSlots);
        var costumes = Read<Dictionary<string, int>>(portrait.Costumes) ?? [];
        return new Look(uid, nicknames.Of(uid), portrait.Stage, portrait.Level, weapons,
            costumes.ToDictionary(worn => worn.Key, worn => worn.Value.ToString()));
    }

    /// <summary>
    /// A neighbour's own stage grows without limit, so it is capped at the last stage that exists.
    /// </summary>
    public int StageOf(Neighbour neighbour, DateTimeOffset time) => Math.Min(neighbour.StageAt(time), LastStage);

    public Look Of(Neighbour neighbour, DateTimeOffset time)
    {
        int stage = StageOf(neighbour, time);
        var taste = neighbour.LuckIn(0);
        // The array fixes the shuffle: enumerating the query again would draw other kinds for the
        // costumes than for the weapons. Later draws continue the same sequence, so their order
        // matters too.
        var worn = kinds.OrderBy(_ => taste.Next()).Take(WeaponSlots).ToArray();
        double wealth = Math.Sqrt((double)stage / LastStage);
        return new Look(neighbour.Uid, neighbour.Name, stage, 1 + (int)(3.5 * Math.Pow(stage, .55)),
            [.. worn.Select(kind => Piece(eItemMainType.WEAPON, kind, wealth))],
            worn.ToDictionary(kind => kind.ToString(), kind => Piece(eItemMainType.COSTUME, kind, wealth * taste.NextDouble()).ToString()));
    }

    /// <summary>
    /// Wealth 0 gives the plainest piece and 1 the finest: at a quarter of the stages it is 0.5,
    /// which picks index 4 of 9. A kind without pieces gives 0.
    /// </summary>
    int Piece(eItemMainType type, eWeaponType kind, double wealth) =>
        Gear.TryGetValue((type, (int)kind), out var pieces) ? pieces[(int)(Math.Clamp(wealth, 0, 1) * (pieces.Length - 1))].id : 0;

    /// <summary>
    /// Missing and malformed JSON both give null, which the caller turns into empty gear.
    /// </summary>
    static T? Read<T>(string? json) where T : class
    {
        try
        {
            return json is null ? null : JsonConvert.DeserializeObject<T>(json);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
