/*
 * Puts OnButton in place of the button callback that GLFW holds for the current window. OnButton
 * records each left press or release in MouseButtonHook's queue, then hands the event on to the
 * callback it replaced.
 */
using System.Runtime.InteropServices;

namespace Thornvale.Engine.Raylib.Input;

/// <summary>Wraps raylib's GLFW callback; only the macOS build of raylib exports GLFW.</summary>
static unsafe partial class MacMouseHook
{
    const int LeftButton = 0, Press = 1;

    /// <summary>
    /// GLFW's setter returns the callback it replaces, which Install keeps here for OnButton to
    /// call.
    /// </summary>
    static delegate* unmanaged<nint, int, int, int, void> raylibCallback;

    public static void Install() => raylibCallback = glfwSetMouseButtonCallback(glfwGetCurrentContext(), &OnButton);

    [UnmanagedCallersOnly]
    static void OnButton(nint window, int button, int action, int modifiers)
    {
        if (button == LeftButton) MouseButtonHook.Add(action == Press, MouseButtonHook.PointerPixel);
        // Raylib learns of buttons through this call, so it runs for the other buttons too.
        raylibCallback(window, button, action, modifiers);
    }

    [LibraryImport("raylib")]
    private static partial nint glfwGetCurrentContext();

    [LibraryImport("raylib")]
    private static partial delegate* unmanaged<nint, int, int, int, void> glfwSetMouseButtonCallback(
        nint window, delegate* unmanaged<nint, int, int, int, void> callback);
}
