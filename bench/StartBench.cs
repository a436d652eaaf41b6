/*
 * Measures how long the program takes from process start to its title screen and to the first
 * stage, on Linux only. The first run begins with a cache of its own and waits until all art is
 * painted; the later runs share that desk and so find the art cached. The times come from the
 * program's log, which TimeOf and SecondOf search.
 */
using Thornvale.Robot;

namespace Thornvale.Bench;

/// <summary>The program as ./play starts it, from process start, for a player who taps as early as possible.</summary>
static class StartBench
{
    const int Starts = 5;

    public static void Run()
    {
        if (!OperatingSystem.IsLinux()) return;
        string program = Builds.GamePath;
        using var desk = new DesktopSetup { HasOwnCache = true };
        long start = Stopwatch.GetTimestamp();
        using (var first = new ProgramRun(desk, program))
        {
            first.EnterAs("Rowan");
            Table.Row("from the very first start to the title screen", TimeOf(first, "The game data are there"), "s", atMost: 2);
            first.AwaitAnywhere("All art is painted", TimeSpan.FromMinutes(10));
            Table.Row("until the rest of the art is cached, during play", Stopwatch.GetElapsedTime(start).TotalSeconds, "s");
            // Has to be read before Close, while the process still exists.
            Table.Row("the program's peak memory at that start", PeakMegabytes(first), "MB", atMost: 500);
            first.Close();
        }

        float[] starts = [.. Enumerable.Range(0, Starts).Select(_ => TimeToStage(desk, program)).Order()];
        // With five sorted starts, index 2 is the median.
        Table.Row($"from start to the first stage, art cached (median of {Starts})", starts[Starts / 2], "s", atMost: 1.7);
        Table.Row("the slowest of them", starts[^1], "s");
    }

    static float TimeToStage(DesktopSetup desk, string program)
    {
        using var game = new ProgramRun(desk, program);
        game.Enter();
        game.Close();
        float waitForTap = TimeOf(game, "The player has tapped") - TimeOf(game, "The player may enter");
        float waitForAnswer = SecondOf(game, "GUEST_LOGIN_CONFIRM closes") - SecondOf(game, "GUEST_LOGIN_CONFIRM opens");
        if (waitForAnswer < 0) waitForAnswer += 60; // a minute has ended
        // Takes off the time spent waiting for the player. If the tap comes 0.3 s late, and the
        // dialog opens at second 59.8 and closes at 0.3, the answer took -59.5 + 60 = 0.5 s; a
        // game shown after 2.4 s then counts as 1.6 s.
        return TimeOf(game, "The game is shown") - waitForTap - waitForAnswer;
    }

    static double PeakMegabytes(ProgramRun game)
    {
        using var process = Process.GetProcessById(game.Id);
        return process.PeakWorkingSet64 / 1e6;
    }

    /// <summary>The second of the minute at which the log has it.</summary>
    static float SecondOf(ProgramRun game, string what) => game.Read($@":([\d.]+) Info: {what}");

    /// <summary>
    /// Reads the seconds the program itself reports after the phrase, unlike SecondOf, which reads
    /// the clock of the log line and starts again each minute.
    /// </summary>
    static float TimeOf(ProgramRun game, string what) => game.Read($@"{what} after ([\d.]+) s");
}
