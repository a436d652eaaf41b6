/*
 * Fills an InnerDatas with progression rows whose numbers are small enough to work out by hand in
 * a test. Fill passes the one document through the helpers, and each appends rows to lists of its
 * own; only the options land in a list that several of them share. No helper reads what another
 * has written, so their order decides nothing but the order of the option rows. The constants give
 * tests the ids and limits of these rows, though many rows compute their ids from literals, so a
 * constant and its loop have to change together.
 */
using Thornvale.GameData.Tables;

namespace Thornvale.Game.Tests.Data.Player;

/// <summary>The counterpart of <see cref="SmallGameData"/> for the progression tables.</summary>
public static class SmallProgressData
{
    public const int LastStage = 12, LastStageOfDream = 3;
    public const int Trait = 11, OtherTrait = 21, Mastery = 111;
    public const int Orb = 1, EvolveOrb = 3, OrbOfTwo = 4, Album = 10, Temple = 1, LaterTemple = 2, Meditation = 1;
    public const int Daily = 101, SecondDaily = 102, Repeated = 401, Fame = (int)eCurrencyType.COSTUME_SEND_PRESTIGE_1;

    /// <summary>
    /// Needs a document whose lists already exist, as TestData.Empty creates them. Rows are only
    /// appended, so a second call on the same document would duplicate every id.
    /// </summary>
    public static void Fill(InnerDatas data)
    {
        AddLevels(data);
        AddStages(data);
        AddTrainings(data);
        AddTrees(data);
        AddOrbs(data);
        AddAlbums(data);
        AddQuests(data);
        AddSummons(data);
        AddDispatches(data);
        AddMeditation(data);
    }

    /// <summary>Four levels for 100, 200 and 300, three grades for 100 and 300.</summary>
    static void AddLevels(InnerDatas data)
    {
        // Each row holds the cost of its own step, not a running total: 100, 200, 300, then 0
        // because no level follows the fourth.
        for (int level = 1; level <= 4; level++) data.SpecPlayerLevel.Add(new SpecPlayerLevel { id = level, exp = level == 4 ? 0 : level * 100 });

        data.SpecFoxGrade.Add(new SpecFoxGrade { id = 1, exp = 100 });
        data.SpecFoxGrade.Add(new SpecFoxGrade { id = 2, exp = 300 });
        data.SpecFoxGrade.Add(new SpecFoxGrade { id = 3 });
        // Grade 1 gives nothing but still has a row, so each grade id finds its effect row.
        data.SpecFoxGradeEffect.Add(new SpecFoxGradeEffect { id = 1, stat_effect_type = eHeroEffect.NONE });
        data.SpecFoxGradeEffect.Add(new SpecFoxGradeEffect
        {
            id = 2, stat_effect_type = eHeroEffect.ATK_POWER_RATE_UP, stat_effect_value = 500,
            bonus_effect_type_1 = eFoxGradeEffect.SUMMON_EQUIPMENT, bonus_effect_value_1 = 2, bonus_effect_type_2 = eFoxGradeEffect.PLAYER_EXP, bonus_effect_value_2 = 1000,
        });
        // PLAYER_EXP sits in the first bonus slot here but in the second for grade 2, so code that
        // looks at one fixed slot gets a wrong result for one of the grades.
        data.SpecFoxGradeEffect.Add(new SpecFoxGradeEffect
        {
            id = 3, stat_effect_type = eHeroEffect.ATK_POWER_RATE_UP, stat_effect_value = 700,
            bonus_effect_type_1 = eFoxGradeEffect.PLAYER_EXP, bonus_effect_value_1 = 1500, bonus_effect_type_2 = eFoxGradeEffect.TRAIN_COST, bonus_effect_value_2 = 10_000,
        });
    }

