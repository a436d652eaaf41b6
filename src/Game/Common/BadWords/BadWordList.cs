/*
 * Joins the entries of the word files into one regular expression, which IsIn tests and ReplaceIn
 * masks. The constructor filters the entries by mode and Pattern turns each into an expression;
 * Domains builds its own from a list of endings.
 */
using System.Text.RegularExpressions;

namespace Thornvale.Game.Common;

/// <summary>Matches the word lists in content/words. Thread-safe once constructed.</summary>
public sealed class BadWordList
{
    const char Mask = '*', Wildcard = '*';
    const RegexOptions Options = RegexOptions.IgnoreCase | RegexOptions.CultureInvariant;

    /// <summary>
    /// Null when no entry fits the mode; then nothing matches and texts come back unchanged.
    /// </summary>
    readonly Regex? words;

    /// <param name="isSimple">
    /// True matches substrings, using the words marked with a leading * and those of scripts without spaces. False matches whole words.
    /// </param>
    public BadWordList(IEnumerable<string> sources, bool isSimple)
    {
        // Read drops empty lines, so each word has a first character.
        var patterns = sources.SelectMany(Read).Where(word => !isSimple || word[0] == Wildcard || IsWithoutSpaces(word))
            .Select(word => Pattern(word, isSimple)).ToList();
        if (patterns.Count > 0) words = new Regex(string.Join('|', patterns), Options);
    }

    BadWordList(Regex words) => this.words = words;

    /// <summary>A list that matches web addresses.</summary>
    public static BadWordList Domains() =>
        new(new Regex($@"\b(?:https?://\S+|www\.\S+|(?:[\w-]+\.)+(?:{string.Join('|', Read("_domains"))})\b(?:/\S*)?)", Options));

    public bool IsIn(string text) => words?.IsMatch(text) ?? false;

    /// <summary>
    /// The mask is as long as the match, so the text keeps its length.
    /// </summary>
    public string ReplaceIn(string text) => words?.Replace(text, static match => new string(Mask, match.Length)) ?? text;

    static string[] Read(string source) =>
        Loop.Current.Content.ReadText($"words/{source}.txt")
            .Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    static string Pattern(string word, bool isSimple)
    {
        bool isBeginning = word[^1] == Wildcard;
        string letters = Regex.Escape(word.Trim(Wildcard));
        // Words that start with a symbol, such as an emoji, match anywhere, even in whole-word
        // mode.
        if (isSimple || !char.IsLetterOrDigit(word.TrimStart(Wildcard)[0])) return letters;
        // "bad*" matches all of "badly", while "bad" does not match in it.
        return $@"(?<![\p{{L}}\p{{N}}]){letters}{(isBeginning ? @"\w*" : @"(?![\p{L}\p{N}])")}";
    }

    /// <summary>
    /// One such letter is enough. Runes are needed because values from 0x20000 take two chars.
    /// </summary>
    static bool IsWithoutSpaces(string word) =>
        word.EnumerateRunes()
            .Any(static letter => letter.Value is >= 0x0E00 and < 0x0E80 or >= 0x1100 and < 0x1200 or >= 0x3040 and < 0xD7B0 or >= 0x20000);
}
