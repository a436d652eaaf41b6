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
    public int LastStage => Math.Max(1, MainStages[^1].stage_order);

    IReadOnlyList<SpecStage> MainStages => content.Tables.SpecStage.Rows(static row => row.stage_type, eStageType.NORMAL);

    public Look Of(int uid)
    {
        var portrait = portraits.Of(uid);
        return new Look(uid, nicknames.Of(uid), portrait.Stage, portrait.Level, Read<int[]>(portrait.Weapons) ?? [], Read<Dictionary<string, string>>(portrait.Costumes) ?? []);
    }

    public Look Of(Neighbour neighbour, DateTimeOffset time)
    {
        int stage = Math.Min(neighbour.StageAt(time), LastStage);
        var taste = neighbour.LuckIn(0);
        var worn = kinds.OrderBy(_ => taste.Next()).Take(WeaponSlots).ToArray();
        double wealth = Math.Sqrt((double)stage / LastStage);
        return new Look(neighbour.Uid, neighbour.Name, stage, 1 + (int)(3.5 * Math.Pow(stage, .55)),
            [.. worn.Select(kind => Gear(eItemMainType.WEAPON, kind, wealth))],
            worn.ToDictionary(kind => kind.ToString(), kind => Gear(eItemMainType.COSTUME, kind, wealth * taste.NextDouble()).ToString()));
    }

    /// <summary>From the plainest piece of a kind for no wealth to the finest for all of it.</summary>
    int Gear(eItemMainType type, eWeaponType kind, double wealth)
    {
        var pieces = content.Tables.SpecItem.Rows(static item => (item.main_type, item.sub_type), (type, (int)kind));
        return pieces.Count == 0 ? 0 : pieces.OrderBy(item => item.rarity).ThenBy(item => item.sub_rarity).ElementAt((int)(Math.Clamp(wealth, 0, 1) * (pieces.Count - 1))).id;
    }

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
