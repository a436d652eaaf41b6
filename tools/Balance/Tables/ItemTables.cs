/*
 * Builds the item rows of the game and the rows that set how equipment grows. Items joins the
 * lists made here with the shop's packages. The lists of equipment, costumes, pets, cards, relics
 * and souvenirs are built once, when the class is initialised, and other tables read them too. Ids
 * are computed from kind, rarity and place, so the number ranges must stay clear of each other.
 * Enchants works from the equipment list, and the smelting methods from the rarities.
 */
namespace Thornvale.Balance.Tables;

/// <summary>Everything that the player can hold or receive, and how equipment grows.</summary>
public static class ItemTables
{
    /// <summary>Stands for the necklaces of a reward until the server has drawn them.</summary>
    public const int AnyNecklace = 1101;

    /// <summary>
    /// Must equal 1001 plus the place of COSTUME_CHOICE in the names of Points, which is 12. The
    /// last step of the season pass pays this id in its second column.
    /// </summary>
    public const int CostumeChoice = 1013;
    const int TopRarity = 6, MaxLevel = 10, CopiesToMerge = 5, MaxSmeltLevel = 50;

    /// <summary>
    /// The order matters: within a kind the items run from the lowest rarity and step to the
    /// highest, and Enchants takes the next element as the result of a merge.
    /// </summary>
    public static readonly IReadOnlyList<SpecItem> Equipment = [.. Weapons(), .. Armour()];
    public static readonly IReadOnlyList<SpecItem> Costumes = [.. MakeCostumes()];
    public static readonly IReadOnlyList<SpecItem> Pets = [.. MakePets()];
    public static readonly IReadOnlyList<SpecItem> Cards = [.. MakeCards()];
    public static readonly IReadOnlyList<SpecItem> Relics =
        [.. MakeTrinkets(eItemMainType.RELIC, "Relic", 30000, CollectionTables.Regions, CollectionTables.RelicsPerRegion)];
    public static readonly IReadOnlyList<SpecItem> Souvenirs =
        [.. MakeTrinkets(eItemMainType.SOUVENIR, "Souvenir", 31000, CollectionTables.SouvenirWorlds, CollectionTables.SouvenirsPerWorld)];

    /// <summary>
    /// ShopTables fills its fields from Pets, so its packages are fetched here, in a method, once
    /// the lists above exist. Fetched by a field initialiser above Pets, the shop would find that
    /// list still null.
    /// </summary>
    public static IEnumerable<SpecItem> Items() =>
        [.. Currencies(), .. Points(), .. Equipment, .. Costumes, .. Pets, .. Cards, .. Relics, .. Souvenirs, .. Boxes(),
            .. ShopTables.Packages()];

    /// <summary>A currency's item id is its enumeration value; the second value selects the frame colour.</summary>
    static IEnumerable<SpecItem> Currencies()
    {
        foreach (eCurrencyType type in Enum.GetValues<eCurrencyType>())
            yield return Held((int)type, eItemMainType.CURRENCY, Worth(type), "Currency", type.ToString());

        // A currency without an arm of its own gets 3, so a new member of the enumeration needs no
        // change here.
        static int Worth(eCurrencyType type) => type switch
        {
            eCurrencyType.COSTUME_SUMMON_TICKET => 4,
            eCurrencyType.GOLD or eCurrencyType.SMELT_STONE or eCurrencyType.DREAM_GOLD => 2,
            _ => 3,
        };
    }

    /// <summary>Points go straight into a level or a pass, but for the choice of a costume, which a screen resolves.</summary>
    static IEnumerable<SpecItem> Points()
    {
        // The position gives the id, counted from 1001, so a name inserted in the middle would
        // move all later ids. FOX_GRADE, at place 14, is 1015, a number that ShopTables holds as
        // its own constant.
        string[] names =
        [
            "PLAYER_EXP", "TRAIT_POINT", "MASTERY_RAPIER", "MASTERY_HAMMER", "MASTERY_GATLING", "MASTERY_SPEAR", "MASTERY_CROSSBOW",
            "MASTERY_SHAN", "DISPATCH_EXP", "DISPATCH_GIFT", "SEASON_PASS", "DREAM_PASS", "COSTUME_CHOICE", "SUMMER_PASS", "FOX_GRADE",
            "GUILD_RANKING",
        ];
        for (int i = 0; i < names.Length; i++)
            yield return Held(1001 + i, 1001 + i == CostumeChoice ? eItemMainType.FOR_DISPLAY : eItemMainType.POINT, 3, "Point", names[i]);
        // Stands apart from the run above, which ends at 1016, so names can be added there without
        // meeting this id.
        yield return Held(AnyNecklace, eItemMainType.FOR_DISPLAY, 3, "Point", "ANY_NECKLACE");
    }

