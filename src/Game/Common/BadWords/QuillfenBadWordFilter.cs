using static Thornvale.Game.Common.SystemLanguage;

namespace Thornvale.Game.Common;

/// <summary>Finds and masks bad words in names and chat. It uses the system language until <see cref="SetLanguage(SystemLanguage)"/> is called.</summary>
public static class QuillfenBadWordFilter
{
    public static IReadOnlyList<SystemLanguage> AllSupportedLanguages { get; } =
    [
        Chinese, Czech, Danish, Dutch, English, Finnish, French, German, Greek, Hungarian, Italian, Japanese, Korean, Norwegian, Polish,
        Portuguese, Russian, Spanish, Swedish, Thai, Turkish, Vietnamese,
    ];

    public static void SetLanguage(SystemLanguage language) => BadWordFilter.SetLanguage([language]);

    public static void SetLanguage(IReadOnlyList<SystemLanguage> languages) => BadWordFilter.SetLanguage(languages);

    /// <summary>Masks bad words and web addresses.</summary>
    public static string Filter(string? input) => BadWordFilter.Filter(input);

    /// <summary>As <see cref="Filter"/>, on a thread-pool thread.</summary>
    public static Task<string> AsyncFilter(string? input) => BadWordFilter.AsyncFilter(input);

    /// <summary>Web addresses do not count.</summary>
    /// <param name="additionalPatternsRegex">A match of this pattern, ignoring case, also counts as a bad word.</param>
    public static bool Contains(string input, string additionalPatternsRegex = "") => BadWordFilter.Contains(input, additionalPatternsRegex);
}
