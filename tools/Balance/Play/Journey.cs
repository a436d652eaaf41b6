using System.Globalization;

namespace Thornvale.Balance.Play;

/// <summary>Two players for half a year, and whether the pacing holds.</summary>
public static class Journey
{
    const string Columns = "   time  stage     region level     power open  new since the last line";

    static readonly string[] regions = ["forest", "coast", "desert", "snow", "swamp", "volcano"];
    static readonly int[] minuteMarks = [1, 3, 10, 30, 60], dayMarks = [1, 3, 7, 14, 30, 90, 180], shareMarks = [1, 30, 180];
    static readonly int[] hourMarks = [1, 5, 15, 30, 45, 60];

    /// <summary>What each of the first ten minutes and each day brought.</summary>
    sealed record Diary(List<string[]> Minutes, List<int> StagesADay);

    public static string Place(int stage) =>
        regions[Region(stage) % Regions] + (Region(stage) < Regions ? "" : $" {1 + Region(stage) / Regions}");

    /// <summary>True when every check holds.</summary>
    public static bool Run(World world, TextWriter output)
    {
        Player eager = new(world, 120, 6, 1), casual = new(world, 20, 0, .6);
        var many = Follow(output, "Two hours a day, the window open for six more", eager, 120);
        var few = Follow(output, "Twenty minutes a day (minutes are minutes of play)", casual, 20);

        var newcomer = new Player(world, 120, 6, 1);
        var stages = FollowAnHour(output, "The first hour", newcomer);

        output.WriteLine("\nThe first ten minutes");
        for (int i = 0; i < many.Minutes.Count; i++) output.WriteLine($"{i + 1,3}  {string.Join(", ", many.Minutes[i])}");

        int idle = many.StagesADay.Take(30).Concat(few.StagesADay.Take(30)).Min(),
            stand = Math.Max(LongestStand(many.StagesADay), LongestStand(few.StagesADay));
        (bool Good, string Text)[] checks =
        [
            (eager.FirstBoss <= 180, $"first boss after {eager.FirstBoss:0} s, at most 180"),
            (many.Minutes.All(news => news.Length > 0), "something new in each of the first ten minutes"),
            (idle > 0, $"a month without an idle day, fewest stages a day {idle}"),
            (stand <= 7, $"longest stand later {stand} days, at most 7"),
            (eager.Stage < world.Stages, $"the last stage stays ahead: {eager.Stage} of {world.Stages}"),
            (casual.Stage > .6 * eager.Stage, $"twenty minutes reach {100 * casual.Stage / eager.Stage} % of the stages, at least 60"),
            (newcomer.LongestErrand.Seconds <= 240,
                $"longest errand of the first hour {newcomer.LongestErrand.Seconds:0} s (mission {newcomer.LongestErrand.Mission}), at most 240"),
            (LongestStand(stages) <= 15, $"longest stand of the first hour {LongestStand(stages)} minutes, at most 15"),
        ];
        output.WriteLine();
        foreach (var (good, text) in checks) output.WriteLine((good ? "ok   " : "FAIL ") + text);
        return checks.All(check => check.Good);
    }

    /// <summary>The stages that each minute brought.</summary>
    static List<int> FollowAnHour(TextWriter output, string title, Player player)
    {
        output.WriteLine($"\n{title}\n{Columns}");
        List<int> stages = [];
        for (int minute = 1; minute <= 60; minute++)
        {
            int start = player.Stage;
            player.Play(60 * minute - player.Clock);
            stages.Add(player.Stage - start);
            if (hourMarks.Contains(minute)) Show(output, $"{minute} min", player);
        }
        return stages;
    }

    static Diary Follow(TextWriter output, string title, Player player, int minutesADay)
    {
        output.WriteLine($"\n{title}\n{Columns}");
        var diary = new Diary([], []);
        var marks = new Queue<int>(minuteMarks);
        while (player.Day < dayMarks[^1])
        {
            double end = player.Clock + 60 * minutesADay;
            int start = player.Stage;
            while (diary.Minutes.Count < 10)
            {
                int seen = player.News.Count;
                player.Play(60 * (diary.Minutes.Count + 1) - player.Clock);
                diary.Minutes.Add([.. player.News.Skip(seen)]);
                if (marks.Peek() == diary.Minutes.Count) Show(output, $"{marks.Dequeue()} min", player);
            }
            while (marks.Count > 0 && 60 * marks.Peek() <= end)
            {
                player.Play(60 * marks.Peek() - player.Clock);
                Show(output, $"{marks.Dequeue()} min", player);
            }
            player.Play(end - player.Clock);
            player.Leave();
            diary.StagesADay.Add(player.Stage - start);
            if (dayMarks.Contains(player.Day)) Show(output, $"{player.Day} d", player);
            if (shareMarks.Contains(player.Day))
                output.WriteLine("        share of growth, %: "
                    + string.Join(", ", player.Shares().Select(source => $"{source.Source} {100 * source.Share:0}")));
        }
        return diary;
    }

    static void Show(TextWriter output, string time, Player player)
    {
        output.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{time,7} {player.Stage,6} {Place(player.Stage),10} {player.Level,5} " +
            $"{player.Power,9:0.0e+0} {player.Opened,4}  {string.Join(", ", player.News)}"));
        player.News.Clear();
    }

    static int LongestStand(List<int> stages)
    {
        int longest = 0, current = 0;
        foreach (int gained in stages) longest = Math.Max(longest, current = gained == 0 ? current + 1 : 0);
        return longest;
    }
}
