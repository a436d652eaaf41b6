namespace Thornvale.Server.Tests;

/// <summary>Requests that come twice, late, or from a game that is no longer the player's.</summary>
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
