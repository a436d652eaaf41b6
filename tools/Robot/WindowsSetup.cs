namespace Thornvale.Robot;

/// <summary>Lets a <see cref="DesktopSetup"/> run the build for Windows, with Wine.</summary>
public sealed class WindowsSetup : IDisposable
{
    /// <summary>The first start installs Wine's own files.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(3);

    readonly DesktopSetup desk;

    /// <param name="scaling">The display's, 1.5 for 150 %.</param>
    public WindowsSetup(DesktopSetup desk, double scaling)
    {
        const int unscaledDots = 96;
        this.desk = desk;
        Directory.CreateDirectory(desk.DataFolder);
        string settings = Path.Combine(desk.DataFolder, "settings.reg");
        // Without a debugger a program that crashes ends with an error code. Otherwise a window tells of the crash and waits.
        File.WriteAllText(settings,
            $"""
            REGEDIT4

            [HKEY_CURRENT_USER\Control Panel\Desktop]
            "LogPixels"=dword:{(int)(unscaledDots * scaling):x8}

            [HKEY_LOCAL_MACHINE\Software\Microsoft\Windows NT\CurrentVersion\AeDebug]
            "Auto"="1"
            "Debugger"="none"

            """);
        try
        {
            int code = Run("wine", "regedit", "/S", settings);
            if (code != 0) throw new InvalidOperationException($"Wine's settings can't be changed: {code}.");
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    /// <summary>Ends all programs as Windows does when the user signs out.</summary>
    public void SignOut() => Run("wineboot", "--end-session");

    /// <summary>Ends what Wine has started, which would otherwise go on for some seconds and write into the desktop's folder.</summary>
    public void Dispose() => Run("wineserver", "--kill");

    int Run(string program, params string[] words)
    {
        using var process = desk.Start(program, words);
        if (!process.WaitForExit(Patience))
        {
            process.Kill();
            throw new TimeoutException($"{program} {string.Join(' ', words)} doesn't end.");
        }
        return process.ExitCode;
    }
}
