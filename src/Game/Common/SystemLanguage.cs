namespace Thornvale.Game.Common;

/// <summary>The language that the machine is set to.</summary>
public enum SystemLanguage
{
    Unknown,
    Chinese,
    ChineseSimplified,
    ChineseTraditional,
    Czech,
    Danish,
    Dutch,
    English,
    Finnish,
    French,
    German,
    Greek,
    Hungarian,
    Italian,
    Japanese,
    Korean,
    Norwegian,
    Polish,
    Portuguese,
    Russian,
    Spanish,
    Swedish,
    Thai,
    Turkish,
    Vietnamese,
}

public static partial class SystemLanguages
{
    /// <summary>From a name like "ko_KR.UTF-8" or "zh-Hant-TW".</summary>
    public static SystemLanguage Parse(string locale)
    {
        string[] parts = locale.Split('.')[0].Split('_', '-');
        return parts[0].ToLowerInvariant() switch
        {
            "zh" => parts.Any(static part => part is "Hant" or "TW" or "HK" or "MO") ? SystemLanguage.ChineseTraditional : SystemLanguage.ChineseSimplified,
            "cs" => SystemLanguage.Czech,
            "da" => SystemLanguage.Danish,
            "nl" => SystemLanguage.Dutch,
            "en" => SystemLanguage.English,
            "fi" => SystemLanguage.Finnish,
            "fr" => SystemLanguage.French,
            "de" => SystemLanguage.German,
            "el" => SystemLanguage.Greek,
            "hu" => SystemLanguage.Hungarian,
            "it" => SystemLanguage.Italian,
            "ja" => SystemLanguage.Japanese,
            "ko" => SystemLanguage.Korean,
            "nb" or "nn" or "no" => SystemLanguage.Norwegian,
            "pl" => SystemLanguage.Polish,
            "pt" => SystemLanguage.Portuguese,
            "ru" => SystemLanguage.Russian,
            "es" => SystemLanguage.Spanish,
            "sv" => SystemLanguage.Swedish,
            "th" => SystemLanguage.Thai,
            "tr" => SystemLanguage.Turkish,
            "vi" => SystemLanguage.Vietnamese,
            _ => SystemLanguage.Unknown,
        };
    }

    /// <summary>The globalisation of the program is invariant, so the system itself has to be asked.</summary>
    public static SystemLanguage Read()
    {
        if (OperatingSystem.IsWindows())
        {
            Span<char> name = stackalloc char[85];
            int length = GetUserDefaultLocaleName(name, name.Length);
            return length > 0 ? Parse(name[..(length - 1)].ToString()) : SystemLanguage.Unknown;
        }
        foreach (string variable in (string[])["LC_ALL", "LC_MESSAGES", "LANG"])
            if (Environment.GetEnvironmentVariable(variable) is { Length: > 0 } locale) return Parse(locale);
        return SystemLanguage.Unknown;
    }

    [System.Runtime.InteropServices.LibraryImport("kernel32", StringMarshalling = System.Runtime.InteropServices.StringMarshalling.Utf16)]
    private static partial int GetUserDefaultLocaleName(Span<char> name, int length);
}
