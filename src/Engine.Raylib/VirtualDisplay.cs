using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;

namespace Thornvale.Engine.Raylib;

/// <summary>A screen in memory, for machines that have none: pictures, tests and measurements open their windows on it.</summary>
public sealed partial class VirtualDisplay : IDisposable
{
    readonly Process server;

    VirtualDisplay(Process server) => this.server = server;

    /// <summary>Starts one if it is needed. Keep the answer until the last window is closed.</summary>
    public static VirtualDisplay? StartIfNone(int width = 1280, int height = 1440)
    {
        if (!OperatingSystem.IsLinux() || !string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY"))) return null;

        Process server;
        try
        {
            server = Process.Start(new ProcessStartInfo("Xvfb", ["-displayfd", "1", "-screen", "0", $"{width}x{height}x24", "-nolisten", "tcp"])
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

        // The window library asks the system, which doesn't see what .NET keeps for itself.
        SetVariable("DISPLAY", ":" + number, 1);
        return new VirtualDisplay(server);
    }

    public void Dispose()
    {
        server.Kill();
        server.WaitForExit();
        server.Dispose();
    }

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, int overwrite);
}
