/*
 * Records what the game sends to an analytics endpoint and checks the names, order, fields and
 * number of the events. RunRecorded connects the recorder before the game is entered, plays the
 * test's part, closes the game and waits until no post is pending, so the assertions after it see
 * a complete record. A recorder outlives a run and keeps collecting, so counts after a second run
 * cover both runs.
 */
using Newtonsoft.Json.Linq;
using Thornvale.Game.Analytics;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Quests;

namespace Thornvale.Play.Tests;

public sealed class AnalyticsTests : PlayTest
{
    [Fact]
    public void The_start_and_the_first_minutes_arrive_in_order_and_closing_flushes_the_rest()
    {
        using var endpoint = new AnalyticsRecorder();
        int uid = 0;
        RunRecorded(endpoint, game =>
        {
            uid = GrpcManager.GetUserUid();
            new Player(game).PlayFor(130);
            // Logged as the last act before the game closes, so it arrives only if closing sends
            // what is still queued.
            LogManager.DAILY_STAGE_REWARD(77);
        });

        var loading = endpoint.Named("loading_progress").OrderBy(static step => (int)step["step"]!).ToList();
        // Sorted and compared with 0 to 20, the list shows that no step is missing or sent twice.
        Assert.Equal(Enumerable.Range(0, 21), loading.Select(static step => (int)step["step"]!));
        // The last step carries the totals of the whole start.
        Assert.Equal((15, 0, uid, true), ((int)loading[20]["success_count"]!, (int)loading[20]["fail_count"]!, (int)loading[20]["uid"]!,
            (bool)loading[20]["device_first_login"]!));
        Assert.Equal(["00. App Launched", "01. Login Sucess", "02. Loading Resources Finished", "03. First Cutscene Started", "06 Guide Quest_00 Finished"],
            endpoint.Named("INITIAL_LAUNCH_FUNNEL").Take(5).Select(static step => (string?)step["step"]));
        Assert.Equal(3, endpoint.Named("session").Count);
        Assert.Empty(endpoint.Named("APPEVENT_CRASH"));
        Assert.Matches(@"^C_\d+_\d+$", (string?)endpoint.Named("STAGE_START")[0]["equip_weapon1"]);

        var last = endpoint.CustomEvents.Single(static record => AnalyticsRecorder.NameOf(record) == "DAILY_STAGE_REWARD");
        // Compares the order of the fields as well as their names.
        Assert.Equal(["event_name", "token", "device_id", "custom_user_id", "bundle_id", "app_version", "platform", "event_params"],
            last.Cast<JProperty>().Select(static member => member.Name));
        // The user number is a number in the envelope but a string among the parameters, where the
        // 77 has become a string too.
        Assert.Equal((uid, $"{uid}", "77"), ((int)last["custom_user_id"]!, (string?)last["event_params"]!["user_id"], (string?)last["event_params"]!["id"]));

        // A second start on the same machine may not describe the device again, so the count stays
        // at one over both runs.
        RunRecorded(endpoint, static _ => { });
        Assert.Single(endpoint.Named("device_spec_info"));
        // Both runs have a step 20, and app_start_count picks the one of the second start.
        Assert.False((bool)endpoint.Named("loading_progress").Single(static step => (int)step["step"]! == 20 && (int)step["app_start_count"]! == 2)["device_first_login"]!);
    }

    [Fact]
    public void An_offer_reports_its_product_and_how_long_it_has_been_open()
    {
        using var endpoint = new AnalyticsRecorder();
        RunRecorded(endpoint, static game =>
        {
            // Each offer is shown twice, 3.1 seconds apart, so its reports read 0 and 3. The
            // second offer starts again at 0, which shows that the time is kept by product.
            foreach (var jump in new[] { eProductID.qvex_time_fox_grade_jumping_1, eProductID.qvex_time_fox_grade_jumping_2 })
            {
                for (int showing = 0; showing < 2; showing++)
                {
                    ProductInfoProposalSystem.Instance!.AddProductId(jump, force: true);
                    game.Play(3.1);
                }
                game.Mouse.Back();
            }
        });
        string first = nameof(eProductID.qvex_time_fox_grade_jumping_1), second = nameof(eProductID.qvex_time_fox_grade_jumping_2);
        Assert.Equal([(first, 0), (first, 3), (second, 0), (second, 3)],
            endpoint.Named("IAP_POPUP_OPEN").Select(static report => ((string?)report["productId"], (int)report["time"]!)));
    }

    [Fact]
    public void Claiming_a_repeated_quest_reports_its_completion()
    {
        using var endpoint = new AnalyticsRecorder();
        int questId = 0;
        RunRecorded(endpoint, game =>
        {
            // Enough kills are reported to make a repeated quest claimable before the popup is
            // built.
            MissionConditionSystem.ReportMission(eMissionType.KILL_BOSS, 100);
            var popup = PopupManager.Show<PopupQuest>()!;
            popup.OnTabSelectEvent(3);
            game.Play(1.5);
            // Which quest comes first depends on the tables, so its id is kept for the comparison
            // with the report.
            var cell = popup.Object.GetAllBelow<CellQuestRepeated>().First(static row => row.CanGetNormalReward);
            questId = cell.Data.Id;
            game.Mouse.Tap(cell.Object.FindBelow("goButtonClaim")!);
            game.Until(() => !cell.CanGetNormalReward, "the claim");
        });

        var report = Assert.Single(endpoint.Named("QUEST_COMPLETE"));
        Assert.Equal(($"{questId}", "REPEATED", "KILL_BOSS"), ((string?)report["id"], (string?)report["category"], (string?)report["at"]));
    }

