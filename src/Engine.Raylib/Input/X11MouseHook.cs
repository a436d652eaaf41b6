using System.Runtime.InteropServices;

namespace Thornvale.Engine.Raylib.Input;

/// <summary>Wraps the callback with which Xlib decodes button events for the window's connection.</summary>
static unsafe partial class X11MouseHook
{
    const int ButtonPress = 4, ButtonRelease = 5, LeftButton = 1;

    /// <summary>Xlib uses one decoder for all core events.</summary>
    static delegate* unmanaged<nint, ButtonEvent*, nint, int> decode;

    public static void Install()
    {
        nint display = glXGetCurrentDisplay();
        if (display == 0) throw new InvalidOperationException("The window has no X11 connection to take mouse events from.");
        decode = XESetWireToEvent(display, ButtonPress, &OnEvent);
        XESetWireToEvent(display, ButtonRelease, &OnEvent);
    }

    [UnmanagedCallersOnly]
    static int OnEvent(nint display, ButtonEvent* decoded, nint wire)
    {
        int isQueued = decode(display, decoded, wire);
        if (isQueued != 0 && decoded->Button == LeftButton) MouseButtonHook.Add(decoded->Type == ButtonPress, new Vector2(decoded->X, decoded->Y));
        return isQueued;
    }

    [LibraryImport("libGL.so.1")]
    private static partial nint glXGetCurrentDisplay();

    [LibraryImport("libX11.so.6")]
    private static partial delegate* unmanaged<nint, ButtonEvent*, nint, int> XESetWireToEvent(
        nint display, int eventType, delegate* unmanaged<nint, ButtonEvent*, nint, int> decoder);

    /// <summary>The fields that are read of a button event, on a 64-bit system.</summary>
    [StructLayout(LayoutKind.Explicit)]
    struct ButtonEvent
    {
        [FieldOffset(0)] public int Type;
        [FieldOffset(64)] public int X;
        [FieldOffset(68)] public int Y;
        [FieldOffset(84)] public uint Button;
    }
}
