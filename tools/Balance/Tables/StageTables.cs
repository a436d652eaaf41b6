/*
 * Generates the stage rows of the game's battles, and the drop, reward, daily and offline rows
 * that pay for them. Stages() joins one sequence per content: Row fills the common fields, then
 * the content's own method adds strength, spawn and reward groups. The tables are tied together by
 * numbers alone. A stage's spawn group has to exist in SpawnTables, its drop group in Drops() and
 * its reward group in Rewards(), so a changed id or count must be changed on both sides.
 */
namespace Thornvale.Balance.Tables;

/// <summary>Every battle of the game: the main stages, all dungeons, raids and dreams, with what they drop and pay.</summary>
public static class StageTables
{
    /// <summary>
    /// Dungeon levels and floors also bound the loops of Rewards(), which keeps a reward group
    /// behind each of their rows. League rows get no reward group.
    /// </summary>
    public const int DungeonLevels = 120, Floors = 200, LeagueStages = 40;
    /// <summary>
    /// 300 stages at 12 to a chapter make 25 chapters. Keep it a multiple of 12: Drops() rounds the
    /// division down, so the stages of a partial chapter would point to a drop group that does not
    /// exist.
    /// </summary>
    const int DreamStages = 300, DreamStagesPerChapter = 12;

    /// <summary>
    /// Each chapter, and the prologue before them, needs a background in Story() and a spawn group
    /// in SpawnTables. Raising this number alone makes openings[order] run out of range.
    /// </summary>
    public const int StoryChapters = 5;
    /// <summary>
    /// Small reward groups are handed out by hand: 1 for bosses, 2 to 4 for the bosses of the three
    /// dreams, 5 for the orb boss. The other groups reuse the id of their stage.
    /// </summary>
    const int FirstBossGroup = 1;

    /// <summary>The boss whose defeat opens the fox orbs also pays for the first level of one, which their tutorial asks for.</summary>
    const int OrbStage = 50, OrbBossGroup = 5;

    /// <summary>The gem carriage's health, in enemy blows.</summary>
    const int CarriageBlows = 480;

    /// <summary>
    /// Indexed by the region counted from 0, whereas the names of backgrounds and music count it
    /// from 1.
    /// </summary>
    static readonly string[] Ambience = ["amb_forest", "amb_ocean", "amb_desert", "amb_wind", "amb_rainy", "amb_lava"];
    static readonly string[] TimesOfDay = ["BG_", "BG_Sunset_", "BG_Dusk_", "BG_Dawn_"];

    /// <summary>Main stages are numbered by their order; every other content has its own range of ten thousand ids.</summary>
    public static int Id(eStageType type, int order) => 10000 * (int)type + order;

    public static IEnumerable<SpecStage> Stages()
    {
        // The order of this list is only the order of the rows. Ids come from type and order
        // within the content, so moving an entry renumbers nothing.
        IEnumerable<SpecStage>[] contents =
        [
            MainStages(), Story(),
            Levels(eStageType.DUNGEON_GOLD, 45, "BG_Vault", "bgm_dungeon_gold", _ => SpawnTables.GoldGroup, (_, _) => 40),
            Levels(eStageType.DUNGEON_GEM, 0, "BG_Mine", "bgm_dungeon_gem", SpawnTables.GemGroup,
                (_, stage) => (long)(CarriageBlows * EnemyAttack * Growth.Attack.Factor(stage))),
            Numbered(eStageType.DUNGEON_ORB, CollectionTables.OrbTiers, 60, "BG_Moonpool", "bgm_dungeon_orb", OrbGate,
                _ => SpawnTables.OrbGroup),
            Levels(eStageType.DUNGEON_SKILL, 40, "BG_Library", "bgm_dungeon_skill", SpawnTables.SkillGroup, easierBy: 15),
            Attributes(),
            Levels(eStageType.DUNGEON_MONSTER_CARD, 180, "BG_Arena", "bgm_dungeon_mc", SpawnTables.CardGroup),
            Tower(),
            Levels(eStageType.DUNGEON_NECKLACE, 90, "BG_Ship", "bgm_dungeon_pirate", SpawnTables.NecklaceGroup),
            Numbered(eStageType.DUNGEON_MARTIALARTS, LeagueStages, 60, "BG_Dojo", "bgm_dungeon_ma", n => 90 * n,
                _ => SpawnTables.LeagueGroup),
            Dream(eStageType.DUNGEON_DREAM_1, 1, "BG_Dream_Fire", "bgm_dream_fire"),
            Dream(eStageType.DUNGEON_DREAM_2, 2, "BG_Dream_Ice", "bgm_dream_ice"),
            Dream(eStageType.DUNGEON_DREAM_3, 3, "BG_Dream_Storm", "bgm_dream_storm"),
            Raids(eStageType.DUNGEON_GUILD_RAID, 3, "BG_Guild", SpawnTables.GuildGroup),
            [Row(eStageType.DUNGEON_BOSS_RAID, 1, 1, SpawnTables.RaidGroup, 120, "BG_Lair", "bgm_boss_raid")],
        ];
        return contents.SelectMany(stages => stages);
    }

