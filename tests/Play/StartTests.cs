/*
 * Follows the start of the game from the splash to the battle, for new and returning players, and
 * through the messages that can interrupt it. Many tests first call PlayFirstRun, which leaves a
 * guest with a name and a victory on the machine, and then start again in a second Run. Some call
 * Startup.Run themselves to stop at a step on the way, while game.Enter goes the whole way. Game
 * state is read after Until, Await or Play has let the game go on.
 */
using Thornvale.Engine.Drawing;
using Thornvale.Engine.Screens;
using Thornvale.Game.App;
using Thornvale.Game.Net;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Splash;

namespace Thornvale.Play.Tests;

/// <summary>Every start ends in the battle, or in a clear message with a way to continue.</summary>
public sealed class StartTests : PlayTest
{
    static long Kills => PDManager.Data.AlwaysSave.TotalMonsterKillCount;

    [Fact]
    public void A_guest_takes_a_name_plays_and_comes_back_past_a_reminder_to_link_the_account()
    {
        var (uid, kills) = PlayFirstRun();
        Run(game =>
        {
            Startup.Run();
            game.Mouse.Tap("btnConfirm");
            game.Mouse.Tap("goTouchBar");
            // Compared before the battle goes on, so the kills must equal the saved number
            // exactly. The wait below then shows that the count continues.
            Assert.Equal((uid, "Foxglove", kills), (GrpcManager.GetUserUid(), PDManager.Data.Profile.Nickname, Kills));
            game.Until(() => Kills > kills, "the next victory");
        });
    }

    [Fact]
    public void A_message_that_came_while_the_window_opened_is_read_before_the_reminder()
    {
        PlayFirstRun();
        Run(game =>
        {
            // Unseen while it starts, the game has both the message and the reminder to show once
            // the window is seen.
            game.Loop.App.IsUnseen = true;
            Startup.Run();
            SplashManager.TellOfRestoredSave();
            game.Until(() => PopupManager.IsOpened(ePopupType.COMMON), "the message");
            game.Loop.App.IsUnseen = false;
            game.Play(1);
            // The message must come alone. The reminder follows only after button1 has closed it,
            // and PassSplash then goes through it.
            Assert.False(PopupManager.IsOpened(ePopupType.GUEST_LOGIN_CONFIRM));
            game.Mouse.Tap("button1");
            game.PassSplash();
        });
    }

    [Fact]
    public void The_reminder_does_not_wait_for_the_toast_about_a_missing_font()
    {
        PlayFirstRun();
        Run(game =>
        {
            // Japanese letters lie above 0x2E7F, so the font lacks them and the toast appears.
            game.Loop.Rendering.Glyphs = new BlankGlyphs { LastLetter = 0x2E7F };
            PlayerSettings.Language.Value = "jp";
            Startup.Run();
            game.Until(static () => PopupManager.IsOpened(ePopupType.GUEST_LOGIN_CONFIRM), "the reminder");
            // Both are open together, which shows that the reminder hasn't waited for the toast to
            // go.
            Assert.True(PopupManager.IsOpened(ePopupType.TOAST));
        });
    }

    [Fact]
    public void The_game_is_built_behind_the_title_step_by_step()
    {
        PlayFirstRun();
        Run(game =>
        {
            Startup.Run();
            // Searches again at each call, because the scene doesn't exist at first and gains its
            // parts over time.
            SceneObject? Scene() => game.Loop.Scene.Root.Children.FirstOrDefault(static child => child.Name == GameScenes.Game);
            game.Until(() => Scene() is not null, "the game's scene");
            // The scene is there before its last part. Were it built in one go, this would already
            // find the lobby.
            Assert.Null(Scene()!.Find(nameof(LobbyUI)));
            game.Until(() => Scene()!.Find(nameof(LobbyUI)) is not null, "its last part");
            Assert.False(LogInManager.IsAuthDone);
        });
    }

