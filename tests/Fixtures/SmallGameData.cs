/*
 * Fills an InnerDatas with a few rows for each area of the game: items, skills, costs, shops,
 * passes and events. Fill is the entry and calls one Add method for each area. Rows refer to each
 * other by plain numbers, such as skill_id or stat_group_id, so a changed number has to change on
 * both sides. Many row ids are computed from an owner and a level, which keeps them apart as long
 * as the level has one digit.
 */
using Thornvale.GameData.Tables;

namespace Thornvale.Game.Tests.Data.Player;

/// <summary>
/// The minimal rows that the player's records need, with round numbers, and the ids that tests use. Tests depend on the values, so add rows
/// instead of changing them.
/// </summary>
public static class SmallGameData
{
    /// <summary>
    /// BetterRapier directly follows Rapier because AddEnchants is given id + 1 as the result of a
    /// merge. Ring and OtherRing are paired in the same way.
    /// </summary>
    public const int Rapier = 10101, BetterRapier = 10102, Hammer = 10201, Gatling = 11601, Crossbow = 12101;
    public const int Helmet = 20101, Shirt = 20201, Necklace = 20301, Ring = 20401, OtherRing = 20402;
    /// <summary>
    /// Pet and NextPet share rarity 1 with steps 1 and 2; PetOfNextGrade starts rarity 2 at step 1.
    /// </summary>
    public const int Pet = 30101, NextPet = 30102, PetOfNextGrade = 30201;
    /// <summary>
    /// Must agree with the formula in AddCostumes, 56001 + family * 100: family 1 gives 56101 and
    /// family 2 gives 56201.
    /// </summary>
    public const int RapierCostume = 56101, HammerCostume = 56201;
    public const int Phoenix = 101, IceDragon = 201;
    /// <summary>
    /// CardOfFour has type and rarity 4. The last two share type 5 and rarity 5, for cases where
    /// two cards of one type meet.
    /// </summary>
    public const int PlainCard = 40101, CardOfFour = 40401, FinestCard = 40501, CardOfSameType = 40502;
    /// <summary>
    /// The names ending in OfTwo, here and for souvenirs, belong to group 2, the others to group 1.
    /// </summary>
    public const int Relic = 60101, OtherRelic = 60102, RelicOfTwo = 60201;
    public const int Souvenir = 70101, SouvenirOfTwo = 70201;

    /// <summary>
    /// Each links a row in the event schedule with the rows of its event, so both sides use the
    /// constant.
    /// </summary>
    public const int SeasonEvent = 201, SummerEvent = 301;

    /// <summary>
    /// EquipmentStats is the one stat group of all weapons and armor. Blow is the first of three
    /// skill ids in a row, 1111 to 1113.
    /// </summary>
    const int EquipmentStats = 1, GuardianSkill = 7101, CostumeSkill = 1211, PetSkill = 8001, Blow = 1111;

    public static void Fill(InnerDatas data)
    {
        // Each currency is also an item whose id is its enum value, so costs and rewards can name
        // a currency by item id.
        foreach (var currency in Enum.GetValues<eCurrencyType>()) AddItem(data, (int)currency, eItemMainType.CURRENCY);
        AddDungeons(data);
        AddEquipment(data);
        AddCostumes(data);
        AddPets(data);
        AddGuardians(data);
        AddCards(data);
        AddRelics(data);
        AddSouvenirs(data);
        AddClover(data);
        AddShops(data);
        AddPasses(data);
        AddSummer(data);
        SmallProgressData.Fill(data);
        data.Set(eOption.MEDITATION_COUNT, 10);
        data.Set(eOption.SWITCH_AP_ADD, 10);
        data.Set(eOption.MAX_GUARDIAN_GUAGE_POINT, 1000);
    }