    [Fact]
    public void A_failing_endpoint_is_tried_twice_and_costs_no_reward()
    {
        using var endpoint = new AnalyticsRecorder { IsFailing = true };
        RunRecorded(endpoint, game =>
        {
            bool isRewarded = false;
            AdNetworkManager.ShowRewardAVIAd("test", isEarned => isRewarded = isEarned);
            // The reward must come although the endpoint fails. The three seconds after it leave
            // time for the second attempt.
            game.Until(() => isRewarded, "the reward");
            game.Play(3);
        });
        // The recorder counts failed attempts as well: AD_START was tried twice, ad_impression
        // once.
        Assert.Equal((2, 1), (endpoint.Named("AD_START").Count, endpoint.Named("ad_impression").Count));

        endpoint.IsFailing = false;
        RunRecorded(endpoint, static _ => { });
        // This count spans the failing run and the one after it.
        Assert.Equal(2, endpoint.Named("device_spec_info").Count);
    }

    [Fact]
    public void The_endpoint_can_restrict_and_enable_the_client_across_runs()
    {
        using var endpoint = new AnalyticsRecorder();
        // Expected counts add up over the four runs. With 0 nothing is sent, and with 2 the play
        // count arrives but custom events do not. The unreadable reply has the same effect as the
        // 2 before it, and the empty object lets both through, hence 3 and 1.
        foreach (var (reply, progress, custom) in ((string, int, int)[])[("""{"enabled":0}""", 0, 0), ("""{"enabled":2}""", 1, 0), ("[", 2, 0), ("{}", 3, 1)])
        {
            endpoint.SettingsReply = reply;
            RunRecorded(endpoint, static _ => LogManager.DUNGEON_START("GOLD", 1, "KEY", 1, "No", 1));
            Assert.Equal((progress, custom), (endpoint.Named("play_count").Count, endpoint.Named("DUNGEON_START").Count));
        }
    }

    [Fact]
    public void A_due_reminder_shows_in_the_title_and_returning_through_it_is_reported()
    {
        using var endpoint = new AnalyticsRecorder();
        RunRecorded(endpoint, game =>
        {
            var app = game.Loop.App;
            // Three absences in a row: after 5 and 2 hours no title is expected, and after 24 the
            // reminder is.
            foreach (var (hours, title) in ((int, string?)[])[(5, null), (2, null), (24, "LocalPush_NewbieExitPush".Localize())])
            {
                app.Pause();
                game.Until(() => app.IsAsleep, "the sleep");
                Machine.Clock.Pass(TimeSpan.FromHours(hours));
                // Read while the app still sleeps, before Resume brings the player back.
                Assert.Equal(title, app.TitleNotice!());
                app.Resume();
                game.Play(2);
            }
        });
        // Only the return under a shown reminder is reported, so three returns give one event.
        Assert.Equal("1", (string?)Assert.Single(endpoint.Named("PUSH_CLICK_ENTER"))["day_count"]);
    }

    [Fact]
    public void Guild_events_describe_the_guild_and_fall_back_without_one()
    {
        using var endpoint = new AnalyticsRecorder();
        RunRecorded(endpoint, game =>
        {
            // Sent before the player has joined a guild, so it arrives as APPEVENT_CRASH with
            // GUILD_SHOP as its name.
            LogManager.GUILD_SHOP(1, 1, 1, 1);
            var player = new GuildPlayer(game);
            player.Unlock();
            player.Join("Amber Lanterns");
            LogManager.GUILD_SUBJUGATION_END("raid", 1, 5, 9);
            // Two rewards become one event: the ids are joined to 1;2 and the amounts added, 10 +
            // 5 = 15.
            LogManager.GUILD_RAID_REWARD([new() { id = 1, reward_id = 1, reward_count = 10 }, new() { id = 2, reward_id = 1, reward_count = 5 }]);
        });

        Assert.Equal("GUILD_SHOP", (string?)Assert.Single(endpoint.Named("APPEVENT_CRASH"))["name"]);
        Assert.Equal("join|Amber Lanterns|Member|0", Values("GUILD_PARTICIPATION", "type", "guild_name", "member_guild_rank", "member_subjugation_score"));
        // The score fields hold no text here, and Join writes them as empty parts, hence the two
        // bars at the end.
        Assert.Equal("Amber Lanterns||", Values("GUILD_SUBJUGATION_END", "guild_name", "score", "total_score"));
        Assert.Equal("1;2|15", Values("GUILD_RAID_REWARD", "id", "amount"));

        // Demands exactly one event of the name and joins the chosen fields, so that one string
        // compares them all.
        string Values(string name, params string[] keys) => string.Join('|', keys.Select(key => (string?)Assert.Single(endpoint.Named(name))[key]));
    }

    void RunRecorded(AnalyticsRecorder endpoint, Action<GameRun> play) => Run(game =>
    {
        // Connected before Enter, or the events of the start would be missed.
        endpoint.Connect();
        game.Enter();
        play(game);
        game.Close();
        // Close may leave posts on their way, and the caller reads the recorder as soon as the run
        // ends.
        game.Until(static () => NetDispatcher.PendingPosts == 0, "the last post");
    });
}