    /// <summary>
    /// Time is stored in milliseconds, so 60 seconds become 60000. Multipliers, drops and rewards
    /// stay unset here; raids and crystals leave them that way.
    /// </summary>
    static SpecStage Row(eStageType type, int order, int chapter, int spawn, int seconds, string background, string music) => new()
    {
        id = Id(type, order), stage_type = type, stage_sub_type = eStageSubType.NORMAL, stage_order = order, chapter_order = chapter,
        spawn_group_id = spawn, time = 1000 * seconds, bg_resource = background, sound_resource = music, amb_sound_resource = "NONE",
    };

    /// <summary>
    /// Each chapter sees its region at the next time of day. No name may be part of another: backgrounds are told apart by substrings.
    /// </summary>
    static IEnumerable<SpecStage> MainStages()
    {
        for (int s = 1; s <= Curves.Stages; s++)
        {
            // The remainder brings the first region back after the last. Cast.At wraps in the same
            // way, so scenery and monsters stay in step.
            int region = Curves.Region(s) % Regions;
            bool boss = s % BossEvery == 0;
            int chapter = 1 + (s - 1) / StagesPerChapter;
            // Chapters 1 to 4 walk through the four prefixes and chapter 5 starts again with
            // "BG_", because (5 - 1) % 4 is 0.
            var row = Row(eStageType.NORMAL, s, chapter, SpawnTables.MainGroup(s), 0, TimesOfDay[(chapter - 1) % TimesOfDay.Length] + (region + 1),
                "bgm_bg" + (region + 1));
            row.stage_sub_type = boss ? eStageSubType.BOSS : eStageSubType.NORMAL;
            // Matches the groups that Drops() numbers by chapter.
            row.drop_group_id = chapter;
            // The boss test comes first, so OrbStage has an effect only while it is a multiple of
            // BossEvery.
            row.reward_group_id = !boss ? 0 : s == OrbStage ? OrbBossGroup : FirstBossGroup;
            row.hp_multiplier = Growth.Hp.Step(s);
            row.atk_multiplier = Growth.Attack.Step(s);
            row.exp = (int)Xp(s);
            row.amb_sound_resource = Ambience[region];
            yield return row;
        }
    }

    /// <summary>The main stage whose clear opens a chapter of the story.</summary>
    public static int StoryGate(int chapter) => 40 + 60 * chapter;

