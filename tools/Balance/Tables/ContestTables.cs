/*
 * Computes the rows that price and reward three contests: the martial arts league, the guild raid
 * and the boss raid. Most numbers come from small formulas over tier, place, season or tenth. The
 * guild raid rewards and difficulty scores are projected from the rows of DungeonTables, so their
 * ids follow that class, and the season costumes are picked from ItemTables. The boss raid tables
 * fit together by number: scores rise by 1000 per difficulty and meet coin bands 1000 wide.
 */
namespace Thornvale.Balance.Tables;

/// <summary>Weekly contests: what the league, the guild raid and the boss raid pay.</summary>
public static class ContestTables
{
    /// <summary>
    /// Places sizes both the league's ranks per tier and the boss raid's single places, so a change
    /// moves both tables.
    /// </summary>
    const int LeagueTiers = 5, Places = 10, Shelves = 8;

    public static IEnumerable<SpecMartialArtsStage> Bouts(int stages) =>
        from order in Enumerable.Range(1, stages)
        select new SpecMartialArtsStage
        {
            id = order, stage_id = StageTables.Id(eStageType.DUNGEON_MARTIALARTS, order), win_point = 20,
            lose_point = 8, win_score = 10 + order, lose_score = 3
        };

    /// <summary>The highest tier is the first.</summary>
    public static IEnumerable<SpecMartialArtsSeasonReward> LeagueRewards() =>
        from tier in Enumerable.Range(1, LeagueTiers)
        from place in Enumerable.Range(1, Places)
        let share = (LeagueTiers + 1 - tier) * (Places + 1 - place)
        select new SpecMartialArtsSeasonReward
        {
            // The share falls with tier and place, from 5 * 10 = 50 for the first place of tier 1
            // (550 gems, 300 coins) to 1 for the tenth of tier 5 (60 gems, 55 coins).
            id = 100 * tier + place, tier = tier, rank = place, item_id_1 = (int)eCurrencyType.GEM, item_count_1 = 50 + 10 * share,
            item_id_2 = (int)eCurrencyType.MARTIALARTS_COIN, item_count_2 = 50 + 5 * share,
        };

    /// <summary>One of five products per slot and day. A day's bouts buy two or three of the eight.</summary>
    public static IEnumerable<SpecMartialArtsShop> LeagueShop()
    {
        (eCurrencyType Item, int Count, int Price)[] wares =
        [
            (eCurrencyType.SKILL_SCROLL_ALL, 40, 30), (eCurrencyType.FOX_ORB_STONE, 30, 30), (eCurrencyType.CARD_STONE, 40, 40),
            (eCurrencyType.SMELT_STONE, 3000, 25),
            (eCurrencyType.ATTRIBUTE_STONE_FIRE, 40, 30), (eCurrencyType.ATTRIBUTE_STONE_ICE, 40, 30),
            (eCurrencyType.ATTRIBUTE_STONE_LIGHTNING, 40, 30), (eCurrencyType.MEDITATION_TRAIN_STONE, 30, 35),
            (eCurrencyType.GUARDIAN_FRAGMENT_PHOENIX, 20, 30), (eCurrencyType.GUARDIAN_FRAGMENT_ICE_DRAGON, 20, 30),
            (eCurrencyType.GUARDIAN_FRAGMENT_KIRIN, 20, 30), (eCurrencyType.COSTUME_SUMMON_TICKET, 1, 60),
            (eCurrencyType.GEM, 100, 50), (eCurrencyType.DUNGEON_TICKET_GOLD, 1, 40), (eCurrencyType.DUNGEON_TICKET_SKILL, 1, 40),
            (eCurrencyType.MEDITATION_BRUSH, 2, 20),
        ];
        for (int shelf = 1; shelf <= Shelves; shelf++)
            for (int i = 0; i < 5; i++)
            {
                // The step of 3 shares no factor with the 16 wares, so the five products of a
                // shelf differ; shelf 1 takes indexes 2, 5, 8, 11 and 14. Another number of wares
                // can bring repeats.
                var (item, count, price) = wares[(2 * shelf + 3 * i) % wares.Length];
                yield return new() { id = 10 * shelf + i + 1, group_id = shelf, item_id = (int)item, item_count = count, cost = price };
            }
    }

