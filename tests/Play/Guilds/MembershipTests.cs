/*
 * Plays guild membership and guild chat from the player's side, from joining, founding and
 * applying to handing over, leaving and reading old lines. The scripts run through Play, which
 * unlocks guilds, and compare the screen with the state held in GuildSystem and GuildChatSystem.
 * Where answers must go missing, the game reaches the server through a FaultyProxy, whose faults
 * are switched between steps. Tests of a restart run the game twice on the same Machine, which
 * keeps guild and chat. Moving Machine.Clock forward brings applicants and lets applications be
 * decided.
 */
using Com.Quillfen.Tech;
using Thornvale.Engine.Screens;
using Thornvale.Game.Net;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Guilds;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Widgets;
using Thornvale.GameData.Rows;

namespace Thornvale.Play.Tests.Guilds;

public sealed class MembershipTests : GuildTest
{
    [Fact]
    public void A_member_checks_in_and_shops_once_and_finds_his_guild_after_a_restart()
    {
        // Set in the first run and read in the second, so both reckon with the same shop row.
        SpecGuildShop product = null!;
        Play((game, player) =>
        {
            player.Join(OpenGuild);
            game.Until(static () => RedDotManager.GetRedDot("SKY_ISLAND/GUILD/ATTENDANCE")!.value, "the badge");
            player.OpenGuild();
            game.Mouse.Tap("btnCheckIn");
            // The second tap must bring nothing, as the coins are compared with a single
            // attendance reward.
            game.Mouse.Tap("btnCheckIn");
            Assert.Equal(SpecCall.Option(eOption.GUILD_ATTENDANCE_COIN), Coins);

            product = SpecCall.GetGuildShopAll()[0];
            // Tops the coins up to exactly 1000 whatever the check-in paid: with 50 in hand it
            // gives 950. The balance after the restart can then be worked out.
            new FastForward(Machine, game).Give((int)eCurrencyType.GUILD_COIN, 1000 - Coins);
            game.Mouse.Tap("btnShop");
            for (int i = 0; i < product.weekly_count; i++)
            {
                game.Mouse.Tap("btnBuy");
                game.Play(2);
                game.Mouse.Tap("goNormalRoot");
            }
            // One purchase beyond the weekly count, which has to be refused with the notice about
            // the reset.
            game.Mouse.Tap("btnBuy");
            Assert.True(Shows(game, "PopupGuildShop_Toast_Weekly_Reset".Localize()));
            game.Close();
        });
        Run(game =>
        {
            game.Enter();
            new GuildPlayer(game).AwaitRoom();
            Assert.Equal($"{OpenGuild}: Rowan", GuildPlayer.Standing);
            // Also shows that the refused purchase cost nothing. With a weekly count of 3 at 100
            // coins, 700 would be left.
            Assert.Equal(1000 - product.weekly_count * product.consume_item_count, Coins);
            Assert.Equal(product.weekly_count, PDManager.Data.Guild.Shop.Data[0].BuyCount);
            Assert.False(RedDotManager.GetRedDot("SKY_ISLAND/GUILD/ATTENDANCE")!.value);
        });
    }

