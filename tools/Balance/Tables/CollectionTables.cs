/*
 * Generates the rows of the collection tables. Cards, relics and souvenirs take their ids from
 * ItemTables, and the latter two also their group and place, from sub_type and sub_rarity. Levels,
 * orbs and album entries compute ids from their own counters, so a changed count or order can give
 * an existing id to something else. Effects are picked by position from short arrays, whose order
 * therefore decides which row gets which bonus.
 */
namespace Thornvale.Balance.Tables;

/// <summary>The collections: cards, relics, souvenirs, orbs and the album.</summary>
public static class CollectionTables
{
    /// <summary>
    /// The arrays below must keep pace with these counts: six regions, four relic places, five
    /// souvenir places and nine orb effects.
    /// </summary>
    public const int Regions = 6, RelicsPerRegion = 4, SouvenirWorlds = 3, SouvenirsPerWorld = 5, OrbTiers = 4, OrbsPerTier = 9;

    /// <summary>Worth as material by rarity, and what a decomposed card gives back.</summary>
    public static IEnumerable<SpecMonsterCard> Cards() =>
        from card in ItemTables.Cards
        let worth = 20 * card.rarity * card.rarity
        select new SpecMonsterCard
        {
            // At rarity 4 the worth is 20 * 16 = 320, and 80 for up_material_exp. The set is read
            // from the tens and hundreds of the id: 1234 belongs to set 23.
            id = card.id, set_group_id = card.id / 10 % 100, basic_material_exp = worth, up_material_exp = worth / 4,
            basic_cost = CardYield(card.rarity), up_cost = 1,
        };

    /// <summary>
    /// Covers rarities 3 to 5 with 10, 15 and 20 levels.
    /// </summary>
    public static IEnumerable<SpecMonsterCardLevel> CardLevels() =>
        from rarity in Enumerable.Range(3, 3)
        from level in Enumerable.Range(1, 5 * rarity - 5)
        select new SpecMonsterCardLevel
        {
            // The experience starts at 0 and runs 50, 200, 450, so each level takes 100 more than
            // the one before.
            id = 100 * rarity + level, rarity = rarity, level = level,
            acc_exp = 50 * (level - 1) * (level - 1)
        };

    /// <summary>
    /// Rarity 5 falls under the last case, as would any rarity other than 3 and 4.
    /// </summary>
    static int CardYield(int rarity) => rarity switch { 3 => 4, 4 => 10, _ => 30 };

    /// <summary>Four relics a region: the region decides the second effect, the place in its shrine all others.</summary>
    public static IEnumerable<SpecRelic> Relics()
    {
        (eHeroEffect Held, eHeroEffect Worn)[] places =
        [
            (eHeroEffect.ATK_POWER_RATE_UP, eHeroEffect.SKILL_POWER_RATE_UP),
            (eHeroEffect.CRITICAL_DAMAGE_RATE_UP, eHeroEffect.NORMAL_ENEMY_DAMAGE_UP),
            (eHeroEffect.BOSS_DAMAGE_UP, eHeroEffect.MAX_HP_RATE_UP), (eHeroEffect.GOLD_GAIN_RATE_UP, eHeroEffect.EXP_GAIN_RATE_UP),
        ];
        // In the order of the region numbers, which count from 1.
        eHeroEffect[] regions =
        [
            eHeroEffect.MAX_HP_RATE_UP, eHeroEffect.HP_REGEN_RATE_UP, eHeroEffect.EXP_GAIN_RATE_UP,
            eHeroEffect.NORMAL_ENEMY_DAMAGE_UP, eHeroEffect.PET_SKILL_ATK_RATE_UP, eHeroEffect.GUARDIAN_ATK_POWER_RATE_UP,
        ];
        foreach (var item in ItemTables.Relics)
        {
            // Both numbers count from 1 and index the arrays above after subtracting 1, so an item
            // outside six regions or four places throws.
            int region = item.sub_type, place = item.sub_rarity;
            var (held, worn) = places[place - 1];
            // Level costs form a straight line through Prestige(1) and Prestige(2): the base is
            // the first, the increase their difference. Only the first two places of a region can
            // be used in dreams.
            yield return new()
            {
                id = item.id, is_use_in_dream = place <= 2 ? 1 : 0, group_name = ((eDispatchRegionType)region).ToString(),
                group_id = region, order = place,
                unlock_cost = Prestige(0), level_up_base_cost = Prestige(1), level_up_up_cost = Prestige(2) - Prestige(1),
                equip_type = worn, equip_base_value = 20, equip_up_value = 20,
                basic_type_1 = held, basic_base_value_1 = 20, basic_up_value_1 = 20,
                basic_type_2 = regions[region - 1], basic_base_value_2 = 40, basic_up_value_2 = 20,      // counts from the second level
            };
        }
    }

