/*
 * Writes the rows of the trait, mastery and meditation trees, and the meditation levels. Each tree
 * is laid out as an array of rows of nodes, top row first; Places numbers the nodes, gives them
 * columns and works out which nodes they lead to. The public methods then turn each place into one
 * row per level, with ids made of the group number and the level. Group numbers come from position
 * alone, so moving or inserting a node renumbers those after it and changes their ids.
 */
namespace Thornvale.Balance.Tables;

/// <summary>
/// The growth trees. Nodes stand in three columns and lead to the row below; a node opens when all that lead to it are
/// grown. A level's row holds the whole value of its node, not the step.
/// </summary>
public static class TreeTables
{
    /// <summary>A node of a tree: what each level adds. Nodes of one level change how a skill plays, and cost as much as ten.</summary>
    readonly record struct Node(eHeroEffect Effect, int Value, int Levels = 10);

    /// <summary>
    /// Group counts from 1 through the whole tree, Column and Row count from 1 too, and Next holds
    /// the group numbers of the nodes this one leads to.
    /// </summary>
    readonly record struct Place(int Group, int Column, int Row, Node Node, int[] Next);

    /// <summary>
    /// The shared nodes are values, so one can stand in several places and still get a group of its
    /// own at each. Meditations looks for the value 100 to recognise them; a different value here
    /// would escape its doubling.
    /// </summary>
    static readonly Node Attack = new(eHeroEffect.ATK_POWER_RATE_UP, 100), Critical = new(eHeroEffect.CRITICAL_DAMAGE_RATE_UP, 100),
        Skill = new(eHeroEffect.SKILL_POWER_RATE_UP, 100), Boss = new(eHeroEffect.BOSS_DAMAGE_UP, 100),
        Health = new(eHeroEffect.MAX_HP_RATE_UP, 100),
        Regeneration = new(eHeroEffect.HP_REGEN_RATE_UP, 100), Gold = new(eHeroEffect.GOLD_GAIN_RATE_UP, 100),
        Experience = new(eHeroEffect.EXP_GAIN_RATE_UP, 100),
        Horde = new(eHeroEffect.NORMAL_ENEMY_DAMAGE_UP, 100), Guardian = new(eHeroEffect.GUARDIAN_ATK_POWER_RATE_UP, 100),
            Pet = new(eHeroEffect.PET_SKILL_ATK_RATE_UP, 100);

    /// <summary>
    /// Rows from top to bottom. The single nodes close each block of three rows: all three columns
    /// lead into them, and they lead to all three below.
    /// </summary>
    static readonly Node[][] Traits =
    [
        [Attack, Critical, Health], [Attack, Skill, Gold], [Attack, Boss, Regeneration], [new(eHeroEffect.WEAPON_SWITCH_HEAL, 200)],
        [Attack, Critical, Health], [Attack, Skill, Experience], [Attack, Boss, Horde],
        [new(eHeroEffect.WHEN_ALL_COOLTIME_ATK_POWER_RATE_UP, 200)],
        [Attack, Critical, Health], [Attack, Skill, Guardian], [Attack, Boss, Pet], [new(eHeroEffect.PLAYER_LEVEL_ATK_RATE_UP, 1)],
    ];

    static Node[][] Meditations()
    {
        Node points = new(eHeroEffect.MAX_MEDITATION_POINT_UP, 1), time = new(eHeroEffect.TRAINING_TIME_REDUCE, 2);
        Node[][] rows =
        [
            [Attack], [Critical, points], [Skill, Attack, Health], [Boss, Attack],
            [Attack], [time, Critical], [Skill, Attack, Gold], [Boss, Horde],
            [Attack], [Critical, time], [Skill, Attack, Health], [Boss, Attack],
        ];
        // Cuts every node to 5 levels and doubles the shared nodes from 100 to 200 a level, so a
        // full one gives 5 * 200 = 1000, as much as 10 * 100 in the traits. The values 1 and 2 of
        // points and time pass unchanged.
        return [.. rows.Select(row => row.Select(node => node with { Levels = 5, Value = node.Value == 100 ? 200 : node.Value })
            .ToArray())];
    }

