/*
 * Checks how LanguageManager picks, stores and changes the language, which names and guild texts
 * it accepts, and that its messages for network trouble exist in each language. The chosen
 * language is shared state that the text methods read, so it is set before they are called.
 */
namespace Thornvale.Game.Tests.Services;

public sealed class LanguageManagerTests : GameTest
{
    /// <summary>
    /// The country code is not copied from the locale's region: pt-BR and zh-Hans-CN both give GB.
    /// </summary>
    [Theory]
    [InlineData("ko_KR.UTF-8", eLanguage.kr, "KR")]
    [InlineData("pt-BR", eLanguage.es, "GB")]
    [InlineData("zh_TW.UTF-8", eLanguage.cn_t, "TW")]
    [InlineData("zh-Hans-CN", eLanguage.cn_s, "GB")]
    [InlineData("C", eLanguage.en, "GB")]
    public void First_start_speaks_the_machines_language(string locale, eLanguage expected, string country)
    {
        Application.SystemLanguage = SystemLanguages.Parse(locale);
        LanguageManager.InitLanguage();
        Assert.Equal(expected, LanguageManager.language);
        Assert.Equal(country, LanguageManager.GetCountryCode());
    }

    /// <summary>
    /// Choosing the current language again raises no second event. A stored text that names no
    /// language is replaced by the one found at start, so the bad value does not come back.
    /// </summary>
    [Fact]
    public void Choice_stays_and_an_unreadable_one_is_made_anew()
    {
        int changes = 0;
        LanguageManager.OnLanguageChanged += () => changes++;
        LanguageManager.ChangeLanguage(eLanguage.pt);
        LanguageManager.ChangeLanguage(eLanguage.pt);
        Assert.Equal((eLanguage.pt, 1), (LanguageManager.language, changes));

        PlayerSettings.Language.Value = "klingon";
        LanguageManager.InitLanguage();
        Assert.Equal((eLanguage.en, "en"), (LanguageManager.language, PlayerSettings.Language.Value));
    }

    /// <summary>
    /// Twelve characters pass and thirteen do not. Length counts UTF-16 units: seven foxes take two
    /// each, 14 in all, and are too long. A space is refused but an underscore is not, and a bad
    /// word is found inside a longer name too.
    /// </summary>
    [Theory]
    [InlineData("여", eNickNameValid.MinLength)]
    [InlineData("Fox", eNickNameValid.Valid)]
    [InlineData("가나다라마바사아자차카타", eNickNameValid.Valid)]
    [InlineData("Jörg", eNickNameValid.Valid)]
    [InlineData("Артём", eNickNameValid.Valid)]
    [InlineData("ThirteenFoxes", eNickNameValid.MaxLength)]
    [InlineData("🦊🦊🦊🦊🦊🦊🦊", eNickNameValid.MaxLength)]
    [InlineData("Red fox", eNickNameValid.ContainSpecialWord)]
    [InlineData("Red_fox", eNickNameValid.Valid)]
    [InlineData("gm_fox", eNickNameValid.ContainBadWord)]
    [InlineData("asshole", eNickNameValid.ContainBadWord)]
    public void Nicknames(string name, eNickNameValid expected) => Assert.Equal(expected, LanguageManager.IsValidNickName(name));

    /// <summary>
    /// A description needs some text while a comment does not. Spaces, commas and exclamation marks
    /// pass here, unlike the space in a nickname.
    /// </summary>
    [Fact]
    public void Guild_texts_may_hold_signs_and_a_comment_may_be_empty()
    {
        Assert.Equal(eNickNameValid.MinLength, LanguageManager.IsValidGuildDesc(""));
        Assert.Equal(eNickNameValid.Valid, LanguageManager.IsValidGuildDesc("Foxes, all of us!"));
        Assert.Equal(eNickNameValid.Valid, LanguageManager.IsValidGuildComment(""));
        Assert.Equal(eNickNameValid.MaxLength, LanguageManager.IsValidGuildComment(new string('x', 31)));
    }

    [Fact]
    public void Texts_for_trouble_are_there_in_every_language()
    {
        foreach (var language in Enum.GetValues<eLanguage>())
        {
            if (language == eLanguage.none) continue;
            LanguageManager.ChangeLanguage(language);
            Assert.NotEmpty(LanguageManager.GetPopupNetworkErrorTitle());
            // The seconds must show up in the text, so a translation that lost its placeholder
            // fails.
            Assert.Contains("30", LanguageManager.GetPopupNetworkErrorRetryAfterSecond(30, ""));
            Assert.NotEmpty(LanguageManager.GetDuplicatedLogin());
        }
    }
}
