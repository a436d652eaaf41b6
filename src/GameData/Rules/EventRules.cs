/*
 * Checks the tables for passes, scheduled events and contests against what the game code expects.
 * Check tests the pass tracks itself, then hands over to Schedule for seasons, dreams and summer
 * events, and to Contests for shops, raids and rankings. Nothing is returned: each breach goes
 * into the shared Faults, and checking goes on. DataRules.Demand runs Check and turns the
 * collected faults into one exception.
 */
using Thornvale.GameData.Tables;

namespace Thornvale.GameData.Rules;

/// <summary>Seasons, passes and contests.</summary>
static class EventRules
{
    /// <summary>
    /// The least sum of block_count that an event needs, and the highest sum of exp that the season
    /// pass levels may reach; both bounds are inclusive.
    /// </summary>
    const int BoardCells = 61, MaxPassExperience = 99999;

    public static void Check(SpecTables data, Faults faults)
    {
        foreach (var step in data.SpecPass.All)
        {
            faults.Refer(data.SpecItem, step, step.basic_reward_id);
            faults.Refer(data.SpecItem, step, step.paid_reward_id);
            // A missing item gives null, which differs from FOR_DISPLAY, so it is reported once by
            // Refer and not again here.
            faults.Unless(data.SpecItem.Get(step.basic_reward_id)?.main_type != eItemMainType.FOR_DISPLAY, step, step.basic_reward_id,
                "a costume of choice belongs to the second column");
        }
        // Grouping keeps the table's order, so levels 1, 3, 2 fail although none is missing.
        // Values must rise strictly: 10, 20, 20 fails. A track of one step has no pairs to compare
        // and passes that half.
        foreach (var track in data.SpecPass.All.GroupBy(step => (step.pass_type, step.group_id)))
            faults.Unless(track.Select(step => step.level).SequenceEqual(Enumerable.Range(1, track.Count())) && track.Zip(track.Skip(1))
                .All(pair => pair.First.value < pair.Second.value), track.First(), track.Key, "steps rise from 1 on", "level");

        Schedule(data, faults);
        Contests(data, faults);
    }

    static void Schedule(SpecTables data, Faults faults)
    {
        var events = data.SpecEventSchedule.All;
        // Events are looked up by event_id alone, so an id must be unique across all types and not
        // just within one.
        if (events.DistinctBy(entry => entry.event_id).Count() < events.Count)
            faults.Add("SpecEventSchedule.json, event_id: twice the same");
        // Only neighbours in table order are compared, so the rows of a type must also be listed
        // by date. An event that starts at the very moment the one before ends is a fault. Events
        // of different types may overlap.
        foreach (var kind in events.GroupBy(entry => entry.type))
            foreach (var (before, after) in kind.Zip(kind.Skip(1)))
                faults.Unless(before.finalEndDateTimeToUTCDateTime < after.startDateTimeToUTCDateTime, after, after.start_date,
                    "begins after the one before");

        foreach (var entry in events)
        {
            // An event_id of 0 fails before any lookup. Each type has its own info table, and
            // every type without an arm of its own is held to the summer rules: an info row, and
            // blocks that add up to at least 61, so 60 fails.
            bool known = entry.event_id != 0 && entry.type switch
            {
                eGameEventType.SEASON_PASS => data.SpecSeasonPass.Get(entry.event_id) is not null,
                eGameEventType.DREAM => data.SpecDreamInfo.Get(entry.event_id) is not null,
                _ => data.SpecSummerEventInfo.Row(static info => info.event_id, entry.event_id) is not null
                    && data.SpecSummerMiniGameReward.Rows(static block => block.event_id, entry.event_id)
                        .Sum(block => block.block_count) >= BoardCells,
            };
            faults.Unless(known, entry, entry.event_id, "a row of its own kind, and a full board");
        }
        foreach (var season in data.SpecSeasonPass.All)
        {
            faults.Unless(season.season_number >= 2, season, season.season_number, "the first is the old pass");
            // Season passes find their steps by season number, whereas dreams and summer events
            // name a pass group.
            faults.Unless(Track(data, ePassType.SEASON, season.season_number), season, season.season_number, "steps to climb");
            faults.Unless(data.SpecBox.Rows(static entry => entry.group_id, season.gift_box_group_id).Count > 0, season,
                season.gift_box_group_id, "a box with contents");
        }
        // A sum of exactly 99999 passes. Above it, the master pass would no longer cover all
        // levels.
        if (data.SpecSeasonPassLevel.All.Sum(level => level.exp) > MaxPassExperience)
            faults.Add($"SpecSeasonPassLevel.json, exp: a master pass brings {MaxPassExperience} in all");
        foreach (var dream in data.SpecDreamInfo.All)
        {
            faults.Unless(dream.season_number >= 1, dream, dream.season_number, "0 wipes the season");
            faults.Unless(Track(data, ePassType.DREAM, dream.pass_group_id), dream, dream.pass_group_id, "steps to climb");
        }
        foreach (var info in data.SpecSummerEventInfo.All)
        {
            faults.Unless(Track(data, ePassType.EVENT_SUMMER, info.pass_group_id), info, info.pass_group_id, "steps to climb");
            var wares = data.SpecSummerExchange.Rows(static ware => ware.group_id, info.exchange_group_id);
            // Exactly one ware must meet all three conditions, so a group with none and a group
            // with two both fail.
            faults.Unless(wares.Count(ware => ware.is_main_item == 1 && ware.reward_id != 0
                && data.SpecItem.Get(ware.reward_id)?.main_type == eItemMainType.COSTUME) == 1, info, info.exchange_group_id,
                "one costume on show");
        }
        foreach (var kind in data.SpecDreamTree.All.GroupBy(node => node.type))
        {
            // Levels count separately for each type: four nodes of a type need levels 1 to 4, in
            // whatever order.
            faults.Covers(Enumerable.Range(1, kind.Count()), kind.Select(node => node.level), "SpecDreamTree", $"{kind.Key}, level");
            // For types other than RELIC the filter leaves nothing. Amounts for the same relic
            // must rise in table order, since a grant replaces the level and does not add to it:
            // 1, 2, 2 fails.
            foreach (var relic in kind.Where(_ => kind.Key == eDreamTreeType.RELIC).GroupBy(node => node.reward_id))
                faults.Unless(relic.Zip(relic.Skip(1)).All(pair => pair.First.reward_amount < pair.Second.reward_amount), relic.First(),
                    relic.Key, "a grant sets the level, so it must rise", "reward_amount");
        }
        foreach (var node in data.SpecDreamTree.All) faults.Refer(data.SpecItem, node, node.reward_id);
    }

