/*
 * Checks the desktop program from outside, on a virtual display or, in one test, without any. Two
 * tests start the built program as a process of its own and judge it by its log, error output and
 * exit code. The last opens a GameWindow inside the test process, so that it can read the game's
 * state while xdotool clicks on the window.
 */
using System.Diagnostics;
using Thornvale.Engine.Drawing;
using Thornvale.Engine.Raylib;
using Thornvale.Game.Ui.Attendance;
using Thornvale.Game.Ui.Lobby;

namespace Thornvale.Play.Tests;

/// <summary>The real program in a real window, with the system's own mouse, keyboard and window manager.</summary>
public sealed class WindowTests
{
    static readonly string Program = Path.Combine(AppContext.BaseDirectory, "Thornvale.Desktop.dll");

    [LinuxFact]
    public void A_newcomer_plays_in_a_window_that_he_resizes_hides_and_closes_and_finds_his_game_again()
    {
        using var desk = new DesktopSetup { HasSound = true };
        float experience;
        using (var game = new ProgramRun(desk, Program))
        {
            game.EnterAs("Rowan");
            game.Await("Tutorial SKILL_USE_RAPIER waits");
            game.FollowTutorial();
            game.Play(seconds: 15);

            desk.Do("windowsize", game.Window, 900, 640);
            // The view keeps the height of the window and a shape of 9 to 16, so its width is 640
            // * 9 / 16 = 360 and not 900.
            game.Await("The view has 360 x 640 pixels");
            desk.Do("windowminimize", game.Window);
            game.Await("The window is out of sight");
            game.Play(seconds: 1);
            // Read after a second of grace, then again a second later: equal values mean that a
            // minimized window is silent. The later check for a higher value shows that sound
            // returns.
            double heard = desk.SecondsOfSound;
            game.Play(seconds: 1);
            Assert.Equal(heard, desk.SecondsOfSound);
            desk.Do("windowactivate", "--sync", game.Window);
            game.Await("The window is back");
            game.TapUntil("trHeroProfile", "PROFILE opens");
            Assert.True(desk.SecondsOfSound > heard);
            game.RepeatUntil(() => desk.Do("key", "Escape"), "PROFILE closes");

            game.Play(seconds: 5);
            game.Close();
            experience = game.Read(@"Rowan leaves with (\d+) experience");
            Assert.True(experience > 0, game.Log);
        }

        // Runs on the same desk, so it finds what the first run saved.
        using (var game = new ProgramRun(desk, Program))
        {
            game.Enter();
            Assert.Equal(experience, game.Read(@"Rowan comes with (\d+) experience"));
            // The first run was ended by closing its window, this one is ended by a signal.
            desk.Start("sh", "-c", $"kill -TERM {game.Id}").Dispose();
            game.AwaitEnd();
        }
    }

    [LinuxFact]
    public void Without_a_display_the_program_says_what_is_missing()
    {
        string folder = Directory.CreateTempSubdirectory("thornvale").FullName;
        var start = new ProcessStartInfo("dotnet", [Program, "--data", folder]) { RedirectStandardError = true, Environment = { ["DISPLAY"] = "nowhere" } };
        using (var program = Process.Start(start)!)
        {
            // Reading to the end comes before waiting for the exit, since a program that fills the
            // pipe would otherwise wait for its reader forever.
            Assert.Contains("No window can be opened", program.StandardError.ReadToEnd());
            program.WaitForExit();
            Assert.Equal(2, program.ExitCode);
        }
        Directory.Delete(folder, recursive: true);
    }

    [LinuxFact]
    public void A_hundred_instant_clicks_on_train_buy_a_hundred_levels_on_a_scaled_display()
    {
        using var desk = new DesktopSetup(hasWindowManager: false);
        desk.Scale(1.5);
        VirtualDisplay.Select(desk.Display);
        try
        {
            using var machine = new Machine();
            using var game = new GameRun(machine);
            using var window = new GameWindow(game.Loop, "Clicks");
            game.Enter();
            game.Play(2);
            PopupAttendance.dailyShow = true;
            new FastForward(machine, game).Enrich();
            LobbyUI.SelectTab(eTabMenuType.GROWTH);
            game.Play(1);
            var attack = PDManager.Data.Train.GetTrain(0, eStat.atk_power)!;
            var button = game.Mouse.Find("buttonTrain")!.Rect!.InWorld.Center;
            window.Play();

            // The pointer counts y from the top, the scene from the bottom: in a view 640 high, a
            // y of 500 becomes 140.
            string x = $"{(int)button.X}", y = $"{(int)(Rendering.ViewSize.Y - button.Y)}";
            // Half of them at a person's best pace and, as on a touch screen, together with a jump to the button. The rest all between two frames.
            string[] jump = ["mousemove", "--window", "%1", x, "5", "sleep", ".03", "mousemove", "--window", "%1", x, y, "mousedown", "1", "sleep", ".03", "mouseup", "1"];
            // The window lives in this process and must keep playing while xdotool runs, or no
            // click would be handled. These are 50 presses, and the 50 below make up the 100
            // levels.
            using (var clicks = desk.Start("xdotool", ["search", "--sync", "--name", "Clicks", .. Enumerable.Repeat(jump, 50).SelectMany(static part => part)]))
                while (!clicks.HasExited) window.Play();
            desk.Do("click", "--repeat", 50, "--delay", 0, 1);
            for (int frame = 0; frame < 10; frame++) window.Play();

            Assert.Equal(100, attack.Level);
            Assert.Equal("buttonTrain", game.Loop.Touches.Hovered?.Name);
        }
        finally
        {
            VirtualDisplay.Select(Environment.GetEnvironmentVariable("DISPLAY") ?? "");
        }
    }
}