    /// <summary>The prologue is weaker than the first stage, so that it cannot be lost; a chapter is well below the stage that unlocks it.</summary>
    static IEnumerable<SpecStage> Story()
    {
        string[] openings = ["BG_Nightmare", "BG_1", "BG_2", "BG_Dusk_3", "BG_4", "BG_Library"];
        // The prologue is measured against stage 1. The gates 100, 160, 220, 280 and 340 give the
        // chapters stages 85, 145, 205, 265 and 325.
        int[] like = [1, .. Enumerable.Range(1, StoryChapters).Select(chapter => StoryGate(chapter) - 15)];
        // The values are changes in percent, and the first two are replaced below. If hp[1] were
        // 50, it would become 150 * 5 - 100 = 650, a factor of 7.5; after the prologue's factor of
        // 0.2 that leaves the intended 1.5. Attack does the same with 0.25 and 4.
        int[] hp = [.. Growth.Hp.Follow(like)], attack = [.. Growth.Attack.Follow(like)];
        // Factors multiply along the chapters, so the first one takes back the prologue's discount.
        (hp[0], hp[1]) = (-80, (100 + hp[1]) * 5 - 100);
        (attack[0], attack[1]) = (-75, (100 + attack[1]) * 4 - 100);
        for (int order = 0; order <= StoryChapters; order++)
        {
            var row = Row(eStageType.DUNGEON_SCENARIO, order, 1, SpawnTables.StoryGroup(order), 0, openings[order], "bgm_scenario");
            (row.hp_multiplier, row.atk_multiplier) = (hp[order], attack[order]);
            // Rewards() starts its story groups at chapter 1, so the prologue must not point to
            // one.
            row.reward_group_id = order == 0 ? 0 : row.id;
            yield return row;
        }
    }

    /// <summary>The five dungeons whose levels follow the main stages step by step.</summary>
    static IEnumerable<SpecStage> Levels(eStageType type, int seconds, string background, string music, Func<int, int> spawn,
        Func<int, int, long>? argument = null, int easierBy = 0)
    {
        // The lowered stage decides the spawn group as well as the strength, since Numbered uses
        // it for both. StagesPerDungeonLevel has to exceed easierBy, or the first level would fall
        // below stage 1.
        foreach (var row in Numbered(type, DungeonLevels, seconds, background, music, d => StagesPerDungeonLevel * d - easierBy, spawn))
        {
            row.reward_group_id = row.id;
            // The function receives the stage without the easierBy discount; a dungeon that passes
            // none stores 0.
            row.sub_arg = argument?.Invoke(row.stage_order, StagesPerDungeonLevel * row.stage_order) ?? 0;
            yield return row;
        }
    }

    /// <summary>Stages from 1 on, each as strong as the main stage that the function returns.</summary>
    static IEnumerable<SpecStage> Numbered(eStageType type, int count, int seconds, string background, string music,
        Func<int, int> likeStage, Func<int, int> spawn)
    {
        int[] like = [.. Enumerable.Range(1, count).Select(likeStage)];
        // Follow takes the whole list because neighbouring levels lie several main stages apart.
        // Its results are read by the same index as the list.
        int[] hp = [.. Growth.Hp.Follow(like)], attack = [.. Growth.Attack.Follow(like)];
        for (int i = 0; i < count; i++)
        {
            // Spawn is asked for the equivalent main stage, not for the level, so the monsters
            // change region at the pace of their strength.
            var row = Row(type, i + 1, 1 + i / StagesPerChapter, spawn(like[i]), seconds, background, music);
            (row.hp_multiplier, row.atk_multiplier) = (hp[i], attack[i]);
            yield return row;
        }
    }

    static IEnumerable<SpecStage> Tower()
    {
        foreach (var row in Numbered(eStageType.DUNGEON_TRIAL_TOWER, Floors, 60, "BG_Tower", "bgm_dungeon_tt",
            f => StagesPerFloor * f, _ => 0))
        {
            bool boss = row.stage_order % BossEvery == 0;
            row.stage_sub_type = boss ? eStageSubType.BOSS : eStageSubType.NORMAL;
            // Numbered hands its spawn function only a stage, which does not tell whether the
            // floor holds a boss. It is therefore given a dummy 0, and the group is chosen here.
            row.spawn_group_id = SpawnTables.TowerGroup(StagesPerFloor * row.stage_order, boss);
            row.reward_group_id = row.id;
            yield return row;
        }
    }

