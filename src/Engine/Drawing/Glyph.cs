namespace Thornvale.Engine.Drawing;

public enum FontWeight { Regular = 400, Medium = 500, SemiBold = 600, Bold = 700, Black = 900 }

/// <param name="Size">The em height in units.</param>
/// <param name="HasEvenDigits">Uses tabular digits, so that changing numbers do not jitter.</param>
public readonly record struct FontStyle(float Size, FontWeight Weight = FontWeight.Bold, bool HasEvenDigits = false);

/// <param name="Advance">The distance to the next glyph, in units.</param>
/// <param name="Offset">From the pen on the baseline to the picture's lower left corner.</param>
/// <param name="Picture">Null for white space.</param>
public readonly record struct Glyph(float Advance, Vector2 Offset, Picture? Picture);

/// <summary>
/// Supplies glyphs for all supported scripts, rasterised at their displayed size. Draw them with <see cref="DrawList.DrawLetter"/>: first
/// the outlines of a whole line, then its glyphs.
/// </summary>
public interface IGlyphSource
{
    /// <summary>"ja", "ko", "zh-Hans" or "zh-Hant". Selects the regional form of Han characters.</summary>
    string Language { get; set; }

    /// <summary>Ascent and descent in units, both positive.</summary>
    (float Above, float Below) LineOf(FontStyle style);

    /// <summary>False if neither the game's typeface nor one of the system has the character.</summary>
    bool Has(int letter);

    Glyph Get(int letter, FontStyle style);

    /// <summary>The stroked glyph that is drawn behind the text as its outline.</summary>
    /// <param name="width">The full stroke width in units; the glyph covers its inner half.</param>
    Glyph GetEdge(int letter, FontStyle style, float width);

    /// <summary>The adjustment to the advance between two characters; negative moves them closer.</summary>
    float Kern(int left, int right, FontStyle style);
}