    /// <summary>
    /// The meaning of type depends on kind: callers pass eWeaponType for weapons, eArmorType for
    /// armor and ePetRegionType for pets, each cast to int. An id is not checked for duplicates.
    /// </summary>
    public static void AddItem(InnerDatas data, int id, eItemMainType kind, int type = 0, int rarity = 1, int step = 1, int stats = 0) =>
        data.SpecItem.Add(new SpecItem { id = id, main_type = kind, sub_type = type, rarity = rarity, sub_rarity = step, stat_group_id = stats });

    /// <summary>Attack grows by 10 a level from 100, health only appears with the second level.</summary>
    static void AddEquipment(InnerDatas data)
    {
        AddWeapon(data, Rapier, eWeaponType.RAPIER);
        AddWeapon(data, BetterRapier, eWeaponType.RAPIER, step: 2);
        AddWeapon(data, Hammer, eWeaponType.HAMMER);
        AddWeapon(data, Gatling, eWeaponType.GATLING);
        AddWeapon(data, Crossbow, eWeaponType.CROSSBOW);
        AddArmor(data, Helmet, eArmorType.HELMET);
        AddArmor(data, Shirt, eArmorType.SHIRTS);
        AddArmor(data, Necklace, eArmorType.NECKLACE);
        AddArmor(data, Ring, eArmorType.RING);
        AddArmor(data, OtherRing, eArmorType.RING, step: 2);

        // The enum value serves as row id and keeps the four rows apart. At level 2 the normal
        // rows give 110 attack and 5 health, while the owning rows carry smaller numbers and no
        // health, so mixing them up shows in a result.
        foreach (var (type, attack, health) in new[]
                 {
                     (eStatRefType.NORMAL_BASE, 100, 0), (eStatRefType.NORMAL_INCREASE, 10, 5), (eStatRefType.OWNING_BASE, 10, 0), (eStatRefType.OWNING_INCREASE, 1, 0),
                 })
            data.SpecStat.Add(new SpecStat { id = (int)type, group_id = EquipmentStats, type = type, atk_power = attack, max_hp = health });

        // Weapons and armor all take the default rarity of 1, so one row for each kind covers
        // them.
        foreach (var kind in new[] { eItemMainType.WEAPON, eItemMainType.ARMOR })
            data.SpecItemSmelt.Add(new SpecItemSmelt { id = (int)kind, type = kind, rarity = 1, equip_up_value = 20, basic_up_value = 2 });
        // The cost rises from 5 at level 0 to 20 at level 3; ids are shifted by one to start at 1.
        for (int level = 0; level <= 3; level++)
            data.SpecItemSmeltLevel.Add(new SpecItemSmeltLevel { id = level + 1, rarity = 1, level = level, material_count = 5 * (level + 1) });
    }

    static void AddWeapon(InnerDatas data, int id, eWeaponType type, int step = 1)
    {
        AddItem(data, id, eItemMainType.WEAPON, (int)type, step: step, stats: EquipmentStats);
        // All weapons link to the same three skills, and the link takes the weapon's id as its
        // own.
        data.SpecSkillLink.Add(new SpecSkillLink { id = id, item_id = id, active_skill_id_01 = Blow, active_skill_id_02 = Blow + 1, active_skill_id_03 = Blow + 2 });
        // The shared skills are added with one weapon only, since each further call would add the
        // same rows again. Without the Rapier the links would lead nowhere.
        if (id == Rapier) AddSkill(data, Blow, Blow + 1, Blow + 2);
        AddEnchants(data, id, id + 1);
    }

    static void AddArmor(InnerDatas data, int id, eArmorType type, int step = 1)
    {
        AddItem(data, id, eItemMainType.ARMOR, (int)type, step: step, stats: EquipmentStats);
        AddEnchants(data, id, id + 1);
    }

