/*
 * Holds the shared fonts and a fixed table of animated figures for heroes and guardians.
 * GetSpineData searches the table for a pair of spine type and sub-type, and the entry it returns
 * names the figure to load.
 */
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Services;

/// <content>Figures and fonts.</content>
public static partial class ResourceManager
{
    public static readonly GameFont fontCommon = new(FontWeight.Bold), fontEngComic = new(FontWeight.Black);
    public static readonly GameFont fontOnlyJapan = new(FontWeight.Bold, "ja"), fontOnlyChinaS = new(FontWeight.Bold, "zh-Hans");

    /// <summary>
    /// A hero's subType is the position of its name in this array, so hammer gets 2. Reordering the
    /// names would give weapon types the wrong figures.
    /// </summary>
    static readonly UnitSkeletonData[] listSpine =
    [
        .. ((string[])["hero", "rapier", "hammer", "gatling", "spear", "crossbow", "shan"])
            .Select(static (name, weaponType) => new UnitSkeletonData(eResourceSpineType.HERO, weaponType, $"hero/{name}")),
        new(eResourceSpineType.GUARDIAN, (int)eGuardianType.PHOENIX, "guardians/phoenix"),
        new(eResourceSpineType.GUARDIAN, (int)eGuardianType.ICE_DRAGON, "guardians/ice_dragon"),
        new(eResourceSpineType.GUARDIAN, (int)eGuardianType.KIRIN, "guardians/kirin"),
    ];

    /// <param name="subType">The weapon type of a hero, or the type of a guardian.</param>
    public static UnitSkeletonData? GetSpineData(eResourceSpineType spineType, int subType)
    {
        // Both values must match, because a hero and a guardian may share a subType number.
        foreach (var entry in listSpine)
            if (entry.spineType == spineType && entry.subType == subType) return entry;
        return null;
    }

    /// <param name="asset">The name of the figure in content/figures.</param>
    public sealed record UnitSkeletonData(eResourceSpineType spineType, int subType, string asset);
}
