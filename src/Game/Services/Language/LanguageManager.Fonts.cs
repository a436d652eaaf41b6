using JetBrains.Annotations;

namespace Thornvale.Game.Services;

/// <summary>The game has one typeface, so its fonts differ only in weight and in the forms that the system's fallback gives to Han letters.</summary>
/// <param name="HanLanguage">Null follows the player's language.</param>
public sealed record GameFont(FontWeight Weight, string? HanLanguage = null);

/// <content>The choice of fonts.</content>
public static partial class LanguageManager
{
    const string DecorativeSigns = "!@#$%^&*()?><";

    /// <summary>The languages that need a system font, with their English names and characters that such a font must have.</summary>
    static readonly Dictionary<eLanguage, (string Name, string Sample)> systemScripts = new()
    {
        [eLanguage.kr] = ("Korean", "한글"),
        [eLanguage.jp] = ("Japanese", "あア戦"),
        [eLanguage.cn_s] = ("Simplified Chinese", "简战"),
        [eLanguage.cn_t] = ("Traditional Chinese", "體戰"),
    };

    public static bool HasFont(eLanguage other) =>
        !systemScripts.TryGetValue(other, out var script) || script.Sample.All(static letter => Loop.Current.Rendering.Glyphs.Has(letter));

    /// <summary>The label of a language that cannot be shown in its own script. Always English.</summary>
    public static string GetNameWithoutFont(eLanguage other) => $"{systemScripts[other].Name} (no font)";

    /// <summary>Always English, which the game's own typeface can show.</summary>
    public static string GetMissingFontMessage(eLanguage other) => $"No font for {systemScripts[other].Name}. Install Noto Sans CJK and restart.";

    public static GameFont GetFontForLanguage() => language switch
    {
        eLanguage.cn_s => ResourceManager.fontOnlyChinaS,
        eLanguage.jp => ResourceManager.fontOnlyJapan,
        _ => ResourceManager.fontCommon,
    };

    /// <summary>The Han forms are shared by all labels and change with the language, so only the weight is set here.</summary>
    [PublicAPI]
    public static void ChangeFontForLanguage(Label txt) => txt.Weight = GetFontForLanguage().Weight;

    [PublicAPI]
    public static bool IsUserSpecialFont(Label txt) => txt.Weight == ResourceManager.fontEngComic.Weight;

    /// <summary>The decorative font for one Latin word or number with its signs; otherwise that of the language.</summary>
    public static GameFont GetSpecialFont(string message)
    {
        bool hasLetter = false;
        foreach (char letter in message)
        {
            if (char.IsAsciiLetterOrDigit(letter)) hasLetter = true;
            else if (!DecorativeSigns.Contains(letter)) return GetFontForLanguage();
        }
        return hasLetter ? ResourceManager.fontEngComic : GetFontForLanguage();
    }

    /// <summary>Han letters look different in each of these languages.</summary>
    static string HanLanguage => GetFontForLanguage().HanLanguage ?? language switch
    {
        eLanguage.kr => "ko",
        eLanguage.cn_t => "zh-Hant",
        _ => "",
    };
}
