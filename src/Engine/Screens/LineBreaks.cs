namespace Thornvale.Engine.Screens;

/// <summary>Where a line may end. Chinese and Japanese break between any two letters but around some marks; Korean breaks between words like Latin.</summary>
static class LineBreaks
{
    /// <summary>Marks where a long word may be divided. Invisible unless the line ends there.</summary>
    public const int SoftHyphen = 0xAD;

    /// <summary>Never first in a line.</summary>
    const string Closing = "!%),.:;?]}¢°’”†‡›℃〉》」』】〕〗〙〟、。，．：；！？）］｝｡｣､･・ゝゞ々〻‐゠–〜～ーぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶㇰㇱㇲㇳㇴㇵㇶㇷㇸㇹㇺㇻㇼㇽㇾㇿ…‥％";

    /// <summary>Never last in a line.</summary>
    const string Opening = "([{£¥‘“‹〈《「『【〔〖〘〝（［｛｢＄￥￡";

    /// <param name="keepsPhrases">Chinese and Japanese lines end only after punctuation.</param>
    public static bool Between(int left, int right, bool keepsPhrases)
    {
        if (IsSpace(right)) return false;
        if (IsSpace(left)) return true;
        if (Has(Closing, right) || Has(Opening, left)) return false;
        if (IsIdeograph(left) || IsIdeograph(right)) return !keepsPhrases || left <= char.MaxValue && char.IsPunctuation((char)left);
        return left is '-' or '–' or '—' or '/' && right is < '0' or > '9';
    }

    public static bool IsSpace(int letter) => letter is ' ' or '\u3000' or '\u200B' or '\t';

    static bool IsIdeograph(int letter) => letter is >= 0x2E80 and < 0xA4D0 and not (>= 0x3130 and < 0x3190) or >= 0xF900 and < 0xFB00 or >= 0xFF00 and < 0xFFF0 or >= 0x20000 and < 0x40000;

    static bool Has(string marks, int letter) => letter <= char.MaxValue && marks.Contains((char)letter);
}
