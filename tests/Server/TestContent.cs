/*
 * Writes a small, complete content folder for the server under test: a JSON file per table, the
 * post texts per language and the coupons. Write first gives each table an empty list, then lets
 * Fill add the rows, then turns the lists into files by reflection, so a table that Fill leaves
 * alone still gets a file with an empty array. Rows refer to each other by plain numbers, which
 * nothing here checks, so an id has to be changed everywhere at once. TestClient relies on some of
 * these values, above all on the order of Currencies.
 */
using System.Collections;
using Newtonsoft.Json;
using Thornvale.GameData.Tables;

namespace Thornvale.Server.Tests;

/// <summary>Minimal tables that cover every server rule, with round amounts.</summary>
static class TestContent
{
    /// <summary>
    /// Currency ids as plain ints, because the item and reward columns below hold ints and not the
    /// enum.
    /// </summary>
    const int Gem = (int)eCurrencyType.GEM, Gold = (int)eCurrencyType.GOLD;
    const int RaidCoin = (int)eCurrencyType.RAID_COIN, Hammer = (int)eCurrencyType.EVENT_CURRENCY_2;

    /// <summary>Quests 301 and up each pay this amount of one currency.</summary>
    public const int Wealth = 1000;

    /// <summary>
    /// The position decides the quest id in Fill and in TestClient.GetRich, so both follow a change
    /// of order. Tests that name a quest by number stay valid if new currencies go at the end.
    /// </summary>
    public static readonly eCurrencyType[] Currencies =
    [
        eCurrencyType.GEM, eCurrencyType.COSTUME_SUMMON_TICKET, eCurrencyType.FREE_COIN, eCurrencyType.CARD_STONE, eCurrencyType.MARTIALARTS_COIN,
        eCurrencyType.GUILD_COIN, eCurrencyType.RAID_COIN, eCurrencyType.EVENT_CURRENCY_1, eCurrencyType.EVENT_CURRENCY_2,
    ];

