/*
 * Turns raylib's input state into events for the loop, once for each call of Read. The mouse goes
 * first: button edges come from MouseButtonHook's queue, and MoveTo converts their pixels to view
 * units before Report sends them. Keys then come from raylib's queues of pressed keys and typed
 * characters. Last, the system cursor is matched to what the pointer hovers over.
 */
using Thornvale.Engine.Input;
using Thornvale.Engine.Raylib.Drawing;
using Thornvale.Engine.Raylib.Input;

namespace Thornvale.Engine.Raylib;

/// <summary>Feeds mouse and keyboard input to the loop. The mouse is finger 0.</summary>
sealed class InputReader(Loop loop)
{
    static readonly Dictionary<KeyboardKey, Key> Keys = new()
    {
        [KeyboardKey.Escape] = Key.Escape, [KeyboardKey.Enter] = Key.Enter, [KeyboardKey.KpEnter] = Key.Enter, [KeyboardKey.Tab] = Key.Tab,
        [KeyboardKey.Space] = Key.Space, [KeyboardKey.Backspace] = Key.Backspace, [KeyboardKey.Delete] = Key.Delete,
        [KeyboardKey.Left] = Key.Left, [KeyboardKey.Right] = Key.Right, [KeyboardKey.Up] = Key.Up, [KeyboardKey.Down] = Key.Down,
        [KeyboardKey.Home] = Key.Home, [KeyboardKey.End] = Key.End, [KeyboardKey.F1] = Key.Inspect,
    };

    /// <summary>
    /// These count only while a key of CommandKeys is held or came earlier in the same queue;
    /// otherwise the letters are plain typing.
    /// </summary>
    static readonly Dictionary<KeyboardKey, Key> Commands = new()
    {
        [KeyboardKey.C] = Key.Copy, [KeyboardKey.V] = Key.Paste, [KeyboardKey.A] = Key.SelectAll,
    };

    static readonly KeyboardKey[] CommandKeys =
        [KeyboardKey.LeftControl, KeyboardKey.RightControl, KeyboardKey.LeftSuper, KeyboardKey.RightSuper];

    /// <summary>
    /// In view units. Report attaches it to each pointer event, so MoveTo must run before a press
    /// or release is reported.
    /// </summary>
    Vector2 lastPosition;
    bool wasCommandHeld, isHand;

    public void Read(ViewPlace view)
    {
        ReadMouse(view);
        ReadKeys();
        ShowHover();
    }

    void ReadMouse(ViewPlace view)
    {
        MouseButtonHook.Poll();
        bool hasEdge = false;
        while (MouseButtonHook.TryTake(out var edge))
        {
            hasEdge = true;
            MoveTo(edge.Pixel, view);
            Report(edge.IsDown ? PointerAction.Down : PointerAction.Up);
        }
        // An edge can arrive ahead of the polled position, and a step back to that one would turn the click into a drag.
        if (!hasEdge) MoveTo(MouseButtonHook.PointerPixel, view);
        if (Window.GetMouseWheelMove() is not 0 and var notches) Report(PointerAction.Scroll, notches);
    }

    void MoveTo(Vector2 pixel, ViewPlace view)
    {
        // Pixels count down from the top and view units up from the bottom. With a render height
        // of 1000, Left 100, Bottom 50 and Scale 2, pixel (300, 200) becomes (100, 375).
        var position = new Vector2(pixel.X - view.Left, Window.GetRenderHeight() - pixel.Y - view.Bottom) / view.Scale;
        if (position == lastPosition) return;
        lastPosition = position;
        Report(PointerAction.Move);
    }

    void Report(PointerAction action, float amount = 0) => loop.Pointers.Report(new PointerEvent(action, 0, lastPosition, amount));

    void ShowHover()
    {
        loop.Touches.HasMouse = Window.IsCursorOnScreen();
        // The cursor is set only when the hover state flips, not on each frame.
        if (isHand == (loop.Touches.Hovered is not null)) return;
        isHand = !isHand;
        Window.SetMouseCursor(isHand ? MouseCursor.PointingHand : MouseCursor.Default);
    }

    /// <summary>Reads the key queue, because polling misses a key pressed and released between two frames.</summary>
    void ReadKeys()
    {
        // Starts from the state at the end of the previous read, so a shortcut still counts if its
        // command key was released before this one. The state read below serves the next call.
        bool isCommand = wasCommandHeld;
        wasCommandHeld = false;
        foreach (var key in CommandKeys) wasCommandHeld |= Window.IsKeyDown(key);
        for (KeyboardKey key; (key = (KeyboardKey)Window.GetKeyPressed()) != KeyboardKey.Null;)
        {
            // A command key turns the flag on for the keys queued after it, which catches Ctrl and
            // C both pressed and released between two frames.
            foreach (var command in CommandKeys) isCommand |= key == command;
            if (Keys.TryGetValue(key, out var meaning) || (isCommand && Commands.TryGetValue(key, out meaning))) loop.Keys.Press(meaning);
        }
        // The back key does not repeat: holding it would close everything and then toggle the exit prompt.
        foreach (var (key, meaning) in Keys)
            if (meaning != Key.Escape && Window.IsKeyPressedRepeat(key)) loop.Keys.Press(meaning);
        // ConvertFromUtf32 throws on a surrogate. The cast drops the high bits, so U+1D800 would
        // look like one without the second test.
        for (int letter = Window.GetCharPressed(); letter != 0; letter = Window.GetCharPressed())
            if (!char.IsSurrogate((char)letter) || letter > char.MaxValue) loop.Keys.Type(char.ConvertFromUtf32(letter));
    }
}

sealed class SystemClipboard : IClipboard
{
    public string Text
    {
        get => Window.GetClipboardText_();
        set => Window.SetClipboardText(value);
    }
}
