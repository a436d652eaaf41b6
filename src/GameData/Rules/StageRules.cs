/*
 * Tests that each stage can be fought and finished, and that the tables beside it match. Check
 * first looks at the numbering of stages, then gathers the waves of each stage from SpecSpawn and
 * gives them to Waves, which judges bosses and the layout a stage type needs. Ends follows with
 * time, drops and rewards. Absence compares offline rewards with the stages they belong to, and
 * Dungeons does the same for the tables of single dungeon types, with Tiers for those graded by
 * damage.
 */
using Thornvale.GameData.Tables;

namespace Thornvale.GameData.Rules;

/// <summary>Battles: their waves, monsters, rewards and limits.</summary>
static class StageRules
{
    const int PanMonster = 3011, MaxDreamBosses = 4;

    /// <summary>
    /// Stage types whose stage_order starts at 0; all others start at 1.
    /// </summary>
    static readonly eStageType[] fromZero = [eStageType.DUNGEON_SCENARIO];

    public static void Check(SpecTables data, Faults faults)
    {
        faults.Covers(Enum.GetValues<eStageType>().Except([eStageType.NONE]), data.SpecStage.All.Select(stage => stage.stage_type),
            "SpecStage", "stage type");
        foreach (var stages in data.SpecStage.All.GroupBy(stage => stage.stage_type))
        {
            int first = fromZero.Contains(stages.Key) ? 0 : 1;
            // As many orders are wanted as there are stages, so a gap or a duplicate leaves one
            // uncovered. Three scenario stages need 0, 1, 2 and three of another type 1, 2, 3.
            faults.Covers(Enumerable.Range(first, stages.Count()), stages.Select(stage => stage.stage_order), "SpecStage",
                $"{stages.Key}, order");
        }
        foreach (var stage in data.SpecStage.All)
        {
            // Several spawn rows can share a wave_step and form one wave. Sorting by step makes
            // waves[0] the first wave, which Waves relies on.
            var waves = data.SpecSpawn.Rows(static spawn => spawn.group_id, stage.spawn_group_id).GroupBy(spawn => spawn.wave_step)
                .OrderBy(wave => wave.Key).ToArray();
            faults.Unless(waves.Length > 0 && waves.Select(wave => wave.Key).SequenceEqual(Enumerable.Range(1, waves.Length)), stage,
                stage.spawn_group_id, "waves from 1 on");
            // Waves reads waves[0], so a stage without spawns, reported just above, is kept away
            // from it.
            if (waves.Length > 0) Waves(stage, waves, faults);
            Ends(data, stage, faults);
        }
        foreach (var spawn in data.SpecSpawn.All)
        {
            faults.Refer(data.SpecMonster, spawn, spawn.monster_id);
            faults.Unless(spawn.monster_count > 0, spawn, spawn.monster_count, "nobody comes");
        }
        Absence(data, faults);
        foreach (var drop in data.SpecDrop.All) faults.Refer(data.SpecItem, drop, drop.item_id);
        foreach (var reward in data.SpecStageReward.All) faults.Refer(data.SpecItem, reward, reward.item_id);
        foreach (var reward in data.SpecStageDailyReward.All) faults.Refer(data.SpecItem, reward, reward.item_id);

        string[] backgrounds = [.. data.SpecStage.All.Select(stage => stage.bg_resource!).Distinct()];
        // Each distinct name is searched for inside the others: bg_1 is part of bg_10, so
        // unloading the first would catch the second as well.
        foreach (string inner in backgrounds.Where(inner =>
            backgrounds.Any(outer => outer != inner && outer.Contains(inner, StringComparison.Ordinal))))
            faults.Add($"SpecStage.json, bg_resource: {inner} is part of another name, and backgrounds are unloaded by parts of names");

        Dungeons(data, faults);
    }

    static void Absence(SpecTables data, Faults faults)
    {
        var stages = data.SpecStage.All.Where(stage => stage.stage_type == eStageType.NORMAL || IsDream(stage));
        // The three dream dungeons share the theme DREAM, so stages of the same order in them are
        // served by a single row.
        faults.Covers(stages.Select(stage => (IsDream(stage) ? eGameTheme.DREAM : eGameTheme.NORMAL, stage.stage_order)),
            data.SpecOfflineReward.All.Select(row => (row.theme, row.level)), "SpecOfflineReward", "theme and stage");
        foreach (var row in data.SpecOfflineReward.All)
        {
            faults.Refer(data.SpecItem, row, row.item1_id);
            // The second item may be missing only while its count per minute is 0.
            faults.Refer(data.SpecItem, row, row.item2_id, optional: row.item2_count_per_min == 0);
        }
    }