    /// <summary>
    /// Tells whether the track has at least one step; the order of its steps is checked in Check.
    /// </summary>
    static bool Track(SpecTables data, ePassType type, int group) =>
        data.SpecPass.All.Any(step => step.pass_type == type && step.group_id == group);

    static void Contests(SpecTables data, Faults faults)
    {
        faults.Covers(Enumerable.Range(1, 8), data.SpecMartialArtsShop.All.Select(ware => ware.group_id), "SpecMartialArtsShop", "shelf");
        // Builds every pair of tier and place, so 3 tiers demand 30 rewards. A missing place is
        // reported with its tier.
        faults.Covers(from tier in data.SpecMartialArtsTier.All from place in Enumerable.Range(1, 10) select (tier.id, place),
            data.SpecMartialArtsSeasonReward.All.Select(reward => (reward.tier, reward.rank)), "SpecMartialArtsSeasonReward",
                "tier and place");
        var seasons = data.SpecMartialArtsShopSeason.All;
        faults.Covers(Enumerable.Range(1, seasons.Count), seasons.Select(ware => ware.id), "SpecMartialArtsShopSeason", "league");
        foreach (var ware in data.SpecMartialArtsShop.All) faults.Refer(data.SpecItem, ware, ware.item_id);
        foreach (var ware in data.SpecMartialArtsShopSeason.All) faults.Refer(data.SpecItem, ware, ware.item_id);
        foreach (var ware in data.SpecGuildShop.All) faults.Refer(data.SpecItem, ware, ware.reward_item_id);
        foreach (var ware in data.SpecBossRaidShop.All) faults.Refer(data.SpecItem, ware, ware.reward_item_id);
        foreach (var reward in data.SpecGuildRaidReward.All)
        {
            faults.Refer(data.SpecItem, reward, reward.reward_id);
            // The reward's own id doubles as the key of a guild raid row, so renumbering one table
            // means renumbering the other.
            faults.Refer(data.SpecDungeonGuildRaid, reward, reward.id);
        }
        faults.Covers([1, 2, 3], data.SepcGuildEmblem.All.Select(piece => piece.group_id), "SepcGuildEmblem", "layer");
        // The boss id must equal the stage_order of its stage, not the stage's id.
        faults.Covers(data.SpecStage.All.Where(stage => stage.stage_type == eStageType.DUNGEON_GUILD_RAID)
            .Select(stage => stage.stage_order), data.SpecGuildRaidBoss.All.Select(boss => boss.id), "SpecGuildRaidBoss", "stage");

        // The highest total is the sum of the best row in each of three tables: 500, 300 and 200
        // give 1000. Max throws on an empty table; Demand has reported that table by then and
        // records that these rules could not go on.
        long best = data.SpecBossRaidScoreByDifficulty.All.Max(row => row.score)
            + data.SpecBossRaidScoreByHp.All.Max(row => row.reward_score) + data.SpecBossRaidScoreByTime.All.Max(row => row.reward_score);
        // Some band must contain the best total, with both ends included, or the best fight would
        // find no reward.
        if (!data.SpecBossRaidReward.All.Any(band => band.min_score <= best && best <= band.max_score))
            faults.Add($"SpecBossRaidReward.json, max_score: a fight may score {best}");
    }
}
