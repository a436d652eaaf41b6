using System.Text.RegularExpressions;

namespace Thornvale.Game.Common;

/// <summary>Holds the word lists behind <see cref="QuillfenBadWordFilter"/>.</summary>
public static class BadWordFilter
{
    // PERF: the lists are read on first use, so that start-up does not pay for them.
    static Lazy<BadWordSelection>? selection;

    static BadWordFilter() => StaticState.ResetBy(ReloadDomain);

    /// <summary>The word lists that are always active.</summary>
    public static IReadOnlyList<string> DefaultSourceNames { get; } = ["english", "_global", "_emoji"];

    public static IReadOnlyList<string> SourceNames { get; private set; } = DefaultSourceNames;

    static BadWordSelection Active
    {
        get
        {
            CreateBadWordFilter();
            return selection!.Value;
        }
    }

    /// <summary>Selects the system language, unless languages have already been selected.</summary>
    public static void CreateBadWordFilter()
    {
        if (selection is null) SetLanguage([Application.SystemLanguage]);
    }

    public static void ReloadDomain() => (selection, SourceNames) = (null, DefaultSourceNames);

    /// <summary>Languages without a word list are skipped.</summary>
    public static void SetLanguage(IReadOnlyList<SystemLanguage> languages) =>
        (selection, SourceNames) = (new(() => new BadWordSelection(languages)), SourcesOf(languages));

    public static string Filter(string? input) => Active.Mask(input ?? "");

    public static Task<string> AsyncFilter(string? input)
    {
        var active = Active;
        return Task.Run(() => active.Mask(input ?? ""));
    }

    public static bool Contains(string input, string additionalPatternsRegex) =>
        Active.IsIn(input)
        || additionalPatternsRegex.Length > 0 && Regex.IsMatch(input, additionalPatternsRegex, RegexOptions.IgnoreCase | RegexOptions.CultureInvariant);

    /// <summary>The default word lists and those of the languages that have one.</summary>
    public static IReadOnlyList<string> SourcesOf(IReadOnlyList<SystemLanguage> languages)
    {
        var available = QuillfenBadWordFilter.AllSupportedLanguages.Select(GetSourceName);
        return [.. DefaultSourceNames.Union(languages.Select(GetSourceName).Intersect(available))];
    }

    public static string GetSourceName(SystemLanguage language) =>
        language is SystemLanguage.ChineseSimplified or SystemLanguage.ChineseTraditional ? "chinese" : language.ToEnumString().ToLowerInvariant();

    /// <summary>True for languages whose words must also be matched inside longer runs of letters.</summary>
    public static bool IsSimpleCheck(SystemLanguage language) => language is
        SystemLanguage.Chinese or SystemLanguage.ChineseSimplified or SystemLanguage.ChineseTraditional
        or SystemLanguage.Japanese or SystemLanguage.Korean or SystemLanguage.Thai;
}
