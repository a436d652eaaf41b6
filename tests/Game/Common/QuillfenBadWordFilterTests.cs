/*
 * Checks what QuillfenBadWordFilter masks and, just as much, what it must leave alone. Filter
 * returns the text with asterisks, AsyncFilter must agree with it, and Contains only tells whether
 * a word was found. The chosen languages are static state, so tests that depend on them call
 * SetLanguage first.
 */
using Thornvale.GameData.Tables;

namespace Thornvale.Game.Tests.Common;

public sealed class QuillfenBadWordFilterTests : GameTest
{
    /// <summary>
    /// Each masked character becomes one asterisk, so example.com/x turns into 13. Harmless words
    /// that contain a bad one stay whole, but a single letter or digit stuck to the front does not
    /// hide it. Korean words are found inside a longer run.
    /// </summary>
    [Theory]
    [InlineData("You asshole, look at example.com/x now", "You *******, look at ************* now")]
    [InlineData("Cassandra passes the class", "Cassandra passes the class")]
    [InlineData("xFuck 1bitch, Scunthorpe shiitake", "x**** 1*****, Scunthorpe shiitake")]
    [InlineData("이씨발놈아", "이**놈아")]
    [InlineData("I am a fan of hot pots and con artists", "I am a fan of hot pots and con artists")]
    [InlineData("Die Nachtwächter sind nett", "Die Nachtwächter sind nett")]
    [InlineData("faszinierend, debilidad, the fittest", "faszinierend, debilidad, the fittest")]
    [InlineData("解体新書を読む", "解体新書を読む")]
    [InlineData(null, "")]
    public void All_languages_together(string? text, string expected)
    {
        QuillfenBadWordFilter.SetLanguage(QuillfenBadWordFilter.AllSupportedLanguages);
        Assert.Equal(expected, QuillfenBadWordFilter.Filter(text));

        // Null marks the unfinished call. That works for the null text too, because its result is
        // an empty string.
        string? other = null;
        Step();
        _ = Ask();
        while (other is null) Step();
        Assert.Equal(expected, other);

        async GameTask Ask() => other = await QuillfenBadWordFilter.AsyncFilter(text);
    }

    [Fact]
    public void The_games_own_texts_hold_no_bad_word()
    {
        QuillfenBadWordFilter.SetLanguage(QuillfenBadWordFilter.AllSupportedLanguages);
        // The texts of all languages are checked against all word lists, so a word harmless in one
        // language may fail because of another.
        var texts = TextFolder.ReadAll(Loop.Current.Content.PathOf("texts")).Values.SelectMany(static language => language.Values);
        Assert.DoesNotContain(texts, static text => QuillfenBadWordFilter.Contains(text));
    }

    [Fact]
    public void Only_chosen_languages_count()
    {
        QuillfenBadWordFilter.SetLanguage(SystemLanguage.English);
        Assert.False(QuillfenBadWordFilter.Contains("이씨발놈아"));
        Assert.True(QuillfenBadWordFilter.Contains("What a shitty day"));
        QuillfenBadWordFilter.SetLanguage(SystemLanguage.Ukrainian); // has no list of its own
        // English words are still found after choosing a language without a list.
        Assert.True(QuillfenBadWordFilter.Contains("What a shitty day"));
        QuillfenBadWordFilter.SetLanguage(SystemLanguage.Korean);
        Assert.True(QuillfenBadWordFilter.Contains("이씨발놈아"));
    }

    [Fact]
    public void Extra_pattern_counts_and_addresses_do_not()
    {
        Assert.False(QuillfenBadWordFilter.Contains("example.com"));
        // An empty extra pattern matches nothing, and a real one matches in any case.
        Assert.False(QuillfenBadWordFilter.Contains("The GM", ""));
        Assert.True(QuillfenBadWordFilter.Contains("The gm", "GM"));
    }
}
