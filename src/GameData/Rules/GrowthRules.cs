/*
 * Checks options, level tables, growth trees, collections and missions against what the game code
 * expects. Check runs one method per topic, and each writes its breaches to the shared Faults and
 * goes on. InOrder and Tree hold the rules that several tables share, and take functions that read
 * the needed columns from each row type. Some steps throw on an empty table; DataRules.Demand
 * catches this once a fault is on record, so the empty table must be reported before Check runs.
 */
using Thornvale.GameData.Tables;

namespace Thornvale.GameData.Rules;

/// <summary>Rules for growth, missions and options.</summary>
static class GrowthRules
{
    /// <summary>
    /// The activation type of quotes that need no condition.
    /// </summary>
    const eMeditationQuoteActivateType Always = eMeditationQuoteActivateType.NONE;

    /// <summary>Options that the code divides by, or whose 0 would stop the game.</summary>
    static readonly eOption[] aboveZero =
    [
        eOption.ENEMY_DEFAULT_MOVE_SPEED, eOption.HERO_DEFAULT_MOVE_SPEED, eOption.MAX_GUARDIAN_GUAGE_POINT,
        eOption.GUARIAN_GUAGE_REGEN_TIME, eOption.SWITCH_COOLTIME, eOption.MEDITATION_COUNT_REGEN_TIME,
        eOption.DISPATCH_GIFT_POINT_MAX, eOption.SEASON_PASS_GIFT_POINT, eOption.CLOVER_BUFF_INIT_TIME,
        eOption.DUNGEON_ATTRIBUTE_BREAK_AMOUNT, eOption.DUNGEON_BOSS_RAID_BREAK_AMOUNT, eOption.MAX_GUILD_SEARCH_COUNT,
        eOption.DUNGEON_ATTRIBUTE_BREAK_TIMESCALE,
    ];

    public static void Check(SpecTables data, Faults faults)
    {
        Options(data, faults);
        Levels(data, faults);
        Trees(data, faults);
        Collections(data, faults);
        Tasks(data, faults);
    }

    static void Options(SpecTables data, Faults faults)
    {
        // Keys are compared with the enum names as text, so a key in another case counts as
        // missing.
        faults.Covers(Enum.GetNames<eOption>(), data.SpecContentsOption.All.Select(option => option.key), "SpecContentsOption", "option");
        // A missing option reads as 0, so the limits below can be tested without a null check.
        int Value(eOption option) => data.SpecContentsOption.Get(option.ToString())?.value ?? 0;
        // Works together with the limits below: CLOVER_BUFF_INIT_TIME must be above 0 here and
        // below 3600 there, which leaves 1 to 3599.
        foreach (var option in aboveZero.Where(option => Value(option) <= 0))
            faults.Add($"SpecContentsOption.json, {option}: 0 (must be above)");
        (eOption Option, bool Good, string Rule)[] limits =
        [
            (eOption.AD_COUNT_FREE_ADS_GEM, Value(eOption.AD_COUNT_FREE_ADS_GEM) == 2, "a state, not a count"),
            (eOption.MAX_GUILD_MEMBER_COUNT, Value(eOption.MAX_GUILD_MEMBER_COUNT) == 30, "a screen says 30"),
            (eOption.RELIC_MAX_LEVEL, Value(eOption.RELIC_MAX_LEVEL) > 1, "relics grow"),
            (eOption.CLOVER_BUFF_INIT_TIME, Value(eOption.CLOVER_BUFF_INIT_TIME) < 3600, "shown without hours"),
            (eOption.MEDITATION_COUNT_REGEN_TIME, Value(eOption.MEDITATION_COUNT_REGEN_TIME) >= 1000, "a second or more"),
            (eOption.DUNGEON_AUTO_EXIT_TIME, Value(eOption.DUNGEON_AUTO_EXIT_TIME) >= 200, "hundredths: the rewards need time to show"),
        ];
        foreach (var (option, _, rule) in limits.Where(limit => !limit.Good))
            faults.Add($"SpecContentsOption.json, {option}: {Value(option)} ({rule})");
    }

