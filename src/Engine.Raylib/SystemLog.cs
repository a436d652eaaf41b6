using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Thornvale.Engine.Raylib;

/// <summary>Forwards the window library's messages to the game's log.</summary>
static unsafe partial class SystemLog
{
    /// <summary>How GLFW's errors about a missing graphics interface, version or pixel format begin.</summary>
    static readonly string[] NoGraphics = ["GLFW: Error: 65542", "GLFW: Error: 65543", "GLFW: Error: 65545"];

    const uint ErrorIcon = 0x10;

    static string title = "";

    /// <summary>Set it while something is tried again that has already been logged.</summary>
    public static bool IsMuted { get; set; }

    /// <param name="window">The window's title, for a message to the player if it can't open.</param>
    public static void Connect(string window)
    {
        title = window;
        Window.SetTraceLogLevel(TraceLogLevel.Warning);
        Window.SetTraceLogCallback(&Write);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Write(int level, sbyte* text, sbyte* arguments)
    {
        if (IsMuted) return;
        string message = Logging.GetLogMessage((nint)text, (nint)arguments);
        if (level >= (int)TraceLogLevel.Error) Log.Error(message);
        else Log.Warn(message);
        if (!Window.IsWindowReady() && NoGraphics.Any(error => message.StartsWith(error, StringComparison.Ordinal))) StopWithoutGraphics();
    }

    /// <summary>Ends the program. An exception can't pass through the library, which would go on without a window and crash.</summary>
    static void StopWithoutGraphics()
    {
        const string reason = "The game needs OpenGL 3.3. Please update the driver of your graphics card. Over a remote desktop, start the game on the computer itself.";
        Log.Error(reason);
        if (OperatingSystem.IsWindows()) MessageBoxW(0, reason, title, ErrorIcon);
        Environment.Exit(2);
    }

    [LibraryImport("user32", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBoxW(nint owner, string text, string title, uint kind);
}