    /// <summary>Two copies a level up to the third, there four for the next one of the line.</summary>
    static void AddEnchants(InnerDatas data, int id, int next)
    {
        // The Rapier's rows get the ids 101011 and 101012, and the third level below gets 101013.
        for (int level = 1; level <= 2; level++)
            data.SpecItemEnchant.Add(new SpecItemEnchant { id = id * 10 + level, item_id = id, level = level, type = 1, material_item_count = 2 });
        // The last level differs by type 2 and a merge reward: four copies of Rapier at level 3
        // lead to BetterRapier.
        data.SpecItemEnchant.Add(new SpecItemEnchant { id = id * 10 + 3, item_id = id, level = 3, type = 2, material_item_count = 4, merge_reward_item_id = next });
    }

    static void AddSkill(InnerDatas data, params ReadOnlySpan<int> ids)
    {
        foreach (int id in ids)
        {
            data.SpecSkill.Add(new SpecSkill { id = id });
            // Three levels for each skill, so 1111 gets the rows 11111 to 11113, all with the same
            // effect and value.
            for (int level = 1; level <= 3; level++)
            {
                // Only the guardians' skill costs phoenix fragments; all others take the common
                // scroll, 10 at each level.
                data.SpecSkillLevel.Add(new SpecSkillLevel
                {
                    id = id * 10 + level, skill_id = id, level = level, add_key = eSkillLevelEffect.ATK_POWER_RATE_UP, add_value = 1000,
                    level_up_item_id_1 = (int)(id == GuardianSkill ? eCurrencyType.GUARDIAN_FRAGMENT_PHOENIX : eCurrencyType.SKILL_SCROLL_ALL), level_up_item_count_1 = 10,
                });
            }
        }
    }

    /// <summary>Five levels; the grade's road has steps at 2 and 4.</summary>
    static void AddCostumes(InnerDatas data)
    {
        // One skill serves all six costumes, so it is added once, outside the loop.
        AddSkill(data, CostumeSkill);
        for (int family = 1; family <= 6; family++)
        {
            int id = 56001 + family * 100;
            // Rarity 4 has to match the rarity of the enchant rows and the grade of the road
            // below, which exist for 4 alone.
            AddItem(data, id, eItemMainType.COSTUME, family, rarity: 4);
            data.SpecCostume.Add(new SpecCostume { id = family, item_id = id, attribute = (int)eAttributeType.ICE, skill_id = CostumeSkill });
        }
        // Cost and material grow at different rates, 30 and 3 at level 3, so a test can tell which
        // one was taken.
        for (int level = 1; level <= 5; level++)
            data.SpecCostumeEnchant.Add(new SpecCostumeEnchant { id = level, rarity = 4, level = level, cost_count = 10 * level, material_count = level });
        data.SpecCostumeTranscendenceRoad.Add(new SpecCostumeTranscendenceRoad { id = 1, grade = 4, index = 1, level = 2 });
        data.SpecCostumeTranscendenceRoad.Add(new SpecCostumeTranscendenceRoad { id = 2, grade = 4, index = 2, level = 4 });
    }

    /// <summary>As many copies as the new level, up to the third.</summary>
    static void AddPets(InnerDatas data)
    {
        AddSkill(data, PetSkill);
        foreach (var (id, rarity, step) in new[] { (Pet, 1, 1), (NextPet, 1, 2), (PetOfNextGrade, 2, 1) })
        {
            AddItem(data, id, eItemMainType.PET, (int)ePetRegionType.FOREST, rarity, step);
            data.SpecPet.Add(new SpecPet { id = id, item_id = id, skill_id = PetSkill, basic_effect_base_value = 100, basic_effect_up_value = 10 });
        }
        // Level is the one to be reached, so the rows start at 2: two copies for level 2 and three
        // for level 3. Both rarities share a row.
        for (int level = 2; level <= 3; level++)
            data.SpecPetUpgrade.Add(new SpecPetUpgrade { id = level, rarities = [1, 2], level = level, material_count = level });
    }

