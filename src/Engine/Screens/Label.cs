using System.Globalization;
using Thornvale.Engine.Drawing;

namespace Thornvale.Engine.Screens;

/// <summary>Text. Text that does not fit first shrinks a little, then wraps, then shrinks until it fits.</summary>
public sealed class Label : Graphic
{
    /// <summary>A line that is slightly too long shrinks down to this factor instead of wrapping.</summary>
    const float SmallestLine = .8f;

    /// <summary>The smallest font size while there is room for a second line.</summary>
    const float SmallestFont = 20;

    const float SmallestBlock = .4f;
    const float ShrinkStep = .05f;

    /// <summary>The kit's outline width as a share of the font size.</summary>
    const float EdgeShare = .24f;

    const int MinRoom = 24, LongestNumber = 48;

    readonly TextLayout layout = new();
    string? text = "";
    char[] written = [];
    int writtenLength;
    float fontSize = 25, lineSpacing = 1, numberGap;
    FontWeight weight = FontWeight.Bold;
    bool hasMarkup = true, wraps = true, hasEvenDigits, balancesLines;
    Color edge = Color.Clear;
    bool isReadCurrent, isShaped;
    Vector2 brokenFor = new(-1);
    float scale = 1;

    /// <summary>Pictures that texts name by number, as in &lt;sprite=0&gt;.</summary>
    public static IReadOnlyList<string> Sprites { get; set; } = [];

    public string Text
    {
        get => text ??= Letters.ToString();
        set
        {
            if (Letters.SequenceEqual(value)) return;
            text = value ?? "";
            Reread();
        }
    }

    public float FontSize
    {
        get => fontSize;
        set => Change(ref fontSize, value);
    }

    public FontWeight Weight
    {
        get => weight;
        set => Change(ref weight, value);
    }

    /// <summary>As a share of the font's own distance between lines.</summary>
    public float LineSpacing
    {
        get => lineSpacing;
        set => Change(ref lineSpacing, value);
    }

    /// <summary>Off for everything that another player wrote.</summary>
    public bool HasMarkup
    {
        get => hasMarkup;
        set => Change(ref hasMarkup, value);
    }

    /// <summary>Uses tabular digits, so that a changing number does not jitter.</summary>
    public bool HasEvenDigits
    {
        get => hasEvenDigits;
        set => Change(ref hasEvenDigits, value);
    }

    public bool Wraps
    {
        get => wraps;
        set => Change(ref wraps, value);
    }

    /// <summary>Wraps into lines of similar length, so that no last word stands alone.</summary>
    public bool BalancesLines
    {
        get => balancesLines;
        set => Change(ref balancesLines, value);
    }

    /// <summary>
    /// The room between a letter and a digit that follows it, as a share of the font size. For captions whose text has no space there.
    /// </summary>
    public float NumberGap
    {
        get => numberGap;
        set => Change(ref numberGap, value);
    }

    /// <summary>Wraps a line that is slightly too long instead of shrinking it, so that successive texts have the same size.</summary>
    public bool WrapsFirst { get; set; }

    public Align Align { get; set; } = Align.Center;

    /// <summary>The outline colour; transparent by default.</summary>
    public Color Edge
    {
        get => edge;
        set
        {
            isShaped &= edge.A > 0 == value.A > 0;
            edge = value;
        }
    }

    /// <summary>The number of characters shown, for typewriter effects. Markup does not count.</summary>
    public int VisibleCount { get; set; } = int.MaxValue;

    /// <summary>The number of characters, excluding markup and line breaks.</summary>
    public int Count
    {
        get
        {
            Read();
            int count = 0;
            foreach (var letter in layout.Letters)
                if (letter.Rune != '\n') count++;
            return count;
        }
    }

    /// <summary>The font size after shrinking to fit.</summary>
    public float ShownFontSize
    {
        get
        {
            Arrange();
            return fontSize * scale;
        }
    }