    /// <summary>The season's costume costs a week of bouts.</summary>
    public static IEnumerable<SpecMartialArtsShopSeason> LeagueCostumes()
    {
        var costumes = ItemTables.Costumes.Where(costume => costume.rarity == 5).ToArray();
        return from season in Enumerable.Range(1, Calendar.Seasons)
               select new SpecMartialArtsShopSeason
               {
                   // The step of 5 wraps round the list: with 12 costumes, seasons 1, 2 and 3
                   // would take indexes 5, 10 and 3. It skips some if their number is a multiple
                   // of 5, and an empty list makes the remainder throw.
                   id = season, item_id = costumes[5 * season % costumes.Length].id, item_count = 1,
                   cost = 700
               };
    }

    /// <summary>A reward for each tier that a member reaches in a week.</summary>
    public static IEnumerable<SpecGuildRaidReward> GuildRaidRewards() =>
        from tier in DungeonTables.GuildRaidTiers()
        let isTenth = tier.id % 10 == 0
        select new SpecGuildRaidReward
        {
            // DungeonTables numbers its tiers 1 to 121, so gems fall on ids 10, 20 and so on up to
            // 120, and the last tier pays coins.
            id = tier.id, reward_id = (int)(isTenth ? eCurrencyType.GEM : eCurrencyType.GUILD_COIN),
            reward_count = isTenth ? 50 : 10
        };

    public static IEnumerable<SpecBossRaidScoreByDifficulty> ScoreByDifficulty() =>
        DungeonTables.RaidDifficulties().Select(row => new SpecBossRaidScoreByDifficulty { id = row.id, score = 1000 * row.id });

    /// <summary>Damage dealt and time left are scored in tenths, bounds included.</summary>
    public static IEnumerable<SpecBossRaidScoreByHp> ScoreByHp() =>
        from tenth in Enumerable.Range(0, 10)
        select new SpecBossRaidScoreByHp
        {
            // The last band is one wider, 9000 to 10000, so that a full value still finds a row.
            id = tenth + 1, min_hp = 1000 * tenth, max_hp = tenth == 9 ? 10000 : 1000 * tenth + 999,
            reward_score = 50 * (tenth + 1)
        };

    public static IEnumerable<SpecBossRaidScoreByTime> ScoreByTime() =>
        from tenth in Enumerable.Range(0, 10)
        select new SpecBossRaidScoreByTime
        {
            // The time score runs from 0 to 441. With at most 500 for hp that makes 941, less than
            // the 1000 between two difficulties, so the sum of the three scores stays in its
            // difficulty's band of RaidCoins.
            id = tenth + 1, min_time = 1000 * tenth, max_time = tenth == 9 ? 10000 : 1000 * tenth + 999,
            reward_score = 49 * tenth
        };

    /// <summary>Three fights a day pay for four rings, whatever the difficulty, and a little more for a higher one.</summary>
    public static IEnumerable<SpecBossRaidReward> RaidCoins() =>
        from k in Enumerable.Range(0, 25)
        select new SpecBossRaidReward { id = k + 1, min_score = 1000 * k, max_score = 1000 * k + 999, reward_coin = 24 + k };

    public static IEnumerable<SpecBossRaidIntegerRanking> RaidPlaces() =>
        from place in Enumerable.Range(1, Places)
        select new SpecBossRaidIntegerRanking
        {
            id = place, rank_min = place, rank_max = place, reward_item_id_1 = (int)eCurrencyType.RAID_COIN,
            reward_item_count_1 = 500 - 20 * (place - 1),
            reward_item_id_2 = (int)eCurrencyType.GEM, reward_item_count_2 = 500 - 20 * (place - 1),
        };

    /// <summary>The other places count by the share of players, in hundredths.</summary>
    public static IEnumerable<SpecBossRaidRatioRanking> RaidShares() =>
        from tenth in Enumerable.Range(0, 10)
        select new SpecBossRaidRatioRanking
        {
            // Amounts fall from 300 to 75, so the best share gets less than the 320 of the tenth
            // place in RaidPlaces.
            id = tenth + 1, rank_min = 10 * tenth + 1, rank_max = 10 * tenth + 10, reward_item_id_1 = (int)eCurrencyType.RAID_COIN,
            reward_item_count_1 = 300 - 25 * tenth,
            reward_item_id_2 = (int)eCurrencyType.GEM, reward_item_count_2 = 300 - 25 * tenth,
        };
}