    /// <summary>The order of an attribute stage is its attribute. The crystals' strength lies in their damage tiers.</summary>
    static IEnumerable<SpecStage> Attributes()
    {
        foreach (int attribute in Enumerable.Range(1, 3))
        {
            var row = Row(eStageType.DUNGEON_ATTRIBUTE, attribute, 1, SpawnTables.AttributeGroup(attribute), 60, "BG_Crystal",
                "bgm_dungeon_attribute");
            row.amb_sound_resource = "amb_dungeon_attribute";
            yield return row;
        }
    }

    /// <summary>
    /// The order doubles as the number of the boss. SpawnTables has guild groups for 1 to 3, so a
    /// higher count needs groups there first.
    /// </summary>
    static IEnumerable<SpecStage> Raids(eStageType type, int count, string background, Func<int, int> spawn) =>
        from order in Enumerable.Range(1, count)
        select Row(type, order, 1, spawn(order), 120, background, "bgm_boss_intro");

    /// <summary>A dream opens one chapter a day.</summary>
    static IEnumerable<SpecStage> Dream(eStageType type, int world, string background, string music)
    {
        for (int s = 1; s <= DreamStages; s++)
        {
            bool boss = s % BossEvery == 0;
            // Boss stages take patterns 5, 6, 7 and then 5 again, which SpawnTables.Dreams() fills
            // with one, two and three beasts.
            int pattern = boss ? 5 + (s / BossEvery - 1) % 3 : s % BossEvery;
            var row = Row(type, s, 1 + (s - 1) / DreamStagesPerChapter, SpawnTables.DreamGroup(world, pattern), 0, background, music);
            row.stage_sub_type = boss ? eStageSubType.BOSS : eStageSubType.NORMAL;
            row.drop_group_id = DreamDrop(row.chapter_order);
            row.reward_group_id = boss ? 1 + world : 0;
            // Dreams climb the curve of the main stages, counted from their own stage 1.
            row.hp_multiplier = Growth.Hp.Step(s);
            row.atk_multiplier = Growth.Attack.Step(s);
            yield return row;
        }
    }

    /// <summary>
    /// The offset keeps dream groups, 1001 to 1025, apart from the main chapters, which use their
    /// bare number.
    /// </summary>
    static int DreamDrop(int chapter) => 1000 + chapter;

    /// <summary>Drops are shared by a chapter, whose fifth stage counts. Elixirs and smelt stones fall now and then, gold always.</summary>
    public static IEnumerable<SpecDrop> Drops()
    {
        // Shared with the local Row, so numbering runs on through both loops and restarts with
        // each enumeration.
        int id = 0;
        for (int chapter = 1; chapter <= Curves.Stages / StagesPerChapter; chapter++)
        {
            int stage = StagesPerChapter * chapter - 5;
            // Chances are out of 10000: 400 below means 4 percent and 30 means 0.3 percent.
            yield return Row(chapter, eCurrencyType.GOLD, (long)Gold(stage), 10000);
            yield return Row(chapter, eCurrencyType.SMELT_STONE, Ore(stage), 400);
            foreach (var elixir in new[] { eCurrencyType.ELIXIR_PHOENIX, eCurrencyType.ELIXIR_ICE_DRAGON, eCurrencyType.ELIXIR_KIRIN })
                yield return Row(chapter, elixir, 1, 30);
        }
        // The sixth stage of a chapter sets its price: stage 6 for chapter 1, stage 294 for
        // chapter 25.
        for (int chapter = 1; chapter <= DreamStages / DreamStagesPerChapter; chapter++)
            yield return Row(DreamDrop(chapter), eCurrencyType.DREAM_GOLD, 2 * (long)Gold(DreamStagesPerChapter * chapter - 6), 10000);

        SpecDrop Row(int group, eCurrencyType item, long count, int chance) =>
            new() { id = ++id, group_id = group, item_id = (int)item, item_count = count, probability = chance };
    }