    /// <summary>Chapters of ten stages.</summary>
    static void AddStages(InnerDatas data)
    {
        // The integer division rounds up to the chapter: stage 10 gives 19 / 10 = 1, stage 11
        // gives 20 / 10 = 2. With twelve stages the second chapter is begun but not full.
        for (int order = 1; order <= LastStage; order++)
            data.SpecStage.Add(new SpecStage { id = order, stage_type = eStageType.NORMAL, stage_order = order, chapter_order = (order + 9) / 10 });
        for (int order = 1; order <= LastStageOfDream; order++)
            data.SpecStage.Add(new SpecStage { id = 11_000 + order, stage_type = eStageType.DUNGEON_DREAM_1, stage_order = order, chapter_order = 1 });
        // The type's number times 1000 keeps the ids of the four dungeons apart. These rows set no
        // chapter_order, so it stays 0.
        foreach (var type in new[] { eStageType.DUNGEON_SCENARIO, eStageType.DUNGEON_GOLD, eStageType.DUNGEON_TRIAL_TOWER, eStageType.DUNGEON_MARTIALARTS })
            for (int order = 1; order <= 5; order++)
                data.SpecStage.Add(new SpecStage { id = (int)type * 1000 + order, stage_type = type, stage_order = order });
    }

    /// <summary>Attack in two bands of ten levels, in the dream in one.</summary>
    static void AddTrainings(InnerDatas data)
    {
        Add(1, eGameTheme.NORMAL, eStat.atk_power, 1, 10, (100, 10, 5), eCurrencyType.GOLD);
        Add(2, eGameTheme.NORMAL, eStat.atk_power, 11, 20, (50, 20, 8), eCurrencyType.GOLD);
        Add(3, eGameTheme.NORMAL, eStat.critical_rate, 1, 5, (10, 1, 100), eCurrencyType.GOLD);
        // Same stat and levels as the first row; only the theme and the currency tell them apart,
        // so a lookup has to include the theme.
        Add(4, eGameTheme.DREAM, eStat.atk_power, 1, 10, (1, 1, 1), eCurrencyType.DREAM_GOLD);

        void Add(int id, eGameTheme theme, eStat stat, int first, int last, (int Entry, int Step, int Gain) band, eCurrencyType money) => data.SpecTrain.Add(new SpecTrain
        {
            id = id, theme = theme, stat_type = stat, level_start = first, level_end = last, stat_enchant_value = band.Gain,
            material_item_id = (int)money, material_item_base_count = band.Entry, material_item_up_count = band.Step,
        });
    }

    /// <summary>A trait of three levels for 1, 1 and 2 points and one of a single level; a mastery of the rapier of two levels for 2 points each.</summary>
    static void AddTrees(InnerDatas data)
    {
        // Ids 11 to 13, the first of which is Trait. The whole trait costs 1 + 1 + 2 = 4 points,
        // and its value rises from 100 to 300.
        for (int level = 1; level <= 3; level++)
            data.SpecTraitTree.Add(new SpecTraitTree { id = 10 + level, group_id = 1, level = level, cost_point = level == 3 ? 2 : 1, upgrade_type = eHeroEffect.BOSS_DAMAGE_UP, upgrade_value = 100 * level });
        data.SpecTraitTree.Add(new SpecTraitTree { id = OtherTrait, group_id = 2, level = 1, cost_point = 1, upgrade_type = eHeroEffect.NONE });
        // Ids 111 and 112, the first of which is Mastery.
        for (int level = 1; level <= 2; level++)
            data.SpecMasteryTree.Add(new SpecMasteryTree { id = 110 + level, weapon_type = (int)eWeaponType.RAPIER, group_id = 1, level = level, cost_point = 2, upgrade_type = eHeroEffect.RAPIER_POWER_RATE, upgrade_value = 50 * level });
    }

    /// <summary>Two tiers of two orbs with three levels and the one that ends the tier.</summary>
    static void AddOrbs(InnerDatas data)
    {
        // Ids 1 to 3 form tier 1 and 4 to 6 tier 2, since (3 + 2) / 3 = 1 and (4 + 2) / 3 = 2.
        for (int id = 1; id <= 6; id++)
        {
            // Orbs 1 and 4 raise a stat and 3 and 6 end their tier; 2 and 5 are neither, so they
            // get a hero effect and three levels.
            bool isStat = id is Orb or OrbOfTwo, isLast = id % 3 == 0;
            // The effect_type decides which enum the text in effect_key belongs to, so both must
            // switch on the same flag.
            data.SpecFoxOrb.Add(new SpecFoxOrb
            {
                id = id, tier = (id + 2) / 3, type = isLast ? 2 : 1, order = 1, max_level = isLast ? 1 : 3, base_value = 10, up_value = 5, base_cost = 100, up_cost = 50,
                effect_type = isStat ? eFoxOrbEffectType.STAT : eFoxOrbEffectType.HERO_EFFECT, effect_key = isStat ? nameof(eStat.atk_power) : nameof(eHeroEffect.BOSS_DAMAGE_UP),
            });
        }
    }