    [Fact]
    public void A_call_without_an_answer_never_leaves_input_blocked_and_a_lost_leaving_is_noticed()
    {
        using var proxy = new FaultyProxy(Machine.Address);
        Play((game, player) =>
        {
            game.Mouse.Tap("btnSkyIsland");
            // The fault strikes only while a guild call is running, so the rest of the game's
            // traffic gets through.
            proxy.NextFault = static () => ServerCalls.RunningForGuilds > 0 ? Fault.Cut : Fault.None;
            game.Mouse.Tap("btnGuild");
            Assert.True(Shows(game, "PopupGuild_Toast_Unreachable".Localize()));
            Assert.False(GuildSystem.IsLoading || PopupManager.IsOpened(ePopupType.GUILD_LIST));

            // The first missing answer ends a sequence of calls.
            int calls = 0;
            // The count rises only during guild calls, and only the first of them loses its reply.
            // A total of 1 below therefore means that joining made no further call after the
            // missing answer.
            proxy.NextFault = () => ServerCalls.RunningForGuilds > 0 && Interlocked.Increment(ref calls) == 1 ? Fault.LostReply : Fault.None;
            _ = GuildSystem.RequestJoinAsync(1);
            game.Play(2);
            Assert.Equal((1, false), (calls, GuildSystem.HasGuild));

            proxy.NextFault = static () => Fault.None;
            player.OpenGuild();
            game.Mouse.Press("goRefresh");
            game.Until(() => game.Loop.Scene.Root.GetBelow<GuildListView>()!.Object.FindBelow("goRefresh")!.IsGrey(), "the wait before the next list");
            Assert.NotNull(game.Mouse.Find("scroller/goApply"));
            proxy.NextFault = static () => ServerCalls.RunningForGuilds > 0 ? Fault.Cut : Fault.None;
            player.Write("inputSearch", OpenGuild);
            player.PressEnter();
            // The old entries must go even though the search fails, or they would pass for its
            // result.
            game.Until(() => game.Mouse.Find("scroller/goApply") is null, "the end of the list that the search would have replaced");

            proxy.NextFault = static () => Fault.None;
            player.Join(OpenGuild);
            player.AwaitRoom();
            player.OpenGuild();
            proxy.NextFault = static () => ServerCalls.RunningForGuilds > 0 ? Fault.Cut : Fault.None;
            game.Mouse.Tap("btnInfo");
            // The call behind this page is cut off, yet the page must still offer the way out of
            // the guild.
            game.Mouse.Await("btnLeave");
            game.Mouse.Tap("btnLeave");
            // Here the request reaches the server and only its reply is lost. The server has ended
            // the membership while the game still believes in it, as the next check shows.
            proxy.NextFault = static () => ServerCalls.RunningForGuilds > 0 ? Fault.LostReply : Fault.None;
            game.Mouse.Tap("btnGrave");
            Assert.True(GuildSystem.HasGuild);

            proxy.NextFault = static () => Fault.None;
            // Opening the guild again asks the server, and that is when the game learns that it
            // has left.
            player.OpenGuild();
            Assert.False(GuildSystem.HasGuild || GuildChatSystem.IsConnected);
            // The rejoin check must say no, just as after a leaving that was answered.
            Assert.False(PDManager.Data.Guild.CheckGuildReJoin(false));
        }, proxy.Address);
    }

    [Fact]
    public void A_founder_pays_once_and_only_a_confirmed_and_accepted_edit_shows()
    {
        using var proxy = new FaultyProxy(Machine.Address);
        Play((game, player) =>
        {
            GiveGems(game);
            long gems = ItemSystem.GetAmount((int)eCurrencyType.GEM);
            player.Found("Wrens");
            Assert.Equal(gems - GuildSystem.CreationPrice, ItemSystem.GetAmount((int)eCurrencyType.GEM));

            player.OpenMembers();
            // Kept to check below that later reloads go on using the same member object instead of
            // putting a new one in its place.
            var own = GuildSystem.MyGuildMember;
            game.Mouse.Tap("btnSettings");
            float highest = game.Mouse.Find("sliderStage")!.Get<Slider>()!.Max;
            // The slider counts in hundreds of stages, so its highest position times 100 must be a
            // stage that exists: 4 stands for stage 400.
            Assert.NotNull(SpecCall.GetStage(eStageType.NORMAL, (int)highest * 100));
            Pick(tile: 2, () => game.Mouse.Tap("btnUseEmblem"));
            // Going back instead of confirming must drop this choice and keep tile 2.
            Pick(tile: 5, game.Mouse.Back);

            proxy.RefusedMethod = "UpdateGuildInfo";
            game.Mouse.Tap("btnSave");
            // While the server refuses the edit, the guild must go on showing its old emblem.
            Assert.Equal(stGuildLogo.Default, stGuildLogo.Parse(GuildSystem.MyGuild!.Logo));
            proxy.RefusedMethod = null;

            // A bot has applied meanwhile.
            game.Mouse.Tap("tabJoin/" + "PopupGuild_Auto_Join".Localize());
            game.Mouse.Tap("btnSave");
            // Automatic joining is refused while an application is open. The text shown for it
            // comes from a key that speaks of deleting.
            Assert.True(Shows(game, "GUILD_DELETE_FAIL".Localize()));
            game.Mouse.Tap("tabJoin/" + "PopupGuild_Permission_Join".Localize());
            game.Mouse.Tap("btnSave");
            // Tiles count from zero and emblems from one, so tile 2 gives 3. Had the abandoned
            // choice of tile 5 been kept, the first number would differ.
            Assert.Equal((new stGuildLogo(3, 1, 1), GuildJoinType.Invite), (GuildSystem.GuildLogo, GuildSystem.MyGuild.JoinType));

            game.Mouse.Tap("goEdit");
            // What a player types must appear as plain characters, so the label checked below may
            // not treat the size tag as markup.
            game.Mouse.Type("<size=900>Hi");
            game.Mouse.Tap("btnSave");
            player.OpenMembers();
            Assert.Same(own, GuildSystem.MyGuildMembers[0]);
            Assert.False(game.Mouse.Find("<size=900>Hi")!.Get<Label>()!.HasMarkup);

            player.Leave();
            Assert.False(GuildSystem.HasGuild);

            // Opens the emblem picker, taps the tile at a zero-based place and closes it in the
            // way given, by confirming or by going back.
            void Pick(int tile, Action close)
            {
                game.Mouse.Tap("btnEmblem");
                // Two parents above the cell found is the object that holds the tiles, so the
                // index counts across the picker and not within one cell.
                game.Mouse.Tap(game.Mouse.ControlsIn(game.Mouse.Find(game.Mouse.Await("tiles/cellLogo"))!.Parent!.Parent!).ElementAt(tile));
                close();
            }
        }, proxy.Address);
    }

