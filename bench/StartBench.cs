using Thornvale.Game.Common;
using Thornvale.Game.Systems.Shop;
using Thornvale.Robot;

namespace Thornvale.Bench;

/// <summary>The program as ./play starts it, from process start, for a player who taps as early as possible.</summary>
static class StartBench
{
    const int Starts = 5;

    public static void Run()
    {
        if (!OperatingSystem.IsLinux()) return;
        string top = Path.GetDirectoryName(ContentFolder.Default.Path)!, program = Path.Combine(top, "out", "play", "Thornvale.Desktop.dll");
        using (var build = Process.Start(Path.Combine(top, "tools", "ready.sh"))) build.WaitForExit();

        using var desk = new DesktopSetup { HasOwnCache = true };
        using (var first = new ProgramRun(desk, program))
        {
            first.EnterAs("Rowan");
            Table.Row("painting all art at the first start", TimeForArt(first), "s", atMost: 15);
            first.Await("All art is painted");
            first.Close();
        }

        var starts = Enumerable.Range(0, Starts).Select(_ => Start(desk, program)).OrderBy(static start => start.Stage).ToList();
        Table.Row("finding it at a later start", starts.Max(static start => start.Art), "s", atMost: 1);
        Table.Row($"from start to the first stage, the middle one of {Starts}", starts[Starts / 2].Stage, "s", atMost: 3);
        Table.Row("the slowest of them", starts[^1].Stage, "s");

        using var game = new ProgramRun(desk, program);
        game.Enter();
        game.Play(seconds: 30);
        using (var process = Process.GetProcessById(game.Id)) Table.Row("the program's memory after half a minute", process.WorkingSet64 / 1e6, "MB", atMost: 500);
        game.Close();
        Table.Row("its pictures", game.Read(@"showed (\d+) pictures") / game.Read(@"Played (\d+) s"), "a second", atLeast: 30);
    }

    static (float Art, float Stage) Start(DesktopSetup desk, string program)
    {
        using var game = new ProgramRun(desk, program);
        game.Enter();
        game.Close();
        float waitForTap = TimeOf(game, "The player has tapped") - TimeOf(game, "The player may enter");
        return (TimeForArt(game), TimeOf(game, "The game is shown") - waitForTap);
    }

    static float TimeForArt(ProgramRun game) => TimeOf(game, "The art is ready") - TimeOf(game, "The window is open");

    static float TimeOf(ProgramRun game, string what) => game.Read($@"{what} after ([\d.]+) s");
}