    static bool IsDream(SpecStage stage) =>
        stage.stage_type is eStageType.DUNGEON_DREAM_1 or eStageType.DUNGEON_DREAM_2 or eStageType.DUNGEON_DREAM_3;

    static void Waves(SpecStage stage, IGrouping<int, SpecSpawn>[] waves, Faults faults)
    {
        foreach (var wave in waves.Where(wave => wave.Any(spawn => spawn.IsBoss)))
        {
            // Adds up monster_count, not rows, so one boss row with a count of 2 is two bosses.
            // That is allowed in dream dungeons, up to four, and reported elsewhere.
            int bosses = wave.Sum(spawn => spawn.monster_count);
            faults.Unless(wave.All(spawn => spawn.IsBoss) && bosses <= (IsDream(stage) ? MaxDreamBosses : 1), stage, stage.spawn_group_id,
                $"one boss alone in wave {wave.Key}");
        }

        bool hasBoss = waves.Any(wave => wave.Any(spawn => spawn.IsBoss));
        // Stage types without a case here have no layout of their own beyond the rule for bosses
        // above.
        switch (stage.stage_type)
        {
            case eStageType.NORMAL:
                // Works both ways: a BOSS stage without a boss is reported, and so is a boss in a
                // stage of another sub type.
                faults.Unless(hasBoss == (stage.stage_sub_type == eStageSubType.BOSS), stage, stage.stage_sub_type,
                    "tells whether a boss comes");
                faults.Unless(!waves[0].Any(spawn => spawn.IsBoss), stage, stage.spawn_group_id,
                    "without a wave before the boss a repeated stage never ends");
                break;
            case eStageType.DUNGEON_ORB:
                // The list pattern accepts exactly one wave, and its monster must be PanMonster.
                faults.Unless(waves is [var only] && only.Single().monster_id == PanMonster, stage, stage.spawn_group_id,
                    "only the imp ends this fight");
                break;
            case eStageType.DUNGEON_NECKLACE:
                faults.Unless(waves.Length == 3, stage, stage.spawn_group_id, "three decks");
                break;
            case eStageType.DUNGEON_SCENARIO:
                // The largest number of monsters for each wave, by stage_order. A limit of 1 also
                // marks the wave of the boss: order 5 with 6, 1 wants up to six ordinary monsters,
                // then one boss.
                int[] most = stage.stage_order switch
                {
                    0 => [12, 24, 1, 6, 1],
                    1 => [6, 6, 1],
                    5 => [6, 1],
                    _ => [6],
                };
                // The lengths are compared first because Zip stops at the shorter list and would
                // pass over extra waves. Fewer monsters than the limit are fine, but a boss must
                // appear exactly where the limit is 1.
                bool fits = waves.Length == most.Length
                    && waves.Zip(most).All(pair => pair.First.Sum(spawn => spawn.monster_count) <= pair.Second
                    && pair.First.Any(spawn => spawn.IsBoss) == (pair.Second == 1));
                faults.Unless(fits, stage, stage.spawn_group_id, $"the script has places for waves of {string.Join(", ", most)}");
                break;
        }
    }

    static void Ends(SpecTables data, SpecStage stage, Faults faults)
    {
        // Main stages, scenarios, the gem dungeon and the dream dungeons may have a time of 0;
        // other types need a limit above 0.
        bool isTimed = stage.stage_type is not (eStageType.NORMAL or eStageType.DUNGEON_SCENARIO or eStageType.DUNGEON_GEM)
            && !IsDream(stage);
        faults.Unless(!isTimed || stage.time > 0, stage, stage.time, "a dungeon ends");
        faults.Unless(stage.stage_type is not (eStageType.DUNGEON_GOLD or eStageType.DUNGEON_GEM) || stage.sub_arg > 0, stage,
            stage.sub_arg, "sloths to rob, a carriage to guard");
        // A drop_group_id of 0 means no drops, and any other must have rows. The same holds for
        // reward_group_id below.
        faults.Unless(stage.drop_group_id == 0 || data.SpecDrop.Rows(static drop => drop.group_id, stage.drop_group_id).Count > 0, stage,
            stage.drop_group_id, "names no drops");
        var rewards = data.SpecStageReward.Rows(static reward => reward.group_id, stage.reward_group_id);
        faults.Unless(stage.reward_group_id == 0 || rewards.Count > 0, stage, stage.reward_group_id, "names no rewards");
        // Types for which OnlyReward gives null skip this. For the rest the group must hold
        // exactly one row with the named currency, so two rows of the right item are reported too.
        if (OnlyReward(stage.stage_type) is { } only)
            faults.Unless(rewards is [var row] && row.item_id == (int)only, stage, stage.reward_group_id, $"one row, of {only}");
    }

