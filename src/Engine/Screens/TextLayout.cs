using System.Runtime.InteropServices;
using System.Text;
using Thornvale.Engine.Drawing;

namespace Thornvale.Engine.Screens;

/// <summary>The glyphs of one text, broken into lines. Buffers are reused when the text changes.</summary>
sealed class TextLayout
{
    /// <summary>The height of an inline picture and its descent below the baseline, as shares of the font size.</summary>
    const float PictureHeight = 1.2f, PictureDepth = .25f;

    const int BalanceSteps = 6;

    readonly List<Letter> letters = [];
    readonly List<Line> lines = [];
    bool keepsPhrases;

    public readonly record struct Line(int First, int Count, float Width, float Above, float Below)
    {
        public float Height => Above + Below;
    }

    /// <summary>Width of the longest line, and height of all lines.</summary>
    public Vector2 Size { get; private set; }

    public ReadOnlySpan<Letter> Letters => CollectionsMarshal.AsSpan(letters);
    public ReadOnlySpan<Line> Lines => CollectionsMarshal.AsSpan(lines);

    public void Read(ReadOnlySpan<char> text, FontStyle font, bool hasMarks, float numberGap, Rendering rendering)
    {
        Markup.Read(text, font, hasMarks, rendering.Pictures, letters);
        var glyphs = rendering.Glyphs;
        var span = CollectionsMarshal.AsSpan(letters);
        int before = -1;
        for (int i = 0; i < span.Length; i++)
        {
            ref var letter = ref span[i];
            // It has no width. Fonts kern it like a visible hyphen, which would pull the letters beside it together.
            if (letter.Rune == LineBreaks.SoftHyphen) continue;

            if (letter.Picture is { } picture) letter.Advance = picture.Size.X / picture.Size.Y * letter.Size * PictureHeight;
            else if (letter.Rune != '\n') letter.Advance = glyphs.Get(letter.Rune, letter.Style).Advance;
            if (before >= 0 && letter.Picture is null && span[before].Picture is null) span[before].Advance += glyphs.Kern(span[before].Rune, letter.Rune, letter.Style);
            if (before >= 0 && IsLetter(span[before].Rune) && letter.Rune is >= '0' and <= '9') span[before].Advance += numberGap * font.Size;
            before = i;
        }
    }

    static bool IsLetter(int rune) => Rune.TryCreate(rune, out var letter) && Rune.IsLetter(letter);

    /// <summary>Breaks lines where the text says so and, if it may, where they get too long.</summary>
    /// <param name="scale">How much smaller the letters will be drawn.</param>
    /// <returns>False if a single word is longer than a line.</returns>
    public bool Break(float width, float scale, bool wraps, FontStyle font, float lineSpacing, IGlyphSource glyphs)
    {
        lines.Clear();
        float limit = wraps ? width / scale + .01f : float.MaxValue;
        bool fits = true;
        int first = 0, breakAt = -1;
        float length = 0, lengthAtBreak = 0;
        var span = Letters;
        for (int i = 0; i < span.Length; i++)
        {
            if (span[i].Rune == '\n')
            {
                End(i, length);
                first = i + 1;
                length = 0;
                breakAt = -1;
                continue;
            }

            if (i > first && (IsHyphenated(i) ? length + HyphenWidth(i) <= limit : LineBreaks.Between(span[i - 1].Rune, span[i].Rune, keepsPhrases)))
            {
                breakAt = i;
                lengthAtBreak = length;
            }
            length += span[i].Advance;
            if (length <= limit || i == first || LineBreaks.IsSpace(span[i].Rune)) continue;

            if (breakAt < 0)
            {
                fits = false;
                breakAt = i;
                lengthAtBreak = length - span[i].Advance;
            }
            End(breakAt, lengthAtBreak + (IsHyphenated(breakAt) ? HyphenWidth(breakAt) : 0));
            // The rest is scanned again: a soft hyphen that had no room in this line may have it in the next.
            (first, i, length, breakAt) = (breakAt, breakAt - 1, 0, -1);
        }
        End(span.Length, length);
        Measure();
        return fits;

        float HyphenWidth(int end) => glyphs.Get('-', letters[end - 1].Style).Advance;

        void End(int end, float lengthOfAll)
        {
            var letters = Letters;
            // Trailing spaces take no room, or centred lines would be off centre.
            int last = end;
            while (last > first && LineBreaks.IsSpace(letters[last - 1].Rune) && letters[last - 1].Picture is null) lengthOfAll -= letters[--last].Advance;
            var (above, below) = glyphs.LineOf(font);
            for (int i = first; i < last; i++)
            {
                if (letters[i].Size <= font.Size) continue;
                var (taller, deeper) = glyphs.LineOf(letters[i].Style);
                above = MathF.Max(above, taller);
                below = MathF.Max(below, deeper);
            }
            if (lines.Count > 0) above += (lineSpacing - 1) * font.Size;
            lines.Add(new Line(first, last - first, lengthOfAll, above, below));
        }
    }

    /// <summary>Breaks the lines again, as narrow as their number allows. Chinese and Japanese phrases stay whole where they can.</summary>
    public void Balance(float width, float scale, FontStyle font, float lineSpacing, IGlyphSource glyphs)
    {
        int count = lines.Count;
        if (count < 2) return;
        keepsPhrases = true;
        keepsPhrases = Break(width, scale, wraps: true, font, lineSpacing, glyphs) && lines.Count == count;
        float tooNarrow = width / count * .5f, wideEnough = width;
        for (int i = 0; i < BalanceSteps; i++)
        {
            float middle = (tooNarrow + wideEnough) / 2;
            if (Break(middle, scale, wraps: true, font, lineSpacing, glyphs) && lines.Count == count) wideEnough = middle;
            else tooNarrow = middle;
        }
        Break(wideEnough, scale, wraps: true, font, lineSpacing, glyphs);
        keepsPhrases = false;
    }

    /// <summary>Whether a line that ends before this letter ends in a soft hyphen.</summary>
    bool IsHyphenated(int end) => end > 0 && end < letters.Count && letters[end - 1].Rune == LineBreaks.SoftHyphen;

    void Measure()
    {
        var size = Vector2.Zero;
        foreach (var line in lines) size = new Vector2(MathF.Max(size.X, line.Width), size.Y + line.Height);
        Size = size;
    }

    /// <summary>Looks up the glyphs at the chosen size, so that drawing need not.</summary>
    /// <param name="edge">The outline width as a share of the size; 0 for none.</param>
    public void Shape(float scale, float edge, IGlyphSource glyphs)
    {
        var span = CollectionsMarshal.AsSpan(letters);
        foreach (ref var letter in span)
            if (letter.Picture is null && letter.Rune != '\n') Set(ref letter, letter.Rune == LineBreaks.SoftHyphen ? ' ' : letter.Rune);
        foreach (var line in lines)
            if (line.Count > 0 && IsHyphenated(line.First + line.Count)) Set(ref span[line.First + line.Count - 1], '-');

        void Set(ref Letter letter, int rune)
        {
            var style = letter.Style with { Size = letter.Size * scale };
            letter.Face = glyphs.Get(rune, style);
            letter.Edge = edge > 0 ? glyphs.GetEdge(rune, style, style.Size * edge) : default;
        }
    }

    public static (float Width, float Height, float Depth) PictureSize(in Letter letter, float scale)
    {
        float height = letter.Size * scale * PictureHeight;
        return (letter.Advance * scale, height, height * PictureDepth);
    }
}
