using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;

namespace Thornvale.Engine.Raylib;

/// <summary>An X display in memory, on which screenshots, tests and benchmarks open their windows on machines without a screen.</summary>
public sealed partial class VirtualDisplay : IDisposable
{
    /// <summary>Stays open: a display starts over when its last client leaves, and would not be there yet when the window opens.</summary>
    static nint connection;

    readonly Process server;

    VirtualDisplay(Process server, string name) => (this.server, Name) = (server, name);

    /// <summary>The value of DISPLAY that selects it.</summary>
    public string Name { get; }

    /// <summary>Starts a display if there is none. Keep the result until the last window is closed.</summary>
    public static VirtualDisplay? StartIfNone()
    {
        if (!OperatingSystem.IsLinux() || !string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY"))) return null;

        var display = Start();
        Select(display.Name);
        return display;
    }

    /// <summary>Windows of this process open on that display from now on.</summary>
    // The window library reads the native environment, which does not see variables set through .NET.
    public static void Select(string name) => SetVariable("DISPLAY", name, 1);

    /// <summary>Throws if there is no display, or no library to draw on it. The window library would crash.</summary>
    public static void Require()
    {
        if (!OperatingSystem.IsLinux()) return;
        foreach (string library in (string[])["libX11.so.6", "libGL.so.1"])
            if (!NativeLibrary.TryLoad(library, out _)) throw new InvalidOperationException($"No window can be opened: {library} is missing.");
        if (connection == 0) connection = XOpenDisplay(null);
        if (connection == 0) throw new InvalidOperationException("No window can be opened: is there a display?");
    }

    /// <summary>Starts a display for other processes, on which the game's window is 720 x 1280 pixels.</summary>
    public static VirtualDisplay Start()
    {
        // Otherwise it starts over when its last window closes, and the next one may find no display.
        const string keepsRunning = "-noreset";
        Process server;
        try
        {
            server = Process.Start(new ProcessStartInfo("Xvfb", ["-displayfd", "1", "-screen", "0", "1280x1455x24", "-nolisten", "tcp", keepsRunning])
            {
                RedirectStandardOutput = true, RedirectStandardError = true,
            })!;
        }
        catch (System.ComponentModel.Win32Exception error)
        {
            throw new InvalidOperationException("There is no display, and no Xvfb to make one: install it (Debian: apt-get install xvfb) or run ./test once.", error);
        }
        string? number = server.StandardOutput.ReadLine();
        if (!int.TryParse(number, CultureInfo.InvariantCulture, out _)) throw new InvalidOperationException($"Xvfb did not start: {server.StandardError.ReadToEnd()}");
        server.ErrorDataReceived += static (_, _) => { };
        server.BeginErrorReadLine();
        return new VirtualDisplay(server, ":" + number);
    }

    public void Dispose()
    {
        server.Kill();
        server.WaitForExit();
        server.Dispose();
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string? name);

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    internal static partial int SetVariable(string name, string value, int overwrite);
}
