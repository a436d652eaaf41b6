/*
 * Builds the schedule of three recurring events and the rows for their passes, board, exchange
 * shop and dream tree. Seasons counts from 0 and places an event in the calendar, while Numbers
 * counts the same seasons from FirstNumber and labels the rows. An event's id is its base plus
 * that number, and Schedule must arrive at the same ids as SeasonPasses, Dreams, Beaches and
 * Board. Group ids tie the shop in: a beach row names one of the groups that Exchange fills.
 */
namespace Thornvale.Balance.Tables;

/// <summary>The events that recur every four weeks: the season pass, a dream and the summer event.</summary>
public static class EventTables
{
    public const int SeasonPassSteps = 30, DreamSteps = 25, BeachSteps = 20;
    const int FirstNumber = 2;                                             // season 1 is an older kind of pass
    /// <summary>
    /// The bases lie 1000 apart, so the ids stay distinct while season numbers are below 1000.
    /// </summary>
    const int SeasonPass = 1000, Dream = 2000, Beach = 3000;               // ids of events, the season's number is added
    const int BeachDay = 14, BeachDays = 14, Exchanges = 12;

    static IEnumerable<int> Seasons => Enumerable.Range(0, Calendar.Seasons);

    /// <summary>
    /// Runs in step with Seasons: season 0 is number 2, season 1 is number 3.
    /// </summary>
    public static IEnumerable<int> Numbers => Enumerable.Range(FirstNumber, Calendar.Seasons);

    /// <summary>
    /// Season 0 gives events 1002, 2002 and 3002. The summer event passes its own start day and
    /// length, the other two the whole season.
    /// </summary>
    public static IEnumerable<SpecEventSchedule> Schedule() =>
    [
        .. Seasons.Select(season => Calendar.Event(eGameEventType.SEASON_PASS, SeasonPass + FirstNumber + season, season, 0,
            Calendar.DaysPerSeason)),
        .. Seasons.Select(season => Calendar.Event(eGameEventType.DREAM, Dream + FirstNumber + season, season, 0, Calendar.DaysPerSeason)),
        .. Seasons.Select(season => Calendar.Event(eGameEventType.SEASON_EVENT_SUMMER, Beach + FirstNumber + season, season,
            BeachDay, BeachDays)),
    ];

    public static IEnumerable<SpecSeasonPass> SeasonPasses() =>
        from number in Numbers
        select new SpecSeasonPass
        {
            id = SeasonPass + number, season_number = number, basic_product_id = eProductID.qvex_pass_season_1_basic,
            master_product_id = eProductID.qvex_pass_season_1_master, basic_master_product_id = eProductID.qvex_pass_season_1_basic_master,
            gift_box_group_id = Gifts.Season,
        };

    /// <summary>Fire, ice and storm take turns.</summary>
    public static IEnumerable<SpecDreamInfo> Dreams() =>
        from number in Numbers
        let world = 1 + number % 3
        select new SpecDreamInfo { id = Dream + number, season_number = number, theme_type = world, pass_group_id = world };

    public static IEnumerable<SpecSummerEventInfo> Beaches() =>
        from number in Numbers
        select new SpecSummerEventInfo
        {
            // Cycles through the exchange groups: number 2 gets group 3, number 11 group 12,
            // number 12 group 1. The result stays within 1 to Exchanges, the groups that Exchange
            // creates.
            id = number, event_id = Beach + number, pass_group_id = 1,
            exchange_group_id = 1 + number % Exchanges
        };

    public static IEnumerable<SpecSeasonPassLevel> SeasonPassLevels() =>
        Enumerable.Range(1, SeasonPassSteps).Select(level => new SpecSeasonPassLevel { id = level, exp = 1000 });

    public static IEnumerable<SpecDreamPassLevel> DreamPassLevels() =>
        Enumerable.Range(1, DreamSteps).Select(level => new SpecDreamPassLevel { id = level, exp = 500 });

    public static IEnumerable<SpecSummerPassLevel> BeachPassLevels() =>
        Enumerable.Range(1, BeachSteps).Select(level => new SpecSummerPassLevel { id = level, exp = 300 });

    /// <summary>A board of 61 blocks: one hides the prize, a third nothing.</summary>
    public static IEnumerable<SpecSummerMiniGameReward> Board()
    {
        (int Blocks, eCurrencyType Item, int Count)[] kinds =
        [
            (1, eCurrencyType.EVENT_CURRENCY_1, 10), (6, eCurrencyType.GEM, 5), (8, eCurrencyType.FREE_COIN, 1),
            (8, eCurrencyType.SKILL_SCROLL_ALL, 3),
            (6, eCurrencyType.CARD_STONE, 2), (8, eCurrencyType.SMELT_STONE, 50), (4, eCurrencyType.MEDITATION_BRUSH, 1), (20, 0, 0),
        ];
        return from number in Numbers
               from kind in Enumerable.Range(0, kinds.Length)
               let row = kinds[kind]
               select new SpecSummerMiniGameReward
               {
                   // The eight kinds take ids 21 to 28 for number 2; more than ten would run into
                   // the next number's ids. The kind without a prize also costs one
                   // EVENT_CURRENCY_2 and has reward 0.
                   id = 10 * number + kind + 1, event_id = Beach + number, block_count = row.Blocks,
                   consume_item_id = (int)eCurrencyType.EVENT_CURRENCY_2, consume_item_amount = 1,
                   reward_id = (int)row.Item, reward_amount = row.Count,
               };
    }

