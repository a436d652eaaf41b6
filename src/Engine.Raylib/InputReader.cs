using Thornvale.Engine.Input;
using Thornvale.Engine.Raylib.Drawing;

namespace Thornvale.Engine.Raylib;

/// <summary>Tells the loop what mouse and keyboard did. The mouse is finger 0.</summary>
sealed class InputReader(Loop loop)
{
    static readonly Dictionary<KeyboardKey, Key> Keys = new()
    {
        [KeyboardKey.Escape] = Key.Escape, [KeyboardKey.Enter] = Key.Enter, [KeyboardKey.KpEnter] = Key.Enter, [KeyboardKey.Tab] = Key.Tab,
        [KeyboardKey.Space] = Key.Space, [KeyboardKey.Backspace] = Key.Backspace, [KeyboardKey.Delete] = Key.Delete,
        [KeyboardKey.Left] = Key.Left, [KeyboardKey.Right] = Key.Right, [KeyboardKey.Up] = Key.Up, [KeyboardKey.Down] = Key.Down,
        [KeyboardKey.Home] = Key.Home, [KeyboardKey.End] = Key.End, [KeyboardKey.F1] = Key.Inspect,
    };

    static readonly Dictionary<KeyboardKey, Key> Commands = new()
    {
        [KeyboardKey.C] = Key.Copy, [KeyboardKey.V] = Key.Paste, [KeyboardKey.A] = Key.SelectAll,
    };

    static readonly KeyboardKey[] CommandKeys =
        [KeyboardKey.LeftControl, KeyboardKey.RightControl, KeyboardKey.LeftSuper, KeyboardKey.RightSuper];

    Vector2 lastPosition, lastDrag;
    bool wasCommandHeld;

    public void Read(ViewPlace view)
    {
        ReadMouse(view);
        ReadKeys();
    }

    void ReadMouse(ViewPlace view)
    {
        var position = PositionIn(view);
        if (position != lastPosition) Report(PointerAction.Move);
        lastPosition = position;
        bool isTapped = ReadTap();
        if (isTapped || Window.IsMouseButtonPressed(MouseButton.Left)) Report(PointerAction.Down);
        if (isTapped || Window.IsMouseButtonReleased(MouseButton.Left)) Report(PointerAction.Up);
        float notches = Window.GetMouseWheelMove();
        if (notches != 0) Report(PointerAction.Scroll, notches);

        void Report(PointerAction action, float amount = 0) => loop.Pointers.Report(new PointerEvent(action, 0, position, amount));
    }

    /// <summary>
    /// A touchpad's tap goes down and up between two pictures, and the library tells only how a button stands. But each press sets
    /// its drag back to nothing, which gives away the first tap after a move.
    /// </summary>
    bool ReadTap()
    {
        var (before, drag) = (lastDrag, lastDrag = Window.GetGestureDragVector());
        if (drag != Vector2.Zero || before == Vector2.Zero) return false;
        for (var button = MouseButton.Left; button <= MouseButton.Back; button++)
            if (Window.IsMouseButtonDown(button) || Window.IsMouseButtonReleased(button)) return false;
        return true;
    }

    /// <summary>The mouse is told in points of the system, which may be larger than pixels, and from the upper edge.</summary>
    static Vector2 PositionIn(ViewPlace view)
    {
        int height = Window.GetRenderHeight();
        float pixels = (float)height / Math.Max(1, Window.GetScreenHeight());
        var mouse = Window.GetMousePosition() * pixels;
        return new Vector2(mouse.X - view.Left, height - mouse.Y - view.Bottom) / view.Scale;
    }

    /// <summary>From the queue, since a key that went down and up between two pictures has left no other trace.</summary>
    void ReadKeys()
    {
        bool isCommand = wasCommandHeld;
        wasCommandHeld = false;
        foreach (var key in CommandKeys) wasCommandHeld |= Window.IsKeyDown(key);
        for (KeyboardKey key; (key = (KeyboardKey)Window.GetKeyPressed()) != KeyboardKey.Null;)
        {
            foreach (var command in CommandKeys) isCommand |= key == command;
            if (Keys.TryGetValue(key, out var meaning) || (isCommand && Commands.TryGetValue(key, out meaning))) loop.Keys.Press(meaning);
        }
        // A held back key would close everything and then open and close the last question over and over.
        foreach (var (key, meaning) in Keys)
            if (meaning != Key.Escape && Window.IsKeyPressedRepeat(key)) loop.Keys.Press(meaning);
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
