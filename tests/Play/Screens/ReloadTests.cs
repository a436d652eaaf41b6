/*
 * Checks that a screen survives a change of its template file while the game runs. Each test
 * raises the content's Changed event by hand with the path of a template, lets the game play on,
 * and looks at the screen again. No file is written.
 */
using Thornvale.Engine.Screens;
using Thornvale.Game.App;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Quests;
using Thornvale.Game.Ui.Summer;

namespace Thornvale.Play.Tests.Screens;

public sealed class ReloadTests : PlayTest
{
    [Fact]
    public void The_title_keeps_its_login_buttons() => Run(game =>
    {
        Startup.Run();
        game.Until(() => game.Mouse.Find("goButtonLoginGuest") is not null, "the login buttons");
        game.Loop.Content.Changed.Raise("screens/Splash/SplashUI.xml");
        game.Step();
        Assert.NotNull(game.Mouse.Find("goButtonLoginGuest"));
    });

    [Fact]
    public void A_popup_and_a_page_show_their_lists_again() => Run(game =>
    {
        // Set before any file is reported as changed. Popups are asked first, and the page in the
        // lobby's bottom tab only when no popup was reopened.
        Templates.Reopen = static screen => PopupManager.Reopen(screen) ?? LobbyUI.BottomTab?.Reopen(screen);
        game.Enter();
        new FastForward(Machine, game).Enrich();

        LobbyUI.SelectTab(eTabMenuType.GROWTH);
        AssertKept("screens/Training/TabContentGrowth.xml", static () => LobbyUI.BottomTab!.GetPage(eTabMenuType.GROWTH));
        PopupManager.Show(ePopupType.QUEST);
        AssertKept("screens/Quests/PopupQuest.xml", static () => PopupManager.GetOpened<PopupQuest>()!);
        PopupManager.Show(ePopupType.SEASON_EVENT_SUMMER);
        AssertKept("screens/Summer/SeasonSummerGameView.xml", static () => PopupManager.GetOpened<PopupSeasonSummer>()!);

        // The screen is passed as a function because a reload puts a new component in place of the
        // old one. A kept reference would show the texts of the old one.
        void AssertKept(string file, Func<Component> screen)
        {
            game.Play(1);
            var (before, texts) = (screen(), Texts());
            game.Loop.Content.Changed.Raise(file);
            game.Play(1);
            // Without this check, equal texts could also mean that nothing was reloaded.
            Assert.NotSame(before, screen());
            Assert.Equal(texts, Texts());

            // All but what counts down.
            List<string> Texts() => [.. screen().Object.GetAllBelow<Label>().Where(static label => label.Object.IsActive).Select(static label => label.Text)
                .Where(static text => !text.Contains(':'))];
        }
    });
}
