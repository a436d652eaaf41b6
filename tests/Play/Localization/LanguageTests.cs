/*
 * Checks that texts follow a change of language, that a missing font is reported in English, and
 * that dialogue lines have their glyphs and fit their boxes. Most checks go through
 * TextChecker.Read, which returns the faults found below an object. The glyphs in use are set
 * before game.Enter, because they decide which languages can be shown. Tests that go through many
 * pages or lines collect their faults and fail once at the end with the whole list.
 */
using Thornvale.Engine.Drawing;
using Thornvale.Engine.Raylib.Letters;
using Thornvale.Engine.Screens;
using Thornvale.Game.Tutorial;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Lobby;
using Thornvale.GameData.Tables;
using Thornvale.Play.Tests.Screens;

namespace Thornvale.Play.Tests.Localization;

public sealed class LanguageTests : PlayTest
{
    /// <summary>
    /// The labels are written in their own languages, so Choose finds them whatever language is on.
    /// </summary>
    static readonly (string Tab, eLanguage Language)[] Choices =
    [
        ("한국어", eLanguage.kr), ("Deutsch", eLanguage.de), ("日本語", eLanguage.jp), ("Español", eLanguage.es), ("简体中文", eLanguage.cn_s),
        ("Português", eLanguage.pt), ("繁體中文", eLanguage.cn_t), ("Русский", eLanguage.ru), ("English", eLanguage.en),
    ];

    [Fact]
    public void Every_text_on_the_screen_follows_each_choice_in_the_options() => Run(game =>
    {
        game.Loop.Rendering.Glyphs = Typefaces.ForMeasuring();
        game.Enter();
        Action[] views =
        [
            () => LobbyUI.SelectTab(eTabMenuType.HERO_INFO), () => LobbyUI.SelectTab(eTabMenuType.GROWTH), () => PopupManager.Show(ePopupType.PROFILE),
        ];
        // Opens the views once before any change, so that later visits meet pages that already
        // exist and must be updated, not just built in the new language.
        Visit();
        foreach (var (tab, language) in Choices)
        {
            Choose(game, tab);
            Assert.Equal(language, LanguageManager.language);
            // The options themselves stay open during the change, so their own texts must have
            // followed as well.
            Assert.Empty(TextChecker.Read(PopupManager.TopEscapablePopup!.Object));

            game.Play(6); // Speech bubbles and toasts from before the change run out.
            game.Mouse.Back();
            Visit();
        }

        void Visit()
        {
            foreach (var open in views)
            {
                open();
                game.Play(1);
                Assert.DoesNotContain(TextChecker.Read(game.Loop.Scene.Root), static fault => fault.What.Contains("untranslated"));
            }
            // One step back is enough: of the three views only the last is a popup, the others are
            // tabs.
            game.Mouse.Back();
        }
    });

    /// <summary>The options open over a page without closing it.</summary>
    [Fact]
    public void An_open_page_changes_its_language_too() => Run(game =>
    {
        game.Enter();
        // Locked tabs couldn't be visited, so everything is unlocked first.
        foreach (var key in Enum.GetValues<eContentUnlockKey>()) PDManager.Data.ContentUnlock.AddUnlocked(key.ToString());
        List<string> faults = [];
        foreach (var button in LobbyUI.BottomTab!.listTabButton)
        {
            LobbyUI.SelectTab(button.type);
            var page = LobbyUI.BottomTab.GetPage(button.type).Object;
            Read(page, $"{button.type}");
            foreach (var group in page.GetAllBelow<TabGroup>())
                foreach (var tab in group.Tabs)
                {
                    group.Select(tab.Number);
                    Read(page, $"{button.type} {tab.Number}");
                }
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));

        // The page settles in English, turns Korean while open, and is read a second later.
        // English is put back at the end so that the next page is opened in it too. Other faults,
        // such as text that doesn't fit, are ignored here.
        void Read(SceneObject page, string name)
        {
            game.Play(.5);
            LanguageManager.ChangeLanguage(eLanguage.kr);
            game.Play(1);
            faults.AddRange(TextChecker.Read(page).Where(static fault => fault.What.Contains("untranslated")).Select(fault => $"{name}: {fault.What}"));
            LanguageManager.ChangeLanguage(eLanguage.en);
        }
    });

    [Fact]
    public void A_language_without_a_font_says_so_in_english() => Run(game =>
    {
        // The glyphs end at U+2E7F. Cyrillic, from U+0400, lies below that, while kana, from
        // U+3040, and Hangul, from U+AC00, lie above, so Russian can be shown but Japanese and
        // Korean can't.
        game.Loop.Rendering.Glyphs = new BlankGlyphs { LastLetter = 0x2E7F };
        PlayerSettings.Language.Value = "jp";
        game.Enter();
        // The game falls back to English but remembers the language that was asked for.
        Assert.Equal((eLanguage.en, eLanguage.jp), (LanguageManager.language, LanguageManager.LanguageWithoutFont));

        Choose(game, "Русский");
        game.Mouse.Tap("Korean (no font)");
        // The refused choice keeps Russian, the last language that worked, and doesn't fall back
        // to English.
        Assert.Equal(eLanguage.ru, LanguageManager.language);
        Assert.Contains(game.Loop.Scene.Root.GetAllBelow<Label>(), static label => label.Text.StartsWith("No font for Korean"));
    });

    /// <summary>The walks meet only a few of the lines of stories and tutorials.</summary>
    [Theory, MemberData(nameof(Languages))]
    public void Every_letter_has_a_glyph_and_every_line_fits_its_dialogue_box(eLanguage language) => Run(game =>
    {
        var glyphs = game.Loop.Rendering.Glyphs = Typefaces.ForMeasuring();
        PlayerSettings.Language.Value = language.ToString();
        game.Enter();
        var texts = TextFolder.Read(game.Loop.Content.PathOf("texts"), language.ToString());
        // Goes by runes, not chars, so a letter made of two surrogates is looked up as one code
        // point. The line break is left out because it is never drawn.
        Assert.DoesNotContain(texts.Values.SelectMany(static text => text.EnumerateRunes()).Distinct(), letter => letter.Value != '\n' && !glyphs.Has(letter.Value));

        List<string> faults = [];
        foreach (var (key, text) in texts.Where(static text => text.Key.StartsWith("Dialogue_")))
        {
            // The key's prefix picks the box: "Dialogue_Tutorial_" lines go to the tutorial's,
            // other "Dialogue_" lines to the story's. Both calls return a component, so the check
            // below is the same for either.
            Component box = key.StartsWith("Dialogue_Tutorial_")
                ? TutorialManager.UI.Dialogue.Show(false, TutorialDialogueUI.ePosType.MIDDLE, text, TutorialDialogueUI.eSpeaker.PAN)
                : InGameUI.Dialogue!.Show(eScenarioActor.KEN, "", text, DialogueUI.eFlowType.START, DialogueUI.eDir.NONE, "");
            game.Play(.4);
            faults.AddRange(TextChecker.Read(box.Object).Select(fault => $"{key}: {fault.What}"));
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    });

    static void Choose(GameRun game, string tab)
    {
        PopupManager.Show(ePopupType.OPTION);
        game.Play(.5);
        // The label can lie outside the visible part of the list, so it is scrolled into view
        // before the tap.
        game.Mouse.ScrollTo(PopupManager.TopEscapablePopup!.Object.GetAllBelow<Label>().Last(label => label.Text == tab).Object);
        game.Mouse.Tap(tab);
    }
}
