using System.Runtime.InteropServices;

namespace Thornvale.Engine.Raylib;

/// <summary>What an enlarged X11 window shows until the game draws its next frame. By default the new part is white.</summary>
static unsafe partial class X11Background
{
    /// <summary>Keeps the last frame in its corner, and fills the rest with a colour.</summary>
    /// <remarks>
    /// Call it while the window is hidden. A window manager makes a visible one the child of its own frame. The search would then find the
    /// library's helper window, which can't have a background, and the X11 error would end the program.
    /// </remarks>
    public static void Set(Color colour)
    {
        const int backgroundPixel = 1 << 1, bitGravity = 1 << 4;
        nint display = glXGetCurrentDisplay();
        if (display == 0 || XQueryTree(display, XDefaultRootWindow(display), out _, out _, out nuint* windows, out int count) == 0) return;
        var attributes = new Attributes { Background = DrawList.Pack(colour.B, colour.G, colour.R, 1), Gravity = 1 };
        int own = count - 1; // the newest window comes last
        while (own >= 0 && !IsOwn(windows[own])) own--;
        if (own >= 0) XChangeWindowAttributes(display, windows[own], backgroundPixel | bitGravity, attributes);
        XFree(windows);
    }

    /// <summary>The X server gives each program ids that begin with the same bits.</summary>
    static bool IsOwn(nuint window) => window >> 21 == glXGetCurrentDrawable() >> 21;

    [LibraryImport("libGL.so.1")]
    private static partial nint glXGetCurrentDisplay();

    [LibraryImport("libGL.so.1")]
    private static partial nuint glXGetCurrentDrawable();

    [LibraryImport("libX11.so.6")]
    private static partial nuint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XQueryTree(nint display, nuint window, out nuint root, out nuint parent, out nuint* children, out int count);

    [LibraryImport("libX11.so.6")]
    private static partial int XChangeWindowAttributes(nint display, nuint window, nuint mask, in Attributes attributes);

    [LibraryImport("libX11.so.6")]
    private static partial int XFree(void* data);

    /// <summary>The fields that are set of a window's attributes, on a 64-bit system.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 112)]
    struct Attributes
    {
        [FieldOffset(8)] public nuint Background;

        /// <summary>1 is the upper left corner.</summary>
        [FieldOffset(32)] public int Gravity;
    }
}
