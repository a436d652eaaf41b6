namespace Thornvale.Balance.Play;

/// <summary>A way of playing, and the pace that the tables are meant to give it.</summary>
/// <param name="Minutes">Of play a day.</param>
/// <param name="IdleHours">Further hours a day with the game left running.</param>
/// <param name="Zeal">The share of the daily quests that get done.</param>
/// <param name="StageByMinute">On the first day.</param>
/// <param name="DayByRarity">The day of the first weapon of a rarity.</param>
public sealed record Habit(string Name, int Minutes, double IdleHours, double Zeal, (int Minute, int Stage)[] StageByMinute,
    (int Day, int Stage)[] StageByDay, (int Rarity, int FirstDay, int LastDay)[] DayByRarity)
{
    /// <summary>How far the pace may be from its target, as a share of the target.</summary>
    public const double Tolerance = .25;

    public static readonly Habit Eager = new("Two hours a day, the game left running for six more", 120, 6, 1,
        [(3, 10), (10, 31), (60, 122)], [(1, 140), (7, 390), (30, 945), (180, 3070)],
        [(3, 2, 7), (4, 19, 19), (5, 52, 52), (6, 108, 108)]);

    public static readonly Habit Casual = new("Twenty minutes a day", 20, 0, .6,
        [(3, 10), (10, 31)], [(1, 67), (7, 286), (30, 715), (180, 2450)],
        [(3, 2, 7), (4, 26, 26), (5, 73, 73), (6, 152, 152)]);
}
