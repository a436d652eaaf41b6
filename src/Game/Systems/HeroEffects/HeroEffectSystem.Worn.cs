/*
 * Reads one preset's loadout and turns its item ids into totals held in static properties. Each
 * update method fetches the loadout again and replaces only the totals of its own item kind, so a
 * caller can refresh just the kind that changed. There is one set of totals for all presets, so
 * the latest update of a kind decides which preset its totals describe. Nothing is computed on
 * reading: the matching update has to run after a change of equipment and before the totals are
 * used. Without a loadout the counts become zero.
 */
namespace Thornvale.Game.Systems.HeroEffects;

/// <content>Counts of the equipped items, by which some effects are multiplied.</content>
public static partial class HeroEffectSystem
{
    /// <summary>
    /// The lowest rarity that counts. Comparisons use &gt;=, so 5 (SS) and 6 (SSS) count and 4 (S)
    /// does not.
    /// </summary>
    const int SSRarity = 5;

    /// <summary>
    /// Kept in a field because Enum.GetValues builds a new array on each call.
    /// </summary>
    static readonly eWeaponType[] WeaponTypes = Enum.GetValues<eWeaponType>();

    /// <summary>All three pets come from one region.</summary>
    public static bool isEquippedSameTypeThreePet { get; private set; }

    public static int weaponRarityOverSSCount { get; private set; }
    public static int armorRarityOverSSCount { get; private set; }
    public static int weaponLevelSum { get; private set; }
    public static int petForestCount { get; private set; }
    public static int petDesertCount { get; private set; }
    public static int petOceanCount { get; private set; }
    public static int petSnowFieldCount { get; private set; }
    public static int petVolcanoCount { get; private set; }
    public static int petSkyCount { get; private set; }
    public static int costumeFireCount { get; private set; }
    public static int costumeIceCount { get; private set; }
    public static int costumeLighteningCount { get; private set; }

    /// <param name="presetIdx">The preset to count; 0 is the current equipment.</param>
    public static void UpdateAllStateData(int presetIdx)
    {
        UpdateWeaponStateData(presetIdx);
        UpdateArmorStateData(presetIdx);
        UpdatePetStateData(presetIdx);
        UpdateCostumeStateData(presetIdx);
    }

    /// <inheritdoc cref="UpdateAllStateData"/>
    public static void UpdateWeaponStateData(int presetIdx)
    {
        (weaponRarityOverSSCount, weaponLevelSum) = (0, 0);
        // PERF: the hero changes weapons in the middle of a fight, and enumerating a message's list allocates.
        var ids = Loadout(presetIdx)?.EquippedWeaponIds;
        // With no loadout, ids?.Count is null, the comparison is false and both totals stay 0.
        for (int i = 0; i < ids?.Count; i++)
        {
            if (PDManager.Data.Weapon.GetWeaponData(ids[i]) is not { } weapon) continue;
            if (weapon.SpecItem.rarity >= SSRarity) weaponRarityOverSSCount++;
            // Levels are added whatever the rarity: rarity 5 at level 10 plus rarity 3 at level 20
            // gives a count of 1 and a sum of 30.
            weaponLevelSum += weapon.Level;
        }
    }

    /// <inheritdoc cref="UpdateAllStateData"/>
    public static void UpdateArmorStateData(int presetIdx)
    {
        armorRarityOverSSCount = 0;
        foreach (int id in Loadout(presetIdx)?.EquippedArmorIds.Values ?? [])
            if (PDManager.Data.Armor.GetArmorData(id) is { SpecItem.rarity: >= SSRarity }) armorRarityOverSSCount++;
    }

    /// <inheritdoc cref="UpdateAllStateData"/>
    public static void UpdatePetStateData(int presetIdx)
    {
        // Indexed by the enum value itself, hence SKY + 1 entries. The range pattern below keeps
        // other regions from indexing outside the span.
        Span<int> regions = stackalloc int[(int)ePetRegionType.SKY + 1];
        // The language doesn't promise that stackalloc memory starts at zero, and the counting
        // relies on it.
        regions.Clear();
        foreach (int id in Loadout(presetIdx)?.EquippedPetIds ?? [])
            if (PDManager.Data.Pet.GetPetData(id) is { RegionType: >= ePetRegionType.FOREST and <= ePetRegionType.SKY } pet) regions[(int)pet.RegionType]++;

        petForestCount = regions[(int)ePetRegionType.FOREST];
        petDesertCount = regions[(int)ePetRegionType.DESERT];
        petOceanCount = regions[(int)ePetRegionType.OCEAN];
        petSnowFieldCount = regions[(int)ePetRegionType.SNOW_FIELD];
        petVolcanoCount = regions[(int)ePetRegionType.VOLCANO];
        petSkyCount = regions[(int)ePetRegionType.SKY];
        // True only if one region fills all slots. With three slots, counts of 2 and 1 give false.
        isEquippedSameTypeThreePet = regions.Contains(PlayerPet.Slots);
    }

    /// <inheritdoc cref="UpdateAllStateData"/>
    public static void UpdateCostumeStateData(int presetIdx)
    {
        Span<int> attributes = stackalloc int[(int)eAttributeType.LIGHTNING + 1];
        attributes.Clear();
        // PERF: looked up by weapon type, because enumerating a message's map allocates.
        var ids = Loadout(presetIdx)?.EquippedCostumeIds;
        foreach (var weapon in WeaponTypes)
        {
            // The map's keys are weapon type numbers, so two weapon types that both wear a fire
            // costume add 2 to the fire count.
            if (ids is null || !ids.TryGetValue((int)weapon, out int id)) continue;
            if (PDManager.Data.Costume.GetCostumeData(id) is { SpecCostume.attribute: >= (int)eAttributeType.FIRE and <= (int)eAttributeType.LIGHTNING } costume)
                attributes[costume.SpecCostume.attribute]++;
        }

        costumeFireCount = attributes[(int)eAttributeType.FIRE];
        costumeIceCount = attributes[(int)eAttributeType.ICE];
        costumeLighteningCount = attributes[(int)eAttributeType.LIGHTNING];
    }

    /// <summary>Null while the records are being initialised.</summary>
    static DefaultPreset? Loadout(int presetIdx) => PDManager.Data.DungeonPreset.GetDefaultPreset(presetIdx);
}