    public static IEnumerable<SpecStageReward> Rewards()
    {
        int id = 0;
        yield return Row(FirstBossGroup, eCurrencyType.GEM, 30);
        foreach (int world in Enumerable.Range(1, 3))
        {
            yield return Row(1 + world, eCurrencyType.DREAM_SUMMON_COIN, 10);
            // Relies on the coins of the three worlds having consecutive enum values.
            yield return Row(1 + world, eCurrencyType.SOUVENIR_ENCHANT_COIN_1 + world - 1, 5);
        }
        foreach (int d in Enumerable.Range(1, DungeonLevels))
        {
            yield return Row(Id(eStageType.DUNGEON_GOLD, d), eCurrencyType.GOLD, (long)GoldRun(d));
            yield return Row(Id(eStageType.DUNGEON_GEM, d), eCurrencyType.GEM, GemRun(d));
            yield return Row(Id(eStageType.DUNGEON_SKILL, d), eCurrencyType.SKILL_SCROLL_ALL, ScrollRun(d));
            yield return Row(Id(eStageType.DUNGEON_MONSTER_CARD, d), eCurrencyType.CARD_STONE, CardRun(d));
            // The cast only fits the item id to Row's parameter; Row turns it straight back into a
            // number.
            yield return Row(Id(eStageType.DUNGEON_NECKLACE, d), (eCurrencyType)ItemTables.AnyNecklace, DungeonTables.NecklacesPerVisit);
        }
        foreach (int f in Enumerable.Range(1, Floors))
            yield return Row(Id(eStageType.DUNGEON_TRIAL_TOWER, f), eCurrencyType.FOX_ORB_STONE, Floor(f));
        foreach (int chapter in Enumerable.Range(1, StoryChapters))
        {
            // The group equals the id of the chapter's stage row. The chapter pays two runs of the
            // dungeon level that belongs to its gate, rounded down.
            int group = Id(eStageType.DUNGEON_SCENARIO, chapter), level = StoryGate(chapter) / StagesPerDungeonLevel;
            yield return Row(group, eCurrencyType.GOLD, 2 * (long)GoldRun(level));
            yield return Row(group, eCurrencyType.SKILL_SCROLL_ALL, 2 * ScrollRun(level));
        }
        // A stage has a single reward group, so this one replaces FirstBossGroup and has to repeat
        // its gems.
        yield return Row(OrbBossGroup, eCurrencyType.GEM, 30);
        yield return Row(OrbBossGroup, eCurrencyType.FOX_ORB_STONE, 10);

        SpecStageReward Row(int group, eCurrencyType item, long count) =>
            new() { id = ++id, group_id = group, item_id = (int)item, item_count = count };
    }

    /// <summary>What the best stage of the day before pays, in bands of ten.</summary>
    public static IEnumerable<SpecStageDailyReward> DailyRewards() =>
        from band in Enumerable.Range(1, Curves.Stages / 10)
        select new SpecStageDailyReward { id = band, stage = 10 * band, item_id = (int)eCurrencyType.GEM, item_count = 100 + band };

    /// <summary>A quarter of the speed of play. The game doubles the amounts, as it does for kills.</summary>
    public static IEnumerable<SpecOfflineReward> OfflineRewards()
    {
        for (int s = 1; s <= Curves.Stages; s++)
            yield return new()
            {
                id = s, level = s, exp = (int)(24 * Xp(s)), item1_id = (int)eCurrencyType.GOLD, item1_count_per_min = (int)(24 * Gold(s)),
                item2_id = (int)eCurrencyType.SMELT_STONE, item2_count_per_min = Ore(s),
            };
        // The offset keeps these ids clear of the main stages as long as there are no more than
        // 10000 of those. The 48 doubles the 24 above, just as Drops() doubles dream gold.
        for (int s = 1; s <= DreamStages; s++)
            yield return new()
            {
                id = 10000 + s, theme = eGameTheme.DREAM, level = s, item1_id = (int)eCurrencyType.DREAM_GOLD,
                item1_count_per_min = (int)(48 * Gold(s))
            };
    }
}
