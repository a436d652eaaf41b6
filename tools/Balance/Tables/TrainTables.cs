/*
 * Builds the price rows for stat training and the experience row of each player level. Trains
 * walks the table of trainings once per theme, cuts each training into bands of levels, and gives
 * a band one fixed price step per level. It carries the running price from band to band, so the
 * rows of one training depend on their order. Both methods yield rows lazily and keep no state
 * between calls.
 */
namespace Thornvale.Balance.Tables;

/// <summary>Trainings, in bands of a hundred levels whose price climbs evenly along its curve.</summary>
public static class TrainTables
{
    const int Band = 100, ShortBand = 10;

    /// <summary>
    /// DreamLevels left at 0 gives the training no rows in the dream theme. Level counts should be
    /// multiples of Band, because the last band isn't shortened to fit.
    /// </summary>
    record Training(eStat Stat, int Levels, Func<double, double> Price, Func<int, int> Gain, int DreamLevels = 0,
        bool StartsSteeply = false);

    static readonly Training[] All =
    [
        new(eStat.atk_power, 5000, AtkPrice, AtkGain, 2000),
        new(eStat.max_hp, 5000, AtkPrice, HpGain, 2000),
        new(eStat.hp_regen, 5000, AtkPrice, RegenGain, 2000),
        new(eStat.critical_rate, 1000, CritPrice, _ => 5, StartsSteeply: true),
        new(eStat.critical_damage_rate, 1000, CritPrice, _ => 50, StartsSteeply: true),
        new(eStat.atk_power_rate, 1000, FinalPrice, _ => 100),
        new(eStat.double_critical_rate, 1000, DoublePrice, _ => 3),
        new(eStat.double_critical_damage_rate, 1000, DoublePrice, _ => 50),
        new(eStat.enemy_damage_up, 1000, FinalPrice, _ => 20),
    ];

    public static IEnumerable<SpecTrain> Trains()
    {
        // Ids run on across both themes, so inserting a training shifts the ids of the rows after
        // it.
        int id = 0;
        foreach (var (theme, gold) in new[] { (eGameTheme.NORMAL, eCurrencyType.GOLD), (eGameTheme.DREAM, eCurrencyType.DREAM_GOLD) })
            foreach (var training in All)
            {
                int levels = theme == eGameTheme.NORMAL ? training.Levels : training.DreamLevels;
                long reached = (long)Math.Round(training.Price(0));
                for (int below = 0, length; below < levels; below += length)
                {
                    // One straight line over so steep a curve would make the first levels, which the guide asks for, four times as dear.
                    length = training.StartsSteeply && below < Band ? ShortBand : Band;
                    // Measured from the price really reached, not from the curve, so rounding
                    // errors don't add up. From 10 to a target of 1000 over 100 levels, 9.9 rounds
                    // to 10, the band ends at 1010, and the next one starts from there.
                    long up = Math.Max(1, (long)Math.Round((training.Price(below + length) - reached) / length));
                    yield return new()
                    {
                        id = ++id, theme = theme, level_start = below + 1, level_end = below + length,
                        stat_type = training.Stat, stat_enchant_value = training.Gain(below / Band),
                        material_item_id = (int)gold, material_item_base_count = below == 0 ? reached : 0, material_item_up_count = up,
                        icon = "UI_Training_" + training.Stat,
                    };
                    reached += length * up;
                }
            }
    }

    /// <summary>The experience of each player level; 0 marks the last level.</summary>
    public static IEnumerable<SpecPlayerLevel> PlayerLevels() =>
        from level in Enumerable.Range(1, 300)
        select new SpecPlayerLevel { id = level, exp = level == 300 ? 0 : (long)LevelXp(level) };
}
