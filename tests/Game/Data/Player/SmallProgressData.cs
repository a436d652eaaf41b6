/*
 * Fills the game data with a few rows for levels, fox grades, stages, trainings and skill trees.
 * Fill is the entry point and calls one helper per area; the helpers add rows and remove nothing.
 * Tests compare against numbers worked out from these rows, and use the constants to name stages
 * and rows.
 */
using Thornvale.GameData.Tables;

namespace Thornvale.Game.Tests.Data.Player;

/// <summary>The same as <see cref="SmallGameData"/> for what the player progresses in.</summary>
static class SmallProgressData
{
    /// <summary>
    /// Both are also the loop bounds in AddStages, so changing one changes the number of rows.
    /// Tests that overshoot the last stage take more steps than this.
    /// </summary>
    public const int LastStage = 12, LastStageOfDream = 3;
    /// <summary>
    /// Ids of the first level of each tree, which must agree with the ids built in AddTrees: 10 + 1
    /// = 11 and 110 + 1 = 111.
    /// </summary>
    public const int Trait = 11, OtherTrait = 21, Mastery = 111;

    public static void Fill(InnerDatas data)
    {
        AddLevels(data);
        AddStages(data);
        AddTrainings(data);
        AddTrees(data);
    }

    /// <summary>Four levels for 100, 200 and 300, three grades for 100 and 300.</summary>
    static void AddLevels(InnerDatas data)
    {
        // The last level has an exp of 0, as nothing follows it.
        for (int level = 1; level <= 4; level++) data.SpecPlayerLevel.Add(new SpecPlayerLevel { id = level, exp = level == 4 ? 0 : level * 100 });

        // 100 and 300 add up, so 400 experience lead from the first grade to the third.
        data.SpecFoxGrade.Add(new SpecFoxGrade { id = 1, exp = 100 });
        data.SpecFoxGrade.Add(new SpecFoxGrade { id = 2, exp = 300 });
        data.SpecFoxGrade.Add(new SpecFoxGrade { id = 3 });
        data.SpecFoxGradeEffect.Add(new SpecFoxGradeEffect { id = 1, stat_effect_type = eHeroEffect.NONE });
        data.SpecFoxGradeEffect.Add(new SpecFoxGradeEffect
        {
            id = 2, stat_effect_type = eHeroEffect.ATK_POWER_RATE_UP, stat_effect_value = 500,
            bonus_effect_type_1 = eFoxGradeEffect.SUMMON_EQUIPMENT, bonus_effect_value_1 = 2, bonus_effect_type_2 = eFoxGradeEffect.PLAYER_EXP, bonus_effect_value_2 = 1000,
        });
        // The TRAIN_COST value of 10_000 takes a tenth off training prices, turning 100 into 90.
        data.SpecFoxGradeEffect.Add(new SpecFoxGradeEffect
        {
            id = 3, stat_effect_type = eHeroEffect.ATK_POWER_RATE_UP, stat_effect_value = 700,
            bonus_effect_type_1 = eFoxGradeEffect.PLAYER_EXP, bonus_effect_value_1 = 1500, bonus_effect_type_2 = eFoxGradeEffect.TRAIN_COST, bonus_effect_value_2 = 10_000,
        });
    }

    /// <summary>Chapters of ten stages.</summary>
    static void AddStages(InnerDatas data)
    {
        // The division drops the remainder: stages 1 to 10 give chapter 1, while 11 and 12 give
        // (11 + 9) / 10 = 2.
        for (int order = 1; order <= LastStage; order++)
            data.SpecStage.Add(new SpecStage { id = order, stage_type = eStageType.NORMAL, stage_order = order, chapter_order = (order + 9) / 10 });
        // The offset keeps these ids apart from those of the normal stages, which are equal to
        // their order.
        for (int order = 1; order <= LastStageOfDream; order++)
            data.SpecStage.Add(new SpecStage { id = 11_000 + order, stage_type = eStageType.DUNGEON_DREAM_1, stage_order = order, chapter_order = 1 });
    }

    /// <summary>Attack in two bands of ten levels, in the dream in one.</summary>
    static void AddTrainings(InnerDatas data)
    {
        // The bands of a stat must join without a gap, 10 to 11 here. The three numbers are the
        // entry price, the price added per level and the stat gained per level. The step is
        // multiplied by the whole level, not by the level within the band.
        Add(1, eGameTheme.NORMAL, eStat.atk_power, 1, 10, (100, 10, 5), eCurrencyType.GOLD);
        Add(2, eGameTheme.NORMAL, eStat.atk_power, 11, 20, (50, 20, 8), eCurrencyType.GOLD);
        Add(3, eGameTheme.NORMAL, eStat.critical_rate, 1, 5, (10, 1, 100), eCurrencyType.GOLD);
        Add(4, eGameTheme.DREAM, eStat.atk_power, 1, 10, (1, 1, 1), eCurrencyType.DREAM_GOLD);

        // The currency's enum value doubles as the id of the material.
        void Add(int id, eGameTheme theme, eStat stat, int first, int last, (int Entry, int Step, int Gain) band, eCurrencyType money) => data.SpecTrain.Add(new SpecTrain
        {
            id = id, theme = theme, stat_type = stat, level_start = first, level_end = last, stat_enchant_value = band.Gain,
            material_item_id = (int)money, material_item_base_count = band.Entry, material_item_up_count = band.Step,
        });
    }

    /// <summary>A trait of three levels for 1, 1 and 2 points and one of a single level; a mastery of the rapier of two levels for 2 points each.</summary>
    static void AddTrees(InnerDatas data)
    {
        // The ids 11 to 13 share group 1, and the whole trait costs 1 + 1 + 2 = 4 points for a
        // value of 300 at the top.
        for (int level = 1; level <= 3; level++)
            data.SpecTraitTree.Add(new SpecTraitTree { id = 10 + level, group_id = 1, level = level, cost_point = level == 3 ? 2 : 1, upgrade_type = eHeroEffect.BOSS_DAMAGE_UP, upgrade_value = 100 * level });
        data.SpecTraitTree.Add(new SpecTraitTree { id = OtherTrait, group_id = 2, level = 1, cost_point = 1, upgrade_type = eHeroEffect.NONE });
        // The ids are 111 and 112, with values of 50 and 100.
        for (int level = 1; level <= 2; level++)
            data.SpecMasteryTree.Add(new SpecMasteryTree { id = 110 + level, weapon_type = (int)eWeaponType.RAPIER, group_id = 1, level = level, cost_point = 2, upgrade_type = eHeroEffect.RAPIER_POWER_RATE, upgrade_value = 50 * level });
    }
}
