/*
 * Draws one line of text centred on a point, letter by letter from the glyph store. Width measures
 * the line first, then Walk sets the letters from the left end, once for the outline if there is
 * one and once for the fill.
 */
namespace Thornvale.Gallery;

/// <summary>A line of text for labels and tests, drawn without the game's text elements.</summary>
public static class Caption
{
    public static void Draw(DrawList list, string text, Vector2 middle, FontStyle style, Color colour, Color? edge = null)
    {
        var glyphs = Loop.Current.Rendering.Glyphs;
        float start = middle.X - Width(text, style) / 2;
        if (edge is { } line)
        {
            // The edge comes first so that the fill covers its inner half.
            Walk(start, letter => glyphs.GetEdge(letter, style, style.Size * .24f), new Paint(line));
        }
        Walk(start, letter => glyphs.Get(letter, style), new Paint(colour));

        // The pen position is passed by value, so both passes start at the same place. Kerning
        // needs the letter before, and 0 marks that there is none yet.
        void Walk(float x, Func<int, Glyph> find, in Paint paint)
        {
            int before = 0;
            foreach (var rune in text.EnumerateRunes())
            {
                if (before != 0) x += glyphs.Kern(before, rune.Value, style);
                before = rune.Value;
                var glyph = find(rune.Value);
                list.DrawLetter(glyph, Matrix4x4.Identity, new Vector2(x, middle.Y), paint);
                x += glyph.Advance;
            }
        }
    }

    /// <summary>
    /// Adds up the same kerning and advances as Walk; if the two differed, text would sit off
    /// centre. Counts runes, so a character outside the basic plane is one letter. Empty text is 0
    /// wide.
    /// </summary>
    public static float Width(string text, FontStyle style)
    {
        var glyphs = Loop.Current.Rendering.Glyphs;
        float width = 0;
        int before = 0;
        foreach (var rune in text.EnumerateRunes())
        {
            if (before != 0) width += glyphs.Kern(before, rune.Value, style);
            before = rune.Value;
            width += glyphs.Get(rune.Value, style).Advance;
        }
        return width;
    }
}
