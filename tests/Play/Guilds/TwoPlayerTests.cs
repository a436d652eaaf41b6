/*
 * Lets several games share one server and checks that they agree on guild and chat. The first test
 * starts the desktop program as a separate server process and drives three remote players through
 * founding, joining, handing over, kicking and leaving. The second pairs a remote player with a
 * local game and breaks the chat line, once by a cut and once by a server restart. Remote players
 * are driven by the name of a GuildPlayer method, and Do returns a text such as "Wrens: Rowan*,
 * Ivy", where the star marks the guild's master.
 */
using System.Diagnostics;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Server;

namespace Thornvale.Play.Tests.Guilds;

public sealed class TwoPlayerTests : GuildTest
{
    [Fact]
    public async Task Two_games_on_a_served_server_see_each_other_from_founding_to_leaving()
    {
        // The gems are booked before anyone has signed in, so Rowan has to be the first player on
        // this server to receive them.
        const int FirstUid = 10001;
        string folder = Path.Combine(Machine.ServerFolder, "served");
        // Disposed before the process below starts, so that two servers never work on the same
        // data folder at once.
        await using (var setup = await GameServer.Start(new() { DataFolder = Path.Combine(folder, "server"), ContentFolder = ContentFolder.Default.Path }))
            await setup.Give(FirstUid, (int)eCurrencyType.GEM, 1000);

        using var server = Process.Start(new ProcessStartInfo("dotnet",
            [Path.Combine(AppContext.BaseDirectory, "Thornvale.Desktop.dll"), "--data", folder, "--serve", "0"])
        { RedirectStandardOutput = true })!;
        try
        {
            string? line;
            do line = await server.StandardOutput.ReadLineAsync();
            while (!line!.StartsWith("Serving at"));
            // The address is the third word: "Serving at X" splits into "Serving", "at" and "X".
            PlayTogether(new Uri(line.Split(' ')[2]));
        }
        finally
        {
            // The process would outlive the test otherwise, and the wait makes sure it is gone
            // before the test ends.
            server.Kill();
            await server.WaitForExitAsync();
        }
    }

    static void PlayTogether(Uri address)
    {
        using var rowan = new RemoteGuildPlayer(address, "Rowan");
        Assert.Equal("Wrens: Rowan*", rowan.Do(nameof(GuildPlayer.Found), "Wrens"));
        // The Await and Hear steps let one game catch up with what another has done; without them
        // the next step could come too early.
        rowan.Do(nameof(GuildPlayer.AwaitRoom));

        using var ivy = new RemoteGuildPlayer(address, "Ivy");
        // Empty because Ivy has only applied; she appears in the list once Rowan accepts her.
        Assert.Equal("", ivy.Do(nameof(GuildPlayer.Join), "Wrens"));
        rowan.Do(nameof(GuildPlayer.AwaitApplication), "Ivy");
        Assert.Equal("Wrens: Rowan*, Ivy", rowan.Do(nameof(GuildPlayer.Accept), "Ivy"));
        Assert.Equal("Wrens: Rowan*, Ivy", ivy.Do(nameof(GuildPlayer.OpenGuild)));
        ivy.Do(nameof(GuildPlayer.CloseAll));

        ivy.Do(nameof(GuildPlayer.Say), "안녕하세요 こんにちは");
        rowan.Do(nameof(GuildPlayer.Hear), "안녕하세요 こんにちは");
        rowan.Do(nameof(GuildPlayer.Say), "Welcome!");
        ivy.Do(nameof(GuildPlayer.Hear), "Welcome!");

        Assert.Equal("Wrens: Rowan, Ivy*", rowan.Do(nameof(GuildPlayer.HandOver), "Ivy"));
        // Ivy's game must have learned of her new rank before she can kick anyone.
        ivy.Do(nameof(GuildPlayer.AwaitMastership));
        Assert.Equal("Wrens: Ivy*", ivy.Do(nameof(GuildPlayer.Kick), "Rowan"));
        // Being kicked leaves Rowan without a guild, which reads as an empty text.
        Assert.Equal("", rowan.Do(nameof(GuildPlayer.AwaitKick)));

        using var sage = new RemoteGuildPlayer(address, "Sage");
        sage.Do(nameof(GuildPlayer.Join), "Wrens");
        Assert.Equal("Wrens: Ivy*, Sage", ivy.Do(nameof(GuildPlayer.Accept), "Sage"));
        Assert.Equal("", sage.Do(nameof(GuildPlayer.Leave)));
        Assert.Equal("Wrens: Ivy*", ivy.Do(nameof(GuildPlayer.OpenGuild)));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void The_chat_survives_a_restart_and_a_cut_with_every_line_shown_once(bool isSigned)
    {
        // Used at the start to apply the chat setting and again later to break the connections,
        // with the same setting both times.
        void Restart() => Machine.StartServer(settings => settings with { SignsChat = isSigned });

        Restart();
        using var ivy = new RemoteGuildPlayer(Machine.Address, "Ivy");
        ivy.Do(nameof(GuildPlayer.Join), OpenGuild);
        string[] older = Write("old", 95);
        Play((game, player) =>
        {
            using var line = new ChatRelay();
            player.Join(OpenGuild);
            player.Say("before");
            GuildChatSystem.Command_RequestHistory();
            // This is "old 41" of 95, which the player gets to see only after asking for history.
            player.Hear(older[40]);

            line.Cut();
            ivy.Do(nameof(GuildPlayer.Say), "during the cut");
            player.AwaitOffline();
            player.Hear("during the cut");

            // This game stands still, and so stays disconnected, while more than two pages are written.
            Restart();
            ivy.Do(nameof(GuildPlayer.AwaitOffline));
            string[] missed = Write("line", 65);

            GuildChatSystem.MessagesChanged.Add(ScrollUp);
            player.Hear(missed[0]);
            player.Say("after");
            ivy.Do(nameof(GuildPlayer.Hear), "after");
            // Skipping to the first line of Rowan drops the old ones, which are Ivy's. What
            // remains must be 68 lines in order: "before", the one from the cut, the 65 missed and
            // "after". A line shown twice or lost breaks the comparison.
            Assert.Equal(["Rowan: before", "Ivy: during the cut", .. missed.Select(static text => $"Ivy: {text}"), "Rowan: after"],
                GuildPlayer.ChatLines.SkipWhile(static text => !text.StartsWith("Rowan")));

            GuildChatSystem.Command_RequestHistory();
            // "old 1" is the very first line, so the history must still reach its beginning after
            // both interruptions.
            player.Hear(older[0]);

            // The reader asks for older lines as soon as the newest of the missed ones are there.
            void ScrollUp(bool isHistory)
            {
                if (GuildChatSystem.RecvMessages.Last().text != missed[^1]) return;
                // Removed before asking, since the history that arrives changes the messages too
                // and would trigger another request.
                GuildChatSystem.MessagesChanged.Remove(ScrollUp);
                GuildChatSystem.Command_RequestHistory();
            }
        });

        string[] Write(string name, int count)
        {
            string[] lines = [.. Enumerable.Range(1, count).Select(number => $"{name} {number}")];
            foreach (string text in lines)
            {
                // Puts the lines a second apart, so their times give a clear order.
                Machine.Clock.Pass(TimeSpan.FromSeconds(1));
                ivy.Do(nameof(GuildPlayer.Say), text);
            }
            return lines;
        }
    }
}
