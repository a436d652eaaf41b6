/*
 * Turns key presses and committed text into an edited string while the loop's Touches.Focus is
 * this field. Each Update handles pressed keys first, then typed text, then places the caret.
 * Edits go through Insert or Remove into Write, which stores text and caret, refreshes the label
 * and raises Changed; SetQuietly stores a text given by code without that event. The caret counts
 * UTF-16 units but the label counts whole characters, so Letters converts between them.
 */
using Thornvale.Engine.Input;
using Thornvale.Engine.Objects;
using Thornvale.Engine.Timing;

namespace Thornvale.Engine.Screens;

/// <summary>A text input. It receives text as the system commits it, so every script can be typed.</summary>
public sealed class InputField : Control, IPressed, IFocused
{
    const string Dot = "●";
    const float BlinkTime = .5f;

    string text = "";
    int caret; // in UTF-16 units, never inside a letter
    /// <summary>
    /// The selection is the whole text or nothing. Focus sets staysFocused, which the Enter case
    /// reads after its listeners have run.
    /// </summary>
    bool isAllSelected, staysFocused;
    float blink;
    Image? mark; // the caret, or what lies behind selected letters

    /// <summary>Shows the text, without markup. Defaults to the first label below.</summary>
    public Label? Label { get; set; }

    /// <summary>Shown while the text is empty.</summary>
    public Label? Placeholder { get; set; }

    /// <summary>In UTF-16 units, as the name rules count; 0 is unlimited.</summary>
    public int MaxLength { get; set; }

    public bool IsPassword { get; set; }

    /// <summary>Enter begins a new line instead of submitting.</summary>
    public bool IsMultiline { get; set; }

    public bool IsFocused => ReferenceEquals(Object.Loop.Touches.Focus, this);

    public string Text
    {
        get => text;
        set
        {
            if (text == value) return;
            SetQuietly(value);
            // Listeners get the stored text, which MaxLength may have made shorter than the value.
            Changed.Raise(text);
        }
    }

    public Callbacks<string> Changed { get; set; } = new();

    /// <summary>Enter was pressed; comes before <see cref="Ended"/>.</summary>
    public Callbacks<string> Submitted { get; set; } = new();

    /// <summary>Editing ended for any reason.</summary>
    public Callbacks<string> Ended { get; set; } = new();

    public void SetQuietly(string value)
    {
        text = MaxLength > 0 ? Cut(value ?? "", MaxLength) : value ?? "";
        caret = text.Length;
        isAllSelected = false;
        Show();
    }

    /// <summary>A listener of <see cref="Submitted"/> calls it to let the player go on typing.</summary>
    public void Focus()
    {
        staysFocused = true;
        Object.Loop.Touches.Focus = this;
    }

    protected override void Created()
    {
        Label ??= Object.GetBelow<Label>(includeInactive: true);
        // Typed angle brackets must stay letters, or the label's character positions would no
        // longer match the caret.
        if (Label is not null) Label.HasMarkup = false;
        Show();
    }

    protected override void Disabled()
    {
        // Gives up only its own focus; another element's focus stays.
        if (IsFocused) Object.Loop.Touches.Focus = null;
    }

    protected override void Update()
    {
        if (!IsFocused) return;
        var keys = Object.Loop.Keys;
        foreach (var key in keys.Pressed) Do(key, keys);
        // Enter may just have ended the focus; text typed in the same frame is then not inserted.
        if (!IsFocused) return;
        if (keys.Typed.Length > 0) Insert(keys.Typed);
        blink += Time.RealDelta;
        PlaceMark();
    }

    void Do(Key key, KeyState keys)
    {
        blink = 0;
        switch (key)
        {
            // When all is selected, Remove ignores the range, so Backspace works even with the
            // caret at 0.
            case Key.Backspace when isAllSelected || caret > 0: Remove(Before(caret), caret); break;
            case Key.Delete when isAllSelected || caret < text.Length: Remove(caret, After(caret)); break;
            case Key.Left: MoveTo(Before(caret)); break;
            case Key.Right: MoveTo(After(caret)); break;
            case Key.Home: MoveTo(0); break;
            case Key.End: MoveTo(text.Length); break;
            case Key.SelectAll: isAllSelected = text.Length > 0; break;
            case Key.Copy when !IsPassword: keys.Clipboard.Text = text; break;
            case Key.Paste: Insert(keys.Clipboard.Text); break;
            case Key.Enter when IsMultiline: Insert("\n"); break;
            case Key.Enter:
                // Cleared before the event, so that it is true afterwards only if Focus was called
                // meanwhile. If a listener moved the focus elsewhere, IsFocused is false and the
                // new focus is kept.
                staysFocused = false;
                Submitted.Raise(text);
                if (IsFocused && !staysFocused) Object.Loop.Touches.Focus = null;
                break;
        }
    }

