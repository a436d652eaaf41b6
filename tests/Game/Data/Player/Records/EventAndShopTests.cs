/*
 * Checks the player's event records, summer board, league shop, guild shop, raid shop and the wait
 * before rejoining a guild. The tests get their player from TestPlayer.New, in some cases with a
 * callback that adds rows or options to the game data. Tests of loading then save, or put JSON on
 * the server, and go on with the player that TestPlayer.Load returns. The rejoin test sets
 * Loop.Clock before it makes its player, so that it can move time itself.
 */
using static Thornvale.Game.Tests.Data.Player.SmallGameData;

namespace Thornvale.Game.Tests.Data.Player.Records;

public class EventAndShopTests : GameTest
{
    [Theory]
    [InlineData(eEventInfoState.NOT_OPENED, true)]
    [InlineData(eEventInfoState.IN_PROGRESS, false)]
    [InlineData(eEventInfoState.AFTER_PROGRESS, false)]
    [InlineData(eEventInfoState.DONE, true)]
    public void An_event_starts_when_it_was_not_open(eEventInfoState before, bool starts)
    {
        var events = TestPlayer.New().Event;
        // The first entry for an event answers true whatever its state, even DONE.
        Assert.True(events.AddEventInfo(SummerEvent, before));

        // NOT_OPENED or DONE to IN_PROGRESS is a start; from the two states between them it is
        // not. The new state is stored either way, in the same single entry.
        Assert.Equal(starts, events.AddEventInfo(SummerEvent, eEventInfoState.IN_PROGRESS));
        Assert.Equal(eEventInfoState.IN_PROGRESS, events.Infos.Single().EventState);
    }

    [Fact]
    public void The_summer_board_hides_each_reward_as_often_as_it_should()
    {
        var player = TestPlayer.New();
        player.Event.SeasonEventSummer = new SeasonEventSummerData(SummerEvent);
        TestPlayer.Save();

        var summer = TestPlayer.Load().Event.SeasonEventSummer;
        summer.MiniGame.Init();
        // A second Init must leave the board alone: the counts below are those of one dealing.
        summer.MiniGame.Init();
        summer.Pass.Init();

        var prize = Assert.Single(summer.MiniGame.Cells, cell => !cell.IsBlank);
        prize.SetReward();
        Assert.Equal((61, 1, 3), (summer.MiniGame.Cells.Count, summer.MiniGame.RewardCount, summer.Pass.Data.Count));
        Assert.Equal([5], summer.Exchanges.Select(exchange => exchange.Id));
    }

    [Fact]
    public void The_league_draws_other_offers_and_leaves_that_of_the_season()
    {
        var shop = TestPlayer.New(data => data.SpecMartialArtsShopSeason.Add(new SpecMartialArtsShopSeason { id = 1, item_id = 1, cost = 5 })).LeagueShop;
        shop.ShopDatas.Add(new LeagueShopData(1, 0) { Purchase = true });
        shop.OnDailyReset();
        // Slot 3 is marked as bought so that the redraw can be seen to clear it, while slot 0, the
        // season's offer, stays bought.
        shop.GetShopData(3)!.SetPurchase();

        shop.ResetDailyProduct();
        Assert.Equal((1, 30), (shop.ResetCount, shop.GetShopData(3)!.Cost));
        Assert.Equal([0], shop.ShopDatas.Where(offer => offer.Purchase).Select(offer => offer.SlotIdx));

        shop.OnSeasonReset(); // of a league without an offer
        Assert.Equal((0, 8, null), (shop.ResetCount, shop.ShopDatas.Count, shop.GetShopData(0)));
    }

    [Fact]
    public void The_guild_forgets_what_it_no_longer_sells_and_the_raid_with_its_season()
    {
        TestPlayer.New();
        // The game data lack Id 9, so loading drops it; Id 2 is missing here and is added with a
        // count of 0.
        TestPlayer.Server.Put(eUserData.Guild, """{"Shop":{"Data":[{"Id":1,"BuyCount":2},{"Id":9,"BuyCount":1}]}}""");
        TestPlayer.Server.Put(eUserData.BossRaidShop, """{"ShopDatas":[{"Id":1,"PurchaseCount":2},{"Id":9}],"SeasonId":5}""");
        var player = TestPlayer.Load();

        Assert.Equal([(1, 2), (2, 0)], player.Guild.Shop.Data.Select(bought => (bought.Id, bought.BuyCount)));
        // Season 5 is the stored one, so even the unknown Id 9 stays. Season 6 below replaces the
        // list and clears the counts.
        player.BossRaidShop.CheckSeason(5);
        Assert.Equal([(1, 2), (9, 0)], player.BossRaidShop.ShopDatas.Select(bought => (bought.Id, bought.PurchaseCount)));
        player.BossRaidShop.CheckSeason(6);
        Assert.Equal([(1, 0), (2, 0)], player.BossRaidShop.ShopDatas.Select(bought => (bought.Id, bought.PurchaseCount)));
    }

    [Theory]
    [InlineData(3599, false)]
    [InlineData(3600, true)]
    public void Whoever_left_a_guild_has_to_wait(int seconds, bool mayJoin)
    {
        var clock = new TestClock("2024-06-12 12:00:00");
        Loop.Clock = clock;
        var guild = TestPlayer.New(data => data.Set(eOption.GUILD_REJOIN_TIME, 3600)).Guild;
        // The moment of leaving has to be stored before the clock moves. The wait of 3600 seconds
        // is over at exactly 3600, not at 3599.
        guild.SetGuildKickedSecond(TimeManager.Seconds);
        clock.Pass(seconds);

        Assert.Equal(mayJoin, guild.CheckGuildReJoin(isCreate: false));
    }
}
