/*
 * Turns a string into a flat list of styled letters in one pass. When marks are enabled, Read
 * offers the text between each pair of angle brackets to State.Take, which changes the current
 * style, adds a letter of its own or refuses. A refused tag is read as plain characters, starting
 * with its bracket. Letters copy the style and colour in force when they are added, so a tag
 * affects only what follows it.
 */
using System.Globalization;
using System.Text;
using Thornvale.Engine.Drawing;

namespace Thornvale.Engine.Screens;

/// <summary>One character or inline picture with its style.</summary>
record struct Letter(int Rune, FontStyle Style, Color? Color)
{
    public readonly float Size => Style.Size;
    /// <summary>
    /// Read sets this for a sprite tag, on a letter whose rune is a space.
    /// </summary>
    public Picture? Picture;
    public float Advance;
    public Glyph Face, Edge;
}

/// <summary>
/// Parses markup: &lt;color=#FFB731&gt;, &lt;size=13&gt; and &lt;b&gt; with their closing tags, and &lt;sprite=name&gt;. Unknown tags stay
/// as text.
/// </summary>
static class Markup
{
    public static void Read(ReadOnlySpan<char> text, FontStyle font, bool hasMarks, IPictureSource pictures, List<Letter> letters)
    {
        letters.Clear();
        letters.EnsureCapacity(text.Length);
        var state = new State(font);
        for (int i = 0; i < text.Length;)
        {
            // The end is counted from i. For a bold tag it is 2, so the slice holds one character
            // and i moves on by 3.
            if (hasMarks && text[i] == '<' && text[i..].IndexOf('>') is > 0 and var end && state.Take(text.Slice(i + 1, end - 1), pictures, letters))
            {
                i += end + 1;
                continue;
            }
            if (Rune.DecodeFromUtf16(text[i..], out var rune, out int length) != System.Buffers.OperationStatus.Done) rune = Rune.ReplacementChar;
            // Malformed UTF-16 must still advance by at least one, or the loop would not end.
            i += Math.Max(1, length);
            if (rune.Value != '\r') letters.Add(new Letter(rune.Value, state.Style, state.Color));
        }
    }

    struct State(FontStyle font)
    {
        // Tags may be nested up to three levels.
        Color? outerColor, color;
        /// <summary>
        /// With a font size of 10, opening 13 and then 20 gives 20; closing returns to 13, then 10,
        /// and stays there.
        /// </summary>
        float outerSize = font.Size, size = font.Size;
        FontWeight weight = font.Weight;

        public readonly FontStyle Style => font with { Size = size, Weight = weight };
        public readonly Color? Color => color;

        public bool Take(ReadOnlySpan<char> mark, IPictureSource pictures, List<Letter> letters)
        {
            switch (mark)
            {
                case "b": weight = FontWeight.Black; return true;
                case "/b": weight = font.Weight; return true;
                case "/color": (color, outerColor) = (outerColor, null); return true;
                case "/size": (size, outerSize) = (outerSize, font.Size); return true;
                case "br": letters.Add(new Letter('\n', Style, color)); return true;
            }

            int equals = mark.IndexOf('=');
            if (equals < 0) return false;
            var value = mark[(equals + 1)..].Trim('"');
            switch (mark[..equals])
            {
                // A value that fails to parse reaches the default case, which leaves the style
                // unchanged.
                case "color" when Drawing.Color.TryParse(value, out var next):
                    (outerColor, color) = (color, next);
                    return true;
                case "size" when float.TryParse(value, CultureInfo.InvariantCulture, out float next) && next > 0:
                    (outerSize, size) = (size, next);
                    return true;
                case "sprite":
                    string name = value.ToString();
                    // A number picks a name from the list; one out of range is itself looked up as
                    // a name.
                    if (int.TryParse(name, CultureInfo.InvariantCulture, out int index))
                        name = index >= 0 && index < Label.Sprites.Count ? Label.Sprites[index] : name;
                    letters.Add(new Letter(' ', Style, color) { Picture = Loop.Current.Templates.FindPicture(name) ?? pictures.Get(name) });
                    return true;
                default:
                    return false;
            }
        }
    }
}
