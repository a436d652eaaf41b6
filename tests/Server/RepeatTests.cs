namespace Thornvale.Server.Tests;

/// <summary>Duplicate requests, late requests, and requests from a superseded run.</summary>
public class RepeatTests : ServerTest
{
    [Fact]
    public async Task What_comes_twice_under_one_id_is_done_once()
    {
        using var client = await Login();
        client.RequestId = "first";
        await client.Earn(5);
        client.RequestId = "second";
        await client.Earn(5);

        client.RequestId = "first";
        Assert.Equal(5, (await client.Ask<UserGemEarnedResponse>(new UserGemEarnedRequest { ItemAmount = 5 })).HardCurrency.Jewel);
        client.RequestId = null;
        Assert.Equal(10, (await client.Balances()).Jewel);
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
        Assert.Equal((int)GameErrorCodes.NotEnoughJewel, await client.StatusOf(purchase));
        client.RequestId = null;
        Assert.Equal(5, (await client.Balances()).Jewel);
    }

    [Fact]
    public async Task A_draw_that_a_killed_game_never_saved_costs_nothing()
    {
        var draw = new SummonRequest { Id = 1, SummonData = JourneyTests.Pack("{}") };
        using var killed = new TestClient(Address, "somebody") { Run = "killed" };
        await killed.Login();
        await killed.Earn(1000);
        await killed.Ask<SummonResponse>(draw);
        await killed.Save("Summon", draw.SummonData);
        await killed.Ask<SummonResponse>(draw);
        await killed.Save("Stage", draw.SummonData);
        await killed.Login(); // The same run renews its token, so it can still save.
        Assert.Equal(700, (await killed.Balances()).Jewel);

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
        await older.Login();
        await older.Earn(5);

        await newer.Login();
        Assert.Equal((int)UniversalResponseCode.AuthDuplicatedLogin, await older.StatusOf(new UserGemEarnedRequest { ItemAmount = 5 }));
        Assert.Equal(5, (await newer.Balances()).Jewel);
    }
}
