/*
 * Runs the robot from the command line: guild serves one guild player, month plays day after day
 * on one Machine, and anything else prints the usage and returns 2. Tracing, Month and the day
 * loop share one PlayLog, so it must be loaded or created before them.
 */
using Thornvale.Robot;

if (args is ["guild", var server, var name])
{
    RemoteGuildPlayer.Serve(new Uri(server), name);
    return 0;
}
if (args is not ["month", ..])
{
    Console.Error.WriteLine("""
        Robot month [options]   plays as a new player, day after day, and prints the progress
          --days N              the last day (30)
          --minutes N           of each day (20)
          --seed N              of all draws and fights (1)
          --trace               prints every action with its time
          --keep FOLDER         copies the machine into FOLDER/N after each day N
          --after N             goes on from FOLDER/N
          --veteran             starts from a far-advanced save
        Robot guild URL NAME    the second player of the guild tests
        """);
    return 2;
}

using var machine = new Machine();
var history = new PlayLog();
string? copies = Option("--keep");
if (Option("--after") is { } day)
{
    // Needs --keep as well, since the day's folder lies within that one.
    machine.RestoreFrom(Path.Combine(copies!, day));
    history = PlayLog.Load(Path.Combine(copies!, day));
}
else if (args.Contains("--veteran")) Veteran.Create(machine);
if (args.Contains("--trace"))
{
    history.Trace = Console.WriteLine;
    Log.Written += static line =>
    {
        if (line.Level == LogLevel.Warning) Console.WriteLine($"  warning: {line.Text}");
    };
}

var month = new Month(machine, history) { MinutesPerDay = int.Parse(Option("--minutes") ?? "20"), Seed = int.Parse(Option("--seed") ?? "1") };
Console.WriteLine(DayReport.Heading);
// The limit is a day's number, not a count: a history that stands at day 12 goes on to day 30 by
// default.
while (history.Day < int.Parse(Option("--days") ?? "30"))
{
    Console.WriteLine(month.PlayDay());
    if (copies is null) continue;
    machine.CopyTo(Path.Combine(copies, $"{history.Day}"));
    history.Save(Path.Combine(copies, $"{history.Day}"));
}
Console.WriteLine($"Done: {history.Summary}");
Console.WriteLine($"Never done: {string.Join(", ", history.NeverDone)}");
return 0;

// Gives the word after the first occurrence of the key, or null if the key is absent or last.
string? Option(string key) => args.SkipWhile(arg => arg != key).ElementAtOrDefault(1);
