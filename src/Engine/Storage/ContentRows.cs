/*
 * Turns content text into rows of words and reads typed values from them. Read makes a ContentRow
 * of each line that has content; the row splits its words once, and Word, Number and Point fetch
 * them by position. A row remembers its file and line, and Fault puts both in front of the message
 * when a word is missing or unreadable.
 */
using System.Globalization;

namespace Thornvale.Engine.Storage;

/// <summary>
/// The text format of figures, effects and timelines: one statement per row, indented rows belong to the row above, and "# " starts a
/// comment.
/// </summary>
public static class ContentRows
{
    public static List<ContentRow> Read(string file, string text)
    {
        List<ContentRow> rows = [];
        int number = 0;
        foreach (var line in text.AsSpan().EnumerateLines())
        {
            // Skipped lines count too, so that error messages give the line number an editor
            // shows.
            number++;
            var rest = line;
            // A sharp note, as in "F# ", does not start a comment.
            int remark = rest.TrimStart().StartsWith("# ") ? 0 : rest.IndexOf(" # ");
            if (remark >= 0) rest = rest[..remark];
            // A row that is only a comment is empty by now and drops out, as does a lone "#". The
            // indent is taken from the uncut line, which has a first character because content is
            // left.
            if (rest.Trim() is { IsEmpty: false } content && content is not "#") rows.Add(new ContentRow(file, number, char.IsWhiteSpace(line[0]), content.ToString()));
        }
        return rows;
    }
}

public sealed class ContentRow(string file, int line, bool isIndented, string text)
{
    public string File { get; } = file;
    public bool IsIndented { get; } = isIndented;
    public string Text { get; } = text;
    /// <summary>
    /// Parts between quotes have odd indexes and stay whole: say "two words" 3 gives the three
    /// words say, two words and 3.
    /// </summary>
    public string[] Words { get; } = Split(text);

    public string Word(int index, string what) => index < Words.Length ? Words[index] : throw Fault($"{what} is missing");

    public float Number(int index, string what) => Number(Word(index, what), what);

    public float Number(ReadOnlySpan<char> word, string what) =>
        TryNumber(word, out float value) ? value : throw Fault($"'{word}' should be {what}, a number");

    public Vector2 Point(int index, string what)
    {
        string word = Word(index, what);
        int comma = word.IndexOf(',');
        // In 12,-30 the comma is at index 2, so x is 12 and y is -30. A second comma fails,
        // because TryNumber accepts no thousands separators.
        return comma > 0 && TryNumber(word.AsSpan(0, comma), out float x) && TryNumber(word.AsSpan(comma + 1), out float y)
            ? new Vector2(x, y)
            : throw Fault($"'{word}' should be {what}, two numbers like 12,-30");
    }

    /// <summary>
    /// Returned rather than thrown, so that callers can use it in a throw expression.
    /// </summary>
    public FormatException Fault(string what) => new($"{File}:{line}: {what}");

    public static bool TryNumber(ReadOnlySpan<char> word, out float value) => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out value);

    /// <summary>Splits at blanks. Text between double quotes is one word.</summary>
    public static string[] Split(string text) => text.Contains('"', StringComparison.Ordinal)
        ? [.. text.Split('"').SelectMany(static (part, index) => index % 2 == 1 ? [part] : Split(part))]
        : text.Split([' ', '\t'], StringSplitOptions.RemoveEmptyEntries);

    public override string ToString() => $"{File}:{line}";
}
