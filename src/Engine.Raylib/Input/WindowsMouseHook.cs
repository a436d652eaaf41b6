/*
 * Installs OnMessage as a subclass procedure on raylib's window, so it sees messages before
 * raylib's own window procedure. Left button messages become edges in MouseButtonHook's queue, and
 * each message then goes on down the chain.
 */
using System.Runtime.InteropServices;

namespace Thornvale.Engine.Raylib.Input;

/// <summary>Subclasses the window to see its button messages.</summary>
static unsafe partial class WindowsMouseHook
{
    const uint LeftDown = 0x201, LeftUp = 0x202;

    public static void Install()
    {
        if (SetWindowSubclass((nint)Window.GetWindowHandle(), &OnMessage, 0, 0) == 0)
            throw new InvalidOperationException("The window does not hand out its mouse messages.");
    }

    [UnmanagedCallersOnly]
    static nint OnMessage(nint window, uint message, nuint keys, nint position, nuint id, nuint data)
    {
        // The position packs x into the low 16 bits and y into the next 16. Both are signed, so
        // 0xFFFF must read as -1, as when a drag leaves the window.
        if (message is LeftDown or LeftUp) MouseButtonHook.Add(message == LeftDown, new Vector2((short)position, (short)(position >> 16)));
        return DefSubclassProc(window, message, keys, position);
    }

    [LibraryImport("comctl32")]
    private static partial int SetWindowSubclass(
        nint window, delegate* unmanaged<nint, uint, nuint, nint, nuint, nuint, nint> procedure, nuint id, nuint data);

    [LibraryImport("comctl32")]
    private static partial nint DefSubclassProc(nint window, uint message, nuint keys, nint position);
}
