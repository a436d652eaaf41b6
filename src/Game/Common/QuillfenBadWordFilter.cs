using System.Text.RegularExpressions;

namespace Thornvale.Game.Common;

/// <summary>Keeps bad words out of names and chat, in the languages that are chosen; the machine's until then.</summary>
public static class QuillfenBadWordFilter
{
    static readonly string[] DefaultSourceNames = ["english", "_global", "_emoji"];

    static IReadOnlyList<SystemLanguage>? languages;
    static Filters? filters;

    static QuillfenBadWordFilter() => StaticState.ResetBy(static () => (languages, filters) = (null, null));

    public static IReadOnlyList<SystemLanguage> AllSupportedLanguages { get; } =
    [
        SystemLanguage.Chinese, SystemLanguage.Czech, SystemLanguage.Danish, SystemLanguage.Dutch, SystemLanguage.English,
        SystemLanguage.Finnish,
        SystemLanguage.French, SystemLanguage.German, SystemLanguage.Greek, SystemLanguage.Hungarian, SystemLanguage.Italian,
        SystemLanguage.Japanese,
        SystemLanguage.Korean, SystemLanguage.Norwegian, SystemLanguage.Polish, SystemLanguage.Portuguese, SystemLanguage.Russian,
        SystemLanguage.Spanish,
        SystemLanguage.Swedish, SystemLanguage.Thai, SystemLanguage.Turkish, SystemLanguage.Vietnamese,
    ];

    /// <summary>The names of the active word lists.</summary>
    public static IReadOnlyList<string> SourceNames => SourceNamesOf(languages ?? [Application.SystemLanguage]);

    // Reading the lists takes a moment that the start of the game doesn't have.
    static Filters Active => filters ??= Filters.For(languages ?? [Application.SystemLanguage]);

    public static void SetLanguage(SystemLanguage language) => SetLanguage([language]);

    public static void SetLanguage(IReadOnlyList<SystemLanguage> languages)
    {
        QuillfenBadWordFilter.languages = languages;
        filters = null;
    }

    /// <summary>Masks bad words and addresses of the web.</summary>
    public static string Filter(string? input) => Active.Mask(input ?? "");

    /// <summary>The same on another thread.</summary>
    public static Task<string> AsyncFilter(string? input)
    {
        var active = Active;
        return Task.Run(() => active.Mask(input ?? ""));
    }

    /// <param name="additionalPatternsRegex">Counts as a bad word too, in any case of letters.</param>
    public static bool Contains(string input, string additionalPatternsRegex = "") =>
        Active.Words.IsIn(input) || Active.SimpleWords is { } simple && simple.IsIn(input)
        || additionalPatternsRegex.Length > 0
            && Regex.IsMatch(input, additionalPatternsRegex, RegexOptions.IgnoreCase | RegexOptions.CultureInvariant);

    /// <param name="SimpleWords">Only when a language needs it that is written without spaces.</param>
    sealed record Filters(BadWordList Words, BadWordList? SimpleWords, BadWordList Domains)
    {
        public static Filters For(IReadOnlyList<SystemLanguage> languages)
        {
            string[] sources = SourceNamesOf(languages);
            return new Filters(new(sources, isSimple: false), languages.Any(IsSimpleCheck) ? new(sources, isSimple: true) : null,
                BadWordList.Domains());
        }

        public string Mask(string text)
        {
            text = Words.ReplaceIn(text);
            if (SimpleWords is not null) text = SimpleWords.ReplaceIn(text);
            return Domains.ReplaceIn(text);
        }
    }

    static string[] SourceNamesOf(IEnumerable<SystemLanguage> languages) =>
        [.. DefaultSourceNames.Concat(languages.Where(AllSupports).Select(GetSourceName)).Distinct()];

    static bool AllSupports(SystemLanguage language) => language != SystemLanguage.Unknown;

    public static string GetSourceName(SystemLanguage language) => language switch
    {
        SystemLanguage.ChineseSimplified or SystemLanguage.ChineseTraditional => "chinese",
        _ => language.ToEnumString().ToLowerInvariant(),
    };

    static bool IsSimpleCheck(SystemLanguage language) => language is
        SystemLanguage.Chinese or SystemLanguage.ChineseSimplified or SystemLanguage.ChineseTraditional
        or SystemLanguage.Japanese or SystemLanguage.Korean or SystemLanguage.Thai;
}
