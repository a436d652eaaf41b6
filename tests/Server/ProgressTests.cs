/*
 * Checks that rewards and purchases depend on what the player saved or bought before. A test logs
 * in to the server that ServerTest starts, sends a save that describes some progress, and compares
 * the status or the gem balance after a request. Days and weeks pass by setting Clock.Now, while
 * SaveReset tells the server which day the client believes it is. Both matter around midnight, so
 * a test sets the clock first and then the client's day.
 */
using Google.Protobuf;

namespace Thornvale.Server.Tests;

/// <summary>What the server refuses because of the player's own saves and earlier purchases.</summary>
public class ProgressTests : ServerTest
{
    /// <summary>Each request with a save that does not allow it and one that does.</summary>
    static readonly Dictionary<string, (IMessage Request, string Category, string TooEarly, string Due)> Claims = new()
    {
        ["daily stage reward"] = (new ClearStageDailyRequest { Id = 2 }, "Stage", """{"BestStage":10}""", """{"BestStage":11}"""),
        ["fox grade"] = (new AchieveFoxGradeRequest { Id = 2 }, "FoxGrade", """{"AccExp":49}""", """{"AccExp":50}"""),
        ["ice block"] = (new EVTSummerMinigameRequest { Id = 1 }, "Event",
            """{"SeasonEventSummer":{"MiniGame":{"Cells":[null,{"RewardId":1,"IsRewarded":true},{"RewardId":2}]}}}""",
            """{"Infos":7,"SeasonEventSummer":{"EventId":99999999999,"MiniGame":{"Cells":[null,{"RewardId":1,"IsRewarded":false}]}}}"""),
        ["raid difficulty"] = (new BossRaidBattleEndRequest { Difficulty = 3, Strength = 5000 }, "Stage", """{"BestStage":20}""", """{"BestStage":21}"""),
        ["league shop"] = (new ShopPackageMartialCoinRequest { Id = 1 }, "MartialArtsShop",
            """{"ShopDatas":[{"Id":1,"SlotIdx":3,"Purchase":true},{"Id":1,"SlotIdx":0}]}""", """{"ShopDatas":[{"Id":1,"SlotIdx":3}]}"""),
    };

    /// <summary>
    /// The theory gets just the names, and the test looks up the messages in Claims, so a new entry
    /// there becomes a new case by itself.
    /// </summary>
    public static TheoryData<string> Names => [.. Claims.Keys];

    /// <summary>
    /// The same client sends the same request twice, first with the save that is one step short and
    /// then with the one that suffices. The refusal must therefore not use up the reward.
    /// </summary>
    [Theory, MemberData(nameof(Names))]
    public async Task A_reward_needs_its_progress(string name)
    {
        var (request, category, tooEarly, due) = Claims[name];
        using var client = await Login();
        await client.GetRich();
        foreach (var (save, status) in ((string, int)[])[(tooEarly, (int)GameErrorCodes.InvalidSituation), (due, 200)])
        {
            await client.Save(category, JourneyTests.Pack(save));
            Assert.Equal(status, await client.StatusOf(request));
        }
    }

    /// <summary>
    /// The expected gems are the whole balance, not what one login adds. In the third case the
    /// claim of step 10 and both logins together bring 150, so a login that paid again after the
    /// claim would show 300.
    /// </summary>
    [Theory]
    [InlineData(10, false, false, 0)]
    [InlineData(11, false, false, 150)]
    [InlineData(11, false, true, 150)] // claimed since the gems belong to mission 10
    [InlineData(11, true, false, 0)] // claimed while they belonged to mission 11
    [InlineData(12, false, false, 0)]
    public async Task Gems_that_moved_to_an_earlier_guide_mission_are_paid_once(int mission, bool isRewarded, bool hasClaimed, int gems)
    {
        using var client = await Login();
        if (hasClaimed) await client.Ask<UserGuideMissionResponse>(new UserGuideMissionRequest { Step = 10 });
        // The flag is written out by hand because C# would format it as True or False, which is
        // not valid JSON.
        await client.Save("GuideMission", JourneyTests.Pack($$"""{"Id":{{mission}},"IsRewarded":{{(isRewarded ? "true" : "false")}}}"""));
        // The second login finds the same save as the first and must add nothing.
        for (int start = 0; start < 2; start++)
        {
            await client.Login();
            Assert.Equal(gems, (await client.Balances()).Jewel);
        }
    }