    [Fact]
    public void A_founding_whose_answer_is_lost_shows_its_price_and_then_the_guild()
    {
        using var proxy = new FaultyProxy(Machine.Address);
        Play((game, player) =>
        {
            GiveGems(game);
            long gems = ItemSystem.GetAmount((int)eCurrencyType.GEM);
            int lost = 0;
            // Calls keeps the name CreateGuild once it has been seen, so the counter is needed to
            // lose one reply only and let later calls through.
            proxy.NextFault = () => proxy.Calls.ContainsKey("CreateGuild") && Interlocked.Increment(ref lost) == 1 ? Fault.LostReply : Fault.None;
            // Not awaited, because the test goes by what the game shows once the answer is lost:
            // first the price, then the guild.
            _ = GuildSystem.TryCreateGuildAsync("Wrens", GuildJoinType.Auto, "We meet at dawn.", stGuildLogo.Default, 0, 0);
            game.Until(() => ItemSystem.GetAmount((int)eCurrencyType.GEM) == gems - GuildSystem.CreationPrice, "the price");
            Assert.False(GuildSystem.HasGuild);

            player.OpenGuild();
            // The asterisk follows the name of a founder; someone who has merely joined is shown
            // without it.
            Assert.Equal("Wrens: Rowan*", GuildPlayer.Standing);
        }, proxy.Address);
    }

    [Fact]
    public void An_application_blocks_the_next_until_it_is_withdrawn_and_one_accepted_meanwhile_leads_to_the_hall() => Play((game, player) =>
    {
        // Picks a guild that joins by invitation, where a request stays open as an application
        // instead of making the player a member at once.
        string strict = Finish(game, GuildSystem.GetRecommendGuildListAsync(false))!.First(static entry => entry.Guild.JoinType == GuildJoinType.Invite).Guild.Name;
        player.Join(strict);
        // A second request while one is open gets no real status, only the unspecified one and a
        // notice.
        Assert.Equal(GuildJoinStatus.Unspecified, Finish(game, GuildSystem.RequestJoinAsync(1)));
        Assert.True(Shows(game, "PopupGuild_Toast_Join_Only_One".Localize()));

        player.OpenApplication();
        game.Mouse.Tap("goApplied");
        game.Play(1);
        Assert.Null(game.Mouse.Find("goView"));
        // Asks the server as well, since a vanished button alone would not prove that the
        // application was withdrawn.
        Assert.Empty(Finish(game, GuildSystem.TryGetMemberApplicationListAsync()).Item2);

        player.Join(strict);
        player.OpenApplication();
        // The application is accepted during these minutes, but the screen still shows it as open.
        // The button that withdrew it before must now lead into the guild.
        Machine.Clock.Pass(TimeSpan.FromMinutes(5));
        game.Mouse.Tap("goApplied");
        game.Mouse.Await("btnInfo");
        Assert.Equal(strict, GuildSystem.MyGuild!.Name);
    });

