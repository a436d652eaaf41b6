/*
 * Checks that trades are neither paid twice nor lost when requests are repeated or the game is
 * killed. RequestId marks copies of one request: the server answers a copy with the first result
 * instead of doing the work again. Run marks one start of the game: when the same account logs in
 * with another Run, trades whose matching category was never saved are taken back. Tests of the
 * second kind open several clients as "somebody", one after the other, and compare balances
 * between them.
 */
using Google.Protobuf;

namespace Thornvale.Server.Tests;

/// <summary>Duplicate requests, late requests, and requests from a superseded run.</summary>
public class RepeatTests : ServerTest
{
    /// <summary>
    /// The first reply is twenty minutes older than the rest when the server clears old ones, and
    /// it must still be known afterwards.
    /// </summary>
    [Fact]
    public async Task What_comes_twice_under_one_id_is_done_once()
    {
        using var client = await Login();
        client.RequestId = "first";
        await client.Earn(5);
        Clock.Now += TimeSpan.FromMinutes(20);
        await client.Login();
        // At every hundredth call the server removes old replies.
        for (int number = 1; number <= 100; number++)
        {
            client.RequestId = $"later {number}";
            await client.Earn(5);
        }

        client.RequestId = "first";
        // The copy gets the old reply with the balance of that time, 5, although the player has
        // 505 by now. The check below adds up 5 + 100 * 5; a second payment would make it 510.
        Assert.Equal(5, (await client.Ask<UserGemEarnedResponse>(new UserGemEarnedRequest { ItemAmount = 5 })).HardCurrency.Jewel);
        client.RequestId = null;
        Assert.Equal(505, (await client.Balances()).Jewel);
    }

    [Fact]
    public async Task A_repeated_draw_brings_the_same_items_even_if_the_server_keeps_none_of_them()
    {
        using var client = await Login();
        client.RequestId = "sweep";
        var sweep = new ClearDungeonNecklaceRequest { Level = 2, SweepCount = 10 };
        var first = await client.Ask<ClearDungeonNecklaceResponse>(sweep);
        // The copies go out under the one id set above, so each must bring the list of the first
        // draw, in the same order. A new draw of ten runs would hardly match it five times.
        for (int copy = 0; copy < 5; copy++) Assert.Equal(first.Rewards, (await client.Ask<ClearDungeonNecklaceResponse>(sweep)).Rewards);
    }

    [Fact]
    public async Task An_id_that_is_reused_for_another_method_is_another_request()
    {
        using var client = await Login();
        client.RequestId = "same";
        await client.Earn(5);

        // The balance falls from 5 to 3. If the id alone identified a request, this one would be
        // taken for a copy of the report above and spend nothing.
        Assert.Equal(3, (await client.Ask<UserGemSpentResponse>(new UserGemSpentReqeust { ItemAmount = 2 })).HardCurrency.Jewel);
    }

    /// <summary>
    /// The quest's reward counts once its category, Quest, arrives in a save. Without it the next
    /// run still has the old count and could claim again, so the login of that run takes the 10
    /// gems back.
    /// </summary>
    [Theory, InlineData(true, 10), InlineData(false, 0)]
    public async Task A_repeated_quest_pays_only_if_its_used_up_count_gets_saved(bool isSaved, int gems)
    {
        using var killed = new TestClient(Address, "somebody") { Run = "killed" };
        await killed.Login();
        await killed.Ask<QuestRepeatResponse>(new QuestRepeatRequest { Ids = { 40101 }, Point = 25 });
        if (isSaved) await killed.Save("Quest", JourneyTests.Pack("{}"));

        using var next = new TestClient(Address, "somebody") { Run = "next" };
        await next.Login();
        Assert.Equal(gems, (await next.Balances()).Jewel);
    }

    /// <summary>A festival board with one whole block.</summary>
    internal static readonly string Board = JourneyTests.Pack("""{"SeasonEventSummer":{"MiniGame":{"Cells":[{"RewardId":1}]}}}""");

