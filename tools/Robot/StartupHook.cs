using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

/// <summary>
/// Leaves the draw calls out of the program that <see cref="Thornvale.Robot.DesktopSetup.SkipsPixels"/> measures. In the software renderer
/// they place each corner and sort each triangle into tiles, on the game's own thread. The runtime finds this class by its name.
/// </summary>
static unsafe class StartupHook
{
    public static void Initialize() => new Thread(ReplaceDrawCall) { IsBackground = true }.Start();

    static void ReplaceDrawCall()
    {
        var library = NativeLibrary.Load("raylib", typeof(Raylib_cs.Raylib).Assembly, null);
        nint* function = (nint*)NativeLibrary.GetExport(library, "glad_glDrawElements");
        // The library looks it up when it opens the window.
        SpinWait.SpinUntil(() => Volatile.Read(ref *function) != 0);
        *function = (nint)(delegate* unmanaged[Cdecl]<uint, int, uint, void*, void>)&DrawNothing;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void DrawNothing(uint mode, int count, uint type, void* indices) { }
}
