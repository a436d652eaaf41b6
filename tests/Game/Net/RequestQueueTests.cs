/*
 * Checks in which order requests leave NetworkManager, what happens to them when calls fail, and
 * what their answers change in the player's data. A test starts requests without awaiting them,
 * then lets time run with Play, and reads what arrived from Servers.Calls. Servers.Outcomes holds
 * prepared results, one used up per call in order, and calls succeed once it is empty. Hold delays
 * the answers, so that later requests have to queue behind the first.
 */
using Grpc.Core;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Tests.Data.Player;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Tests.Net;

public class RequestQueueTests : GameTest
{
    /// <summary>
    /// The requests and saves work on the player's data, so a fresh player has to exist before each
    /// test.
    /// </summary>
    public RequestQueueTests() => TestPlayer.New();

    /// <summary>
    /// Evaluated anew at each use, so an assertion sees the calls made up to that moment.
    /// </summary>
    IEnumerable<string> Sent => Servers.Calls.Select(static call => call.Method);

    /// <summary>
    /// The daily reward is queued before the immediate save, yet the save leaves first once the
    /// held call is answered. The full second of play before that shows that nothing slips out
    /// beside an unanswered call.
    /// </summary>
    [Fact]
    public void One_request_runs_at_a_time_and_an_immediate_save_is_next()
    {
        var answer = Hold();
        _ = NetworkManager.RequestClearStage(1);
        _ = NetworkManager.RequestDailyStageReward(1);
        Play(.1f);
        _ = NetworkManager.RequestSavePlayerDataImmediately([], SaveType.Normal);
        Play(1);
        Assert.Equal(["ClearStage"], Sent);

        answer.SetResult();
        Play(.2f);
        Assert.Equal(["ClearStage", "UserDataSave", "ClearStageDaily"], Sent);
    }

    /// <summary>
    /// HideLoading runs before each of the six steps, as an ending guild call would do it. A touch
    /// in the middle of the screen must still land on the loading popup, from the first frame on,
    /// because the claim has not been answered.
    /// </summary>
    [Fact]
    public void Input_stays_blocked_from_a_claims_first_frame_to_its_answer_although_a_guild_call_ends()
    {
        var answer = Hold();
        _ = NetworkManager.RequestGuideMissionReward(1);
        for (int frame = 0; frame < 6; frame++)
        {
            GuildSystem.HideLoading();
            Step();
            Assert.NotNull(Loop.Touches.Find(new(360, 640))?.GetInParents<PopupLoading>());
        }

        answer.SetResult();
        Play(.1f);
        Assert.False(PopupManager.IsOpened(ePopupType.LOADING));
    }

    /// <summary>
    /// The ordinary save is queued ahead of the gems and the second stage but leaves after both,
    /// and so does the immediate one. Otherwise a save could record progress that the server has
    /// not been told of yet.
    /// </summary>
    [Fact]
    public void No_save_overtakes_a_report_of_earned_gems_or_of_a_cleared_stage()
    {
        var answer = Hold();
        _ = NetworkManager.RequestClearStage(1);
        Play(.1f);
        _ = NetworkManager.RequestSavePlayerData([], SaveType.Normal); // A newer save may still replace its content.
        _ = NetworkManager.RequestAddGem(5, "none", "none");
        _ = NetworkManager.RequestClearStage(2);
        _ = NetworkManager.RequestSavePlayerDataImmediately([], SaveType.Normal);

        answer.SetResult();
        Play(.3f);
        Assert.Equal(["ClearStage", "UserGemEarned", "ClearStage", "UserDataSave", "UserDataSave"], Sent);
    }

    /// <summary>
    /// The save content is settled on sending, not on queueing. Kill counts 1, 2 and 3 are saved
    /// while a stage call is held; three saves still go out, but each one carries 3.
    /// </summary>
    [Fact]
    public void Save_that_waits_leaves_with_what_a_newer_one_says()
    {
        // Routes the saves of PDManager through the request queue; the tests that save through
        // PDManager set this first.
        PDManager.Instance!.Server = NetworkManager.Instance;
        var player = PDManager.Data;
        var answer = Hold();
        _ = NetworkManager.RequestClearStage(1);
        foreach (int kills in (int[])[1, 2, 3])
        {
            player.AlwaysSave.TotalMonsterKillCount = kills;
            _ = PDManager.SaveImmediately(eUserData.AlwaysSave);
            Play(.1f);
        }
        answer.SetResult();
        Play(.3f);

        var saves = Servers.Calls.Select(static call => call.Request).OfType<UserDataSaveRequest>().ToList();
        Assert.Equal(3, saves.Count);
        Assert.All(saves, static save => Assert.Contains("\"TotalMonsterKillCount\":3", StringCompressionHelper.Decompress(save.UserDataInfos.Single().Data)));
    }

