using System.Collections.Concurrent;

namespace Thornvale.Engine.Raylib.Input;

/// <summary>
/// Collects every press and release of the left mouse button from the window system. Raylib only reports how a button stands once a
/// frame, which loses a click that starts and ends between two frames. Each system's hook passes the event on to raylib.
/// </summary>
static class MouseButtonHook
{
    static readonly ConcurrentQueue<Edge> edges = [];

    /// <summary>Call once, after the window has opened.</summary>
    public static void Install()
    {
        edges.Clear();
        if (OperatingSystem.IsWindows()) WindowsMessageHook.Install();
        else if (!OperatingSystem.IsMacOS()) X11MouseHook.Install();
    }

    /// <summary>Call once a frame, before taking the edges.</summary>
    // The macOS build of raylib exports nothing to hook into. A click that starts and ends between two frames is lost there.
    public static void Poll()
    {
        if (!OperatingSystem.IsMacOS()) return;
        if (Window.IsMouseButtonPressed(MouseButton.Left)) Add(true, PointerPixel);
        if (Window.IsMouseButtonReleased(MouseButton.Left)) Add(false, PointerPixel);
    }

    public static bool TryTake(out Edge edge) => edges.TryDequeue(out edge);

    public static void Add(bool isDown, Vector2 pixel) => edges.Enqueue(new Edge(isDown, pixel));

    /// <summary>In pixels from the upper left corner. Raylib reports points, which may be larger.</summary>
    public static Vector2 PointerPixel => Window.GetMousePosition() * Window.GetRenderHeight() / Math.Max(1, Window.GetScreenHeight());

    /// <param name="Pixel">From the upper left corner of the window.</param>
    public readonly record struct Edge(bool IsDown, Vector2 Pixel);
}