    /// <summary>Two levels, for a weapon and a pet that are one level ahead.</summary>
    static void AddAlbums(InnerDatas data)
    {
        for (int level = 1; level <= 2; level++)
        {
            // Album is the group, while the row ids are 1 and 2. Level 1 asks for 2 and level 2
            // for 3.
            data.SpecAlbum.Add(new SpecAlbum
            {
                id = level, group_id = Album, level = level, tab = (int)eAlbumCategory.EQUIPMENT, item_id_1 = SmallGameData.Rapier, item_id_2 = SmallGameData.Pet,
                condition = level + 1, effect_key = eHeroEffect.MAX_HP_RATE_UP, effect_value = 100 * level,
            });
        }
    }

    /// <summary>A chain of two daily quests, a repeated one, and a guide mission of each kind: gold, gems, gold.</summary>
    static void AddQuests(InnerDatas data)
    {
        Add(Daily, eQuestCategory.DAILY, 3, ad: (int)eCurrencyType.GOLD);
        Add(SecondDaily, eQuestCategory.DAILY, 5, previous: Daily);
        Add(Repeated, eQuestCategory.REPEATED, 10);
        // The level follows the id within the normal theme; mission 4 starts again at 1 because it
        // is the first of the dream theme.
        foreach (var (id, theme, reward) in new[] { (1, eGameTheme.NORMAL, eCurrencyType.GOLD), (2, eGameTheme.NORMAL, eCurrencyType.GEM), (3, eGameTheme.NORMAL, eCurrencyType.GOLD), (4, eGameTheme.DREAM, eCurrencyType.DREAM_GOLD) })
        {
            data.SpecGuideMission.Add(new SpecGuideMission
            {
                id = id, theme = theme, level = id == 4 ? 1 : id, type = eMissionType.KILL_MONSTER, value = 5, reward_item_id = (int)reward, reward_item_count = 50,
            });
        }

        // Without an ad argument the ad reward's id is 0, although its count is still 1.
        void Add(int id, eQuestCategory category, int target, int previous = 0, int ad = 0) => data.SpecQuest.Add(new SpecQuest
        {
            id = id, category = category, prev_id = previous, type = eMissionType.KILL_MONSTER, value = target,
            normal_reward_id = (int)eCurrencyType.GOLD, normal_reward_count = 1, ad_reward_id = ad, ad_reward_count = 1,
        });
    }

    /// <summary>10 draws to the second level, 20 more to the third and last.</summary>
    static void AddSummons(InnerDatas data)
    {
        // Runs on across the types, so ids stay unique: EQUIPMENT has 1 to 3, PET 4 to 6, and so
        // on up to 12.
        int id = 0;
        foreach (var type in new[] { eSummonType.EQUIPMENT, eSummonType.PET, eSummonType.COSTUME_NORMAL, eSummonType.DREAM_EQUIPMENT })
            for (int level = 1; level <= 3; level++)
            {
                // No dates are set here; TestData.Load then fills in a period that keeps the
                // banner open. The last level has a count of 0, as nothing follows it.
                data.SpecSummonInfo.Add(new SpecSummonInfo
                {
                    id = ++id, type = type, theme = type == eSummonType.DREAM_EQUIPMENT ? eGameTheme.DREAM : eGameTheme.NORMAL, level = level, enchant_count = level == 3 ? 0 : level * 10,
                });
            }
        // Set appends an option row and replaces none, so setting the same option again leaves two
        // rows with one key.
        data.Set(eOption.SUMMON_COSTUME_MILLAGE_MAX, 30);
        data.Set(eOption.SUMMON_COSTUME_PICKUP_MILLAGE_MAX, 40);
    }