    /// <summary>
    /// The same shape for every weapon: its three skills on the left, normal attacks in the middle, and damage to enemies and bosses on the
    /// right.
    /// </summary>
    static Node[][] Mastery(int family)
    {
        // The effect names below are put together from this upper-case family name, so it must
        // match the spelling in eHeroEffect.
        string name = Grades.Family[family].ToUpperInvariant();
        var (first, second, third, last) = Tricks(family);
        Node power = new(Effect($"{name}_POWER_RATE"), 150), skills = new(Effect($"SKILL_{name}_ATK_POWER_RATE_UP"), 150);
        Node horde = new(Effect($"SKILL_{name}_ENEMY_DAMAGE_UP"), 80), boss = new(Effect($"SKILL_{name}_BOSS_DAMAGE_UP"), 80);
        Node critical = new(Effect($"SKILL_{name}_2_CRITICAL_DAMAGE_RATE_UP"), 80);
        // Fifteen nodes in seven rows. The skills, horde, boss and critical nodes stand here
        // twice, and each standing is grown separately under its own group number.
        return [[power], [first, skills, horde], [critical, power, boss], [second], [third, skills, horde],
            [critical, power, boss], [last]];

        // Throws when the enum has no such name, so a renamed effect shows up only when the table
        // is built, not when it is compiled.
        static eHeroEffect Effect(string name) => Enum.Parse<eHeroEffect>(name);
    }

    /// <summary>
    /// First and Third go to the left column, Second and Last stand alone in their rows. The last
    /// arm serves family 6, as MasteryTree asks for 1 to 6. Family 5 has its single-level node
    /// first and a ten-level one at the end, unlike the others.
    /// </summary>
    static (Node First, Node Second, Node Third, Node Last) Tricks(int family) => family switch
    {
        1 => (new(eHeroEffect.SKILL_RAPIER_1_RANGE_UP, 200), Once(eHeroEffect.SKILL_RAPIER_2_ADD_HIT),
            new(eHeroEffect.SKILL_RAPIER_3_ATK_RATE_UP_STUN_1SEC, 80), Once(eHeroEffect.SKILL_RAPIER_3_ADD_HIT)),
        2 => (new(eHeroEffect.SKILL_HAMMER_1_RANGE_UP, 200), Once(eHeroEffect.SKILL_HAMMER_2_ADD_HIT),
            new(eHeroEffect.SKILL_HAMMER_3_STUN_ADD_SEC, 100), Once(eHeroEffect.SKILL_HAMMER_3_ADD_HIT)),
        3 => (new(eHeroEffect.SKILL_GATLING_1_RANGE_UP, 200), Once(eHeroEffect.SKILL_GATLING_2_ADD_HIT),
            new(eHeroEffect.SKILL_GATLING_3_ATK_RATE_UP_SPEED_DOWN, 80), Once(eHeroEffect.SKILL_GATLING_3_ADD_HIT)),
        4 => (new(eHeroEffect.SKILL_SPEAR_1_ATK_SPEED_UP, 200), Once(eHeroEffect.SKILL_SPEAR_2_ADD_HIT),
            new(eHeroEffect.SKILL_SPEAR_3_ATK_RATE_UP_SPEED_DOWN, 80), Once(eHeroEffect.SKILL_SPEAR_3_ADD_HIT)),
        5 => (Once(eHeroEffect.SKILL_CROSSBOW_1_ADD_HIT), new(eHeroEffect.SKILL_CROSSBOW_2_RANGE_UP, 200),
            new(eHeroEffect.SKILL_CROSSBOW_3_ATK_RATE_UP_KNOCKBACK, 80), new(eHeroEffect.SKILL_CROSSBOW_3_COOLTIME_RESET, 250)),
        _ => (new(eHeroEffect.SKILL_SHAN_1_RANGE_UP, 200), Once(eHeroEffect.SKILL_SHAN_2_ADD_HIT),
            new(eHeroEffect.SKILL_SHAN_3_ATK_RATE_UP_KNOCK_BACK, 80), Once(eHeroEffect.SKILL_SHAN_3_ADD_FLOOR)),
    };

