namespace Thornvale.Game.Services;

/// <summary>The language in which the game speaks.</summary>
public static partial class LanguageManager
{
    const string LANGUAGE_KEY = "Language", SampleKey = "Common_Cancel";

    static readonly List<TextLocalizer> enabledTexts = [];

    static LanguageManager() => StaticState.ResetBy(Reset);

    public static eLanguage language { get; private set; } = eLanguage.en;

    /// <summary>Raised last, when all texts on the screen have changed.</summary>
    public static Callbacks OnLanguageChanged { get; set; } = new();

    /// <summary>Takes the language that the player chose, or else the machine's.</summary>
    public static void InitLanguage()
    {
        if (!Enum.TryParse(Preferences.GetText(LANGUAGE_KEY), out eLanguage stored) || !Enum.IsDefined(stored) || stored == eLanguage.none)
        {
            stored = ChooseBySystemLanguage();
            Preferences.Set(LANGUAGE_KEY, stored.ToEnumString());
        }
        language = stored;
        Loop.Current.Scenery.Glyphs.Language = HanLanguage;
        InitQuillfenBadWordFilter();
    }

    public static void ChangeLanguage(eLanguage languageToChange)
    {
        if (Preferences.GetText(LANGUAGE_KEY) == languageToChange.ToEnumString()) return;
        Preferences.Set(LANGUAGE_KEY, languageToChange.ToEnumString());
        InitLanguage();
        foreach (var text in enabledTexts.ToArray()) text.UpdateText();
        OnLanguageChanged.Raise();
    }

    public static void AddTextLocalizer(TextLocalizer text)
    {
        if (!enabledTexts.Contains(text)) enabledTexts.Add(text);
    }

    public static void RemoveTextLocalizer(TextLocalizer text) => enabledTexts.Remove(text);

    /// <summary>Portuguese is only spoken to those who choose it themselves.</summary>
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

    /// <summary>Names and chat mix languages, whatever the game speaks.</summary>
    public static void InitQuillfenBadWordFilter() => QuillfenBadWordFilter.SetLanguage(QuillfenBadWordFilter.AllSupportedLanguages);

    /// <summary>The game's texts have been written in it; those of other languages are the English ones.</summary>
    public static bool IsTranslated(eLanguage other) =>
        other == eLanguage.en || SpecDataManager.Instance?.GetLocalizeRow(SampleKey) is { } sample && TextIn(other, sample) != sample.en;

    public static string ChooseLocalizeSpecLanguage(SpecLocalize spec) => TextIn(language, spec);

    static string TextIn(eLanguage language, SpecLocalize spec) => language switch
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

    /// <summary>The country that the machine's language speaks for.</summary>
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
        language = eLanguage.en;
        OnLanguageChanged.Clear();
    }
}
