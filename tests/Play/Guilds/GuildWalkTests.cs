/*
 * Walks through the guild screens in each language and reports the faults it gathered together at
 * the end. The order follows the player's state: first the tutorial, then the screens without a
 * guild, and after a founding the hall, chat, raid result and season reward.
 */
using Thornvale.Engine.Raylib.Letters;
using Thornvale.Game.Ui.Guilds;
using Thornvale.Play.Tests.Screens;

namespace Thornvale.Play.Tests.Guilds;

public sealed class GuildWalkTests : GuildTest
{
    [Theory, MemberData(nameof(Languages))]
    public void Every_guild_screen_can_be_read_and_left_and_every_control_answers(eLanguage language) => Run(game =>
    {
        game.Loop.Rendering.Glyphs = Typefaces.ForMeasuring();
        PlayerSettings.Language.Value = language.ToString();
        game.Enter();
        var player = new GuildPlayer(game);
        player.Unlock();
        var walk = new ScreenWalk(game);

        PDManager.Data.ContentUnlock.FirstAccessToGuildKey = true;
        _ = PopupGuild.Enter();
        game.Mouse.Await("goTutorialBtnNext");
        game.Play(1);
        // Reads before the first tap and after each one, so the last page, which has no next
        // button, is read too.
        for (walk.Read(); game.Mouse.Find("goTutorialBtnNext") is not null; walk.Read()) game.Mouse.Tap("goTutorialBtnNext");
        Dreamer.ReadGuide(game);
        player.CloseAll();

        // The wait after leaving a guild keeps the walk from joining one.
        PDManager.Data.Guild.SetGuildKickedSecond(TimeManager.Seconds + TimeSpan.SecondsPerDay);
        walk.Visit(static () => _ = PopupGuild.Enter());
        // The wait is lifted again before the player founds a guild.
        PDManager.Data.Guild.Profile.KickedSecond = 0;

        TimeManager.SetBaseTimeScale(1);
        GiveGems(game);
        player.Found("Wrens");
        // The hours let an applicant turn up, whom the request page needs for its accept button.
        Machine.Clock.Pass(TimeSpan.FromHours(4));
        game.Play(2);
        player.OpenMembers();
        game.Mouse.Tap("goRequest");
        game.Mouse.Tap("btnAccept");
        player.CloseAll();
        player.Say("Hello, <b>everyone</b>! This line is long enough to wrap.");

        walk.Visit(static () => _ = PopupGuild.Enter());
        walk.Visit(static () => PopupManager.Show<PopupGuildChat_L>());
        walk.Visit(GuildScreens.OpenRaidResult);
        walk.Visit(GuildPlayer.ShowSeasonReward);

        Assert.True(walk.Faults.Count == 0, string.Join('\n', walk.Faults));
        // Every screen listed as walked apart must have been seen on this walk.
        Assert.Empty(new GuildScreens().WalkedApart.Except(walk.Seen));
    });
}
