namespace Thornvale.Balance.Tables;

/// <summary>Costumes, their upgrades and their transcendence roads.</summary>
public static class CostumeTables
{
    public const int MaxLevel = 30;
    const int MileageSets = 5;

    /// <summary>
    /// For each family, the attribute that one of its two special skills is about (icicles, ice cream, a storm gate, smoke, a storm),
    /// and that skill's number. The other attributes get the other skill. Neither of the hammer's has a theme.
    /// </summary>
    static readonly (eAttributeType Attribute, int Special)[] Themes =
    [
        (eAttributeType.ICE, 1), (eAttributeType.LIGHTNING, 2), (eAttributeType.ICE, 2), (eAttributeType.LIGHTNING, 2),
        (eAttributeType.FIRE, 2), (eAttributeType.LIGHTNING, 2),
    ];

    /// <summary>The three attributes spread evenly over all costumes, whose names and drawings follow them.</summary>
    public static IEnumerable<SpecCostume> Costumes()
    {
        int skin = 0;
        foreach (var item in ItemTables.Costumes.OrderBy(item => item.sub_type).ThenBy(item => item.id))
        {
            int family = item.sub_type, number = item.sub_rarity, attribute = 1 + (item.rarity + family + number + 1) % 3;
            var theme = Themes[family - 1];
            int special = attribute == (int)theme.Attribute ? theme.Special : 3 - theme.Special;
            yield return new()
            {
                id = item.id, item_id = item.id, piece_icon = item.icon + "_Piece", name_key = item.name, spine_idx = 1 + skin++ % 6,
                attribute = attribute, skill_id = 1000 * family + 201 + 10 * special,
                passive_skill_id = 100 * (item.rarity - 3) + family, shop_package_id = item.rarity == 6 ? Celebration(family, number)
                    : eProductID.NONE,
            };
        }
    }

    static eProductID Celebration(int family, int number) =>
        Enum.Parse<eProductID>($"qvex_time_sss_celebration_{Grades.Family[family].ToLowerInvariant()}_{number}");

    public static IEnumerable<SpecCostumeEnchant> Enchants() =>
        from rarity in Enumerable.Range(4, 3)
        from level in Enumerable.Range(1, MaxLevel)
        select new SpecCostumeEnchant
        {
            id = 100 * rarity + level, rarity = rarity, level = level, material_count = 1, cost_count = Stones(level),
            equip_effect_key = eHeroEffect.ATK_POWER_RATE_UP, equip_effect_value = (long)Worn(rarity, level),
            basic_effect_key = eHeroEffect.ATK_POWER_RATE_UP, basic_effect_value = (long)Held(rarity, level),
        };

    /// <summary>Steps of the road of a grade: every break of any of its costumes counts, each adds a hundredth in the end.</summary>
    public static IEnumerable<SpecCostumeTranscendenceRoad> Roads()
    {
        int[] breaks = [3, 8, 15, 30, 60, 120, 200, 300];
        foreach (int grade in Enumerable.Range(4, 3))
            for (int i = 0; i < breaks.Length; i++)
                yield return new()
                {
                    id = 100 * grade + i + 1, grade = grade, level = breaks[i], index = i + 1,
                    effect_type = eHeroEffect.ATK_POWER_RATE_UP, effect_value = 100 * breaks[i]
                };
    }

    /// <summary>The choice that a pass pays: any SS costume, and since the new passes the first SSS costume of each family too.</summary>
    public static IEnumerable<SpecCostumeSelectList> Choices()
    {
        int id = 0;
        foreach (int group in new[] { 1, 2 })
            foreach (var costume in ItemTables.Costumes.Where(costume => costume.rarity == 5
                || group == 2 && costume is { rarity: 6, sub_rarity: 1 }))
                yield return new() { id = ++id, item_id = costume.id, group_id = group };
    }

    /// <summary>Five banners take turns, a year each, and each favours the SSS costumes of one family.</summary>
    public static IEnumerable<(eSummonType Type, string Name, string Start, string End, int Box)> PickUps()
    {
        eSummonType[] types = [eSummonType.COSTUME_SPECIAL, eSummonType.COSTUME_SPECIAL_2, eSummonType.COSTUME_SPECIAL_3,
            eSummonType.COSTUME_SPECIAL_4, eSummonType.COSTUME_SPECIAL_5];
        string[] names = ["Blades & Capes", "Thunder & Lace", "Smoke & Silk", "Tide & Tassels", "Wind & Velvet"];
        for (int i = 0; i < MileageSets; i++)
        {
            var (start, end) = Calendar.Days(Calendar.DaysPerSeason * Calendar.Seasons / MileageSets * i,
                Calendar.DaysPerSeason * Calendar.Seasons / MileageSets);
            yield return (types[i], names[i], start, end, 410 + i);
        }
    }

    public static IEnumerable<(int Group, int Item, long Count, double Share)> PickUpBoxes()
    {
        double[] odds = [0, 0, 0, 0, .75, .22, .03];
        for (int i = 0; i < MileageSets; i++)
            foreach (var costume in ItemTables.Costumes)
            {
                bool favoured = costume.rarity == 6 && costume.sub_type == i + 1;
                double share = costume.rarity < 6 ? odds[costume.rarity] / 12 : favoured ? odds[6] / 4 : odds[6] / 20;
                yield return (410 + i, costume.id, 1, share);
            }
    }
}
