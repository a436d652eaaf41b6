namespace Thornvale.Engine.Input;

public enum Key { Escape, Enter, Backspace, Delete, Left, Right, Up, Down, Home, End, Tab, Copy, Paste, SelectAll, Space, Inspect }

/// <summary>The system clipboard.</summary>
public interface IClipboard
{
    string Text { get; set; }
}

sealed class OwnClipboard : IClipboard
{
    public string Text { get; set; } = "";
}

/// <summary>Keys and committed text of this frame.</summary>
public sealed class KeyState
{
    readonly List<Key> pressed = [];
    readonly List<Key> incoming = [];
    string incomingText = "";

    public IReadOnlyList<Key> Pressed => pressed;

    public IClipboard Clipboard { get; set; } = new OwnClipboard();

    /// <summary>Text as the system commits it, so that composed scripts arrive as whole characters.</summary>
    public string Typed { get; private set; } = "";

    public bool WasPressed(Key key) => pressed.Contains(key);

    public void Press(Key key) => incoming.Add(key);

    public void Type(string text) => incomingText += text;

    internal void Step()
    {
        pressed.Clear();
        pressed.AddRange(incoming);
        incoming.Clear();
        Typed = incomingText;
        incomingText = "";
    }
}
