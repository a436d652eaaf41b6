/*
 * Tours the game's screens in a real window and reports how long each took to open. BenchPlayer
 * prepares the game before the Tour starts, and the Tour collects both the opening times and the
 * types it did not reach. The rows are all derived from one list, sorted with the slowest first.
 */
using Thornvale.Engine.Raylib;
using Thornvale.Robot;

namespace Thornvale.Bench;

/// <summary>Opens every screen in the window, each for the first time since the start.</summary>
static class ScreenBench
{
    const double Budget = 90;
    const int Listed = 5;

    public static void Run()
    {
        using var machine = new Machine();
        using var game = new GameRun(machine) { FramesPerPicture = Loop.FramesPerSecond / 2 };
        using var window = new BenchWindow(game.Loop);
        game.Loop.On(Phase.Draw, OffscreenRenderer.Finish);
        var player = new BenchPlayer(machine, game);
        player.Begin();
        game.Step(draw: true);
        var tour = new Tour(game, player) { IsWatched = true };
        tour.Run();

        var openings = tour.Openings.OrderByDescending(static opening => opening.Value).ToList();
        Table.Row($"opening a screen, the first time too (slowest of {openings.Count})", openings[0].Value, "ms", atMost: Budget);
        foreach (var (name, took) in openings.Take(Listed)) Table.Row(name, took, "ms");
        Table.Row("the median", openings[openings.Count / 2].Value, "ms");
        Table.Row("screens above the target", openings.Count(static opening => opening.Value > Budget), "");
        // Each screen left out gets a row with 1 against a limit of 0, so a gap in the tour misses
        // the target.
        foreach (var type in tour.Unseen) Table.Row($"{type} was not opened", 1, "", atMost: 0);
    }
}