    [Fact]
    public void The_half_built_game_is_covered_until_the_battle_fades_in()
    {
        PlayFirstRun();
        Run(game =>
        {
            Startup.Run();
            game.Mouse.Tap("btnConfirm");
            game.Mouse.Await("goTouchBar");
            // Called directly instead of tapping, so that the wait below can stop at the moment of
            // entering, while the black panel still covers the scene.
            SplashUI.Instance!.EnterGame();
            game.Until(static () => SplashManager.IsEnteringGame, "the game's scene");
            Assert.Equal((true, Color.Black), (LobbyUI.FadeInOutPanel.Object.IsActive, LobbyUI.FadeInOutPanel.bgScreen!.Color));
        });
    }

    [Fact]
    public void The_ranking_shows_the_player_as_his_own_save_describes_him() => Run(game =>
    {
        game.Enter("Foxglove");
        RankListResponse? ranking = null;
        // Not awaited, because the answer arrives only while Until keeps the game running.
        _ = Guard.Run("The ranking", async () => (_, ranking) = await NetworkManager.RequestRankList("stage", 0, 100));
        game.Until(() => ranking is not null, "the ranking");

        // Single also checks that the player appears in the ranking exactly once.
        var (own, player) = (ranking!.RankLists.Single(row => row.Uid == GrpcManager.GetUserUid()), PDManager.Data);
        Assert.Equal(("Foxglove", player.Stage.BestStage, player.Level.Level), (own.NickName, own.Stage, own.Level));
        Assert.NotEqual(0, own.EquippedWeapons[0]);
    });

    [Fact]
    public void Only_a_good_name_that_nobody_has_leads_on()
    {
        PlayFirstRun();
        // Without its files the machine looks new, but the server still knows Foxglove, so that
        // name is taken. ToList copies the names because deleting changes the collection.
        foreach (string file in Machine.Files.Names.ToList()) Machine.Files.Delete(file);
        Run(game =>
        {
            Startup.Run();
            game.Mouse.Tap("goButtonLoginGuest");
            game.Mouse.Tap("btnConfirm");
            game.Mouse.Await("inputField");
            // Back must not lead past the choice of a name: the input field is still used below.
            game.Mouse.Back();
            // The names fail for being too short, for containing a space and for belonging to
            // someone else.
            foreach (var (name, warning) in ((string, string)[])[("a", "At least 2"), ("a b", "Only letters"), ("Foxglove", "already has")])
            {
                game.Mouse.Find("inputField")!.Get<InputField>()!.Text = name;
                game.Mouse.Tap("goButtonFree");
                game.Until(() => game.Mouse.Find("txtWarning")!.Get<Label>()!.Text.Contains(warning), warning);
            }
            Assert.False(SplashManager.IsPlayerDataLoadDone);
        });
    }

    [Fact]
    public void With_the_server_away_the_start_says_so_and_goes_on_when_it_is_back()
    {
        var (uid, _) = PlayFirstRun();
        Machine.StopServer();
        Run(game =>
        {
            Startup.Run();
            game.Mouse.Await(LanguageManager.GetPopupNetworkErrorDesc());
            // No sign of loading may cover the message, or the player couldn't press its button.
            Assert.False(game.Loop.App.IsLoading);
            Machine.StartServer();
            game.Mouse.Tap(LanguageManager.GetPopupNetworkErrorButtonRetry());
            // The reminder's button appears where this one was, and ignores a second click.
            game.Play(1);
            game.PassSplash();
            Assert.Equal(uid, GrpcManager.GetUserUid());
        });
    }

    [Fact]
    public void A_start_that_another_login_ends_says_so_and_waits_at_rest()
    {
        string older = "";
        Run(game =>
        {
            game.Enter("Foxglove");
            // Keeps the token of this login. The next run logs in again, which makes this one
            // outdated.
            older = GrpcJwt.Instance.GetToken();
        });
        Run(game =>
        {
            Startup.Run();
            game.Mouse.Tap("btnConfirm");
            game.Until(static () => LogInManager.IsAuthDone, "the login");
            // Sends the game on with the outdated token, as if another login had replaced its own.
            GrpcJwt.Instance.SetToken(older);
            game.Until(() => PopupManager.IsOpened(ePopupType.COMMON), "the message");
            // Gives a loading sign time to come back. The start must rest behind the message
            // instead of trying on.
            game.Play(1);
            Assert.False(game.Loop.App.IsLoading);
        });
    }