    /// <summary>
    /// One level of value 1, for effects that are either there or not.
    /// </summary>
    static Node Once(eHeroEffect effect) => new(effect, 1, 1);

    /// <summary>
    /// Only the last level of a node names the nodes that follow; the levels before it hold 0 in
    /// all three fields, as do links that aren't needed. A row has at most three nodes, so three
    /// fields are enough.
    /// </summary>
    public static IEnumerable<SpecTraitTree> TraitTree() =>
        from place in Places(Traits)
        from level in Enumerable.Range(1, place.Node.Levels)
        let next = level == place.Node.Levels ? place.Next : []
        select new SpecTraitTree
        {
            // Level 10 of group 3 becomes 310. Levels must stay below 100, or ids of neighbouring
            // groups would collide.
            id = 100 * place.Group + level, group_id = place.Group, level = level, group_name = $"Trait_Name_{place.Group:00}",
            group_icon = Icon(place.Node.Effect),
            column = place.Column, row = place.Row, upgrade_type = place.Node.Effect, upgrade_value = level * place.Node.Value,
            next_group_id_1 = next.ElementAtOrDefault(0), next_group_id_2 = next.ElementAtOrDefault(1),
            next_group_id_3 = next.ElementAtOrDefault(2), cost_point = 1,
        };

    public static IEnumerable<SpecMasteryTree> MasteryTree() =>
        from family in Enumerable.Range(1, 6)
        from place in Places(Mastery(family))
        from level in Enumerable.Range(1, place.Node.Levels)
        let next = level == place.Node.Levels ? place.Next : []
        select new SpecMasteryTree
        {
            // The family goes in front, so group 15, level 1 of family 6 becomes 61501. Both
            // groups and levels must stay below 100 for the ids to remain unique.
            id = 10000 * family + 100 * place.Group + level, weapon_type = family, group_id = place.Group, level = level,
            group_name = $"Mastery_Name_{place.Group:00}", group_icon = Icon(place.Node.Effect),
            column = place.Column, row = place.Row, upgrade_type = place.Node.Effect, upgrade_value = level * place.Node.Value,
            next_group_id_1 = next.ElementAtOrDefault(0), next_group_id_2 = next.ElementAtOrDefault(1),
            next_group_id_3 = next.ElementAtOrDefault(2),
            cost_point = 20 / place.Node.Levels,
        };

    /// <summary>
    /// Built like the trait tree, but each level costs more than the last: points rise from 60 at
    /// level 1 to 300 at level 5, and the time from 14,400,000 to 72,000,000.
    /// </summary>
    public static IEnumerable<SpecMeditationTree> MeditationTree() =>
        from place in Places(Meditations())
        from level in Enumerable.Range(1, place.Node.Levels)
        let next = level == place.Node.Levels ? place.Next : []
        select new SpecMeditationTree
        {
            id = 100 * place.Group + level, group_id = place.Group, level = level, group_name = $"Meditation_Name_{place.Group:00}",
            group_icon = Icon(place.Node.Effect),
            column = place.Column, row = place.Row, point_cost = 60 * level, meditation_total_time = 3_600_000L * (4 * level),
            upgrade_type = place.Node.Effect, upgrade_value = level * place.Node.Value,
            next_group_id_1 = next.ElementAtOrDefault(0), next_group_id_2 = next.ElementAtOrDefault(1),
            next_group_id_3 = next.ElementAtOrDefault(2),
        };