    /// <summary>Three slots open with the guardian's level, the others with the fox grade.</summary>
    static void AddGuardians(InnerDatas data)
    {
        AddSkill(data, GuardianSkill);
        // All three guardians use one skill. The 301 here is a guardian's id and has nothing to do
        // with SummerEvent, which has the same number in other tables.
        foreach (var (id, kind) in new[] { (Phoenix, eGuardianType.PHOENIX), (IceDragon, eGuardianType.ICE_DRAGON), (301, eGuardianType.KIRIN) })
            data.SpecGuardianSkill.Add(new SpecGuardianSkill { id = id, attribute = (int)kind, skill_id = GuardianSkill });
        for (int slot = 1; slot <= 7; slot++)
        {
            // The slot's number is also the value that opens it: slot 2 needs skill level 2, slot
            // 5 needs fox grade 5. The three slots opened by skill level fit the three levels that
            // AddSkill creates.
            var unlock = slot <= 3 ? eGuardianSkillUnlockType.SKILL_LEVEL : eGuardianSkillUnlockType.FOX_GRADE_LEVEL;
            data.SpecGuardianBlessSlotLevel.Add(new SpecGuardianBlessSlotLevel { id = slot, slot_idx = slot, unlock_type = unlock, unlock_value = slot });
        }
        for (int grade = 1; grade <= 2; grade++)
        {
            // The two grades have 50 each, an even chance.
            data.SpecGuardianBlessProb.Add(new SpecGuardianBlessProb { id = grade, grade = grade, probability = 50 });
            for (int first = 0; first <= 1; first++)
            {
                // Rows for the first slot give attack and the others health, so the effect alone
                // shows which kind was drawn; the value, 100 or 200, shows the grade.
                var effect = first == 1 ? eHeroEffect.ATK_POWER_RATE_UP : eHeroEffect.MAX_HP_RATE_UP;
                data.SpecGuardianBless.Add(new SpecGuardianBless { id = grade * 10 + first, grade = grade, only_first_slot = first, effect_key = effect, effect_value = 100 * grade });
            }
        }
    }

    /// <summary>A level for each 100 of experience, up to the third.</summary>
    static void AddCards(InnerDatas data)
    {
        // Type and rarity are equal in each row, so rarities 1 to 5 all occur, and type 5 occurs
        // twice.
        foreach (var (id, type, rarity) in new[] { (PlainCard, 1, 1), (40201, 2, 2), (40301, 3, 3), (CardOfFour, 4, 4), (FinestCard, 5, 5), (CardOfSameType, 5, 5) })
        {
            AddItem(data, id, eItemMainType.MONSTER_CARD, type, rarity);
            data.SpecMonsterCard.Add(new SpecMonsterCard { id = id, set_group_id = 1, basic_material_exp = 50, up_material_exp = 10, basic_cost = 4, up_cost = 1 });
        }
        // Experience is counted from the start and not from the level before: 0, 100 and 200 for
        // levels 1 to 3. Ids run from 11 to 53.
        for (int rarity = 1; rarity <= 5; rarity++)
            for (int level = 1; level <= 3; level++)
                data.SpecMonsterCardLevel.Add(new SpecMonsterCardLevel { id = rarity * 10 + level, rarity = rarity, level = level, acc_exp = (level - 1) * 100 });
        // All effects share the range 150 to 420, so a bound holds whichever one is drawn.
        foreach (var effect in new[] { eHeroEffect.ATK_POWER_RATE_UP, eHeroEffect.MAX_HP_RATE_UP, eHeroEffect.BOSS_DAMAGE_UP, eHeroEffect.GOLD_GAIN_RATE_UP })
            data.SpecMonsterCardOption.Add(new SpecMonsterCardOption { id = (int)effect + 1, effect_type = effect, value_min = 150, value_max = 420, up_value = 50 });
    }