    [Fact]
    public void A_player_whose_account_was_deleted_is_told_and_begins_anew()
    {
        var (uid, _) = PlayFirstRun();
        Run(game =>
        {
            game.Enter();
            // The server forgets the account while the local files still refer to it, so the next
            // start has to notice this and create another.
            var deletion = NetworkManager.RequestUnRegisterUserData();
            game.Until(() => deletion.IsDone, "the deletion");
        });
        Run(game =>
        {
            Startup.Run();
            game.Until(() => PopupManager.IsOpened(ePopupType.COMMON), "the message");
            game.Mouse.Tap("button1");
            game.PassSplash("Another");
            Assert.NotEqual(uid, GrpcManager.GetUserUid());
        });
    }

    [Fact]
    public void An_old_version_is_told_to_update_and_can_leave()
    {
        // No client version can reach this minimum, so the game must count as too old.
        Machine.StartServer(settings => settings with { OldestClient = int.MaxValue });
        Run(game =>
        {
            Startup.Run();
            game.Until(() => PopupManager.IsOpened(ePopupType.UPDATE_FORCE), "the message");
            game.Play(1);
            // Assert.Single makes sure that the message's button is the only control left to
            // press.
            game.Mouse.Tap(Assert.Single(game.Mouse.Controls));
            Assert.True(game.Loop.App.IsQuitting);
            Assert.False(SplashManager.IsReady);
        });
    }

    [Fact]
    public void What_was_won_before_the_window_was_minimised_outlives_a_kill()
    {
        long kills = 0;
        Run(game =>
        {
            game.Enter();
            // Two rounds, because the game must save at each pause and not just at the first.
            foreach (int goal in (int[])[2, 5])
            {
                game.Loop.App.Resume();
                game.Until(() => Kills >= goal, "victories");
                kills = Kills;
                game.Loop.App.Pause();
                // The run ends after this without Close, so what the next run finds was saved on
                // the way to sleep.
                game.Until(() => game.Loop.App.IsAsleep, "the sleep");
                Machine.Clock.Pass(TimeSpan.FromMinutes(3));
            }
        });
        Run(game =>
        {
            game.Enter();
            // One more victory may be counted between reading the number and checking it here, but
            // none may be lost.
            Assert.InRange(Kills, kills, kills + 1);
        });
    }

    [Fact]
    public void The_server_alone_decides_who_may_inspect()
    {
        Machine.StartServer(settings => settings with { Inspector = "owl:hoot" });
        Run(game =>
        {
            Startup.Run();
            game.Mouse.Tap("goButtonLoginAdmin");
            game.Mouse.Type("owl");
            game.Mouse.Tap("inputFieldPw");
            game.Mouse.Type("hoo");
            game.Mouse.Tap("btnLogin");
            game.Mouse.Await("PopupAdminLogin_Warning_Invalid_Auth".Localize());
            Assert.False(LogInManager.IsAuthDone);

            game.Mouse.Tap("inputFieldPw");
            // The field keeps what was typed before, so this single letter completes the password.
            game.Mouse.Type("t");
            game.Mouse.Tap("btnLogin");
            game.PassSplash();
        });
    }

    [Fact]
    public void In_Korea_the_way_in_opens_after_the_terms_are_agreed_to()
    {
        PlayFirstRun();
        Run(game =>
        {
            // Set before the start, which decides by the language whether to ask for the terms.
            Application.SystemLanguage = SystemLanguage.Korean;
            Startup.Run();
            game.LogIn();
            // Pressing the button before the box is ticked must not count as agreement.
            game.Mouse.Tap("goTermsAgreeOff");
            Assert.False(PDManager.Data.Profile.TermsAgree);
            game.Mouse.Tap("toTermsCheck");
            game.Mouse.Tap("goTermsAgreeOn");
            game.PassSplash();
        });
    }

    (int Uid, long Kills) PlayFirstRun()
    {
        (int, long) player = default;
        Run(game =>
        {
            game.Enter("Foxglove");
            // Waits for a victory, so that a later run has a number above zero to compare with.
            game.Until(() => Kills > 0, "the first victory");
            player = (GrpcManager.GetUserUid(), Kills);
            game.Close();
        });
        return player;
    }
}
