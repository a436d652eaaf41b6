/*
 * Plays both habits through a Diary, prints their progress and judges it against targets. Run
 * drives the rest: Show prints the table of chosen minutes and days, then Targets and Flow yield
 * pairs of verdict and text, which Run prints and folds into its result. Marks and target days
 * count from 1, so the entry for day n sits at index n - 1. Place is also called by Player to
 * announce a new region.
 */
using System.Globalization;
using Thornvale.Balance.Tables;

namespace Thornvale.Balance.Play;

/// <summary>Two simulated players for half a year, and whether their pace is the intended one.</summary>
public static class Journey
{
    static readonly string[] regions = ["forest", "coast", "desert", "snow", "swamp", "volcano"];
    /// <summary>
    /// Both lists must ascend, because Show cuts out the news between one mark and the next.
    /// </summary>
    static readonly int[] shownMinutes = [1, 3, 5, 10, 15, 20, 30, 45, 60], shownDays = [1, 2, 3, 5, 7, 10, 14, 21, 30, 60, 90, 180];

    /// <summary>
    /// After the last region the names start again with a number: a region index equal to Regions
    /// gives "forest 2".
    /// </summary>
    public static string Place(int stage) =>
        regions[Region(stage) % Regions] + (Region(stage) < Regions ? "" : $" {1 + Region(stage) / Regions}");

    /// <summary>True when every check holds.</summary>
    public static bool Run(World world, TextWriter output)
    {
        bool holds = true;
        foreach (var habit in (Habit[])[Habit.Eager, Habit.Casual])
        {
            var diary = new Diary(world, habit);
            output.WriteLine($"\n{habit.Name}\n   time  stage     region level   attack   health  draws guide  new since the last line");
            Show(output, diary.Minutes, shownMinutes, "min");
            Show(output, diary.Days, shownDays, "d");
            output.WriteLine("Share of growth, %: " + string.Join(", ", diary.Shares.Select(one => $"{one.Source} {100 * one.Share:0}")));
            foreach (var (isGood, text) in Targets(habit, diary).Concat(Flow(world, diary)))
            {
                output.WriteLine((isGood ? "ok   " : "FAIL ") + text);
                // There is no early exit, so one run lists all failures.
                holds &= isGood;
            }
        }
        return holds;
    }

    static void Show(TextWriter output, List<Diary.Entry> entries, int[] marks, string unit)
    {
        // Entries already covered: marks 5 and 10 put the news of entries 6 to 10 on the second
        // line.
        int shown = 0;
        foreach (int mark in marks.Where(mark => mark <= entries.Count))
        {
            var entry = entries[mark - 1];
            output.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{$"{mark} {unit}",7} {entry.Stage,6} {Place(entry.Stage),10} {entry.Level,5} {entry.Attack,8:0.0e+0} {entry.Health,8:0.0e+0} " +
                $"{entry.Draws,6} {entry.Mission,5}  {string.Join(", ", entries[shown..mark].SelectMany(passed => passed.News))}"));
            shown = mark;
        }
    }

    static IEnumerable<(bool, string)> Targets(Habit habit, Diary diary)
    {
        foreach (var (minute, stage) in habit.StageByMinute) yield return Near($"stage at minute {minute}", diary.Minutes[minute - 1].Stage, stage);
        foreach (var (day, stage) in habit.StageByDay) yield return Near($"stage on day {day}", diary.Days[day - 1].Stage, stage);
        foreach (var (rarity, first, last) in habit.DayByRarity)
        {
            // A day within the window is its own target, otherwise the nearer end is. For a window
            // of 2 to 7, day 8 passes (1 off, 1.75 allowed) and day 9 fails; 0, for never found,
            // misses by the whole target.
            int day = diary.DayOfFirstWeapon(rarity);
            yield return Near($"day of the first {Grades.Rarity[rarity]} weapon", day, Math.Clamp(day, first, last));
        }

        static (bool, string) Near(string what, int value, int target) =>
            (Math.Abs(value - target) <= Habit.Tolerance * target, $"{what}: {value}, target {target}");
    }

    static IEnumerable<(bool, string)> Flow(World world, Diary diary)
    {
        int minutes = Diary.LongestStand(diary.Minutes.Take(60)), days = Diary.LongestStand(diary.Days);
        int lively = diary.Minutes.Take(10).Count(minute => minute.News.Length > 0);
        // Pairs days 1 to 30 with the day after; the second of a pair is quiet if it brought no
        // news and left the guide at the same mission.
        int quiet = diary.Days.Take(30).Zip(diary.Days.Skip(1)).Count(pair => pair.Second.News.Length == 0 && pair.Second.Mission == pair.First.Mission);
        var (seconds, mission) = diary.LongestErrand;
        return
        [
            (diary.FirstBoss <= 150, $"first boss after {diary.FirstBoss:0} s, at most 150"),
            (lively >= 8, $"something new in {lively} of the first ten minutes, at least 8"),
            (seconds <= 240, $"longest guide mission of the first hour {seconds:0} s (number {mission}), at most 240"),
            (minutes <= 10, $"longest stand of the first hour {minutes} minutes, at most 10"),
            (Diary.LongestStand(diary.Days.Take(30)) == 0, "new stages on each of the first 30 days"),
            (quiet == 0, $"{quiet} days of the first month without anything new or a guide mission, at most 0"),
            (days <= 3, $"longest stand later {days} days, at most 3"),
            (diary.Days[^1].Stage < world.Stages, $"the last stage stays ahead: {diary.Days[^1].Stage} of {world.Stages}"),
        ];
    }
}