    void Insert(string typed)
    {
        if (!IsMultiline) typed = typed.ReplaceLineEndings(" ");
        string before = isAllSelected ? "" : text[..caret], after = isAllSelected ? "" : text[caret..];
        // Only the room left by the kept text is filled: with MaxLength 10 and 8 units kept, 2 go
        // in. Without room, Cut returns an empty string.
        if (MaxLength > 0) typed = Cut(typed, MaxLength - before.Length - after.Length);
        Write(before + typed + after, before.Length + typed.Length);
    }

    void Remove(int from, int to)
    {
        if (isAllSelected) Write("", 0);
        else Write(text.Remove(from, to - from), from);
    }

    /// <summary>
    /// Expects a text that already respects MaxLength. All state is stored before Changed is
    /// raised, so a listener sees the finished edit. An unchanged text still moves the caret and
    /// ends the selection, but raises nothing.
    /// </summary>
    void Write(string next, int at)
    {
        bool isNew = next != text;
        text = next;
        caret = at;
        isAllSelected = false;
        blink = 0;
        Show();
        if (isNew) Changed.Raise(text);
    }

    void MoveTo(int place)
    {
        caret = place;
        isAllSelected = false;
    }

    /// <summary>
    /// Steps over a surrogate pair as one letter: in "a😀", 3 units long, it goes from 3 to 1, and
    /// After goes from 1 to 3.
    /// </summary>
    int Before(int place) => place > 1 && char.IsLowSurrogate(text[place - 1]) ? place - 2 : Math.Max(0, place - 1);

    int After(int place) => place < text.Length && char.IsHighSurrogate(text[place]) ? Math.Min(text.Length, place + 2) : Math.Min(text.Length, place + 1);

    static string Cut(string value, int length)
    {
        if (length <= 0) return "";
        if (value.Length <= length) return value;
        // Drops a high surrogate at the cut instead of keeping half a pair: "a😀" cut to 2 units
        // gives "a".
        return value[..(char.IsHighSurrogate(value[length - 1]) ? length - 1 : length)];
    }

    void Show()
    {
        if (Label is not null) Label.Text = IsPassword ? string.Concat(Enumerable.Repeat(Dot, Letters(text.Length))) : text;
        if (Placeholder is not null) Placeholder.Object.SetActive(text.Length == 0);
    }

    /// <summary>
    /// Counts runes in the first units of the text: in "a😀b", 3 units give 2. Password dots use the
    /// same count, so the caret also fits between them.
    /// </summary>
    int Letters(int end)
    {
        int count = 0;
        foreach (var _ in text.AsSpan(0, end).EnumerateRunes()) count++;
        return count;
    }

    void PlaceMark()
    {
        if (Label is null) return;
        if (mark is null)
        {
            var made = new SceneObject("Caret", Label.Object);
            made.Add<Rect>();
            mark = made.Add<Image>();
        }

        float size = Label.FontSize;
        var from = Label.PenAt(isAllSelected ? 0 : Letters(caret));
        float width = isAllSelected ? Label.PenAt(Letters(text.Length)).X - from.X : MathF.Max(2, size / 12);
        mark.Color = Label.Color.WithAlpha(isAllSelected ? .35f : 1);
        mark.Object.Rect!.Size = new Vector2(width, size * 1.1f);
        mark.Object.Position = new Vector3(from.X + width / 2, from.Y + size * .35f, 0);
        // A selection shows steadily. The caret shows for the first half of each second: at .3 it
        // is visible, at .7 hidden, at 1.2 visible again.
        mark.Object.SetActive(isAllSelected || blink % (2 * BlinkTime) < BlinkTime);
    }

    void IPressed.Click(Touch touch) => Focus();

    void IFocused.GainFocus()
    {
        caret = text.Length;
        blink = 0;
        PlaceMark();
    }

    void IFocused.LoseFocus()
    {
        isAllSelected = false;
        // Update returns early without focus, so the mark has to be hidden here.
        mark?.Object.SetActive(false);
        Ended.Raise(text);
    }
}