    /// <summary>
    /// A save that has been sent once keeps its content when it is repeated, unlike one still
    /// waiting in the queue. The first save fails twice and goes out three times as "old", even
    /// though the count became 77 in the meantime. Only after the gems does a save with 77 leave.
    /// </summary>
    [Fact]
    public void Retried_save_does_not_record_a_claim_whose_gems_wait_behind_it()
    {
        PDManager.Instance!.Server = NetworkManager.Instance;
        for (int i = 0; i < 2; i++) Servers.Outcomes.Enqueue(Outcome.Fails(StatusCode.Unavailable));
        _ = PDManager.SaveImmediately();
        Play(.2f);
        _ = NetworkManager.RequestAddGem(5, "none", "none");
        PDManager.Data.AlwaysSave.TotalMonsterKillCount = 77;
        _ = PDManager.SaveImmediately();
        // The second failure is followed by a wait of one retry interval; the extra second leaves
        // time for the calls behind it.
        Play(NetworkManager.AUTO_RETRY_INTERVAL_SEC + 1);

        Assert.Equal(["old", "old", "old", "gems", "new", "new"], Servers.Calls.Select(static call => call.Request is not UserDataSaveRequest save ? "gems"
            : save.UserDataInfos.Any(static info => StringCompressionHelper.Decompress(info.Data).Contains("KillCount\":77")) ? "new" : "old"));
    }

    /// <summary>
    /// The save is asked for first, but nothing has left yet when the gems are reported in the same
    /// frame, so the gems still overtake it. Called without arguments, SaveImmediately must then
    /// send one record for each eUserData value.
    /// </summary>
    [Fact]
    public void Gems_go_before_a_save_of_the_same_frame_which_then_carries_all_records()
    {
        PDManager.Instance!.Server = NetworkManager.Instance;
        _ = PDManager.SaveImmediately();
        _ = NetworkManager.RequestAddGem(5, "none", "none");
        Play(.3f);

        Assert.Equal("UserGemEarned", Sent.First());
        Assert.Equal(Enum.GetValues<eUserData>().Length, ((UserDataSaveRequest)Servers.Calls[1].Request).UserDataInfos.Count);
    }

    /// <summary>
    /// One failure and two requests make three calls: the first, its repeat and the second. The
    /// shared id lets a server recognise the repeat and not add the gems twice, while an equal but
    /// separate request needs its own id.
    /// </summary>
    [Fact]
    public void Call_without_an_answer_is_repeated_under_the_same_id()
    {
        Servers.Outcomes.Enqueue(Outcome.Fails(StatusCode.Unavailable));
        var first = NetworkManager.RequestAddGem(5, "none", "none");
        var second = NetworkManager.RequestAddGem(5, "none", "none");
        Play(.2f);

        Assert.True(first.IsDone && second.IsDone);
        var ids = Servers.Calls.Select(static call => call.Header("request-id")).ToList();
        Assert.Equal(3, ids.Count);
        Assert.Equal(ids[0], ids[1]);
        Assert.NotEqual(ids[0], ids[2]);
    }

    /// <summary>A request that can never be answered must not block the queue.</summary>
    [Theory]
    [InlineData(303)]
    [InlineData(14)]
    [InlineData(700)]
    [InlineData((int)GameErrorCodes.NotEnoughJewel)]
    public void Refused_call_lets_the_next_one_pass(int status)
    {
        // Only the first call gets the status; the second finds no prepared outcome and succeeds,
        // hence false and then true.
        Servers.Outcomes.Enqueue(Outcome.Status(status));
        Assert.Equal([false, true], ClearTwoStages());
    }

    /// <summary>
    /// Here the fault arises while the answer is handled, not from a status. The first call must
    /// still end with false, or the second would never get its turn.
    /// </summary>
    [Fact]
    public void Fault_in_a_call_ends_it_alone()
    {
        ExpectError("RequestClearStage");
        Servers.Outcomes.Enqueue(Outcome.NoHeader);
        Assert.Equal([false, true], ClearTwoStages());
    }