    /// <summary>Two weeks bring about 800 points: the SS costume on show and some small things, or all the small things.</summary>
    public static IEnumerable<SpecSummerExchange> Exchange()
    {
        // The array is indexed by group below, so at least 12 costumes of rarity 5 must exist or
        // the enumeration throws. Sorting by sub_rarity first puts different families next to each
        // other, not one family's costumes in a row.
        var costumes = ItemTables.Costumes.Where(costume => costume.rarity == 5).OrderBy(costume => costume.sub_rarity)
            .ThenBy(costume => costume.sub_type).ToArray();
        (eCurrencyType Item, int Count, int Price, int Limit)[] wares =
        [
            (eCurrencyType.COSTUME_SUMMON_TICKET, 1, 20, 10), (eCurrencyType.GEM, 100, 15, 10),
            (eCurrencyType.SKILL_SCROLL_ALL, 50, 10, 10), (eCurrencyType.CARD_STONE, 40, 10, 10),
            (eCurrencyType.FOX_ORB_STONE, 40, 10, 10), (eCurrencyType.SMELT_STONE, 2000, 8, 10), (eCurrencyType.FREE_COIN, 10, 8, 5),
            (eCurrencyType.MEDITATION_BOMB, 1, 8, 5),
            (eCurrencyType.ATTRIBUTE_STONE_FIRE, 40, 8, 5), (eCurrencyType.ATTRIBUTE_STONE_ICE, 40, 8, 5),
            (eCurrencyType.ATTRIBUTE_STONE_LIGHTNING, 40, 8, 5),
            (eCurrencyType.MEDITATION_TRAIN_STONE, 20, 5, 0),
        ];
        for (int group = 1; group <= Exchanges; group++)
        {
            // The main item takes the round id, such as 100, and the twelve wares follow as 101 to
            // 112.
            yield return new()
            {
                id = 100 * group, group_id = group, is_main_item = 1, limit = 1,
                consume_item_id = (int)eCurrencyType.EVENT_CURRENCY_1, consume_item_amount = 600, reward_id = costumes[group - 1].id,
                reward_amount = 1
            };
            for (int i = 0; i < wares.Length; i++)
                yield return new()
                {
                    id = 100 * group + i + 1, group_id = group, limit = wares[i].Limit,
                    consume_item_id = (int)eCurrencyType.EVENT_CURRENCY_1, consume_item_amount = wares[i].Price,
                    reward_id = (int)wares[i].Item, reward_amount = wares[i].Count,
                };
        }
    }

    /// <summary>
    /// Two chains bought with the coins that each dream draw leaves: relics that count in dreams, and costumes from S to SSS.
    /// </summary>
    public static IEnumerable<SpecDreamTree> DreamTree()
    {
        const int stepsPerRelic = 4;
        var relics = CollectionTables.Relics().Where(relic => relic.is_use_in_dream == 1).OrderBy(relic => relic.order).ToArray();
        int level = 0;
        // The step is the outer loop, so each relic gets its 25 before any gets its 50; the
        // amounts end at 100.
        for (int step = 1; step <= stepsPerRelic; step++)
            foreach (var relic in relics)
                yield return Row(eDreamTreeType.RELIC, ++level, relic.id, 25 * step);

        // The costume chain counts from 1 again: its type gives it its own block of ids, and a
        // continued count would raise its prices.
        level = 0;
        // Costumes of rarity 6 come a second time at the end of the chain, with new levels and
        // ids.
        foreach (var costume in ItemTables.Costumes.Concat(ItemTables.Costumes.Where(costume => costume.rarity == 6)))
            yield return Row(eDreamTreeType.COSTUME, ++level, costume.id, 1);

        // Every fifth level raises the price: levels 1 to 4 cost 1, levels 5 to 9 cost 2. A chain
        // can hold 100 levels before its ids reach those of the next type.
        static SpecDreamTree Row(eDreamTreeType type, int level, int reward, int amount) => new()
        {
            id = 100 * (int)type + level, type = type, name_key = $"DreamTree_Name_{type}", level = level, point_cost = 1 + level / 5,
            reward_id = reward, reward_amount = amount,
        };
    }
}
