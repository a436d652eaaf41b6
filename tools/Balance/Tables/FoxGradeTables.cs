/*
 * Derives the rank table and its effects from one list, Extras, which has one entry per grade. Its
 * length sets the number of rows in both Grades and Effects, so an added entry adds a grade to
 * each. Class sorts the grades into groups of five, which decide the name and the level of the
 * group.
 */
namespace Thornvale.Balance.Tables;

/// <summary>The player's rank: six classes of five grades.</summary>
public static class FoxGradeTables
{
    /// <summary>
    /// Extras should hold a multiple of this, as its 30 entries do, or the last class has no top
    /// grade and no tickets.
    /// </summary>
    const int GradesPerClass = 5;

    /// <summary>The daily allowances that each grade adds.</summary>
    static readonly (eFoxGradeEffect Effect, int Value)[] Extras =
    [
        (eFoxGradeEffect.PLAYER_EXP, 500), (eFoxGradeEffect.FREE_AD_GIFT_FREE_COIN, 1), (eFoxGradeEffect.OFFLINE_REWARD, 500),
        (eFoxGradeEffect.SUMMON_EQUIPMENT, 1), (eFoxGradeEffect.DUNGEON_ENTER_GOLD, 1),
        (eFoxGradeEffect.PLAYER_EXP, 500), (eFoxGradeEffect.DAILY_QUEST_REWARD_BONUS, 500), (eFoxGradeEffect.PRESET_SLOT, 1),
        (eFoxGradeEffect.SUMMON_PET, 1), (eFoxGradeEffect.DUNGEON_ENTER_GEM, 1),
        (eFoxGradeEffect.PLAYER_EXP, 500), (eFoxGradeEffect.OFFLINE_REWARD, 500), (eFoxGradeEffect.CARD_DECOMPOSE_BONUS, 1000),
        (eFoxGradeEffect.BOSS_LIMIT_TIME, 1), (eFoxGradeEffect.DUNGEON_ENTER_SKILL, 1),
        (eFoxGradeEffect.PLAYER_EXP, 500), (eFoxGradeEffect.DAILY_QUEST_REWARD_BONUS, 500), (eFoxGradeEffect.PRESET_SLOT, 1),
        (eFoxGradeEffect.SUMMON_EQUIPMENT, 1), (eFoxGradeEffect.DUNGEON_ENTER_MONSTER_CARD, 1),
        (eFoxGradeEffect.PLAYER_EXP, 500), (eFoxGradeEffect.OFFLINE_REWARD, 500), (eFoxGradeEffect.CARD_DECOMPOSE_BONUS, 1000),
        (eFoxGradeEffect.BOSS_LIMIT_TIME, 1), (eFoxGradeEffect.DUNGEON_ENTER_NECKLACE, 1),
        (eFoxGradeEffect.PLAYER_EXP, 500), (eFoxGradeEffect.DAILY_QUEST_REWARD_BONUS, 1000), (eFoxGradeEffect.PRESET_SLOT, 1),
        (eFoxGradeEffect.SUMMON_PET, 1), (eFoxGradeEffect.BOSS_LIMIT_TIME, 2),
    ];

    /// <summary>The server pays the rewards, so they are currencies that it keeps.</summary>
    public static IEnumerable<SpecFoxGrade> Grades() =>
        from grade in Enumerable.Range(1, Extras.Length)
        let isTop = grade % GradesPerClass == 0
        select new SpecFoxGrade
        {
            // The grades of a class share a name key. Grade 5 pays 200 gems, 20 coins and 3
            // tickets; grade 6 pays 220 gems, 20 coins and no third reward.
            id = grade, name_key = "FoxGrade_Name_" + Class(grade), group_level = Class(grade), exp = GradeXp(grade),
            reward_id_1 = (int)eCurrencyType.GEM, reward_count_1 = 100 + 20 * grade, reward_id_2 = (int)eCurrencyType.FREE_COIN,
            reward_count_2 = 20,
            reward_id_3 = isTop ? (int)eCurrencyType.COSTUME_SUMMON_TICKET : 0, reward_count_3 = isTop ? 3 : 0,
        };

    public static IEnumerable<SpecFoxGradeEffect> Effects() =>
        from grade in Enumerable.Range(1, Extras.Length)
        select new SpecFoxGradeEffect
        {
            // Grades start at 1 and the list at 0, so grade 1 reads the first entry and grade 30
            // the last.
            id = grade, stat_effect_type = eHeroEffect.ATK_POWER_RATE_UP, stat_effect_value = 400,
            bonus_effect_type_1 = Extras[grade - 1].Effect, bonus_effect_value_1 = Extras[grade - 1].Value,
        };

    /// <summary>
    /// Taking 1 off before the division keeps grade 5 in class 1; grade 6 opens class 2.
    /// </summary>
    static int Class(int grade) => 1 + (grade - 1) / GradesPerClass;
}
