namespace Thornvale.Game.Services;

/// <summary>Holds the player's language and re-localizes the registered labels when it changes.</summary>
public static partial class LanguageManager
{
    static readonly List<TextLocalizer> enabledTexts = [];

    static LanguageManager() => StaticState.ResetBy(Reset);

    public static eLanguage language { get; private set; } = eLanguage.en;

    /// <summary>Raised last, when all texts on the screen have changed.</summary>
    public static Callbacks OnLanguageChanged { get; set; } = new();

    /// <summary>The stored language if this run fell back to English for lack of a font; otherwise null.</summary>
    public static eLanguage? LanguageWithoutFont { get; private set; }

    /// <summary>Applies the stored language, or the system's if none is stored or the stored name is invalid.</summary>
    public static void InitLanguage()
    {
        if (!Enum.TryParse(PlayerSettings.Language.Value, out eLanguage stored) || !Enum.IsDefined(stored) || stored == eLanguage.none)
        {
            stored = ChooseBySystemLanguage();
            PlayerSettings.Language.Value = stored.ToEnumString();
        }
        (language, LanguageWithoutFont) = HasFont(stored) ? (stored, (eLanguage?)null) : (eLanguage.en, stored);
        Loop.Current.Rendering.Glyphs.Language = HanLanguage;
        InitQuillfenBadWordFilter();
    }

    public static void ChangeLanguage(eLanguage languageToChange)
    {
        if (PlayerSettings.Language.Value == languageToChange.ToEnumString()) return;
        PlayerSettings.Language.Value = languageToChange.ToEnumString();
        InitLanguage();
        foreach (var text in enabledTexts.ToArray()) text.UpdateText();
        OnLanguageChanged.Raise();
    }

    public static void AddTextLocalizer(TextLocalizer text)
    {
        if (!enabledTexts.Contains(text)) enabledTexts.Add(text);
    }

    public static void RemoveTextLocalizer(TextLocalizer text) => enabledTexts.Remove(text);

    /// <summary>Writes the text and keeps it localized. Replaces an earlier registration of the same label.</summary>
    public static void AddTextLocalizeInfo(TextLocalizeInfo txtInfo) => txtInfo.txt.Object.GetOrAdd<TextLocalizer>().Show(txtInfo);

    public static void RemoveTextLocalizeInfo(Label? text) => text?.Get<TextLocalizer>()?.Destroy();

    /// <summary>Never returns Portuguese; that is only reached through the options.</summary>
    public static eLanguage ChooseBySystemLanguage() => Application.SystemLanguage switch
    {
        SystemLanguage.Chinese or SystemLanguage.ChineseSimplified => eLanguage.cn_s,
        SystemLanguage.ChineseTraditional => eLanguage.cn_t,
        SystemLanguage.German => eLanguage.de,
        SystemLanguage.Japanese => eLanguage.jp,
        SystemLanguage.Korean => eLanguage.kr,
        SystemLanguage.Spanish or SystemLanguage.Portuguese => eLanguage.es,
        SystemLanguage.Russian => eLanguage.ru,
        _ => eLanguage.en,
    };

    /// <summary>Selects all word lists, because names and chat mix languages.</summary>
    public static void InitQuillfenBadWordFilter() => QuillfenBadWordFilter.SetLanguage(QuillfenBadWordFilter.AllSupportedLanguages);

    public static string ChooseLocalizeSpecLanguage(SpecLocalize spec) => language switch
    {
        eLanguage.en => spec.en,
        eLanguage.de => spec.de,
        eLanguage.kr => spec.kr,
        eLanguage.jp => spec.jp,
        eLanguage.cn_t => spec.cn_t,
        eLanguage.cn_s => spec.cn_s,
        eLanguage.es => spec.es,
        eLanguage.pt => spec.pt,
        eLanguage.ru => spec.ru,
        _ => null,
    } ?? "";

    /// <summary>For the support service, which has one code for both kinds of Chinese.</summary>
    public static string GetHelpShiftLanguageCode() => language switch
    {
        eLanguage.none => "",
        eLanguage.kr => "ko",
        eLanguage.jp => "ja",
        eLanguage.cn_t or eLanguage.cn_s => "zh-Hant",
        _ => language.ToEnumString(),
    };

    /// <summary>For the mailbox.</summary>
    public static string GetPostLanguageCode() => language == eLanguage.none ? "EN" : language.ToEnumString().ToUpperInvariant();

    /// <summary>A country code derived from the system language.</summary>
    public static string GetCountryCode() => Application.SystemLanguage switch
    {
        SystemLanguage.English => "EN",
        SystemLanguage.Japanese => "JP",
        SystemLanguage.Korean => "KR",
        SystemLanguage.ChineseTraditional => "TW",
        _ => "GB",
    };

    static void Reset()
    {
        (language, LanguageWithoutFont) = (eLanguage.en, null);
        OnLanguageChanged.Clear();
    }
}