    /// <summary>
    /// InvalidSituation comes from the game's rules, so the claim counts as settled although it was
    /// refused. With 303 or 600 it does not, and the caller gets false.
    /// </summary>
    [Theory, InlineData((int)GameErrorCodes.InvalidSituation, true), InlineData(303, false), InlineData(600, false)]
    public void Claim_counts_as_done_only_when_the_rules_have_seen_it(int status, bool isDone)
    {
        Servers.Outcomes.Enqueue(Outcome.Status(status));
        // Starts as null so that a claim which never ends fails the test in both cases.
        bool? answer = null;
        _ = Guard.Run("The claim", async () => answer = await NetworkManager.RequestGuideMissionReward(1));
        Play(.2f);
        Assert.Equal(isDone, answer);
    }

    /// <summary>
    /// Both kinds of attendance can get the same AlreadyAttended status, so the handling must mark
    /// just the flag of the request that was made. The expected pair is (true, false) for the guild
    /// and (false, true) for the player.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void Attendance_that_was_made_before_takes_only_its_own_reward(bool isGuild)
    {
        var player = PDManager.Data;
        player.Profile.AttendanceData = new AttendanceData();
        Servers.Outcomes.Enqueue(Outcome.Status((int)GameErrorCodes.AlreadyAttended));
        _ = isGuild ? NetworkManager.GuildAttendance() : NetworkManager.RequestAttendanceReward(1);
        Play(.2f);
        Assert.Equal((isGuild, !isGuild), (player.Guild.Profile.AttendanceReceived, player.Profile.AttendanceData.IsReward));
    }

    /// <summary>
    /// 1L &lt;&lt; 32 is 4294967296, whose lower 32 bits are all zero, so a plain cast to int would
    /// report 0 gems. The amount is capped at 2147483647 instead, in a single report.
    /// </summary>
    [Fact]
    public void Gems_beyond_what_can_travel_are_reported_as_the_most_that_can()
    {
        ItemSystem.AddItem((int)eCurrencyType.GEM, 1L << 32, "none", "none");
        Play(.1f);
        Assert.Equal(int.MaxValue, Servers.Calls.Select(static call => call.Request).OfType<UserGemEarnedRequest>().Single().ItemAmount);
    }

    /// <summary>
    /// The request is kept, not dropped: it leaves without being asked for again once the machine
    /// is online.
    /// </summary>
    [Fact]
    public void Nothing_is_sent_while_the_machine_is_offline()
    {
        IRVManager.IsOnline = static () => false;
        _ = NetworkManager.RequestClearStage(1);
        Play(1);
        Assert.Empty(Sent);

        IRVManager.IsOnline = static () => true;
        Play(.1f);
        Assert.Single(Sent);
    }

    /// <summary>
    /// The second answer has a HardCurrency with no fields set. The balances must stay at 30 and 4,
    /// since an absent field means no news and not zero.
    /// </summary>
    [Fact]
    public void Answers_bring_the_balances_and_the_server_s_time()
    {
        Servers.Answer<ClearStageResponse>(static reply => reply.HardCurrency = new HardCurrency { Jewel = 30, GuildCoin = 4 });
        Servers.Answer<PlatformRewardResponse>(static reply => reply.HardCurrency = new HardCurrency());
        _ = NetworkManager.RequestClearStage(1);
        _ = NetworkManager.RequestGetPlatformReward();
        Play(.2f);

        var own = PDManager.Data.Currency;
        Assert.Equal((30, 4), (own.GetAmount(eCurrencyType.GEM), own.GetAmount(eCurrencyType.GUILD_COIN)));
        Assert.InRange(NetworkManager.LastResponseTimeStamp, Loop.Clock.GetUtcNow().ToUnixTimeSeconds() - 5, Loop.Clock.GetUtcNow().ToUnixTimeSeconds());
    }

    /// <summary>
    /// Starts both requests before any time passes, so the second waits behind the first. Answers
    /// are added as calls end; a call that hangs leaves the list short and fails the comparison.
    /// </summary>
    List<bool> ClearTwoStages()
    {
        List<bool> answers = [];
        foreach (int stage in (int[])[1, 2]) _ = Clear(stage);
        Play(.2f);
        return answers;

        async GameTask Clear(int stage) => answers.Add(await NetworkManager.RequestClearStage(stage));
    }

    /// <summary>Calls go out and get no answer until the source is set.</summary>
    TaskCompletionSource Hold()
    {
        var answer = new TaskCompletionSource();
        // One task paces all calls. Once it is set it stays completed, so the queued calls that
        // follow are answered without a further wait.
        Servers.Pace = answer.Task;
        return answer;
    }
}
