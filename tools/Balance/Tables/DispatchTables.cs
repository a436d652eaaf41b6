/*
 * Generates the level and multiplier rows of dispatch by formula, with break rows that reach as
 * far as the costume levels of CostumeTables.
 */
namespace Thornvale.Balance.Tables;

/// <summary>Dispatch regions and levels.</summary>
public static class DispatchTables
{
    const int MaxLevel = 30, LevelsPerGift = 5;

    public static IEnumerable<SpecDispatchLevel> Levels() =>
        from level in Enumerable.Range(1, MaxLevel)
        select new SpecDispatchLevel
        {
            // The squares start at 0, and the gap to the next level grows by 200: 100, 300, 500.
            // Levels 1 to 5 share the first gift group, 26 to 30 the sixth.
            id = level, level = level, acc_exp = 100 * (level - 1) * (level - 1),
            gift_box_group_id = Gifts.Dispatch + (level - 1) / LevelsPerGift, gift_box_count = 1,
        };

    public static IEnumerable<SpecDispatchTempleLevel> TempleLevels() =>
        from level in Enumerable.Range(1, MaxLevel)
        select new SpecDispatchTempleLevel { id = level, level = level, need_fame = Temple(level - 1) };

    public static IEnumerable<SpecDispatchExpMultByGrade> ByGrade() =>
        from grade in Enumerable.Range(4, 3)
        select new SpecDispatchExpMultByGrade { id = grade, grade = grade, mult = 3000 * (grade - 4) };

    /// <summary>
    /// Break 0 has a row too, hence 31 rows and ids one above the break level.
    /// </summary>
    public static IEnumerable<SpecDispatchExpMultByBreak> ByBreak() =>
        from level in Enumerable.Range(0, CostumeTables.MaxLevel + 1)
        select new SpecDispatchExpMultByBreak { id = level + 1, break_level = level, mult = 300 * level };
}