    static void AddRelics(InnerDatas data)
    {
        data.Set(eOption.RELIC_MAX_LEVEL, 10);
        // Group 1 has two relics and group 2 has one, which allows tests within a group and across
        // groups.
        foreach (var (id, group) in new[] { (Relic, 1), (OtherRelic, 1), (RelicOfTwo, 2) })
        {
            AddItem(data, id, eItemMainType.RELIC);
            // Both effects of a relic get the same numbers, 100 and 10 more for each level.
            data.SpecRelic.Add(new SpecRelic
            {
                id = id, group_id = group, unlock_cost = 100, level_up_base_cost = 10, level_up_up_cost = 5,
                basic_base_value_1 = 100, basic_up_value_1 = 10, basic_base_value_2 = 100, basic_up_value_2 = 10,
            });
        }
    }

    /// <summary>The first step always succeeds, the second never.</summary>
    static void AddSouvenirs(InnerDatas data)
    {
        foreach (var (id, group) in new[] { (Souvenir, 1), (SouvenirOfTwo, 2) })
        {
            AddItem(data, id, eItemMainType.SOUVENIR);
            data.SpecSouvenir.Add(new SpecSouvenir { id = id, group_id = group, base_value = 3, up_value = 5000 });
            for (int level = 0; level <= 2; level++)
            {
                // A success_prob of 10,000 is certain and 0 impossible, which takes chance out of
                // the tests. Group 1 pays with the first coin and group 2 with the next value of
                // the enum, so the coins must stay consecutive there.
                data.SpecSouvenirLevel.Add(new SpecSouvenirLevel
                {
                    id = group * 10 + level, group_id = group, level = level, success_prob = level == 0 ? 10_000 : 0,
                    consume_item_id = (int)eCurrencyType.SOUVENIR_ENCHANT_COIN_1 + group - 1, consume_item_amount = 10,
                });
            }
        }
    }

    /// <summary>Three uses a level, up to the second.</summary>
    static void AddClover(InnerDatas data)
    {
        data.Set(eOption.CLOVER_BUFF_INIT_TIME, 60);
        // Runs over the enum's values from first to last, so a buff inserted between them gets
        // rows without a change here. Level 1 gives 100 and level 2 gives 200.
        for (var buff = eCloverBuffType.ATK_POWER_RATE_UP; buff <= eCloverBuffType.TIME_SCALE; buff++)
            for (int level = 1; level <= 2; level++)
                data.SpecCloverBuff.Add(new SpecCloverBuff { id = (int)buff * 10 + level, buff_type = buff, level = level, req_value = 3, buff_value = 100 * level });
    }

    static void AddShops(InnerDatas data)
    {
        // The two sale offers are alike in period and limit, while the daily and the weekly one
        // can be bought once in their period.
        AddOffer(eProductID.qvex_pack_summon_stone_sale_1, ePurchasePeriodType.NONE, limit: 5);
        AddOffer(eProductID.qvex_pack_summon_stone_sale_2, ePurchasePeriodType.NONE, limit: 5);
        AddOffer(eProductID.qvex_pack_daily_summon_stone, ePurchasePeriodType.DAILY, limit: 1);
        AddOffer(eProductID.qvex_pack_weekly_summon_stone, ePurchasePeriodType.WEEKLY, limit: 1);
        for (int id = 1; id <= 2; id++)
        {
            data.SpecGuildShop.Add(new SpecGuildShop { id = id });
            data.SpecBossRaidShop.Add(new SpecBossRaidShop { id = id });
        }
        // Each slot is a group of its own with a single row, so there is nothing to choose between
        // within a group. Costs of 10 to 80 tell the slots apart.
        for (int slot = 1; slot <= 8; slot++)
            data.SpecMartialArtsShop.Add(new SpecMartialArtsShop { id = slot, group_id = slot, item_id = (int)eCurrencyType.GOLD, item_count = 1, cost = 10 * slot });

        // Number and text of a product come from the same enum member, so they cannot drift apart.
        void AddOffer(eProductID product, ePurchasePeriodType period, int limit) => data.SpecShop.Add(new SpecShop
        {
            id = (int)product, product_id = product.ToString(), period_type = period, puchase_count = limit, fox_grade_exp = 10,
        });
    }

