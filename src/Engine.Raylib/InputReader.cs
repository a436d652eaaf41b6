using Thornvale.Engine.Input;
using Thornvale.Engine.Raylib.Drawing;

namespace Thornvale.Engine.Raylib;

/// <summary>Tells the loop what mouse and keyboard did. The mouse is finger 0.</summary>
sealed class InputReader(Loop loop)
{
    static readonly (KeyboardKey Key, Key Meaning)[] Keys =
    [
        (KeyboardKey.Escape, Key.Escape), (KeyboardKey.Enter, Key.Enter), (KeyboardKey.KpEnter, Key.Enter), (KeyboardKey.Tab, Key.Tab),
        (KeyboardKey.Space, Key.Space), (KeyboardKey.Backspace, Key.Backspace), (KeyboardKey.Delete, Key.Delete),
        (KeyboardKey.Left, Key.Left), (KeyboardKey.Right, Key.Right), (KeyboardKey.Up, Key.Up), (KeyboardKey.Down, Key.Down),
        (KeyboardKey.Home, Key.Home), (KeyboardKey.End, Key.End), (KeyboardKey.F1, Key.Inspect),
    ];

    static readonly (KeyboardKey Key, Key Meaning)[] Commands =
    [
        (KeyboardKey.C, Key.Copy), (KeyboardKey.V, Key.Paste), (KeyboardKey.A, Key.SelectAll),
    ];

    Vector2 lastPosition;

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
        if (Window.IsMouseButtonPressed(MouseButton.Left)) Report(PointerAction.Down);
        if (Window.IsMouseButtonReleased(MouseButton.Left)) Report(PointerAction.Up);
        float notches = Window.GetMouseWheelMove();
        if (notches != 0) Report(PointerAction.Scroll, notches);

        void Report(PointerAction action, float amount = 0) => loop.Pointers.Report(new PointerEvent(action, 0, position, amount));
    }

    /// <summary>The mouse is told in points of the system, which may be larger than pixels, and from the upper edge.</summary>
    static Vector2 PositionIn(ViewPlace view)
    {
        int height = Window.GetRenderHeight();
        float pixels = (float)height / Math.Max(1, Window.GetScreenHeight());
        var mouse = Window.GetMousePosition() * pixels;
        return new Vector2(mouse.X - view.Left, height - mouse.Y - view.Bottom) / view.Scale;
    }

    void ReadKeys()
    {
        foreach (var (key, meaning) in Keys)
            if (Window.IsKeyPressed(key) || Window.IsKeyPressedRepeat(key)) loop.Keys.Press(meaning);
        if (Window.IsKeyDown(KeyboardKey.LeftControl) || Window.IsKeyDown(KeyboardKey.RightControl)
            || Window.IsKeyDown(KeyboardKey.LeftSuper) || Window.IsKeyDown(KeyboardKey.RightSuper))
        {
            foreach (var (key, meaning) in Commands)
                if (Window.IsKeyPressed(key)) loop.Keys.Press(meaning);
        }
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