    /// <summary>The bounds of the text, relative to the object's position.</summary>
    public Area Lines
    {
        get
        {
            Arrange();
            var size = layout.Size * scale;
            var corner = Rect.Local.Min + (Rect.Size - size) * new Vector2((int)Align % 3, 2 - (int)Align / 3) / 2;
            return new Area(corner, corner + size);
        }
    }

    /// <summary>Sets the text without allocating a string.</summary>
    public void Write(ReadOnlySpan<char> letters)
    {
        if (Letters.SequenceEqual(letters)) return;
        if (written.Length < letters.Length) written = new char[Math.Max(MinRoom, letters.Length * 2)];
        letters.CopyTo(written);
        (text, writtenLength) = (null, letters.Length);
        Reread();
    }

    /// <inheritdoc cref="Write(ReadOnlySpan{char})"/>
    /// <param name="unit">Stands behind the number.</param>
    public void Write(double number, string format = "0", string unit = "")
    {
        Span<char> letters = stackalloc char[LongestNumber + unit.Length];
        number.TryFormat(letters[..LongestNumber], out int length, format, CultureInfo.InvariantCulture);
        unit.CopyTo(letters[length..]);
        Write(letters[..(length + unit.Length)]);
    }

    /// <inheritdoc cref="Write(ReadOnlySpan{char})"/>
    public void Write<T>(T value, string format) where T : ISpanFormattable
    {
        Span<char> letters = stackalloc char[LongestNumber];
        value.TryFormat(letters, out int length, format, CultureInfo.InvariantCulture);
        Write(letters[..length]);
    }

    /// <summary>The pen position on the baseline before a character, relative to the object. Line breaks count as characters.</summary>
    public Vector2 PenAt(int letter)
    {
        Arrange();
        var area = Rect.Local;
        float top = area.Max.Y - (area.Size.Y - layout.Size.Y * scale) * ((int)Align / 3) / 2f;
        var pen = new Vector2(area.At(new Vector2((int)Align % 3 / 2f, 0)).X, top - Rendering.Glyphs.LineOf(Font).Above * scale);
        foreach (var line in layout.Lines)
        {
            pen = new Vector2(LeftOf(line, area), top - line.Above * scale);
            int end = Math.Min(letter, line.First + line.Count);
            for (int i = line.First; i < end; i++) pen.X += layout.Letters[i].Advance * scale;
            // Trailing spaces are not part of the line but still advance the pen.
            for (int i = line.First + line.Count; i < letter && i < layout.Letters.Length && LineBreaks.IsSpace(layout.Letters[i].Rune); i++) pen.X += layout.Letters[i].Advance * scale;
            if (letter <= line.First + line.Count) return pen;
            top -= line.Height * scale;
        }
        return pen;
    }

    float LeftOf(in TextLayout.Line line, in Area area) => area.Min.X + (area.Size.X - line.Width * scale) * ((int)Align % 3) / 2f;

    ReadOnlySpan<char> Letters => text is null ? written.AsSpan(0, writtenLength) : text;
    Rendering Rendering => Object.Loop.Rendering;
    FontStyle Font => new(fontSize, weight, hasEvenDigits);

    protected internal override void Draw(DrawList list, Camera camera)
    {
        if (Letters.IsEmpty) return;
        Arrange();
        if (!isShaped) layout.Shape(scale, edge.A > 0 ? EdgeShare : 0, Rendering.Glyphs);
        isShaped = true;
        if (edge.A > 0) Draw(list, isEdge: true);
        Draw(list, isEdge: false);
    }