    /// <summary>Each request with the category whose save records its other half.</summary>
    static readonly Dictionary<string, (IMessage Request, string Category)> Trades = new()
    {
        ["gem report"] = (new UserGemEarnedRequest { ItemAmount = 5 }, "Currency"),
        ["ticket report"] = (new UserCostumeTicketEarnedRequest { ItemAmount = 5 }, "Currency"),
        ["dungeon"] = (new ClearDungeonRequest { Id = 1, SweepCount = 1 }, "Currency"),
        ["post"] = (new UserPostReadRequest { Id = 1 }, "Currency"),
        ["free gems"] = (new FreeJewelRequest { Flag = 1 }, "Profile"),
        ["raid battle"] = (new BossRaidBattleEndRequest { Difficulty = 1, Strength = 5000 }, "Currency"),
        ["season gift"] = (new SummonBoxRequest { Id = 2, Type = 2 }, "SeasonPass"),
        ["dispatch gift"] = (new SummonBoxCountRequest { Id = 1, Type = 1, Count = 1 }, "Dispatch"),
        ["raid shop"] = (new BossRaidShopRequest { Id = 1 }, "BossRaidShop"),
        ["guild shop"] = (new GuildShopRequest { Id = 1 }, "Guild"),
        ["coin purchase"] = (new ShopPackageFreeCoinRequest { Id = 3 }, "Purchase"),
        ["ice block"] = (new EVTSummerMinigameRequest { Id = 1 }, "Event"),
        ["summer exchange"] = (new EVTSummerExchangeRequest { Id = 1 }, "Event"),
    };

    public static TheoryData<string> TradeNames => [.. Trades.Keys];

    /// <summary>
    /// Runs 0 to 2 trade and vanish without a save, so each following login must bring back the old
    /// balance and free the trade again. Run 3 does save, and then the login of the next run must
    /// leave the trade in place.
    /// </summary>
    [Theory, MemberData(nameof(TradeNames))]
    public async Task A_trade_that_a_killed_game_never_saved_is_undone_and_can_be_made_again(string name)
    {
        var (request, category) = Trades[name];
        HardCurrency? before = null;
        // More kills than any of the weekly limits allows purchases.
        for (int run = 0; run < 4; run++)
        {
            using var killed = new TestClient(Address, "somebody") { Run = $"{run}" };
            await killed.Login();
            await killed.GetRich();
            // Must come before the trade. Event is also the category that confirms the two
            // festival trades, so a save after them would make them final.
            await killed.Save("Event", Board);
            await killed.Ask<UserPostCheckerResponse>(new UserPostCheckerRequest());
            // The first run stores its balance in before, and the later runs are compared with
            // that same value. HardCurrency is a Protobuf message, so the comparison is by content
            // and covers its other currencies as well as gems.
            Assert.Equal(before ??= await killed.Balances(), await killed.Balances());
            Assert.Equal(200, await killed.StatusOf(request));
            // Without this, a request that moves nothing would pass the test, as there would be
            // nothing to undo.
            Assert.NotEqual(before, await killed.Balances());
            if (run < 3) continue;

            await killed.Save(category, JourneyTests.Pack("{}"));
            // From here on the balance after the trade is the expected one.
            before = await killed.Balances();
        }

        using var next = new TestClient(Address, "somebody") { Run = "next" };
        await next.Login();
        Assert.Equal(before, await next.Balances());
    }

    [Fact]
    public async Task The_festival_trades_until_its_last_day_for_rewards_and_a_little_longer_for_late_requests()
    {
        using var client = await Login();
        await client.GetRich();
        await client.Save("Event", Board);
        // From the noon of the first to 0:05 and 0:15 after the last day for rewards.
        foreach (var (minutes, status) in ((int, int)[])[(4 * 1440 + 725, 200), (10, (int)GameErrorCodes.InvalidSituation)])
        {
            // The first step is 5760 + 725 = 6485 minutes, or 4 days, 12 hours and 5 minutes, and
            // leads from 1 July 12:00 to 6 July 00:05. The second leads to 00:15. The token does
            // not last that long, hence the new login.
            Clock.Now += TimeSpan.FromMinutes(minutes);
            await client.Login();
            Assert.Equal(status, await client.StatusOf(new EVTSummerMinigameRequest { Id = 1 }));
            Assert.Equal(status, await client.StatusOf(new EVTSummerExchangeRequest { Id = 1 }));
        }
    }