    [Theory, InlineData(true), InlineData(false)]
    public void A_master_declines_and_cannot_dissolve_a_guild_with_members_but_hands_it_over(bool isToOldest) => Play((game, player) =>
    {
        GiveGems(game);
        player.Found("Wrens");
        // Eight hours bring several applicants. The test needs at least three: one to decline and
        // two to accept.
        Machine.Clock.Pass(TimeSpan.FromHours(8));
        game.Play(2);
        player.OpenMembers();
        game.Mouse.Tap("goRequest");
        // A copy of the ids in list order, against which the later steps are checked. The first is
        // declined, the next two are accepted.
        int[] applicants = [.. GuildSystem.GuildApplications.Select(static application => application.Uid)];
        game.Mouse.Tap("btnReject");
        game.Play(1);
        Assert.Equal(applicants[1..], GuildSystem.GuildApplications.Select(static application => application.Uid));
        Assert.True(BadgeFollower.IsLit("SKY_ISLAND/GUILD/REQUEST"));

        for (int i = 0; i < 2; i++)
        {
            // Ten seconds between the two give them different joining times, so applicants[1] is
            // clearly the member of longest standing.
            Machine.Clock.Pass(TimeSpan.FromSeconds(10));
            game.Mouse.Tap("btnAccept");
            game.Play(1);
        }
        // Skip(1) leaves out the founder. Both sides are sorted, because the order of the members
        // is not what is checked.
        Assert.Equal(applicants[1..3].Order(), GuildSystem.MyGuildMembers.Skip(1).Select(static member => member.Member.Uid).Order());
        // One declined and two accepted are already gone: of 5 applicants, 5 - 3 = 2 are left to
        // decline.
        for (int left = applicants.Length - 3; left > 0; left--)
        {
            game.Mouse.Tap("btnReject");
            game.Play(1);
        }
        Assert.Empty(GuildSystem.GuildApplications);
        Assert.False(BadgeFollower.IsLit("SKY_ISLAND/GUILD/REQUEST"));

        player.OpenMembers();
        game.Mouse.Tap("btnLeave");
        game.Mouse.Tap("btnGrave");
        game.Until(() => Shows(game, "PopupGuild_Toast_Guild_Delete_Fail_Members".Localize()), "the refusal");
        // Sends the deletion directly too, so that the refusal does not rest on the screen alone.
        Assert.False(GuildSystem.CheckException(Finish(game, GuildGrpcManager.Instance.DeleteGuildAsync(GuildSystem.MyGuild!.GuildId)).CommonResponseData));

        Assert.True(Finish(game, isToOldest ? GuildSystem.TryChangeMasterOldestFirstAsync() : GuildSystem.TryChangeMasterRandomAsync()));
        int master = GuildSystem.MyGuildMembers.Single(static member => member.Role == GuildMemberRole.Master).Member.Uid;
        // The range [1..2] holds just the first accepted member, while [1..3] holds both, as a
        // random choice may fall on either.
        Assert.Contains(master, isToOldest ? applicants[1..2] : applicants[1..3]);
        // Having handed the guild over, the player is an ordinary member and can leave although
        // others remain.
        player.Leave();
        Assert.False(GuildSystem.HasGuild);
    });

    [Fact]
    public void A_membership_that_ends_during_a_reload_stays_ended() => Play((game, player) =>
    {
        player.Join(OpenGuild);
        player.AwaitRoom();
        // Starts a reload with the present members and does not wait for it, so that the
        // membership is cleared while it may still be running. A reload that finishes late must
        // not bring the guild back.
        _ = GuildSystem.RefreshGuildInfo(new GuildInfo { Guild = GuildSystem.MyGuild, GuildMembers = { GuildSystem.MyGuildMembers.Select(static member => member.Member) } });
        GuildSystem.ClearGuildInfo();
        game.Play(2);
        Assert.False(GuildSystem.HasGuild);
    });

    [Fact]
    public void The_applications_end_with_the_guild() => Play((game, player) =>
    {
        GiveGems(game);
        player.Found("Wrens");
        Machine.Clock.Pass(TimeSpan.FromHours(8));
        game.Play(2);
        player.OpenMembers();
        game.Mouse.Tap("goRequest");
        // Makes sure there is an application to lose, or the check after leaving would pass
        // without one.
        game.Until(static () => BadgeFollower.IsLit("SKY_ISLAND/GUILD/REQUEST"), "the badge");
        player.Leave();
        Assert.Equal((false, 0, false), (GuildSystem.HasGuild, GuildSystem.GuildApplications.Count, BadgeFollower.IsLit("SKY_ISLAND/GUILD/REQUEST")));
    });

    [Fact]
    public void The_chat_masks_fewer_words_than_names_may_hold() => Play((_, player) =>
    {
        player.Join(OpenGuild);
        player.AwaitRoom();
        // The last word must come back masked, while Troia passes in chat although the check below
        // rejects it as a name.
        GuildChatSystem.SendTeamMessage("Rowan", "¿A qué hora? Troia, 씨발");
        player.Hear("¿A qué hora? Troia, **");
        Assert.Equal(eNickNameValid.ContainBadWord, LanguageManager.IsValidNickName("Troia"));
    });

