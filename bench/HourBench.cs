using Thornvale.Engine.Raylib;
using Thornvale.Game.Battle.Places;
using Thornvale.Game.Common;
using Thornvale.Robot;

namespace Thornvale.Bench;

/// <summary>A newcomer's first hour and half of the next with server and graphics, as fast as it goes: one picture a second is drawn.</summary>
static class HourBench
{
    const int Minutes = 90, Hour = 60, Stretch = 30;

    public static void Run()
    {
        using var display = VirtualDisplay.StartIfNone();
        using var machine = new Machine();
        using var game = new GameRun(machine) { FramesPerPicture = Loop.FramesPerSecond };
        using var studio = new OffscreenRenderer(game.Loop, 720, 1280);
        // As a window does when it shows a picture; unfinished ones would pile up.
        game.Loop.On(Phase.Draw, OffscreenRenderer.Finish);
        game.Enter();
        var player = new Player(game);
        var megabytes = new double[Minutes];
        for (int minute = 0; minute < Minutes; minute++)
        {
            player.PlayFor(60);
            megabytes[minute] = Environment.WorkingSet / 1e6;
        }

        Table.Row("memory after an hour of play, pictures included", megabytes[Hour - 1], "MB", atMost: 500);
        Table.Row("the most at the end of any minute", megabytes.Max(), "MB");
        // Regions come and go, so single minutes differ by more than any leak would add.
        double growth = megabytes[Hour..].Average() / megabytes[(Hour - Stretch)..Hour].Average();
        Table.Row("the next half hour against the last", growth, "times", atMost: 1.03);
        Table.Row("errors", game.Errors.Count, "", atMost: 0);
    }
}