    /// <summary>Three steps of each kind, at 10, 20 and 30; the seasons' passes have three levels of 100 each.</summary>
    static void AddPasses(InnerDatas data)
    {
        data.Set(eOption.SEASON_PASS_GIFT_POINT, 1000);
        // Covers all values between the two pass types. Group 2 is also the pass_group_id of the
        // summer event in AddSummer and has to stay equal to it.
        for (var type = ePassType.STAGE_CLEAR; type <= ePassType.DREAM; type++)
            for (int level = 1; level <= 3; level++)
                data.SpecPass.Add(new SpecPass { id = (int)type * 10 + level, pass_type = type, group_id = 2, level = level, value = level * 10 });
        for (int level = 1; level <= 3; level++)
        {
            data.SpecSeasonPassLevel.Add(new SpecSeasonPassLevel { id = level, exp = 100 });
            data.SpecDreamPassLevel.Add(new SpecDreamPassLevel { id = level, exp = 100 });
            data.SpecSummerPassLevel.Add(new SpecSummerPassLevel { id = level, exp = 100 });
        }
        // The id is the event_id of the schedule row below, which limits the season to one month.
        data.SpecSeasonPass.Add(new SpecSeasonPass
        {
            id = SeasonEvent, season_number = 2, basic_product_id = eProductID.qvex_pass_season_1_basic,
            master_product_id = eProductID.qvex_pass_season_1_master, basic_master_product_id = eProductID.qvex_pass_season_1_basic_master,
        });
        data.SpecEventSchedule.Add(new SpecEventSchedule { id = 1, event_id = SeasonEvent, type = eGameEventType.SEASON_PASS, start_date = "2024-06-01 00:00:00", end_date = "2024-07-01 00:00:00" });
    }

    /// <summary>A board with one prize and blanks.</summary>
    static void AddSummer(InnerDatas data)
    {
        data.SpecEventSchedule.Add(new SpecEventSchedule { id = 2, event_id = SummerEvent, type = eGameEventType.SEASON_EVENT_SUMMER });
        data.SpecSummerEventInfo.Add(new SpecSummerEventInfo { id = 1, event_id = SummerEvent, pass_group_id = 2, exchange_group_id = 1 });
        // 60 blocks without a reward_id and the one with gold make a board of 61.
        data.SpecSummerMiniGameReward.Add(new SpecSummerMiniGameReward { id = 1, event_id = SummerEvent, block_count = 60 });
        data.SpecSummerMiniGameReward.Add(new SpecSummerMiniGameReward { id = 2, event_id = SummerEvent, block_count = 1, reward_id = (int)eCurrencyType.GOLD });
        // Group 1 is the exchange_group_id named in the event's info row.
        data.SpecSummerExchange.Add(new SpecSummerExchange { id = 5, group_id = 1 });
    }

    static void AddDungeons(InnerDatas data)
    {
        // In the order of their tickets.
        eDungeonType[] types =
        [
            eDungeonType.GOLD, eDungeonType.GEM, eDungeonType.SKILL, eDungeonType.ATTRIBUTE, eDungeonType.ATTRIBUTE, eDungeonType.ATTRIBUTE,
            eDungeonType.MONSTER_CARD, eDungeonType.NECKLACE, eDungeonType.MARTIALARTS, eDungeonType.BOSSRAID,
        ];
        // The index picks the ticket by counting up from the gold ticket, so moving an entry gives
        // it another dungeon's ticket. The three ATTRIBUTE entries have the indexes 3 to 5 and so
        // get three different tickets.
        foreach (var (index, type) in types.Index())
        {
            // The limits for recharge and ads differ, 2 and 3, so a test notices if one is taken
            // for the other.
            data.SpecDungeonCondition.Add(new SpecDungeonCondition
            {
                id = index + 1, dungeon_type = type, ticket_item_id = (int)eCurrencyType.DUNGEON_TICKET_GOLD + index, ticket_recharge_max_count = 2, ticket_ad_max_count = 3,
            });
        }
    }
}
