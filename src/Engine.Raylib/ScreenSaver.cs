using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Thornvale.Engine.Raylib;

/// <summary>Keeps the display on by resetting the system's idle timer. Nothing has to be undone when the calls stop.</summary>
sealed partial class ScreenSaver
{
    const uint WindowsDisplayRequired = 2;

    static readonly TimeSpan Interval = TimeSpan.FromSeconds(30);

    long lastReset;

    /// <summary>Call it in every frame in which the display must stay on.</summary>
    public void Postpone()
    {
        if (Stopwatch.GetElapsedTime(lastReset) < Interval) return;
        lastReset = Stopwatch.GetTimestamp();

        if (OperatingSystem.IsLinux()) XResetScreenSaver(glXGetCurrentDisplay());
        else if (OperatingSystem.IsWindows()) SetThreadExecutionState(WindowsDisplayRequired);
        else if (OperatingSystem.IsMacOS()) Process.Start("/usr/bin/caffeinate", ["-d", "-t", $"{2 * Interval.TotalSeconds}"]).Dispose();
    }

    [LibraryImport("libGL.so.1")]
    private static partial nint glXGetCurrentDisplay();

    [LibraryImport("libX11.so.6")]
    private static partial void XResetScreenSaver(nint display);

    [LibraryImport("kernel32")]
    private static partial void SetThreadExecutionState(uint flags);
}