    static void Levels(SpecTables data, Faults faults)
    {
        // The last row is taken by position, not by highest level. Its exp of 0 says that no
        // further level follows, so a new top level needs the 0 moved to it.
        var last = data.SpecPlayerLevel.All[^1];
        faults.Unless(last.exp == 0, last, last.exp, "marks the end");
        InOrder(data.SpecPlayerLevel.All, level => level.id, faults);
        InOrder(data.SpecFoxGrade.All, grade => grade.id, faults);
        InOrder(data.SpecDispatchTempleLevel.All, temple => temple.level, faults);
        // Curve takes groups of rows; the constant key passes the whole table as a single group.
        ItemRules.Curve(data.SpecDispatchLevel.All.GroupBy(_ => 0), level => level.acc_exp, level => level.level, faults);
        ItemRules.Curve(data.SpecMeditationLevel.All.GroupBy(_ => 0), level => level.meditation_exp, level => level.level, faults);
        faults.Covers(data.SpecFoxGrade.All.Select(grade => grade.id), data.SpecFoxGradeEffect.All.Select(effect => effect.id),
            "SpecFoxGradeEffect", "grade");
        foreach (var grade in data.SpecFoxGrade.All) faults.Unless(grade.exp > 0, grade, grade.exp, "a bar divides by it");

        // Each combination of theme, sys_type and stat_type has its own run of bands, read in
        // table order.
        foreach (var bands in data.SpecTrain.All.GroupBy(band => (band.theme, band.sys_type, band.stat_type)))
        {
            // Holds the level at which the next band must start. Bands 1 to 10 and 11 to 50 pass,
            // as next goes from 1 to 11 to 51. A second band from 12 leaves a gap and one from 10
            // overlaps; both fail.
            int next = 1;
            foreach (var band in bands)
            {
                faults.Unless(band.level_start == next && band.level_end >= next, band, band.level_start,
                    "bands follow each other from 1 on");
                faults.Refer(data.SpecItem, band, band.material_item_id);
                // Moves on from the band's actual end even after a fault, so one wrong band need
                // not make all later ones fail.
                next = band.level_end + 1;
            }
        }
        foreach (var type in Enum.GetValues<eCloverBuffType>().Except([eCloverBuffType.NONE]))
        {
            // A type without rows would ask for an empty range and pass unnoticed; Math.Max makes
            // it ask for level 1 at least.
            var levels = data.SpecCloverBuff.Rows(static buff => buff.buff_type, type);
            faults.Covers(Enumerable.Range(1, Math.Max(1, levels.Count)), levels.Select(buff => buff.level), "SpecCloverBuff",
                $"{type}, level");
        }
    }

    /// <summary>The code treats the last row as the maximum.</summary>
    static void InOrder<T>(IReadOnlyList<T> rows, Func<T, int> level, Faults faults) where T : SpecRow
    {
        // The row at index i must have level i + 1, so the last row's level equals the row count.
        // The field name is passed because the argument expression is a call and would read badly
        // in the report.
        for (int i = 0; i < rows.Count; i++) faults.Unless(level(rows[i]) == i + 1, rows[i], level(rows[i]), "in order from 1 on", "level");
    }

    static void Trees(SpecTables data, Faults faults)
    {
        // The function maps a row to the columns that Tree needs, with the three links gathered
        // into one array.
        Tree(data.SpecTraitTree.All, row => (row.group_id, row.level, row.column, row.row,
            [row.next_group_id_1, row.next_group_id_2, row.next_group_id_3]), faults);
        Tree(data.SpecMeditationTree.All, row => (row.group_id, row.level, row.column, row.row,
            [row.next_group_id_1, row.next_group_id_2, row.next_group_id_3]), faults);
        faults.Covers(Enumerable.Range(1, 6), data.SpecMasteryTree.All.Select(row => row.weapon_type), "SpecMasteryTree", "weapon");
        // Each weapon is checked as a tree of its own, so two weapons may use the same column and
        // row, but a link cannot lead to another weapon's node.
        foreach (var weapon in data.SpecMasteryTree.All.GroupBy(row => row.weapon_type))
            Tree([.. weapon], row => (row.group_id, row.level, row.column, row.row,
                [row.next_group_id_1, row.next_group_id_2, row.next_group_id_3]), faults);
    }

    /// <summary>Every node has its levels in order and a place of its own, and leads to a row below.</summary>
    static void Tree<T>(IReadOnlyList<T> rows, Func<T, (int Group, int Level, int Column, int Row, int[] Next)> read, Faults faults)
        where T : SpecRow
    {
        // Keeps the first row of each node as its representative: place comes from that row, and
        // the later levels' columns are not compared with it.
        var nodes = rows.GroupBy(row => read(row).Group).ToDictionary(node => node.Key, node => read(node.First()));
        foreach (var node in rows.GroupBy(row => read(row).Group))
        {
            var first = node.First();
            var (_, _, column, line, _) = read(first);
            // Levels must be 1, 2, 3 and so on in table order; the checks of the first and last
            // row rely on it.
            faults.Unless(node.Select(row => read(row).Level).SequenceEqual(Enumerable.Range(1, node.Count())), first, node.Count(),
                "levels from 1 on", "level");
            // The node counts itself, so a count of 1 means that no other node shares its column
            // and row. Columns run from 1 to 3.
            faults.Unless(column is >= 1 and <= 3 && nodes.Values.Count(other => (other.Column, other.Row) == (column, line)) == 1, first,
                (column, line), "a place of its own", "column");
            // Links are read from the node's last level only, and 0 means no link. A child must
            // have a greater row number: from row 4 a link to row 5 passes, while one to row 4 or
            // 3 fails. This also rules out cycles.
            foreach (int next in read(node.Last()).Next.Where(next => next != 0))
                faults.Unless(nodes.TryGetValue(next, out var child) && child.Row > line, node.Last(), next, "leads to a node below",
                    "next_group_id");
        }
    }