    [Fact]
    public void The_chat_goes_on_loading_older_lines_after_a_reconnection()
    {
        Play((_, player) =>
        {
            player.Join(OpenGuild);
            player.AwaitRoom();
            // Enough lines that older ones remain to be fetched for both loads in the second run.
            for (int number = 1; number <= 70; number++) player.Say($"line {number}");
        });
        Play((_, player) =>
        {
            player.Hear("line 70");
            LoadOlder(player);
            // Connects again in the middle of reading, after which a request for history must
            // still be answered.
            GuildChatSystem.Command_ConnectChat();
            player.AwaitRoom();
            LoadOlder(player);
        });

        static void LoadOlder(GuildPlayer player)
        {
            // Remembers the time of the oldest line before asking. Only a strictly earlier one
            // ends the wait, so receiving the same lines again does not count.
            long oldest = GuildChatSystem.RecvMessages.First().creationTime;
            GuildChatSystem.Command_RequestHistory();
            player.AwaitChat(() => GuildChatSystem.RecvMessages.First().creationTime < oldest, "older lines");
        }
    }

    [Fact]
    public void Older_lines_load_at_the_top_and_a_new_one_does_not_move_the_reader()
    {
        Play((_, player) =>
        {
            player.Join(OpenGuild);
            for (int number = 1; number <= 40; number++) player.Say($"line {number}");
        });
        Play((game, player) =>
        {
            player.AwaitRoom();
            game.Mouse.Tap("BtnOpenL");
            // The spaces around the word are typed on purpose, as the line must arrive without
            // them.
            game.Mouse.Type("  last  ");
            player.PressEnter();
            player.Hear("last");
            var list = PopupManager.GetOpened<PopupGuildChat_L>()!.Object.GetBelow<GuildChatListUI>()!;
            Assert.True(list.IsShowLastMessage());
            // The first line must not be loaded yet, or scrolling up would not show that older
            // lines are fetched.
            Assert.DoesNotContain("Rowan: line 1", GuildPlayer.ChatLines);

            game.Mouse.Wheel(list.Object, 40);
            player.Hear("line 1");
            GuildChatSystem.SendTeamMessage("Rowan", "meanwhile");
            player.Hear("meanwhile");
            Assert.Equal("line 11", game.Mouse.FindAll("PopupGuildChat_L/txtChat").MaxBy(static line => line.WorldPosition.Y)!.Get<Label>()!.Text);
        });
    }

    [Fact]
    public void The_chat_strip_passes_over_a_notice_until_it_is_shown_anew() => Play((game, player) =>
    {
        player.Join(OpenGuild);
        player.Say("good night");
        GuildChatSystem.SendTeamMessage("Rowan", "a new leader", new GuildChatSystem.ChatTeamChangeMasterMessage());
        player.AwaitChat(static () => GuildChatSystem.RecvMessages.Last().text == "a new leader", "the notice");
        // The notice is the newest message, yet the strip keeps showing the last thing a player
        // said.
        Assert.True(Shows(game, "good night") && !Shows(game, "a new leader"));
        // Switching the strip off and on makes it choose its line afresh, and this time the notice
        // appears.
        LobbyUI.GuildChatUI!.Object.SetActive(false);
        LobbyUI.GuildChatUI.Object.SetActive(true);
        game.Play(.1);
        Assert.True(Shows(game, "a new leader"));
    });

    [Fact]
    public void Power_saving_leaves_the_room_until_it_ends() => Play((game, player) =>
    {
        player.Join(OpenGuild);
        player.Say("good night");
        game.Mouse.Tap("BtnUp");
        PopupManager.Show(ePopupType.POWER_SAVE);
        player.AwaitChat(static () => !GuildChatSystem.IsEnterTeam, "leaving the room");
        // Updating the member's data during power saving must not bring the player back into the
        // room.
        _ = GuildSystem.UpdateMemberMetadataAsync(true);
        game.Play(5);
        // Checks for an entry still under way as well as a finished one, since a rejoining could
        // be caught halfway.
        Assert.False(GuildChatSystem.IsEnterTeam || GuildChatSystem.IsEnterTeamIng || LobbyUI.GuildChatUI!.IsRunning);

        PopupManager.Hide(ePopupType.POWER_SAVE);
        // Hearing the old line again shows that the room was entered anew and its history came
        // with it.
        player.Hear("good night");
        game.Mouse.Await("BtnDown"); // the strip has kept its size
        Assert.True(Shows(game, "good night"));
    });
}
