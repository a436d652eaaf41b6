using System.ComponentModel;
using System.Diagnostics;
using Thornvale.Engine.Raylib;

namespace Thornvale.Robot;

/// <summary>
/// A Linux desktop of its own, with a window manager, a mouse and a keyboard, on which the real program is started. Its saves and its
/// cache outlive each run.
/// </summary>
public sealed class DesktopSetup : IDisposable
{
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(90);

    readonly VirtualDisplay display = VirtualDisplay.Start();
    readonly string folder = Directory.CreateTempSubdirectory("thornvale").FullName;
    readonly Process? windowManager;
    SoundSink? sound;

    /// <param name="hasWindowManager">The window manager intercepts every click, and drops some of those that come without a pause.</param>
    public DesktopSetup(bool hasWindowManager = true)
    {
        try
        {
            Places = Rehearse();
            if (!hasWindowManager) return;
            windowManager = Start("openbox", "--startup", "echo ready");
            windowManager.StandardOutput.ReadLine();
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    /// <summary>Uses an empty art cache, which the first run must fill, instead of the user's.</summary>
    public bool HasOwnCache { get; init; }

    public bool HasSound { get; init; }

    /// <summary>The length of all sound so far, silence included.</summary>
    public double SecondsOfSound => sound?.Played ?? 0;

    /// <summary>The software renderer does what a driver would, and leaves out the graphics card's part.</summary>
    public bool SkipsPixels { get; init; }

    /// <summary>Where the controls on the way into the fight lie, as a run without a window has found them.</summary>
    public IReadOnlyDictionary<string, Vector2> Places { get; }

    /// <summary>The value of DISPLAY that selects this desktop.</summary>
    public string Display => display.Name;

    public string DataFolder => Path.Combine(folder, "data");

    /// <summary>Sets the display's scaling, 1.5 for 150 %, for windows that open from now on.</summary>
    public void Scale(double scaling)
    {
        const int unscaledDots = 96;
        string resources = Path.Combine(folder, "resources");
        File.WriteAllText(resources, $"Xft.dpi: {(int)(unscaledDots * scaling)}\n");
        Run("xrdb", "-nocpp", "-merge", resources);
    }

    /// <summary>Moves the mouse, types or handles windows.</summary>
    /// <param name="words">A command of xdotool.</param>
    public string Do(params object[] words) => Run("xdotool", [.. words.Select(static word => $"{word}")]);

    public Process Start(string program, params string[] words)
    {
        var start = new ProcessStartInfo(program, words) { RedirectStandardOutput = true, RedirectStandardError = true };
        start.Environment["DISPLAY"] = display.Name;
        start.Environment["LC_ALL"] = "C.UTF-8";
        // For Wine, which runs the build for Windows: an installation of its own, without entries in the menus and without game pads, whose
        // thread would crash now and then when the window library unloads them at the end.
        start.Environment["WINEPREFIX"] = Path.Combine(folder, "wine");
        start.Environment["WINEDLLOVERRIDES"] = "winemenubuilder.exe,xinput1_4,xinput1_3,xinput1_2,xinput1_1,xinput9_1_0=";
        start.Environment["WINEDEBUG"] = "fixme-all";
        PlaySettings.Set(start); // Wine needs it too: there, code that is mapped twice crashes
        if (SkipsPixels)
        {
            start.Environment["LP_NO_RAST"] = "1";
            start.Environment["LP_NUM_THREADS"] = "0"; // otherwise each frame wakes the threads that would fill the pixels
        }
        if (HasSound) start.Environment["ALSA_CONFIG_PATH"] = (sound ??= new SoundSink(folder)).Settings;
        if (HasOwnCache) start.Environment["XDG_CACHE_HOME"] = folder;
        try
        {
            return Process.Start(start)!;
        }
        catch (Win32Exception error)
        {
            throw new InvalidOperationException($"There is no {program}: install it, or run ./test once.", error);
        }
    }

    public void Dispose()
    {
        windowManager?.Kill();
        windowManager?.Dispose();
        display.Dispose();
        sound?.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    string Run(string program, params string[] words)
    {
        using var tool = Start(program, words);
        // Some commands wait for a window, which never comes if the program has crashed.
        if (!tool.WaitForExit(Patience))
        {
            tool.Kill();
            throw new TimeoutException($"{program} {string.Join(' ', words)} doesn't end.");
        }
        string answer = tool.StandardOutput.ReadToEnd();
        return tool.ExitCode == 0 ? answer.Trim() : throw new InvalidOperationException($"{program} {words[0]}: {tool.StandardError.ReadToEnd()}");
    }

    static IReadOnlyDictionary<string, Vector2> Rehearse()
    {
        using var machine = new Machine();
        using var game = new GameRun(machine) { HasPrologue = true };
        game.Enter();
        new StoryReader(game).SkipPictures();
        game.Mouse.Tap("trHeroProfile");
        return game.Mouse.Places;
    }
}