    public static IEnumerable<SpecMeditationLevel> MeditationLevels() =>
        from level in Enumerable.Range(1, 100)
        select new SpecMeditationLevel
        {
            // The experience grows with the square: 0 at level 1, 5 at level 2, 49,005 at level
            // 100. The upgrade value is 20 on each row and isn't multiplied by the level, as it is
            // in the trees.
            id = level, level = level, meditation_exp = 5 * (level - 1) * (level - 1),
            upgrade_type = eHeroEffect.ATK_POWER_RATE_UP, upgrade_value = 20
        };

    /// <summary>
    /// Numbers the nodes row by row from left to right and links each to the row below. An empty
    /// row would break the chain between its neighbours, since links reach just one row down.
    /// </summary>
    static IEnumerable<Place> Places(Node[][] rows)
    {
        int group = 0;
        for (int row = 0; row < rows.Length; row++)
        {
            // The last group number of this row, taken before the inner loop raises group; the row
            // below starts right after it.
            int below = group + rows[row].Length;
            for (int i = 0; i < rows[row].Length; i++)
            {
                int column = Column(rows[row], i);
                // The last row leads nowhere. In the meditations, groups 2 and 3 stand in columns
                // 1 and 3 above groups 4, 5 and 6. Column 1 reaches columns 1 and 2, so group 2
                // leads to 4 and 5, and group 3 leads to 5 and 6.
                int[] next = row + 1 == rows.Length ? [] : [.. Enumerable.Range(0, rows[row + 1].Length)
                    .Where(j => Leads(column, rows[row], Column(rows[row + 1], j), rows[row + 1])).Select(j => below + j + 1)];
                yield return new Place(++group, column, row + 1, rows[row][i], next);
            }
        }
    }

    /// <summary>One node stands in the middle, two at the sides.</summary>
    static int Column(Node[] row, int place) => row.Length switch { 1 => 2, 2 => 1 + 2 * place, _ => 1 + place };

    /// <summary>Straight down between rows of one shape, fanned out between others.</summary>
    static bool Leads(int from, Node[] above, int to, Node[] below) =>
        above.Length == below.Length ? from == to : above.Length == 1 || below.Length == 1 || Math.Abs(from - to) <= 1;

    /// <summary>All trees share one set of drawings.</summary>
    static string Icon(eHeroEffect effect) => "UI_Tree_" + effect switch
    {
        eHeroEffect.MAX_HP_RATE_UP => "Health",
        eHeroEffect.HP_REGEN_RATE_UP or eHeroEffect.WEAPON_SWITCH_HEAL => "Regeneration",
        eHeroEffect.GOLD_GAIN_RATE_UP => "Gold",
        eHeroEffect.EXP_GAIN_RATE_UP => "Experience",
        eHeroEffect.GUARDIAN_ATK_POWER_RATE_UP => "Guardian",
        eHeroEffect.PET_SKILL_ATK_RATE_UP => "Pet",
        eHeroEffect.MAX_MEDITATION_POINT_UP => "Calm",
        eHeroEffect.TRAINING_TIME_REDUCE or eHeroEffect.WHEN_ALL_COOLTIME_ATK_POWER_RATE_UP
            or eHeroEffect.SKILL_CROSSBOW_3_COOLTIME_RESET => "Time",
        _ => effect.ToString() switch
        {
            var name when name.Contains("CRITICAL") => "Critical",
            var name when name.Contains("BOSS") => "Boss",
            var name when name.Contains("ENEMY") => "Horde",
            var name when name.Contains("RANGE") => "Range",
            var name when name.Contains("ADD_HIT") || name.Contains("ADD_FLOOR") => "Hits",
            var name when name.Contains("STUN") || name.Contains("KNOCK") || name.Contains("SPEED") => "Control",
            var name when name.StartsWith("SKILL_", StringComparison.Ordinal) => "Skill",
            _ => "Power",
        },
    };
}