    public static IEnumerable<SpecSouvenir> Souvenirs()
    {
        // Indexed by sub_rarity - 1, so the same place has the same effect in each world.
        eHeroEffect[] places = [eHeroEffect.ATK_POWER_RATE_UP, eHeroEffect.MAX_HP_RATE_UP, eHeroEffect.GOLD_GAIN_RATE_UP,
            eHeroEffect.SKILL_POWER_RATE_UP, eHeroEffect.BOSS_DAMAGE_UP];
        return from item in ItemTables.Souvenirs
               select new SpecSouvenir
               {
                   id = item.id, group_id = item.sub_type, order = item.sub_rarity,
                   type = places[item.sub_rarity - 1], base_value = 100, up_value = 2500
               };
    }

    /// <summary>Each dream world has its own currency. With every level an attempt costs more and succeeds less often.</summary>
    public static IEnumerable<SpecSouvenirLevel> SouvenirLevels() =>
        from world in Enumerable.Range(1, SouvenirWorlds)
        from level in Enumerable.Range(0, 11)
        select new SpecSouvenirLevel
        {
            // Levels start at 0, so world 1 has the ids 101 to 111. The coins must be consecutive
            // in the enum, since the world is added to the first. From level 0 to level 10 the
            // price rises from 5 to 25 and success_prob falls from 10000 to 3000.
            id = 100 * world + level + 1, group_id = world, level = level,
            consume_item_id = (int)eCurrencyType.SOUVENIR_ENCHANT_COIN_1 + world - 1,
            consume_item_amount = 5 + 2 * level, success_prob = 10000 - 700 * level,
        };

    /// <summary>Nine orbs per tier. When all are at their maximum, the orb dungeon's boss yields the orb that unlocks the next tier.</summary>
    public static IEnumerable<SpecFoxOrb> Orbs()
    {
        // Shared by all tiers: the place picks the effect, the tier only its size.
        eHeroEffect[] effects =
        [
            eHeroEffect.ATK_POWER_RATE_UP, eHeroEffect.MAX_HP_RATE_UP, eHeroEffect.CRITICAL_DAMAGE_RATE_UP, eHeroEffect.GOLD_GAIN_RATE_UP,
            eHeroEffect.SKILL_POWER_RATE_UP,
            eHeroEffect.EXP_GAIN_RATE_UP, eHeroEffect.NORMAL_ENEMY_DAMAGE_UP, eHeroEffect.HP_REGEN_RATE_UP,
            eHeroEffect.GUARDIAN_ATK_POWER_RATE_UP,
        ];
        // A tier takes ten ids, nine orbs and the unlocking one: tier 2 has 11 to 19 and then 20.
        // More than nine orbs per tier would collide with it.
        for (int tier = 1; tier <= OrbTiers; tier++)
        {
            // Orbs of tier 2 and above carry the dungeon stage of the unlocking orb one tier
            // below; tier 1 has 0, as nothing comes before it. Costs form a straight line through
            // the first two values of OrbCost.
            for (int place = 1; place <= OrbsPerTier; place++)
                yield return new()
                {
                    id = 10 * (tier - 1) + place, tier = tier, type = 1, order = place, dungeon_id = tier == 1 ? 0 : OrbStage(tier - 1),
                    max_level = OrbLevels(tier),
                    effect_type = eFoxOrbEffectType.HERO_EFFECT, effect_key = effects[place - 1].ToString(), base_value = 40 * tier,
                    up_value = 40 * tier,
                    base_cost = OrbCost(tier, 0), up_cost = OrbCost(tier, 1) - OrbCost(tier, 0),
                    name_key = "FoxOrb_Name_" + place, desc_key = "FoxOrb_Desc_" + place, icon = "UI_FoxOrb_" + place,
                };
            // With a single level this orb needs no up_value, and its costs stay 0. Type 2 keeps
            // it out of the player's Orbs, which select type 1.
            yield return new()
            {
                id = 10 * tier, tier = tier, type = 2, order = OrbsPerTier + 1, dungeon_id = OrbStage(tier), max_level = 1,
                effect_type = eFoxOrbEffectType.HERO_EFFECT, effect_key = nameof(eHeroEffect.ATK_POWER_RATE_UP), base_value = 500 * tier,
                name_key = "FoxOrb_Name_Tail_" + tier, desc_key = "FoxOrb_Desc_Tail_" + tier, icon = "UI_FoxOrb_Tail_" + tier,
            };
        }
    }