    [Fact]
    public async Task A_draw_costs_its_price()
    {
        using var client = await Login();
        await client.Earn(200);
        // This 200 is the status for success and has nothing to do with the 200 gems earned above.
        // The draw takes 150 of those and leaves 50.
        Assert.Equal(200, await client.StatusOf(new SummonRequest { Id = 1, SummonData = JourneyTests.Pack("{}") }));
        Assert.Equal(200 - 150, (await client.Balances()).Jewel);
    }

    [Fact]
    public async Task A_sweep_pays_for_each_run()
    {
        using var client = await Login();
        await client.Ask<ClearDungeonResponse>(new ClearDungeonRequest { Id = 1, SweepCount = 3 });
        Assert.Equal(3 * 30, (await client.Balances()).Jewel);
    }

    [Fact]
    public async Task Coins_buy_a_product_as_often_as_its_period_allows()
    {
        var purchase = new ShopPackageFreeCoinRequest { Id = 3 };
        using var client = await Login();
        await client.GetRich();
        // The clock starts at noon, so twelve hours lead exactly to midnight, the first moment of
        // the next day. In each pass the first purchase succeeds and the second is refused, which
        // also shows that the limit is one a day and that it is lifted at midnight.
        for (int day = 0; day < 2; day++)
        {
            Assert.Equal(200, await client.StatusOf(purchase));
            Assert.Equal((int)GameErrorCodes.InvalidSituation, await client.StatusOf(purchase));
            Clock.Now = Clock.Now.AddHours(12);
        }
    }

    [Fact]
    public async Task A_weekly_offer_that_was_bought_just_before_Monday_is_back_in_the_new_week()
    {
        IMessage[] offers = [new BossRaidShopRequest { Id = 1 }, new GuildShopRequest { Id = 1 }];
        using var client = await Login();
        await client.GetRich();
        // Two seconds into a Monday. The jump takes more than four days, so the token from the
        // first login has expired and the client logs in again.
        Clock.Now = DateTimeOffset.Parse("2026-07-06 00:00:02Z");
        await client.Login();
        // The client first still believes it is Sunday, so its purchases count for the old week.
        // Once it saves Monday as its day, the same offers must be open again, although the
        // server's clock has not moved.
        foreach (string day in (string[])["2026-07-05", "2026-07-06"])
        {
            await SaveReset(client, day);
            foreach (var offer in offers) Assert.Equal(200, await client.StatusOf(offer));
        }
    }

    /// <summary>
    /// The first claims are made at noon on 1 July. At 23:59:50 a client that is already on 2 July
    /// is believed, as it is ten seconds ahead, but at 18:00 it is six hours ahead and still gets 1
    /// July. A client that is days behind, as in the last case, does not lose the new day.
    /// </summary>
    [Theory]
    [InlineData("2026-07-02 00:00:09", "2026-07-01", false)] // made before midnight
    [InlineData("2026-07-02 00:00:09", "2026-07-02", true)]
    [InlineData("2026-07-01 23:59:50", "2026-07-02", true)] // by a client whose clock is ahead
    [InlineData("2026-07-01 18:00:00", "2026-07-02", false)]
    [InlineData("2026-07-02 06:00:00", "2026-06-30", true)]
    public async Task Daily_rewards_are_paid_for_the_day_that_the_client_is_on(string now, string reset, bool isNewDay)
    {
        IMessage[] claims = [new QuestDailyRequest { Ids = { 10101 } }, new ClearStageDailyRequest { Id = 1 }, new AttendanceRequest { Id = 1 }];
        using var client = await Login();
        foreach (var claim in claims) Assert.Equal(200, await client.StatusOf(claim));
        int gems = (await client.Balances()).Jewel;

        Clock.Now = DateTimeOffset.Parse($"{now}Z");
        await SaveReset(client, reset);
        // A claim that was already paid for the same day is answered with 200 too, so the status
        // cannot tell the cases apart and the balance below has to.
        foreach (var claim in claims) Assert.Equal(200, await client.StatusOf(claim));

        Assert.Equal(isNewDay ? 2 * gems : gems, (await client.Balances()).Jewel);
    }

    /// <summary>Saves the day on which the client is.</summary>
    static Task SaveReset(TestClient client, string day)
    {
        // The game counts seconds from the start of the year 1, as .NET ticks do, and not from
        // 1970. A Unix time here would mean a day in the first century.
        long second = DateTimeOffset.Parse($"{day}T00:00:05Z").UtcTicks / TimeSpan.TicksPerSecond;
        return client.Save("Profile", JourneyTests.Pack($$"""{"LastDailyQuestResetTimeSecond":{{second}}}"""));
    }
}