    void Draw(DrawList list, bool isEdge)
    {
        var place = Object.World;
        var area = Rect.Local;
        var letters = layout.Letters;
        float free = area.Size.Y - layout.Size.Y * scale;
        float top = area.Max.Y - free * ((int)Align / 3) / 2f;
        int left = VisibleCount;
        foreach (var line in layout.Lines)
        {
            float x = LeftOf(line, area);
            float y = top - line.Above * scale;
            for (int i = line.First; i < line.First + line.Count; i++)
            {
                if (left-- <= 0) return;
                ref readonly var letter = ref letters[i];
                if (letter.Picture is { } picture)
                {
                    var (width, height, depth) = TextLayout.PictureSize(letter, scale);
                    if (!isEdge) list.Draw(picture, place, new Area(x, y - depth, x + width, y - depth + height), PaintOf(Color.White.WithAlpha(Alpha)));
                }
                else
                {
                    var color = isEdge ? edge.WithAlpha(edge.A * Alpha) : letter.Color is { } own ? own.WithAlpha(own.A * Alpha) : Color;
                    list.DrawLetter(isEdge ? letter.Edge : letter.Face, place, new Vector2(x, y), PaintOf(color));
                }
                x += letter.Advance * scale;
            }
            top -= line.Height * scale;
        }
    }

    /// <summary>Chooses the font size and line breaks for the current rectangle.</summary>
    void Arrange()
    {
        Read();
        var room = Rect.Size;
        if (room == brokenFor) return;
        brokenFor = room;

        var fit = Rect.Fit;
        if (fit != Fit.None)
        {
            // If the rectangle fits the text, the text never needs to shrink.
            bool hasOwnWidth = (fit & Fit.Width) != 0;
            Break(hasOwnWidth ? Rect.MaxWidth : room.X, 1, wraps && (!hasOwnWidth || Rect.MaxWidth > 0));
            return;
        }

        Break(room.X, 1, wraps: false);
        bool hasOneLine = layout.Lines.Length == 1;
        float share = MathF.Min(room.X / layout.Size.X, hasOneLine ? 1 : room.Y / layout.Size.Y);
        if (share >= 1) return;
        if (!wraps || !WrapsFirst && share >= SmallestLine && (fontSize * share >= SmallestFont || room.Y < 2 * layout.Size.Y * share))
        {
            Break(room.X, MathF.Max(share, .01f), wraps: false);
            return;
        }
        for (float next = 1; ; next -= ShrinkStep)
        {
            bool hasWholeWords = Break(room.X, next, wraps: true);
            if (next <= SmallestBlock || hasWholeWords && layout.Size.Y * next <= room.Y + .01f) return;
        }
    }

    bool Break(float width, float at, bool wraps)
    {
        isShaped = false;
        // Only whole and half sizes, or glyphs would be rasterised again for each text length.
        scale = at >= 1 ? 1 : MathF.Max(1, MathF.Floor(fontSize * at * 2)) / 2 / fontSize;
        bool hasWholeWords = layout.Break(width, scale, wraps, Font, lineSpacing, Rendering.Glyphs);
        if (balancesLines && wraps) layout.Balance(width, scale, Font, lineSpacing, Rendering.Glyphs);
        return hasWholeWords;
    }

    void Read()
    {
        if (isReadCurrent) return;
        isReadCurrent = true;
        brokenFor = new Vector2(-1);
        layout.Read(Letters, Font, hasMarkup, numberGap, Rendering);
    }

    private protected override float Overhang => edge.A > 0 ? fontSize * EdgeShare / 2 : 0;

    private protected override float Measure(int axis, Rect within)
    {
        Read();
        if (axis == 0)
        {
            Break(within.MaxWidth, 1, wraps: wraps && within.MaxWidth > 0);
            return layout.Size.X;
        }
        bool isOwnWidth = (within.Fit & Fit.Width) != 0;
        Break(isOwnWidth ? within.MaxWidth : within.Size.X, 1, wraps && (!isOwnWidth || within.MaxWidth > 0));
        brokenFor = within.Size with { Y = -1 };
        return layout.Size.Y;
    }

    void Change<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value)) return;
        setting = value;
        Reread();
    }

    void Reread()
    {
        isReadCurrent = false;
        Object?.Rect?.ContentChanged();
    }

    public override string ToString() => Object is null ? "Label" : $"Label {Object}: \"{Text}\"";
}
