using Thornvale.Engine.Raylib;
using Thornvale.Game.Data.Player;
using Thornvale.Robot;
using Raylib = Raylib_cs.Raylib;

namespace Thornvale.Bench;

/// <summary>
/// The processor time of the real program, server included, while nobody touches it. The software renderer's pixel work is left out.
/// </summary>
static class CostBench
{
    static readonly TimeSpan Settling = TimeSpan.FromSeconds(6);

    /// <summary>Long enough to meet several new places and kinds of enemies, whose pictures take work to load.</summary>
    static readonly TimeSpan Watched = TimeSpan.FromMinutes(1);

    /// <summary>By then the runtime has optimised the code that an untouched game runs for hours.</summary>
    static readonly TimeSpan WarmUp = TimeSpan.FromMinutes(3);

    public static void Run()
    {
        if (!OperatingSystem.IsLinux()) return;
        using var desk = new DesktopSetup { HasSound = true, SkipsPixels = true };
        var places = MakeSave(desk.DataFolder);
        using var game = new ProgramRun(desk, Builds.GamePath);
        game.Enter();
        game.Play(WarmUp.TotalSeconds);
        // A game that nobody touches for five minutes opens the power-save screen by itself.
        game.Tap(places["Hero"]);
        game.Play(seconds: 2);
        game.Tap(places["Hero"]);
        Measure("of the main stage, watched", atMost: 90);

        VirtualDisplay.Select(desk.Display);
        Raylib.InitWindow(100, 100, "Work");
        Measure("behind another window", atMost: 60);
        Raylib.CloseWindow();

        desk.Do("windowactivate", "--sync", game.Window);
        game.Tap(places["Hero"]);
        Measure("of an open page", atMost: 70);
        game.Tap(places["Hero"]);
        game.Play(seconds: 1);
        game.Tap(places["btnMenu"]);
        game.RepeatUntil(() => game.Tap(places["btnPowerSave"]), "POWER_SAVE opens");
        Measure("of the power-save screen", atMost: 25);
        desk.Do("windowminimize", game.Window);
        game.Await("The window is out of sight");
        Measure("minimised", atMost: 5);

        void Measure(string state, double atMost)
        {
            game.Play(Settling.TotalSeconds);
            var before = ProcessorTime();
            game.Play(Watched.TotalSeconds);
            Table.Row($"processor time {state}", (ProcessorTime() - before).TotalMilliseconds / Watched.TotalSeconds, "ms/s", atMost: atMost);
        }

        TimeSpan ProcessorTime()
        {
            using var process = Process.GetProcessById(game.Id);
            return process.TotalProcessorTime;
        }
    }

    /// <summary>Makes the save of a player who has almost everything on the screen that there is.</summary>
    /// <returns>The places of the controls that open the measured screens.</returns>
    static IReadOnlyDictionary<string, Vector2> MakeSave(string folder)
    {
        using var machine = new Machine(TimeProvider.System.GetUtcNow());
        using var game = new GameRun(machine);
        game.Enter();
        new FastForward(machine, game).Enrich();
        GrowthScreens.Furnish();
        game.Play(10);
        new Shopper(game).CloseAll();
        PDManager.Data.Profile.AttendanceData.IsReward = true; // otherwise its popup opens at the start
        foreach (string control in (string[])["Hero", "Hero", "btnMenu", "btnPowerSave"]) game.Mouse.Tap(control);
        game.Close();

        machine.CopyTo(folder);
        var files = new FolderFiles(folder);
        foreach (string name in machine.Files.Names) files.Write(name, machine.Files.Read(name));
        return game.Mouse.Places;
    }
}