    /// <summary>The one random box that the game opens by itself: a weapon of the first SS step.</summary>
    static IEnumerable<SpecItem> Boxes() => [Held(80002, eItemMainType.RANDOM_BOX, 5, "Box", "WEAPON_SS")];

    /// <summary>
    /// One name makes both the text key and the icon: GEM in the family Currency gives
    /// Item_Currency_GEM and UI_Currency_Icon_GEM.
    /// </summary>
    static SpecItem Held(int id, eItemMainType type, int rarity, string family, string name) =>
        new()
        {
            id = id, name = name, name_key = $"Item_{family}_{name}", rarity = rarity, main_type = type,
            icon = $"UI_{family}_Icon_{name}"
        };

    static IEnumerable<SpecItem> Weapons()
    {
        // The family is also the index into Grades.Family, whose place 0 is blank, so counting
        // starts at 1. Six families of 24 steps make 144 weapons.
        for (int family = 1; family <= 6; family++)
            foreach (var (rarity, step) in Grades.Steps)
                yield return Equippable(WeaponId(family, rarity, step), eItemMainType.WEAPON, family, rarity, step, "Weapon",
                    Grades.Family[family]);
    }

    static IEnumerable<SpecItem> Armour()
    {
        for (int type = 1; type <= 4; type++)
            foreach (var (rarity, step) in Grades.Steps)
                yield return Equippable(ArmourId(type, rarity, step), eItemMainType.ARMOR, type, rarity, step, "Armor",
                    Grades.Armour[type]);
    }

    /// <summary>The id scheme that the game's constants rely on: 10101 is the first rapier, 11601 the first spear.</summary>
    public static int WeaponId(int family, int rarity, int step) =>
        10000 + 100 * (5 * (family - 1) + Math.Min(rarity, 5)) + step + (rarity == TopRarity ? 10 : 0);

    /// <summary>
    /// Each rarity has its own hundred here, so the ring SSS 4 is 24604. Weapons have only five
    /// hundreds a family, so there SSS shares the hundred of SS: rapier SS 1 is 10501 and SSS 1 is
    /// 10511.
    /// </summary>
    public static int ArmourId(int type, int rarity, int step) => 20000 + 1000 * type + 100 * rarity + step;

    /// <summary>
    /// The item's own id serves as its stat group, so no two items share one. Only the icon pads
    /// the step to two digits: Rapier B 3 has the key Item_Rapier_B_3 and the icon
    /// UI_Weapon_Rapier_B_03.
    /// </summary>
    static SpecItem Equippable(int id, eItemMainType type, int subType, int rarity, int step, string group, string kind) => new()
    {
        id = id, name = $"{kind} {Grades.Rarity[rarity]}{step}", name_key = $"Item_{kind}_{Grades.Rarity[rarity]}_{step}",
        rarity = rarity, sub_rarity = step, main_type = type, sub_type = subType, stat_group_id = id,
        icon = $"UI_{group}_{kind}_{Grades.Rarity[rarity]}_{step:00}",
    };

    static IEnumerable<SpecItem> MakeCostumes() =>
        from rarity in Enumerable.Range(4, 3)
        from family in Enumerable.Range(1, 6)
        from number in Enumerable.Range(1, 2)
        let key = $"{Grades.Family[family]}_{Grades.Rarity[rarity]}_{number}"
        select new SpecItem
        {
            // Rarities run from 4 to 6, so the ids go from 54101 to 56602.
            id = 50000 + 1000 * rarity + 100 * family + number, name = key, name_key = "CostumeName_" + key,
            rarity = rarity, sub_rarity = number, main_type = eItemMainType.COSTUME, sub_type = family,
            icon = $"UI_Costume_{Grades.Family[family]}_{Grades.Rarity[rarity]}_{number:00}",
        };