    [Fact]
    public async Task A_late_copy_of_a_save_that_changed_nothing_does_not_undo_the_next_one()
    {
        string old = JourneyTests.Pack("""{"BestStage":6}"""), newer = JourneyTests.Pack("""{"BestStage":7}""");
        using var client = await Login();
        // The second save equals the first and changes nothing, yet its id must be remembered.
        // Otherwise its late copy would pass for a new save and set BestStage from 7 back to 6.
        foreach (var (id, save) in ((string, string)[])[("first", old), ("second", old), ("third", newer), ("second", old)])
        {
            client.RequestId = id;
            await client.Save("Stage", save);
        }

        Assert.Equal(newer, (await client.Ask<UserDataLoadResponse>(new UserDataLoadRequest { Categories = { "Stage" } })).UserDataInfos.Single().Data);
    }

    [Fact]
    public async Task What_was_refused_stays_refused()
    {
        var purchase = new UserGemSpentReqeust { ItemAmount = 5 };
        using var client = await Login();
        client.RequestId = "purchase";
        Assert.Equal((int)GameErrorCodes.NotEnoughJewel, await client.StatusOf(purchase));
        client.RequestId = null;
        await client.Earn(5);

        client.RequestId = "purchase";
        // The player could now pay, but the copy still gets the refusal and the 5 gems stay. To
        // buy after all, the game has to send a new id.
        Assert.Equal((int)GameErrorCodes.NotEnoughJewel, await client.StatusOf(purchase));
        client.RequestId = null;
        Assert.Equal(5, (await client.Balances()).Jewel);
    }

    /// <summary>
    /// Two draws at 150 each take 1000 gems down to 700. The save of Summon after the first
    /// confirms it, while the second is followed by a save of Stage alone and stays open.
    /// </summary>
    [Fact]
    public async Task A_draw_that_a_killed_game_never_saved_costs_nothing()
    {
        var draw = new SummonRequest { Id = 1, SummonData = JourneyTests.Pack("{}") };
        using var killed = new TestClient(Address, "somebody") { Run = "killed" };
        await killed.Login();
        await Server.Give(killed.Uid, (int)eCurrencyType.GEM, 1000);
        await killed.Ask<SummonResponse>(draw);
        await killed.Save("Summon", draw.SummonData);
        await killed.Ask<SummonResponse>(draw);
        await killed.Save("Stage", draw.SummonData);
        await killed.Login(); // The same run renews its token, so it can still save.
        Assert.Equal(700, (await killed.Balances()).Jewel);

        // The next run gets the 150 of the open draw back, which makes 850. The run after it must
        // find the same 850, as the refund is made once and the confirmed draw stays paid.
        foreach (string run in (string[])["next", "the one after"])
        {
            using var next = new TestClient(Address, "somebody") { Run = run };
            await next.Login();
            Assert.Equal(850, (await next.Balances()).Jewel);
        }
    }

    [Fact]
    public async Task Account_that_is_opened_elsewhere_shuts_the_older_game_out()
    {
        using var older = new TestClient(Address, "somebody") { Run = "older" };
        using var newer = new TestClient(Address, "somebody") { Run = "newer" };
        await older.Login();
        // A second login of the same run is no takeover, so the client can go on earning and
        // saving.
        await older.Login();
        await older.Earn(5);
        // Confirms the 5 gems. Without this save the login of the newer run would take them back
        // and the balance below would be 0.
        await older.Save("Currency", JourneyTests.Pack("{}"));

        await newer.Login();
        // The refused report must not be booked either: the newer game sees 5 gems, not 10.
        Assert.Equal((int)UniversalResponseCode.AuthDuplicatedLogin, await older.StatusOf(new UserGemEarnedRequest { ItemAmount = 5 }));
        Assert.Equal(5, (await newer.Balances()).Jewel);

        // Both tokens have expired, and only the newer game may renew its own.
        Clock.Now = Clock.Now.AddDays(2);
        Assert.Equal((int)UniversalResponseCode.AuthDuplicatedLogin, await older.StatusOf(new CheckAuthStateRequest()));
        await newer.Ask<CheckAuthStateResponse>(new CheckAuthStateRequest());
    }
}
