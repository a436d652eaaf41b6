/*
 * Checks how localized texts are fetched, cached, looked up and shown on labels. The spec manager,
 * a singleton, reads from a fake server that counts downloads and can change its version or
 * refuse. Load has the manager get the texts and then build its dictionary, and the lookups rely
 * on both steps. Errors that a test provokes are announced with ExpectError before they occur.
 */
using Newtonsoft.Json;

namespace Thornvale.Game.Tests.Data;

public sealed class LocalizationTests : GameTest
{
    readonly Server server = new();
    readonly SpecDataManager spec;

    public LocalizationTests()
    {
        spec = SpecDataManager.Instance!;
        spec.Source = server;
    }

    [Fact]
    public void Text_is_that_of_the_language_or_the_key_itself()
    {
        ExpectError("content/texts lacks Nowhere");
        ExpectError("content/texts lacks Count");
        Load();
        // The data holds a backslash and an n, which Localize turns into a line break. Of the two
        // Greeting rows the first wins.
        Assert.Equal("Hello\nfox", "Greeting".Localize());
        Assert.Equal("3 foxes", "Count".Localize(3));
        Assert.Equal("Nowhere", "Nowhere".Localize());
        Assert.False(SpecCall.HasLocalizeKey(null));

        LanguageManager.ChangeLanguage(eLanguage.kr);
        Assert.Equal("안녕", "Greeting".Localize());
        Assert.Equal("Count", "Count".Localize()); // no text in this language
    }

    [Fact]
    public void Rank_is_worded_by_the_language()
    {
        Load();
        // Only what surrounds {0} in the language's text gets the size tag; for 0 the bare number
        // comes back.
        Assert.Equal(("1st", "1<size=60>st</size>", "0"), (1.RankText(), 1.RankText(60), 0.RankText(60)));
        LanguageManager.ChangeLanguage(eLanguage.cn_s);
        Assert.Equal(("第1名", "<size=60>第</size>1<size=60>名</size>"), (1.RankText(), 1.RankText(60)));
    }

    [Fact]
    public void Random_text_comes_from_all_keys_with_that_part_as_it_is_written()
    {
        ExpectError("content/texts lacks R_Win_");
        Load();
        HashSet<string> said = [];
        for (int i = 0; i < 50; i++) said.Add(SpecCall.GetRandomLocalize("R_Die_"));
        // Random texts keep the backslash and n that Localize would replace.
        Assert.Equal(["Ouch", "Not\\nagain"], said.Order().Reverse());
        Assert.Equal("", SpecCall.GetRandomLocalize("R_Win_"));
    }

    /// <summary>
    /// The same version twice takes the saved copy, a new one is downloaded, and version 0 is
    /// downloaded both times.
    /// </summary>
    [Theory]
    [InlineData(57, 57, 1)]
    [InlineData(57, 58, 2)]
    [InlineData(0, 0, 2)]
    public void Copy_of_the_announced_version_saves_the_download(int first, int second, int downloads)
    {
        server.LocalizationVersion = first;
        Load();
        server.LocalizationVersion = second;
        Load();
        Assert.Equal(downloads, server.Downloads);
        Assert.Equal(second, SpecDataManager.CurCashedLocalizeVersion);
        Assert.Equal("Hello\nfox", "Greeting".Localize());
    }

    [Fact]
    public void Damaged_copy_is_downloaded_again_and_a_refusal_changes_nothing()
    {
        server.LocalizationVersion = 57;
        Load();
        // The version stays 57, so only the broken bytes can cause the second download.
        Loop.Files.Write(SpecDataManager.SPEC_LOCALIZE_DATA_CACHING_PATH, [1, 2, 3]);
        Load();
        Assert.Equal(2, server.Downloads);

        server.LocalizationVersion = 58;
        // A null answer stands for the refusal; the new version keeps the saved copy from being
        // used.
        server.Texts = null;
        Assert.False(Run(spec.LoadLocalizeData()));
        Assert.Equal("Hello\nfox", "Greeting".Localize());
    }

    [Fact]
    public void Labels_wait_for_the_texts_and_follow_the_language()
    {
        ExpectError("lacks Count"); // in Korean
        Label greeting = NewLabel(), count = NewLabel(), name = NewLabel();
        greeting.TextLocalize("Greeting");
        count.TextLocalize("Count", 3);
        name.TextLocalize("Greeting");
        Assert.Equal("Greeting", greeting.Text);

        Load();
        TestData.Load();
        Play(.1f);
        // Text set by hand ends the tie to the key, so Mia outlives the change of language.
        name.Text = "Mia";
        Assert.Equal(("Hello\nfox", "3 foxes"), (greeting.Text, count.Text));

        // An inactive label must catch up with the new language once it is active again.
        greeting.Object.SetActive(false);
        LanguageManager.ChangeLanguage(eLanguage.kr);
        greeting.Object.SetActive(true);
        Assert.Equal(("안녕", "Count", "Mia"), (greeting.Text, count.Text, name.Text));

        // An empty key clears the label and ends its tie to Greeting, so the switch to English
        // brings nothing back.
        greeting.TextLocalize("");
        LanguageManager.ChangeLanguage(eLanguage.en);
        Assert.Equal("", greeting.Text);
    }

    Label NewLabel()
    {
        var thing = New();
        thing.Add<Rect>();
        return thing.Add<Label>();
    }

    void Load()
    {
        Assert.True(Run(spec.LoadLocalizeData()));
        spec.CreateLocalizeDic();
    }

    /// <summary>
    /// The fake server answers with finished tasks, so the result is there without a frame being
    /// played.
    /// </summary>
    static bool Run(GameTask<bool> task) => task.GetAwaiter().GetResult();

    sealed class Server : ISpecSource
    {
        public string? Texts = JsonConvert.SerializeObject(new object[]
        {
            new { key = "Greeting", en = "Hello\\nfox", kr = "안녕", more = "ignored" },
            new { key = "Greeting", en = "Second" },
            new { en = "No key" },
            new { key = "Count", en = "{0} foxes", kr = (string?)null },
            new { key = "Common_Rank_st", en = "{0}st", cn_s = "第{0}名" },
            new { key = "R_Die_1", en = "Ouch" },
            new { key = "R_Die_2", en = "Not\\nagain" },
        });

        public int Downloads;
        public int SpecVersion => 1;
        public int LocalizationVersion { get; set; }
        public Task<string?> GetSpecDataAsync() => Task.FromResult<string?>(null);

        public Task<string?> GetLocalizationDataAsync()
        {
            Downloads++;
            return Task.FromResult(Texts);
        }
    }
}
