using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Thornvale.Engine.Raylib;

/// <summary>
/// Shows what has been drawn in a window without giving up the picture, as swapping its buffers would. PERF: so only what changes needs to
/// be drawn, and the window system is not asked for the window's size each time. Only for Linux without a graphics card: a card would show
/// the picture out of step with the display.
/// </summary>
sealed unsafe partial class SoftwareWindow
{
    const int RendererName = 0x1F01;

    static byte sharing; // the number of the extension that copies the picture
    static delegate* unmanaged[Cdecl]<nint, WindowError*, int> otherErrors;

    readonly nint display = glXGetCurrentDisplay(), window = glXGetCurrentDrawable();

    SoftwareWindow()
    {
        if (XQueryExtension(display, "MIT-SHM", out int number, out _, out _) != 0) sharing = (byte)number;
        if (otherErrors is null) otherErrors = XSetErrorHandler(&Handle);
    }

    /// <summary>
    /// The driver's buffer was smaller than the window was said to be, as can happen while a window manager places it. Swap from now on.
    /// </summary>
    public static bool HasFailed { get; private set; }

    /// <summary>For the current window.</summary>
    /// <returns>Null if a graphics card draws, or if the system can't do it.</returns>
    public static SoftwareWindow? Find()
    {
        if (!OperatingSystem.IsLinux() || glXGetCurrentDisplay() == 0) return null;
        if (Marshal.PtrToStringUTF8(glGetString(RendererName))?.StartsWith("llvmpipe", StringComparison.Ordinal) != true) return null;
        var found = new SoftwareWindow();
        string? abilities = Marshal.PtrToStringUTF8(glXQueryExtensionsString(found.display, XDefaultScreen(found.display)));
        return abilities?.Split(' ').Contains("GLX_MESA_copy_sub_buffer") == true ? found : null;
    }

    public void Show(int width, int height) => glXCopySubBufferMESA(display, window, 0, 0, width, height);

    /// <summary>By default, such an error ends the program.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Handle(nint display, WindowError* error)
    {
        if (sharing == 0 || error->Request != sharing) return otherErrors(display, error);
        HasFailed = true;
        return 0;
    }

    [StructLayout(LayoutKind.Explicit)]
    struct WindowError
    {
        [FieldOffset(33)] public byte Request;
    }

    [LibraryImport("libGL.so.1")]
    private static partial nint glGetString(int name);

    [LibraryImport("libGL.so.1")]
    private static partial nint glXGetCurrentDisplay();

    [LibraryImport("libGL.so.1")]
    private static partial nint glXGetCurrentDrawable();

    [LibraryImport("libGL.so.1")]
    private static partial nint glXQueryExtensionsString(nint display, int screen);

    [LibraryImport("libGL.so.1")]
    private static partial void glXCopySubBufferMESA(nint display, nint drawable, int x, int y, int width, int height);

    [LibraryImport("libX11.so.6")]
    private static partial delegate* unmanaged[Cdecl]<nint, WindowError*, int> XSetErrorHandler(delegate* unmanaged[Cdecl]<nint, WindowError*, int> handler);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int XQueryExtension(nint display, string name, out int number, out int firstEvent, out int firstError);

    [LibraryImport("libX11.so.6")]
    private static partial int XDefaultScreen(nint display);
}
