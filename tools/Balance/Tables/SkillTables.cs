namespace Thornvale.Balance.Tables;

/// <summary>Which skills a weapon brings, and what each level of a skill adds and costs.</summary>
public static class SkillTables
{
    /// <summary>Normal attacks, rush and three active skills of each family: all weapons of a family fight alike.</summary>
    static readonly int[][] Slots =
    [
        [], [1001, 1002, 1010, 1111, 1121, 1131], [2001, 2001, 2010, 2112, 2121, 2131], [3001, 3002, 3010, 3111, 3121, 3131],
        [4001, 4003, 4010, 4111, 4121, 4131], [5001, 5001, 5010, 5112, 5121, 5131], [6001, 6002, 6010, 6111, 6121, 6131],
    ];

    public static IEnumerable<SpecSkillLink> Links() =>
        from weapon in ItemTables.Equipment
        where weapon.main_type == eItemMainType.WEAPON
        let skills = Slots[weapon.sub_type]
        select new SpecSkillLink
        {
            id = weapon.id, item_id = weapon.id, normal_skill_id_01 = skills[0], normal_skill_id_02 = skills[1], rush_skill_id = skills[2],
            active_skill_id_01 = skills[3], active_skill_id_02 = skills[4], active_skill_id_03 = skills[5],
        };

    /// <summary>
    /// The row of a level holds the price of the next one. Costumes and pets raise their skill by their own level, for free.
    /// </summary>
    public static IEnumerable<SpecSkillLevel> Levels()
    {
        foreach (int skill in Slots.SelectMany(slots => slots.Skip(3)))
            foreach (var row in Rows(skill, 100, 300, (int)eCurrencyType.SKILL_SCROLL_ALL, Scrolls))
                yield return row;
        foreach (var (skill, fragment) in new[] { (7101, 601), (7201, 602), (7301, 603) })
            foreach (var row in Rows(skill, 100, 800, fragment, Fragments))
                yield return row;
        foreach (int family in Enumerable.Range(1, 6))
            foreach (int special in new[] { 11, 21 })
                foreach (var row in Rows(1000 * family + 200 + special, CostumeTables.MaxLevel, 1000))
                    yield return row;
        foreach (int biome in Enumerable.Range(1, 6))
            foreach (int variant in Enumerable.Range(1, 3))
                foreach (var row in Rows(8000 + 10 * biome + variant, PetTables.MaxLevel, 500))
                    yield return row;
    }

    static IEnumerable<SpecSkillLevel> Rows(int skill, int top, int gain, int item = 0, Func<int, int>? price = null)
    {
        for (int level = 1; level <= top; level++)
        {
            var row = new SpecSkillLevel { id = 1000 * skill + level, skill_id = skill, level = level };
            if (level == 1) row.add_key = eSkillLevelEffect.NONE;
            else row.add_value = gain;
            if (price != null && level < top) (row.level_up_item_id_1, row.level_up_item_count_1) = (item, price(level));
            yield return row;
        }
    }
}