    /// <summary>
    /// Creates missing folders and overwrites files of the same name, but deletes nothing, so files
    /// from an earlier run with other names would remain.
    /// </summary>
    public static void Write(string folder)
    {
        var data = new InnerDatas();
        // Has to come before Fill, which adds to these lists and does not create them.
        foreach (var list in SpecColumns.Of(typeof(InnerDatas)))
            list.SetValue(data, Activator.CreateInstance(list.FieldType));
        Fill(data);

        Directory.CreateDirectory(Path.Combine(folder, "tables"));
        foreach (var list in SpecColumns.Of(typeof(InnerDatas)))
        {
            // Rows become dictionaries from column name to value, so the field names of a row
            // class are the JSON keys, and renaming a field renames the column in the file.
            var rows = ((IEnumerable)list.GetValue(data)!).Cast<object>()
                .Select(row => SpecColumns.Of(row.GetType()).ToDictionary(column => column.Name, column => column.GetValue(row)));
            File.WriteAllText(Path.Combine(folder, "tables", list.Name + ".json"), JsonConvert.SerializeObject(rows));
        }

        // German differs from the other languages, so a test can tell which language a text was
        // taken from.
        foreach (string language in TextFolder.Languages)
            File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(folder, "texts", language)).FullName, "posts.json"),
                $$"""{ "Post_Coupon": "{{(language == "de" ? "Ein Geschenk" : "A gift")}}" }""");
        // The three cases are a running coupon of each kind and one whose period is long past. FOX
        // and OWL also differ in item type and count, so a reward shows which of them was
        // redeemed.
        File.WriteAllText(Path.Combine(folder, "coupons.json"), """
            [
              { "id": 1, "code": "FOX", "kind": "QVEX", "from": "2000-01-01", "until": "2100-01-01", "items": [{ "type": 1, "count": 70 }] },
              { "id": 2, "code": "OWL", "kind": "KWY", "from": "2000-01-01", "until": "2100-01-01", "items": [{ "type": 2, "count": 5 }] },
              { "id": 3, "code": "OLD", "kind": "QVEX", "from": "2000-01-01", "until": "2000-01-02", "items": [] }
            ]
            """);
    }

    static void Fill(InnerDatas data)
    {
        // The indexer form keeps one row per option: a key listed twice would not throw but keep
        // its last value. The row's key is the enum member's name, not its number.
        foreach (var (option, value) in new Dictionary<eOption, int>
        {
            [eOption.NICKNAME_CHANGE_GEM_COST] = 300,
            [eOption.SWEEP_MAX_COUNT_ONCE] = 10,
            [eOption.SKILL_SCROLL_RESET_GEM_AMOUNT] = 30,
            [eOption.TRAIT_RESET_GEM_COST] = 40,
            [eOption.MEDITATION_END_COST_PER_MIN] = 2,
            [eOption.AD_COUNT_FREE_ADS_GEM] = 2,
            [eOption.AD_REWARD_FREE_ADS_GEM] = 25,
            [eOption.FIRST_PURCHASE_BONUS_JEWEL] = 500,
            [eOption.PLATFORM_LOGIN_GEM_REWARD] = 300,
            [eOption.MAX_GUILD_MEMBER_COUNT] = 30,
            [eOption.CREATE_GUILD_JEWEL] = 100,
            [eOption.GUILD_ATTENDANCE_COIN] = 50,
            [eOption.MARTIAL_ARTS_SEASON_AGGREGATION_TIME] = 3600,
            [eOption.MARTIAL_ARTS_ENTER_GEM_BASE_COST] = 30,
            [eOption.MARTIAL_ARTS_ENTER_GEM_UP_COST] = 10,
            [eOption.MARTIAL_ARTS_SHOP_RESET_BASE_COST] = 50,
            [eOption.DAILY_JEWEL_7DAY_JEWEL_COUNT] = 50,
        }) data.SpecContentsOption.Add(new() { key = option.ToString(), value = value });

        // Every fifth stage points to reward group 1, which makes 60 of the 300; the others have
        // group 0, for which SpecStageReward holds no row.
        data.SpecStage.AddRange(Enumerable.Range(1, 300).Select(order => new SpecStage
        {
            id = order,
            stage_type = eStageType.NORMAL,
            stage_order = order,
            reward_group_id = order % 5 == 0 ? 1 : 0,
        }));
        // Starting at 8001 keeps the tower floors clear of the ids 1 to 300 above. All three
        // floors share reward group 1 with the main stages.
        data.SpecStage.AddRange(Enumerable.Range(1, 3).Select(floor => new SpecStage
        {
            id = 8000 + floor,
            stage_type = eStageType.DUNGEON_TRIAL_TOWER,
            stage_order = floor,
            reward_group_id = 1,
        }));
        // Ids 9001 to 9005 are repeated as stage_id in SpecMartialArtsStage below; both ranges
        // must keep the same length and offset.
        data.SpecStage.AddRange(Enumerable.Range(1, 5).Select(level => new SpecStage
        {
            id = 9000 + level,
            stage_type = eStageType.DUNGEON_MARTIALARTS,
            stage_order = level,
        }));
        data.SpecStageReward.AddRange([
            new() { id = 1, group_id = 1, item_id = Gem, item_count = 30 },
            new() { id = 2, group_id = 1, item_id = Gold, item_count = 999 }]);
        // Amounts differ so that a sum shows which rows were paid: 100, 200, or 300 for both.
        data.SpecStageDailyReward.AddRange([
            new() { id = 1, stage = 10, item_id = Gem, item_count = 100 },
            new() { id = 2, stage = 20, item_id = Gem, item_count = 200 }]);

        data.SpecQuest.AddRange([
            new()
            {
                id = 101, category = eQuestCategory.DAILY, value = 1,
                normal_reward_id = Gem, normal_reward_count = 30, ad_reward_id = Gem, ad_reward_count = 10,
            },
            new() { id = 401, category = eQuestCategory.REPEATED, value = 10, normal_reward_id = Gem, normal_reward_count = 5 }]);
        data.SpecFoxGradeEffect.Add(new() { id = 1, bonus_effect_type_1 = eFoxGradeEffect.DAILY_QUEST_REWARD_BONUS, bonus_effect_value_1 = 1000 });
        data.SpecFoxGrade.AddRange([
            new() { id = 1, exp = 50, reward_id_1 = Gem, reward_count_1 = 60 },
            new() { id = 2, exp = 70, reward_id_1 = Gem, reward_count_1 = 80 }]);
        // Gives quests 301 to 309, one per currency. Ids 101 and 401 are taken by the quests
        // above, so the list has room for 100 currencies before it would collide.
        data.SpecQuest.AddRange(Currencies.Select((currency, number) => new SpecQuest
        {
            id = 301 + number,
            category = eQuestCategory.ACHIEVEMENT,
            normal_reward_id = (int)currency,
            normal_reward_count = Wealth,
        }));
        data.SpecGuideMission.Add(new() { id = 1, reward_item_id = Gem, reward_item_count = 30 });
        data.SpecGuideMission.Add(new() { id = 10, reward_item_id = Gem, reward_item_count = 150 });
        data.SpecAttendance.AddRange([
            new() { id = 1, reward_id = Gem, reward_count = 50, free_coin_count = 10 },
            new() { id = 2, reward_id = Gem, reward_count = 50 }]);
        // Basic and paid amounts differ, so 50, 100 and 150 tell apart the basic reward, the paid
        // one and both.
        data.SpecPass.Add(new()
        {
            id = 1,
            pass_id = 1,
            pass_type = ePassType.LEVEL,
            group_id = 1,
            level = 1,
            basic_reward_id = Gem,
            basic_reward_count = 50,
            paid_reward_id = Gem,
            paid_reward_count = 100,
        });
        // Both products share item 700001, which the SpecPackage row below turns into 600 gems.
        // They differ in product_id and in puchase_count, which only the second one sets.
        data.SpecShop.Add(new() { id = 1, item_id = 700001, product_id = "qvex_pack_jewel_1", free_coin_price = 10 });
        data.SpecShop.Add(new() { id = 3, item_id = 700001, product_id = "qvex_pack_jewel_2", free_coin_price = 10, puchase_count = 1 });
        data.SpecPackage.Add(new() { id = 1, source_item_id = 700001, item_id = Gem, item_count = 600 });
        data.SpecMeditationObject.Add(new() { id = 1, reward_item_1_id = Gem, reward_1_count = 3 });
        data.SpecMonsterCard.Add(new() { id = 60001, basic_cost = 10, up_cost = 2 });
        data.SpecMonsterCardLevel.Add(new() { id = 1, level = 10 });

        data.SpecSummonCost.Add(new() { id = 1, type = eSummonType.EQUIPMENT, draw_count = 10, consume_item_id = Gem, consume_item_count = 150 });
        // Summon level 1 uses box group 1 and level 2 uses group 2, so the item drawn reveals the
        // level.
        data.SpecSummonInfo.AddRange(Enumerable.Range(1, 2).Select(level => new SpecSummonInfo
        {
            id = level,
            type = eSummonType.EQUIPMENT,
            level = level,
            box_group_id = level,
            start_date = "2000-01-01",
            end_date = "2100-01-01",
        }));
        // Each group has a single row, so a draw from it has one possible result and tests need no
        // fixed random seed. Group 3, with 7 gems, serves the season pass and the dispatch gift
        // boxes below; two boxes of it hold 14 gems.
        data.SpecBox.AddRange([
            new() { id = 1, group_id = 1, reward_id = 10101, reward_count = 1, rate = 1 },
            new() { id = 2, group_id = 2, reward_id = 10102, reward_count = 1, rate = 1 },
            new() { id = 3, group_id = 3, reward_id = Gem, reward_count = 7, rate = 1 }]);
        data.SpecSeasonPass.Add(new() { id = 2, season_number = 2, gift_box_group_id = 3 });
        data.SpecDispatchLevel.Add(new() { id = 1, level = 1, gift_box_group_id = 3, gift_box_count = 2 });
        // Holds the two weapons that the boxes give, and one necklace for each rarity that
        // SpecNecklaceReward names.
        data.SpecItem.AddRange([
            new() { id = 10101, main_type = eItemMainType.WEAPON, sub_type = 1, rarity = 1 },
            new() { id = 10102, main_type = eItemMainType.WEAPON, sub_type = 1, rarity = 2 },
            new() { id = 54101, main_type = eItemMainType.COSTUME, sub_type = 1, rarity = 4 },
            new() { id = 20301, main_type = eItemMainType.ARMOR, sub_type = (int)eArmorType.NECKLACE, rarity = 2, sub_rarity = 1 },
            new() { id = 20302, main_type = eItemMainType.ARMOR, sub_type = (int)eArmorType.NECKLACE, rarity = 3, sub_rarity = 1 }]);
        // Level 1 offers only rarity 2, while level 2 offers rarities 2 and 3 at equal weight, so
        // only level 2 leaves the rarity to chance.
        data.SpecNecklaceReward.AddRange([
            new() { id = 1, level = 1, count = 4, rarity = 2, prob = 1 },
            new() { id = 2, level = 2, count = 4, rarity = 2, prob = 1 },
            new() { id = 3, level = 2, count = 4, rarity = 3, prob = 1 }]);
        data.SpecNecklaceSubRarity.AddRange([new() { id = 1, sub_rarity = 1, prob = 1 }, new() { id = 2, sub_rarity = 2, prob = 99 }]);

        data.SpecBossRaidBoss.AddRange([new() { id = 1 }, new() { id = 2 }]);
        data.SpecBossRaidDifficulty.AddRange([new() { id = 1, stage_order = 10 }, new() { id = 2, stage_order = 20 }, new() { id = 3, stage_order = 30 }]);
        data.SpecBossRaidScoreByDifficulty.Add(new() { id = 1, score = 1000 });
        // The bands meet without a gap or overlap, at 4999 and 5000. Added up for difficulty 1,
        // the upper band gives 1000 + 500 + 100 = 1600 and the lower one 1000 + 10 + 100 = 1110,
        // which fall on either side of the 1500 that separates the coin rewards below.
        data.SpecBossRaidScoreByHp.AddRange([
            new() { id = 1, min_hp = 0, max_hp = 4999, reward_score = 10 },
            new() { id = 2, min_hp = 5000, max_hp = 10000, reward_score = 500 }]);
        data.SpecBossRaidScoreByTime.Add(new() { id = 1, min_time = 1, max_time = 10000, reward_score = 100 });
        data.SpecBossRaidReward.AddRange([
            new() { id = 1, min_score = 0, max_score = 1499, reward_coin = 5 },
            new() { id = 2, min_score = 1500, max_score = 9999, reward_coin = 20 }]);
        data.SpecBossRaidIntegerRanking.Add(new() { id = 1, rank_min = 1, rank_max = 1000, reward_item_id_1 = RaidCoin, reward_item_count_1 = 77 });
        // The price of 20 equals the coins of the upper score band, while the 5 of the lower band
        // do not cover it.
        data.SpecBossRaidShop.Add(new()
        {
            id = 1,
            weekly_count = 1,
            consume_item_id = RaidCoin,
            consume_item_count = 20,
            reward_item_id = Gem,
            reward_item_count = 1,
        });

        data.SpecMartialArtsTier.AddRange([new() { id = 1, rank_stay = 10, rank_relegation = 1 }, new() { id = 2, rank_promote = 10, rank_stay = 10 }]);
        // Only win_score grows with the level, from 100 to 500, so a score from one win shows
        // which level was fought.
        data.SpecMartialArtsStage.AddRange(Enumerable.Range(1, 5).Select(level => new SpecMartialArtsStage
        {
            id = level,
            stage_id = 9000 + level,
            win_point = 20,
            lose_point = 5,
            win_score = 100 * level,
            lose_score = 10,
        }));
        data.SpecMartialArtsShopSeason.Add(new() { id = 1, item_id = Gem, item_count = 9, cost = 20 });
        data.SpecMartialArtsShop.Add(new() { id = 1, group_id = 1, item_id = Gem, item_count = 3, cost = 10 });
        // Rows exist for tier 2 only, ranks 1 to 10, all with the same amount.
        data.SpecMartialArtsSeasonReward.AddRange(Enumerable.Range(1, 10).Select(rank => new SpecMartialArtsSeasonReward
        {
            id = rank,
            tier = 2,
            rank = rank,
            item_id_1 = Gem,
            item_count_1 = 1000,
        }));

        data.SpecGuildRaidBoss.Add(new() { id = 1 });
        data.SpecDungeonGuildRaid.AddRange(
            Enumerable.Range(1, 10).Select(tier => new SpecDungeonGuildRaid { id = tier, reward_guild_ranking_point = 10 }));
        data.SpecGuildRaidReward.AddRange(
            Enumerable.Range(1, 10).Select(level => new SpecGuildRaidReward { id = level, reward_id = Gem, reward_count = 10 }));
        data.SpecGuildRankingReward.Add(new() { id = 1, rank_min = 1, rank_max = 100, reward_item_id_1 = Gem, reward_item_count_1 = 400 });
        // Two purchases a week cost 20 guild coins, which the 50 set as GUILD_ATTENDANCE_COIN
        // cover.
        data.SpecGuildShop.Add(new()
        {
            id = 1,
            weekly_count = 2,
            consume_item_id = (int)eCurrencyType.GUILD_COIN,
            consume_item_count = 10,
            reward_item_id = Gem,
            reward_item_count = 5,
        });

        // The cast gives the collection expression a type, without which Select could not be
        // called on it. Ids follow the position: 1 for the season pass, 2 for the summer event.
        // Both share start and end, but the pass has a final end decades away, while the summer
        // event's comes one day after its end.
        data.SpecEventSchedule.AddRange([.. ((eGameEventType[])[eGameEventType.SEASON_PASS, eGameEventType.SEASON_EVENT_SUMMER]).Select(static (type, index) =>
            new SpecEventSchedule
            {
                id = index + 1,
                type = type,
                start_date = "2026-06-20 00:00:00",
                end_date = "2026-07-04 23:59:59",
                final_end_date = type == eGameEventType.SEASON_PASS ? "2099-01-01 00:00:00" : "2026-07-05 23:59:59",
            })]);
        data.SpecSummerEventInfo.Add(new() { id = 1 });
        // Takes the second event currency and the exchange below the first, so a test can tell
        // from the balances which of the two was used. GetRich supplies 1000 of each.
        data.SpecSummerMiniGameReward.Add(new() { id = 1, consume_item_id = Hammer, consume_item_amount = 1, reward_id = Gem, reward_amount = 5 });
        data.SpecSummerExchange.Add(new()
        {
            id = 1,
            consume_item_id = (int)eCurrencyType.EVENT_CURRENCY_1,
            consume_item_amount = 1,
            reward_id = Gem,
            reward_amount = 5,
        });
    }
}
