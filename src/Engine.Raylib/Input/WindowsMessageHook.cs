using System.Runtime.InteropServices;

namespace Thornvale.Engine.Raylib.Input;

/// <summary>Subclasses the window to see messages that raylib does not report.</summary>
static unsafe partial class WindowsMessageHook
{
    const uint EndSession = 0x16, LeftDown = 0x201, LeftUp = 0x202;

    /// <summary>Called when the user signs out or shuts the computer down. Windows ends the process when it returns, or after five seconds.</summary>
    public static Action? SessionEnding { get; set; }

    public static void Install()
    {
        if (SetWindowSubclass((nint)Window.GetWindowHandle(), &OnMessage, 0, 0) == 0)
            throw new InvalidOperationException("The window does not hand out its messages.");
    }

    [UnmanagedCallersOnly]
    static nint OnMessage(nint window, uint message, nuint parameter, nint position, nuint id, nuint data)
    {
        if (message is LeftDown or LeftUp) MouseButtonHook.Add(message == LeftDown, new Vector2((short)position, (short)(position >> 16)));
        // The parameter is 0 if another program has stopped the shutdown.
        else if (message == EndSession && parameter != 0 && SessionEnding is { } end) Guard.Run(end);
        return DefSubclassProc(window, message, parameter, position);
    }

    [LibraryImport("comctl32")]
    private static partial int SetWindowSubclass(
        nint window, delegate* unmanaged<nint, uint, nuint, nint, nuint, nuint, nint> procedure, nuint id, nuint data);

    [LibraryImport("comctl32")]
    private static partial nint DefSubclassProc(nint window, uint message, nuint parameter, nint position);
}
