using System.Text.RegularExpressions;

namespace Thornvale.Game.Common;

/// <summary>Holds the active word lists behind <see cref="QuillfenBadWordFilter"/> and applies them in order.</summary>
public static class BadWordFilter
{
    static bool isCreated, _simpleCheck;
    static Filters? filters;

    static BadWordFilter() => StaticState.ResetBy(ReloadDomain);

    /// <summary>The word lists that are always active.</summary>
    public static IReadOnlyList<string> DefaultSourceNames { get; } = ["english", "_global", "_emoji"];

    public static IReadOnlyList<string> SourceNames { get; private set; } = DefaultSourceNames;

    // PERF: the lists are read on first use, so that start-up does not pay for them.
    static Filters Active
    {
        get
        {
            CreateBadWordFilter();
            return filters ??= new Filters(
                new BadWordList(SourceNames, isSimple: false), _simpleCheck ? new BadWordList(SourceNames, isSimple: true) : null, BadWordList.Domains());
        }
    }

    /// <summary>Selects the system language, unless languages have already been selected.</summary>
    public static void CreateBadWordFilter()
    {
        if (!isCreated) SetLanguage([Application.SystemLanguage]);
    }

    public static void ReloadDomain() => (isCreated, _simpleCheck, filters, SourceNames) = (false, false, null, DefaultSourceNames);

    /// <summary>Languages without a word list are skipped.</summary>
    public static void SetLanguage(IReadOnlyList<SystemLanguage> languages)
    {
        var available = QuillfenBadWordFilter.AllSupportedLanguages.Select(GetSourceName);
        SourceNames = [.. DefaultSourceNames.Union(languages.Select(GetSourceName).Intersect(available))];
        (isCreated, _simpleCheck, filters) = (true, languages.Any(IsSimpleCheck), null);
    }

    public static string Filter(string? input) => Active.Mask(input ?? "");

    public static Task<string> AsyncFilter(string? input)
    {
        var active = Active;
        return Task.Run(() => active.Mask(input ?? ""));
    }

    public static bool Contains(string input, string additionalPatternsRegex) =>
        Active.Words.IsIn(input)
        || Active.SimpleWords?.IsIn(input) == true
        || additionalPatternsRegex.Length > 0 && Regex.IsMatch(input, additionalPatternsRegex, RegexOptions.IgnoreCase | RegexOptions.CultureInvariant);

    public static string GetSourceName(SystemLanguage language) =>
        language is SystemLanguage.ChineseSimplified or SystemLanguage.ChineseTraditional ? "chinese" : language.ToEnumString().ToLowerInvariant();

    /// <summary>True for languages whose words must also be matched inside longer runs of letters.</summary>
    public static bool IsSimpleCheck(SystemLanguage language) => language is
        SystemLanguage.Chinese or SystemLanguage.ChineseSimplified or SystemLanguage.ChineseTraditional
        or SystemLanguage.Japanese or SystemLanguage.Korean or SystemLanguage.Thai;

    /// <param name="SimpleWords">Null unless an active language needs substring matching.</param>
    sealed record Filters(BadWordList Words, BadWordList? SimpleWords, BadWordList Domains)
    {
        public string Mask(string text)
        {
            text = Words.ReplaceIn(text);
            if (SimpleWords is not null) text = SimpleWords.ReplaceIn(text);
            return Domains.ReplaceIn(text);
        }
    }
}