    static void Collections(SpecTables data, Faults faults)
    {
        foreach (var relic in data.SpecRelic.All)
        {
            // A relic has no item column; its own id is the item's id. A missing item gives null
            // and fails as well.
            faults.Unless(data.SpecItem.Get(relic.id)?.main_type == eItemMainType.RELIC, relic, relic.id, "an item of the same id");
            faults.Unless(relic.group_id is >= 1 and <= 6, relic, relic.group_id, "other groups charge gems");
            // At level 1 the second effect is not yet counted, so the base must cover at least one
            // step: 50 and 50 pass, 40 and 50 fail.
            faults.Unless(relic.basic_base_value_2 >= relic.basic_up_value_2, relic, relic.basic_base_value_2,
                "the second effect counts from level 2");
        }
        foreach (var souvenir in data.SpecSouvenir.All)
        {
            faults.Unless(data.SpecItem.Get(souvenir.id)?.main_type == eItemMainType.SOUVENIR, souvenir, souvenir.id,
                "an item of the same id");
            faults.Unless(souvenir.group_id is >= 1 and <= 3, souvenir, souvenir.group_id, "other groups charge gems");
        }
        // These levels start at 0, unlike most here: a group of 11 rows needs levels 0 to 10.
        foreach (var group in data.SpecSouvenirLevel.All.GroupBy(level => level.group_id))
            faults.Covers(Enumerable.Range(0, group.Count()), group.Select(level => level.level), "SpecSouvenirLevel",
                $"group {group.Key}, level");

        // Each tier needs exactly one orb of type 2; with none the next tier would stay shut, and
        // two would be ambiguous.
        foreach (var tier in data.SpecFoxOrb.All.GroupBy(orb => orb.tier))
            faults.Unless(tier.Count(orb => orb.type == 2) == 1, tier.First(), tier.Key, "one orb opens the next tier", "type");
        foreach (var orb in data.SpecFoxOrb.All)
        {
            // Only orbs of type 1 in the first tier may go without a dungeon; for the others an id
            // of 0 is a fault.
            faults.Refer(data.SpecStage, orb, orb.dungeon_id, optional: orb is { tier: 1, type: 1 });
            // The effect type decides which enum the key is read as. IsDefined throws on null,
            // hence the replacement; the report still shows the field as nothing.
            var names = orb.effect_type == eFoxOrbEffectType.STAT ? typeof(eStat) : typeof(eHeroEffect);
            faults.Unless(Enum.IsDefined(names, orb.effect_key ?? ""), orb, orb.effect_key, $"a value of {names.Name}");
        }
        // Compares places across tiers: a type 1 orb with order 5 in tier 3 needs a type 1 orb
        // with order 5 in tier 1.
        faults.Covers(data.SpecFoxOrb.All.Where(orb => orb.type == 1).Select(orb => orb.order),
            data.SpecFoxOrb.All.Where(orb => orb is { type: 1, tier: 1 }).Select(orb => orb.order), "SpecFoxOrb", "the first tier, place");

        // An album entry may leave slots at 0; a filled slot must name an item.
        foreach (var entry in data.SpecAlbum.All)
            foreach (int item in new[] { entry.item_id_1, entry.item_id_2, entry.item_id_3, entry.item_id_4, entry.item_id_5,
                entry.item_id_6 })
                faults.Refer(data.SpecItem, entry, item, optional: true, nameof(entry.item_id_1));

        var blocks = data.SpecMeditationObject.All.GroupBy(block => block.type).ToArray();
        // Types must run from 1 to the highest one present without gaps: 1, 2 and 4 report 3 as
        // missing.
        faults.Covers(Enumerable.Range(1, (int)blocks.Max(type => type.Key)).Select(type => (eMeditationBlockType)type),
            blocks.Select(type => type.Key), "SpecMeditationObject", "type");
        // These ids are written into the game code, so the rows must keep them.
        faults.Covers([1001, 1002, 1003, 1004, 4001], data.SpecMeditationObject.All.Select(block => block.id), "SpecMeditationObject",
            "the code's own block");
        // The probability belongs to the type and is read from its first row, so further rows of
        // that type do not count. Types at 6000 and 5000 give 11000 and fail.
        if (blocks.Sum(type => type.First().type_probability) > 10000)
            faults.Add("SpecMeditationObject.json, type_probability: more than 10000 in all");
        // Only quotes without an activation condition count, as a new player has met none yet.
        foreach (int type in new[] { 1, 2, 3 })
            if (data.SpecMeditationQuote.All.Count(quote => (quote.type, quote.activation_type) == (type, Always)) < 2)
                faults.Add($"SpecMeditationQuote.json, type {type}: a new player needs two lines");
        foreach (var quote in data.SpecMeditationQuote.All)
            faults.Unless(quote.deactivate_group_id == 0, quote, quote.deactivate_group_id, "silences a group before the line is said");

        foreach (var region in data.SpecDispatch.All)
        {
            faults.Refer(data.SpecItem, region, region.exp_fame_item_id);
            faults.Unless(region.time_sec > 0, region, region.time_sec, "divided by");
        }
        // Only rarities that some costume really has need a multiplier, so a first costume of a
        // new rarity calls for a new row.
        var grades = data.SpecItem.All.Where(item => item.main_type == eItemMainType.COSTUME).Select(item => item.rarity).Distinct();
        faults.Covers(grades, data.SpecDispatchExpMultByGrade.All.Select(row => row.grade), "SpecDispatchExpMultByGrade", "grade");
        // Break 0 counts too: a maximum of 5 needs six rows, 0 to 5. Raising the option therefore
        // requires more rows here.
        faults.Covers(Enumerable.Range(0, 1 + (data.SpecContentsOption.Get(nameof(eOption.COSTUME_BREAK_MAX_LEVEL))?.value ?? 0)),
            data.SpecDispatchExpMultByBreak.All.Select(row => row.break_level), "SpecDispatchExpMultByBreak", "break");
        foreach (var level in data.SpecDispatchLevel.All)
            faults.Unless(data.SpecBox.Rows(static entry => entry.group_id, level.gift_box_group_id).Count > 0, level,
                level.gift_box_group_id, "a box with contents");
    }