    /// <summary>These dungeons show and pay a single reward, in this currency.</summary>
    static eCurrencyType? OnlyReward(eStageType dungeon) => dungeon switch
    {
        eStageType.DUNGEON_GOLD => eCurrencyType.GOLD,
        eStageType.DUNGEON_GEM => eCurrencyType.GEM,
        eStageType.DUNGEON_SKILL => eCurrencyType.SKILL_SCROLL_ALL,
        eStageType.DUNGEON_MONSTER_CARD => eCurrencyType.CARD_STONE,
        _ => null,
    };

    static void Dungeons(SpecTables data, Faults faults)
    {
        faults.Covers([eDungeonType.GOLD, eDungeonType.GEM, eDungeonType.SKILL, eDungeonType.ATTRIBUTE, eDungeonType.MONSTER_CARD,
            eDungeonType.NECKLACE, eDungeonType.MARTIALARTS, eDungeonType.BOSSRAID],
            data.SpecDungeonCondition.All.Select(row => row.dungeon_type), "SpecDungeonCondition", "dungeon");
        foreach (var condition in data.SpecDungeonCondition.All) faults.Refer(data.SpecItem, condition, condition.ticket_item_id);
        foreach (var condition in data.SpecStageEnterCondition.All) faults.Refer(data.SpecStage, condition, condition.stage_id);

        Tiers(data.SpecDungeonAttribute.All, faults);
        Tiers(data.SpecDungeonGuildRaid.All, faults);
        // The tower's penalties and the martial arts rows are matched by stage id, the necklace
        // rewards by stage_order, so renumbering stage ids touches the first and the last.
        faults.Covers(Of(eStageType.DUNGEON_TRIAL_TOWER).Select(stage => stage.id), data.SpecTrialTowerPenalty.All.Select(row => row.id),
            "SpecTrialTowerPenalty", "floor");
        faults.Covers(Of(eStageType.DUNGEON_NECKLACE).Select(stage => stage.stage_order),
            data.SpecNecklaceReward.All.Select(row => row.level), "SpecNecklaceReward", "level");
        faults.Covers(Of(eStageType.DUNGEON_MARTIALARTS).Select(stage => stage.id),
            data.SpecMartialArtsStage.All.Select(row => row.stage_id), "SpecMartialArtsStage", "stage");
        // Each difficulty needs both phases: id 4 wants (4, 1) and (4, 2).
        faults.Covers(data.SpecBossRaidDifficulty.All.SelectMany(row => new[] { (row.id, 1), (row.id, 2) }),
            data.SpecDungeonBossRaid.All.Select(row => (row.difficulty, row.phase)), "SpecDungeonBossRaid", "difficulty and phase");

        IEnumerable<SpecStage> Of(eStageType type) => data.SpecStage.All.Where(stage => stage.stage_type == type);
    }

    static void Tiers(IReadOnlyList<SpecDamageTier> tiers, Faults faults)
    {
        // Damage from 0 upward must fall into some tier, so the first begins at 0. The comparison
        // uses TotalDamage, while the report shows the stored total_damage.
        faults.Unless(tiers[0].TotalDamage == 0, tiers[0], tiers[0].total_damage, "the first tier begins at nothing");
        // The rows must already be in ascending order, as each is compared with the one before.
        // Equal totals are reported, since a tier between them would be empty.
        for (int i = 1; i < tiers.Count; i++)
            faults.Unless(tiers[i].id == tiers[i - 1].id + 1 && tiers[i].TotalDamage > tiers[i - 1].TotalDamage, tiers[i],
                tiers[i].total_damage, "above the tier before, with the next id");
    }
}