    /// <summary>Rounds of 100 seconds bring 100 fame, 10 experience and 400 gift points; the stores hold five of them.</summary>
    static void AddDispatches(InnerDatas data)
    {
        foreach (int id in new[] { Temple, LaterTemple })
        {
            // Each maximum is five times its gain per round: 500 for 100, 50 for 10, 2000 for 400.
            // The increments of fame, 50 and 10, keep that ratio. The two temples differ only in
            // id, unlock level and the hammer condition.
            data.SpecDispatch.Add(new SpecDispatch
            {
                id = id, region = eDispatchRegionType.GRASS, exp_fame_item_id = Fame, exp_fame = 100, exp_fame_up = 10, max_exp_fame = 500, max_exp_fame_up = 50,
                exp_dispatch = 10, max_exp_dispatch = 50, gift_point = 400, max_gift_point = 2000, unlock_level = id, time_sec = 100,
                costume_condition_hard_1 = id == LaterTemple ? eDispatchCostumeCondition.WEAPON_HAMMER : eDispatchCostumeCondition.NONE,
            });
        }
        for (int level = 1; level <= 3; level++)
        {
            // Totals counted from the start, unlike the player's levels: 0, 100 and 200 here, and
            // 0, 200 and 400 fame for the temple.
            data.SpecDispatchLevel.Add(new SpecDispatchLevel { id = level, level = level, acc_exp = (level - 1) * 100 });
            data.SpecDispatchTempleLevel.Add(new SpecDispatchTempleLevel { id = level, level = level, need_fame = (level - 1) * 200 });
        }
        data.SpecDispatchExpMultByGrade.Add(new SpecDispatchExpMultByGrade { id = 1, grade = 4, mult = 1500 });
        // Sets no mult, so it stays 0 for the first break level; the second has 2000.
        data.SpecDispatchExpMultByBreak.Add(new SpecDispatchExpMultByBreak { id = 1, break_level = 1 });
        data.SpecDispatchExpMultByBreak.Add(new SpecDispatchExpMultByBreak { id = 2, break_level = 2, mult = 2000 });
        // Lower than the 2000 that a single temple can store, and reached within the third round
        // of 400.
        data.Set(eOption.DISPATCH_GIFT_POINT_MAX, 1000);
    }

    /// <summary>A level for each 10 games; a node of two levels that take an hour each; blocks of two kinds.</summary>
    static void AddMeditation(InnerDatas data)
    {
        // Experience totals are 0, 10 and 20, and the upgrade value starts at 0, so the first
        // level adds nothing.
        for (int level = 1; level <= 3; level++)
            data.SpecMeditationLevel.Add(new SpecMeditationLevel { id = level, level = level, meditation_exp = (level - 1) * 10, upgrade_type = eHeroEffect.MAX_MEDITATION_POINT_UP, upgrade_value = level - 1 });
        for (int level = 1; level <= 2; level++)
        {
            data.SpecMeditationTree.Add(new SpecMeditationTree
            {
                id = level, group_id = 1, group_icon = "UI_Tree_Calm", level = level, meditation_total_time = 3_600_000, upgrade_type = eHeroEffect.MEDITATION_REWARD_RATE_UP, upgrade_value = 50 * level,
            });
        }
        // The share belongs to the type and is repeated on each of its rows: 7000 and 3000 make
        // 10,000 when each type counts once, whereas summing the rows would give 17,000. Within
        // NORMAL the two blocks are equally likely.
        foreach (var (id, type, share) in new[] { (1001, eMeditationBlockType.NORMAL, 7000), (1002, eMeditationBlockType.NORMAL, 7000), (2001, eMeditationBlockType.MASTER, 3000) })
            data.SpecMeditationObject.Add(new SpecMeditationObject { id = id, type = type, type_probability = share, probability_in_type = 50 });
        data.Set(eOption.MEDITATION_POINT_PER_OBJECT, 100);
        data.Set(eOption.MEDITATION_COUNT_REGEN_TIME, 600_000);
    }
}