    static int OrbStage(int tier) => StageTables.Id(eStageType.DUNGEON_ORB, tier);

    /// <summary>An entry requires all items of a kind and grade: owned, at half the maximum level, and at the maximum.</summary>
    public static IEnumerable<SpecAlbum> Album()
    {
        // Shared with Levels, which raises it for each entry. Ids thus follow the order of the
        // loops below, and an entry inserted early shifts the ids of those after it.
        int entry = 0;
        foreach (var (rarity, step) in Grades.Steps)
        {
            string grade = $"{Grades.Rarity[rarity]}_{step}";
            // One weapon from each of the six families, which fills all six item columns of a row.
            int[] weapons = [.. Enumerable.Range(1, 6).Select(family => ItemTables.WeaponId(family, rarity, step))];
            foreach (var row in Levels(eAlbumCategory.EQUIPMENT, "Weapon_" + grade, weapons, eHeroEffect.ATK_POWER_RATE_UP))
                yield return row;
            foreach (var row in Levels(eAlbumCategory.EQUIPMENT, "Armor_" + grade, [Armour(1), Armour(2)], eHeroEffect.MAX_HP_RATE_UP))
                yield return row;
            foreach (var row in Levels(eAlbumCategory.NECKLACE, "Jewel_" + grade, [Armour(3), Armour(4)],
                eHeroEffect.NORMAL_ENEMY_DAMAGE_UP)) yield return row;

            int Armour(int type) => ItemTables.ArmourId(type, rarity, step);
        }
        // Each rarity needs at least two pets, because Levels reads the first two items directly;
        // it leaves out those after the sixth.
        foreach (var pets in ItemTables.Pets.GroupBy(pet => pet.rarity))
            foreach (var row in Levels(eAlbumCategory.PET, "Pet_" + Grades.Rarity[pets.Key], [.. pets.Select(pet => pet.id)],
                eHeroEffect.ATK_POWER_RATE_UP)) yield return row;

        IEnumerable<SpecAlbum> Levels(eAlbumCategory tab, string name, int[] items, eHeroEffect effect)
        {
            // This runs when the caller starts to enumerate, not at the call, so each result must
            // be enumerated just once and in turn.
            entry++;
            int[] conditions = [1, 5, 10];
            // Entry 3 gets the ids 31 to 33. The effect doubles with each level: 100, 200, 400.
            // Item columns beyond the given items stay 0, which Table leaves out of the text.
            for (int level = 1; level <= conditions.Length; level++)
                yield return new()
                {
                    id = 10 * entry + level, group_id = entry, name_key = name, level = level, tab = (int)tab,
                    condition = conditions[level - 1],
                    item_id_1 = items[0], item_id_2 = items[1], item_id_3 = items.ElementAtOrDefault(2),
                    item_id_4 = items.ElementAtOrDefault(3),
                    item_id_5 = items.ElementAtOrDefault(4), item_id_6 = items.ElementAtOrDefault(5), effect_key = effect,
                    effect_value = 50 << level,
                };
        }
    }
}
