namespace Thornvale.Balance.Tables;

/// <summary>
/// The stat blocks of the hero, of monsters and of equipment. No two sources raise the same stat, so that all of them multiply.
/// </summary>
public static class StatTables
{
    const int Hero = 101;

    /// <summary>
    /// Monsters at stage factor 1, by stat id. The three kinds of a region are equally strong; a boss counts as eight of them in the first
    /// region, as ten later and as eleven at a region's end. The armadillo is out of reach for a fifth of its fight, so it has a fifth less
    /// health.
    /// </summary>
    static readonly (int Id, string Name, double Hp, double Attack)[] Monsters =
    [
        (201, "near", 1.1, 1), (202, "far", .9, 1), (203, "quick", 1, 1),
        (211, "first bosses", 8, 3), (212, "boss", 10, 3), (213, "boss at a region's end", 11, 3),
        (214, "rolling boss", 8, 3), (215, "rolling boss at a region's end", 9, 3),
        (221, "gold thief", .3, 0), (231, "orb keeper", 12, 3), (232, "unbeatable", 100, 1), (233, "league dummy", 40, 0),
        (234, "dream boss", 4, 2), (235, "story", 1, 1), (236, "prologue boss", 40, 3),
    ];

    public static IEnumerable<SpecStat> Stats()
    {
        yield return new()
        {
            id = Hero, name = "hero", atk_power = HeroAttack, max_hp = HeroHp, critical_rate = 500, critical_damage_rate = 5000,
            atk_speed = 10000, hp_regen = 5
        };
        foreach (var (id, name, hp, attack) in Monsters)
            yield return new()
            {
                id = id, name = name, max_hp = (long)(EnemyHp * hp), atk_power = (long)(EnemyAttack * attack),
                atk_speed = 10000
            };
        foreach (var item in ItemTables.Equipment)
            foreach (var row in OfEquipment(item))
                yield return row;
    }

    static IEnumerable<SpecStat> OfEquipment(SpecItem item)
    {
        int place = Grades.Place(item.rarity, item.sub_rarity);
        bool jewel = item.main_type == eItemMainType.ARMOR && (eArmorType)item.sub_type is eArmorType.NECKLACE or eArmorType.RING;
        double worn = ThreeDigits(jewel ? Jewel(place) : Gear(place));
        yield return Row(eStatRefType.NORMAL_BASE, worn);
        yield return Row(eStatRefType.NORMAL_INCREASE, worn / 20);
        yield return Row(eStatRefType.OWNING_BASE, worn / 10);
        yield return Row(eStatRefType.OWNING_INCREASE, worn / 200);

        SpecStat Row(eStatRefType type, double value)
        {
            var row = new SpecStat { id = 10 * item.id + (int)type, group_id = item.stat_group_id, type = type };
            long rounded = Math.Max(1, (long)Math.Round(value));
            if (item.main_type == eItemMainType.WEAPON) row.atk_power_rate = rounded;
            else if ((eArmorType)item.sub_type == eArmorType.NECKLACE) row.critical_damage_rate = rounded;
            else if ((eArmorType)item.sub_type == eArmorType.RING) row.skill_power_rate = rounded;
            else row.max_hp_rate = rounded;
            return row;
        }
    }

    /// <summary>Rounded for the reader: a weapon would promise +29.99% otherwise.</summary>
    static double ThreeDigits(double value)
    {
        double unit = Math.Pow(10, Math.Floor(Math.Log10(value)) - 2);
        return Math.Round(value / unit) * unit;
    }
}