    static IEnumerable<SpecItem> MakePets() =>
        from rarity in Enumerable.Range(1, TopRarity)
        from biome in Enumerable.Range(1, 6)
        let key = $"{Grades.Biome[biome]}_{Grades.Rarity[rarity]}"
        select new SpecItem
        {
            // The biome serves as sub_rarity and sub_type at once. PetTables picks the worn effect
            // and the skill by sub_type, and the shop's pet chain finds its pets by it.
            id = 60000 + 100 * rarity + biome, name = key, name_key = "Item_Pet_" + key,
            rarity = rarity, sub_rarity = biome, main_type = eItemMainType.PET, sub_type = biome, icon = "UI_Pet_" + key,
        };

    /// <summary>The fifth card of every second set is of a sixth kind, so that a player with five worn cards still has a choice.</summary>
    static IEnumerable<SpecItem> MakeCards() =>
        from rarity in Enumerable.Range(3, 3)
        from set in Enumerable.Range(1, 4)
        from place in Enumerable.Range(1, 5)
        let kind = place == 5 && set % 2 == 0 ? 6 : place
        let key = $"{set}_{place}"
        select new SpecItem
        {
            // The key leaves out the rarity, so the three rarities of a card share text key and
            // icon. Set 2, place 5 is 73025, 74025 and 75025, each of kind 6.
            id = 70000 + 1000 * rarity + 10 * set + place, name = $"Card {key} {Grades.Rarity[rarity]}", name_key = "Item_Card_" + key,
            rarity = rarity, sub_rarity = 1, main_type = eItemMainType.MONSTER_CARD, sub_type = kind, icon = "UI_MonsterCard_" + key,
        };

    /// <summary>
    /// Groups are ten ids apart, so a group can hold ten places at most: an eleventh in group 1
    /// would get the id of the first in group 2.
    /// </summary>
    static IEnumerable<SpecItem> MakeTrinkets(eItemMainType type, string family, int firstId, int groups, int perGroup) =>
        from @group in Enumerable.Range(1, groups)
        from place in Enumerable.Range(1, perGroup)
        let id = firstId + 10 * @group + place
        select new SpecItem
        {
            id = id, name = $"{family} {@group}-{place}", name_key = $"ItemName_{family}_{id}", rarity = 5, sub_rarity = place,
            main_type = type, sub_type = @group,
            icon = $"UI_{family}_{@group}_{place}",
        };

    /// <summary>Copies raise the level; at the highest, five of them make the next step of the same kind.</summary>
    public static IEnumerable<SpecItemEnchant> Enchants()
    {
        int id = 0;
        // GroupBy keeps the order of the list, so each line of 24 items stays sorted from C 1 to
        // SSS 4.
        foreach (var line in Equipment.GroupBy(item => (item.main_type, item.sub_type)))
        {
            var items = line.ToArray();
            for (int i = 0; i < items.Length; i++)
            {
                // Nine rows lead from level 1 to level 10. The row of level 10 itself is the merge
                // below, so type 1 stops short of it.
                for (int level = 1; level < MaxLevel; level++)
                    yield return new() { id = ++id, item_id = items[i].id, level = level, type = 1, material_item_count = Copies(level) };
                // The last item of a line has nothing to become, so it gets no merge row. The next
                // id is read from the list because ids have gaps: rapier C 4, 10104, becomes B 1,
                // 10201.
                if (i + 1 < items.Length)
                    yield return new()
                    {
                        id = ++id, item_id = items[i].id, level = MaxLevel, type = 2, material_item_count = CopiesToMerge,
                        merge_reward_item_id = items[i + 1].id
                    };
            }
        }
    }

    public static IEnumerable<SpecItemSmelt> Smelts()
    {
        int id = 0;
        // Weapons take the ids 1 to 6 and armour 7 to 12, with equal values at equal rarity.
        foreach (var type in new[] { eItemMainType.WEAPON, eItemMainType.ARMOR })
            for (int rarity = 1; rarity <= TopRarity; rarity++)
                yield return new()
                {
                    id = ++id, type = type, rarity = rarity, equip_up_value = (long)Smelt(rarity),
                    basic_up_value = (long)(Smelt(rarity) / 10)
                };
    }

    public static IEnumerable<SpecItemSmeltLevel> SmeltLevels() =>
        from rarity in Enumerable.Range(1, TopRarity)
        from level in Enumerable.Range(0, MaxSmeltLevel + 1)
        select new SpecItemSmeltLevel
        {
            // Level 0 has a row too, so each rarity has 51. Levels stay under 100, which keeps the
            // ids apart: 100 to 150 for C, 600 to 650 for SSS.
            id = 100 * rarity + level, rarity = rarity, level = level,
            material_count = SmeltCost(rarity, level)
        };
}
