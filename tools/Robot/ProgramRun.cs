using System.Diagnostics;
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using Thornvale.Engine.Drawing;

namespace Thornvale.Robot;

/// <summary>One run of the real program on a <see cref="DesktopSetup"/>. All that is known of it comes from its log and what it prints.</summary>
public sealed class ProgramRun : IDisposable
{
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(90), Glance = TimeSpan.FromMilliseconds(20);

    /// <summary>Between two tries at a control that may still be sliding in.</summary>
    static readonly TimeSpan Retry = TimeSpan.FromSeconds(.2);

    readonly DesktopSetup desk;
    readonly Process process;
    readonly string logFile;
    readonly StringBuilder printed = new();
    string? window;
    int heard, tries;

    /// <param name="program">The path of Thornvale.Desktop.dll, or of the program for Windows, which Wine then runs.</param>
    public ProgramRun(DesktopSetup desk, string program)
    {
        this.desk = desk;
        logFile = Path.Combine(desk.DataFolder, "log.txt");
        if (File.Exists(logFile)) File.Delete(logFile);
        process = desk.Start(Path.GetExtension(program) == ".exe" ? "wine" : "dotnet", program, "--data", desk.DataFolder);
        process.OutputDataReceived += Collect;
        process.ErrorDataReceived += Collect;
        process.BeginOutputReadLine();
        process.BeginErrorReadLine();

        void Collect(object sender, DataReceivedEventArgs line)
        {
            lock (printed) printed.AppendLine(line.Data);
        }
    }

    public int Id => process.Id;

    public string Log => File.Exists(logFile) ? File.ReadAllText(logFile) : "";

    /// <summary>What to tell when something has gone wrong.</summary>
    string Story
    {
        get
        {
            lock (printed) return $"{Log}\nIt has printed:\n{printed}";
        }
    }

    /// <summary>Its number for <see cref="DesktopSetup.Do"/>.</summary>
    public string Window => window ??= desk.Do("search", "--sync", "--onlyvisible", "--pid", Id);

    /// <summary>From the first splash screen into the fight, as a guest.</summary>
    public void EnterAs(string name)
    {
        Await("The game data are there");
        TapUntil("goButtonLoginGuest", "GUEST_LOGIN_CONFIRM opens");
        TapUntil("btnConfirm", "GUEST_LOGIN_CONFIRM closes");
        Await("NICKNAME opens");
        // Includes a typo, which the backspace key must correct.
        desk.Do("type", name + "!");
        Play(seconds: 1);
        desk.Do("key", "BackSpace", "Return");
        LeaveTitle();
        SkipPrologue();
    }

    /// <summary>For a returning guest.</summary>
    public void Enter()
    {
        Await("GUEST_LOGIN_CONFIRM opens");
        // Alone in its row, the button is in the middle. A slow game could take the back key twice, and then asks whether to leave.
        var button = desk.Places["btnConfirm"] with { X = Rendering.ViewSize.X / 2 };
        RepeatUntil(() => Tap(button), "GUEST_LOGIN_CONFIRM closes");
        LeaveTitle();
    }

    void LeaveTitle()
    {
        Await("The player may enter");
        TapUntil("goTouchBar", "The game is shown");
    }

    /// <summary>As short as a touchpad tap: the button is released before the program polls.</summary>
    public void Tap(string control) => Tap(desk.Places[control]);

    /// <summary>Clicks through the tutorial that the log shows as playing, if any.</summary>
    public void FollowTutorial()
    {
        for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start) < Patience; Play(Retry.TotalSeconds))
        {
            var last = Regex.Match(Log, @"Tutorial \w+ (?:ends|waits .* at (\d+),(\d+))", RegexOptions.RightToLeft);
            if (!last.Groups[1].Success) return;
            Tap(new Vector2(Number(last.Groups[1]), Number(last.Groups[2])));
        }
        throw new TimeoutException($"The tutorial doesn't end.\n{Story}");
    }

    /// <param name="place">In view units.</param>
    public void Tap(Vector2 place)
    {
        var size = Regex.Match(desk.Do("getwindowgeometry", Window), @"(\d+)x(\d+)");
        var area = new Vector2(Number(size.Groups[1]), Number(size.Groups[2]));
        var fits = area / Rendering.ViewSize;
        var fromMiddle = (place - Rendering.ViewSize / 2) * MathF.Min(fits.X, fits.Y);
        desk.Do("mousemove", "--window", Window, (int)(area.X / 2 + fromMiddle.X) + tries++ % 2, (int)(area.Y / 2 - fromMiddle.Y),
            "sleep", "0.06", "click", "--delay", 0, 1);
    }

    public void TapUntil(string control, string words) => RepeatUntil(() => Tap(control), words);

    /// <summary>The game ignores touches and the back key while it waits for its server.</summary>
    public void RepeatUntil(Action press, string words)
    {
        int before = heard;
        for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start) < Patience && !process.HasExited;)
        {
            FollowTutorial();
            press();
            if (Within(Retry, () => Log.IndexOf(words, before, StringComparison.Ordinal) >= 0)) break;
        }
        Await(words);
    }

    /// <summary>Waits for a line after the last one that was waited for.</summary>
    public void Await(string words)
    {
        int at = -1;
        if (!Within(Patience, () => (at = Log.IndexOf(words, heard, StringComparison.Ordinal)) >= 0))
            throw new TimeoutException($"Never came: {words}.\n{Story}");
        heard = at + words.Length;
    }

    /// <summary>Waits for a line of background work, which may have come before the last one that was waited for.</summary>
    public void AwaitAnywhere(string words, TimeSpan patience)
    {
        if (!Within(patience, () => Log.Contains(words, StringComparison.Ordinal))) throw new TimeoutException($"Never came: {words}.\n{Story}");
    }

    public void Play(double seconds) => process.WaitForExit(TimeSpan.FromSeconds(seconds));

    /// <summary>The number in the first group of a pattern, where the log first has it.</summary>
    public float Read(string pattern) =>
        Regex.Match(Log, pattern) is { Success: true } found ? Number(found.Groups[1]) : throw new FormatException($"No {pattern} in\n{Story}");

    public void Close()
    {
        desk.Do("key", "alt+F4");
        AwaitEnd();
    }

    /// <exception cref="InvalidOperationException">It has logged an error.</exception>
    public void AwaitEnd()
    {
        if (!process.WaitForExit(Patience)) throw new TimeoutException($"The program doesn't end.\n{Story}");
        if (process.ExitCode != 0) throw new InvalidOperationException($"The program has ended with code {process.ExitCode}.\n{Story}");
    }

    public void Dispose()
    {
        process.Kill();
        // Without a limit this would also wait for programs that it has started.
        process.WaitForExit(Patience);
        process.Dispose();
    }

    /// <summary>The first tap on the page brings out the skip button.</summary>
    void SkipPrologue()
    {
        TapUntil("goSkip", "PROLOGUE_CUTSCENE closes");
        Await("The first stage is shown");
    }

    bool Within(TimeSpan time, Func<bool> isSo)
    {
        for (long start = Stopwatch.GetTimestamp(); !isSo();)
            if (Stopwatch.GetElapsedTime(start) > time || process.WaitForExit(Glance)) return isSo();
        return true;
    }

    static float Number(System.Text.RegularExpressions.Group digits) => float.Parse(digits.Value, CultureInfo.InvariantCulture);
}
