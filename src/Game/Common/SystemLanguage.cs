/*
 * Finds out the machine's language and maps languages to short codes. Read gets a locale name from
 * Windows, from the environment variables or from a macOS command, and Parse reduces it to a
 * SystemLanguage by way of Codes. A locale that can't be found or matched ends as Unknown. Nothing
 * is cached, so each Read asks the system again.
 */
using System.Diagnostics;

namespace Thornvale.Game.Common;

/// <summary>The language that the machine is set to.</summary>
public enum SystemLanguage
{
    /// <summary>
    /// Unknown has to stay first: its value 0 is what the lookup in Parse yields when no code
    /// matches.
    /// </summary>
    Unknown, Afrikaans, Arabic, Basque, Belarusian, Bulgarian, Catalan, Chinese, ChineseSimplified, ChineseTraditional, Czech, Danish,
    Dutch, English, Estonian, Faroese, Finnish, French, German, Greek, Hebrew, Hungarian, Icelandic, Indonesian, Italian, Japanese, Korean,
    Latvian, Lithuanian, Norwegian, Polish, Portuguese, Romanian, Russian, SerboCroatian, Slovak, Slovenian, Spanish, Swedish, Thai,
    Turkish, Ukrainian, Vietnamese,
}

public static partial class SystemLanguages
{
    /// <summary>
    /// Parse searches these values for a lower-case language part, so a two-letter code has to be
    /// lower-case and unique. The codes with a region are never matched there, because Parse splits
    /// at the hyphen and handles "zh" itself.
    /// </summary>
    public static IReadOnlyDictionary<SystemLanguage, string> Codes { get; } = new Dictionary<SystemLanguage, string>
    {
        [SystemLanguage.Unknown] = "zz", [SystemLanguage.Afrikaans] = "af", [SystemLanguage.Arabic] = "ar", [SystemLanguage.Basque] = "eu",
        [SystemLanguage.Belarusian] = "be", [SystemLanguage.Bulgarian] = "bg", [SystemLanguage.Catalan] = "ca",
        [SystemLanguage.Chinese] = "zh", [SystemLanguage.ChineseSimplified] = "zh-cn", [SystemLanguage.ChineseTraditional] = "zh-tw",
        [SystemLanguage.Czech] = "cs", [SystemLanguage.Danish] = "da", [SystemLanguage.Dutch] = "nl", [SystemLanguage.English] = "en",
        [SystemLanguage.Estonian] = "et", [SystemLanguage.Faroese] = "fo", [SystemLanguage.Finnish] = "fi", [SystemLanguage.French] = "fr",
        [SystemLanguage.German] = "de", [SystemLanguage.Greek] = "el", [SystemLanguage.Hebrew] = "he", [SystemLanguage.Hungarian] = "hu",
        [SystemLanguage.Icelandic] = "is", [SystemLanguage.Indonesian] = "id", [SystemLanguage.Italian] = "it",
        [SystemLanguage.Japanese] = "ja", [SystemLanguage.Korean] = "ko", [SystemLanguage.Latvian] = "lv",
        [SystemLanguage.Lithuanian] = "lt", [SystemLanguage.Norwegian] = "no", [SystemLanguage.Polish] = "pl",
        [SystemLanguage.Portuguese] = "pt", [SystemLanguage.Romanian] = "ro", [SystemLanguage.Russian] = "ru",
        [SystemLanguage.SerboCroatian] = "sh", [SystemLanguage.Slovak] = "sk", [SystemLanguage.Slovenian] = "sl",
        [SystemLanguage.Spanish] = "es", [SystemLanguage.Swedish] = "sv", [SystemLanguage.Thai] = "th", [SystemLanguage.Turkish] = "tr",
        [SystemLanguage.Ukrainian] = "uk", [SystemLanguage.Vietnamese] = "vi",
    };

    /// <summary>From a name like "ko_KR.UTF-8" or "zh-Hant-TW".</summary>
    public static SystemLanguage Parse(string locale)
    {
        // "ko_KR.UTF-8" loses its encoding and becomes "ko" and "KR"; an empty text gives one
        // empty part, which matches no code.
        string[] parts = locale.Split('.')[0].Split('_', '-');
        // Only the language part is lower-cased; script and region are compared as written.
        // "zh_TW" gives ChineseTraditional, plain "zh" ChineseSimplified, and "C" Unknown.
        return parts[0].ToLowerInvariant() switch
        {
            "zh" => parts.Any(static part => part is "Hant" or "TW" or "HK" or "MO") ? SystemLanguage.ChineseTraditional : SystemLanguage.ChineseSimplified,
            "nb" or "nn" => SystemLanguage.Norwegian,
            var code => Codes.FirstOrDefault(entry => entry.Value == code).Key,
        };
    }

    /// <summary>Asks the operating system, because the program runs with invariant globalization.</summary>
    public static SystemLanguage Read()
    {
        if (OperatingSystem.IsWindows())
        {
            Span<char> name = stackalloc char[85];
            int length = GetUserDefaultLocaleName(name, name.Length);
            // The returned length counts the terminating null: "en-US" gives 6, and 5 characters
            // are kept. On failure it is 0, which would make the end of the slice negative.
            return length > 0 ? Parse(name[..(length - 1)].ToString()) : SystemLanguage.Unknown;
        }
        // The order is that of precedence in POSIX. The first variable that isn't empty decides,
        // even if it parses to Unknown: with LC_ALL=C, LANG is not consulted.
        foreach (string variable in (string[])["LC_ALL", "LC_MESSAGES", "LANG"])
            if (Environment.GetEnvironmentVariable(variable) is { Length: > 0 } locale) return Parse(locale);
        // macOS sets the variables in its terminal only.
        return OperatingSystem.IsMacOS() ? Parse(ReadMacLocale()) : SystemLanguage.Unknown;
    }

    static string ReadMacLocale()
    {
        using var defaults = Process.Start(new ProcessStartInfo("/usr/bin/defaults", ["read", "-g", "AppleLocale"]) { RedirectStandardOutput = true })!;
        // Blocks until the command closes its output, then drops the trailing line break. If the
        // command prints nothing, the empty text parses to Unknown.
        return defaults.StandardOutput.ReadToEnd().Trim();
    }

    /// <summary>
    /// The marshalling is generated at build time, which is why the method and its class are
    /// partial. Read calls it only after the Windows check, since kernel32 is a Windows library.
    /// </summary>
    [System.Runtime.InteropServices.LibraryImport("kernel32", StringMarshalling = System.Runtime.InteropServices.StringMarshalling.Utf16)]
    private static partial int GetUserDefaultLocaleName(Span<char> name, int length);
}