    static void Tasks(SpecTables data, Faults faults)
    {
        foreach (var quest in data.SpecQuest.All)
        {
            // The normal reward is required, while 0 is allowed for the ad reward and for the
            // quest before.
            faults.Refer(data.SpecItem, quest, quest.normal_reward_id);
            faults.Refer(data.SpecItem, quest, quest.ad_reward_id, optional: true);
            faults.Refer(data.SpecQuest, quest, quest.prev_id, optional: true);
            faults.Unless(quest.value > 0, quest, quest.value, "something to do");
        }
        faults.Covers(Enum.GetValues<eQuestCategory>().Except([eQuestCategory.NONE]), data.SpecQuest.All.Select(quest => quest.category),
            "SpecQuest", "category");
        // The row ids themselves are the days, 1 to 7.
        faults.Covers(Enumerable.Range(1, 7), data.SpecAttendance.All.Select(day => day.id), "SpecAttendance", "day");
        foreach (var day in data.SpecAttendance.All) faults.Refer(data.SpecItem, day, day.reward_id);

        // Each theme has its own chain, numbered from 1 without gaps, though its rows may stand in
        // any order.
        foreach (var chain in data.SpecGuideMission.All.GroupBy(mission => mission.theme))
        {
            faults.Covers(Enumerable.Range(1, chain.Count()), chain.Select(mission => mission.level), "SpecGuideMission",
                $"{chain.Key}, mission");
            foreach (var mission in chain) faults.Refer(data.SpecItem, mission, mission.reward_item_id);
        }
        // Content without a row would not be locked at all, so each key except NONE needs one.
        faults.Covers(Enum.GetValues<eContentUnlockKey>().Except([eContentUnlockKey.NONE]),
            data.SpecContentUnlock.All.Select(row => row.key), "SpecContentUnlock", "content, which would be open from the start,");
        // Holds the length of every theme's chain; the smallest is taken below. With chains of 40
        // and 55 missions, an unlock at mission 41 fails, because players of the shorter chain
        // could never reach it.
        int[] shortest = [.. data.SpecGuideMission.All.GroupBy(mission => mission.theme).Select(chain => chain.Count())];
        foreach (var unlock in data.SpecContentUnlock.All.Where(unlock => unlock.type is eContentUnlockType.QUEST_START
            or eContentUnlockType.QUEST_CLEAR))
            faults.Unless(unlock.value <= shortest.Min(), unlock, unlock.value, "a mission in the chains of all themes");
    }
}
