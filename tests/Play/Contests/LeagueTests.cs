/*
 * Plays the martial arts league from its room through bouts, season changes and the shop, and
 * checks coins, score, stage and the number of requests. Contender opens the room and runs the
 * bouts; Win adds a Sandbox.MatchStage between entering and finishing so that the hero is sure to
 * win. The state is read from MartialArtsManager, which moves from JOINED to SEASON_ON when the
 * room is first opened, then through SEASON_AGGREGATION to REWARDED around a season's end. A
 * FaultyProxy counts or refuses the calls where that matters.
 */
using Thornvale.Engine.Figures;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.League;
using Thornvale.Game.Ui.League;
using static Thornvale.GameData.Enums.eCurrencyType;

namespace Thornvale.Play.Tests.Contests;

public sealed class LeagueTests : ContestTest
{
    /// <summary>
    /// Single throws unless the ranking holds exactly one row for this player, so the list has to
    /// be loaded before the score is read. A new season's score of 0 therefore still needs a row.
    /// </summary>
    static int OwnScore => MartialArtsManager.RankLists!.Single(static row => row.Uid == GrpcManager.GetUserUid()).Score;

    [Fact]
    public void Bouts_are_paid_by_ticket_advert_and_gems_and_only_wins_climb() => Run(game =>
    {
        Begin(game);
        var contender = new Contender(game);
        Assert.Equal(eMartialArtsState.JOINED, MartialArtsManager.State);
        contender.OpenLeague();
        Assert.Equal((eMartialArtsState.SEASON_ON, false), (MartialArtsManager.State, Player.ContentUnlock.FirstAccessToMartialArtsKey));
        // Spends all tickets but one, so that the first bout uses up the last and the next two
        // have to be paid by advert and by gems.
        ItemSystem.UseItem((int)DUNGEON_TICKET_MARTIALARTS, Held(DUNGEON_TICKET_MARTIALARTS) - 1, "test", "test");

        Win(contender, "btnBoutByTicket");
        Assert.Equal((20, 11, 2), (Held(MARTIALARTS_COIN), OwnScore, MartialArtsManager.SpecStage!.stage_order));
        Assert.True(PopupManager.IsOpened(ePopupType.DUNGEON_MARTIALARTS));

        Win(contender, "adButton");
        // The second win adds another 20 coins, 12 points and a stage. Its advert was the only one
        // on offer, so the button is gone.
        Assert.Equal((40, 23, 3), (Held(MARTIALARTS_COIN), OwnScore, MartialArtsManager.SpecStage.stage_order));
        Assert.Null(game.Mouse.Find("adButton"));

        long gems = Held(GEM);
        // Entered without Win, so no MatchStage helps the hero and the bout is not won: it still
        // brings 8 coins and 3 points, but the stage stays at 3.
        var scarecrow = contender.EnterBout("btnBoutByGems").Boss!;
        Assert.Equal(gems - 30, Held(GEM));
        game.Until(() => scarecrow.Anim!.Get<Figure>()!.Playing is "Hit1" or "Hit2", "the scarecrow's answer to a hit");
        contender.FinishBout();
        Assert.Equal((48, 26, 3), (Held(MARTIALARTS_COIN), OwnScore, MartialArtsManager.SpecStage.stage_order));
        Assert.Equal((1, gems - 30), (MartialArtsManager.PayedPlayCount, Held(GEM)));
    });

    [Fact]
    public void Two_seasons_are_counted_and_settled_once_each_without_a_flood_of_requests()
    {
        using var proxy = new FaultyProxy(Machine.Address);
        Run(proxy.Address, game =>
        {
            var hero = Begin(game);
            var contender = new Contender(game);
            for (int season = 1; season <= 2; season++)
            {
                Win(contender, "btnBoutByTicket");
                Assert.Equal(season, MartialArtsManager.LeagueId);
                // Sleep plays seven seconds more, leaving at most 3613 until the end. The room can
                // still be opened, and the 30 seconds played below take the clock past the last
                // full hour, where the counting begins.
                SleepUntilSeasonEnd(game, -3620);
                contender.OpenLeague();
                int asked = proxy.Calls["LeagueInfo"];
                game.Play(30);
                Assert.Equal(eMartialArtsState.SEASON_AGGREGATION, MartialArtsManager.State);
                Assert.False(PopupManager.IsOpened(ePopupType.DUNGEON_MARTIALARTS));
                contender.OpenLeague();
                Assert.True(PopupManager.IsOpened(ePopupType.MARTIALARTS_UPDATE_COUNTING));
                // Neither the start of the counting nor opening the league during it may send a
                // request, so the number taken before still holds.
                Assert.Equal(asked, proxy.Calls["LeagueInfo"]);

                // Lands a little over ten minutes after the season's end, when the results are
                // settled. One request fetches them, which also puts the player back on stage 1
                // with five tickets.
                SleepUntilSeasonEnd(game, 605);
                Assert.Equal((eMartialArtsState.REWARDED, asked + 1), (MartialArtsManager.State, proxy.Calls["LeagueInfo"]));
                Assert.Equal((1, 5), (MartialArtsManager.SpecStage!.stage_order, Held(DUNGEON_TICKET_MARTIALARTS)));
                Assert.True(BadgeFollower.IsLit("HUD/MARTIAL_ARTS"));
                // Read before the league is opened, as the season's reward is added on the way
                // into the new room.
                long coins = Held(MARTIALARTS_COIN);
                contender.OpenLeague();
                Assert.True(PopupManager.IsOpened(ePopupType.DUNGEON_MARTIALARTS_SEASON_REWARD));
                hero.Press("btnSeasonDone");
                game.Until(static () => PopupManager.IsOpened(ePopupType.DUNGEON_MARTIALARTS), "the new season's room");
                game.Play(.6);
                Assert.Equal(coins + SpecCall.GetSpecMartialArtsSeasonReward(5, 10)!.item_count_2, Held(MARTIALARTS_COIN));
                // One LeagueResult call per season: 1 after the first pass of the loop and 2 after
                // the second, so a reward claimed twice would show here.
                Assert.Equal((season, 0), (proxy.Calls["LeagueResult"], OwnScore));
                Assert.False(BadgeFollower.IsLit("HUD/MARTIAL_ARTS"));
            }
        });
    }

    [Fact]
    public void The_room_takes_no_press_that_was_meant_for_the_result_before_it() => Run(game =>
    {
        Begin(game);
        new Contender(game).OpenLeague();
        game.Mouse.Back();
        game.Play(1);
        MartialArtsManager.Instance!.ShowMartialArtsDungeonUI();
        game.Until(static () => PopupManager.IsOpened(ePopupType.DUNGEON_MARTIALARTS), "the room");
        var bout = PopupManager.GetOpened<PopupMartialArtsDungeon>()!.Object.FindBelow("btnBoutByTicket")!;
        // The room ignores presses at 0.3 seconds after opening and takes them at 0.6, which is
        // why other tests play .6 before they go on pressing.
        game.Play(.3);
        Assert.False(game.Mouse.Reaches(bout));
        game.Play(.3);
        Assert.True(game.Mouse.Reaches(bout));
    });

    [Fact]
    public void The_shop_sells_each_slot_once_and_a_restock_keeps_the_seasons_product() => Run(game =>
    {
        var hero = Begin(game);
        var contender = new Contender(game);
        new FastForward(Machine, game).Give((int)MARTIALARTS_COIN, 2000);
        contender.OpenLeague();
        hero.Press("btnShop");
        var shop = Player.LeagueShop;
        // Slot 0 holds the season's product, a costume, and slot 1 the daily one. Both are bought
        // so that the restocks below can show which of them becomes available again.
        for (int slot = 0; slot < 2; slot++)
        {
            var product = shop.GetShopData(slot)!;
            long coins = Held(MARTIALARTS_COIN);
            hero.Press("goPurchaseBtnOn");
            Assert.Equal((true, coins - product.Cost), (product.Purchase, Held(MARTIALARTS_COIN)));
            while (PopupManager.TopEscapablePopup is not PopupMartialArtsShop) { game.Mouse.Back(); game.Play(.6); }
        }
        Assert.True(Player.Costume.GetCostumeData(shop.GetShopData(0)!.RewardData!.Spec.id)!.Unlocked);

        long gems = Held(GEM);
        for (int i = 0; i < 2; i++)
        {
            hero.Press("btnRestock");
            hero.Press("goButtonOn");
        }
        // The price rises with each restock of the day, from 50 gems to 100, so two of them cost
        // 150.
        Assert.Equal(gems - 50 - 100, Held(GEM));
        Assert.Equal(new { Season = true, Daily = false }, new { Season = shop.GetShopData(0)!.Purchase, Daily = shop.GetShopData(1)!.Purchase });

        // The next day starts at the lowest price again.
        hero.Press("btnRestock");
        // Moves the clock directly, because Sleep would close the popups, and the shop has to stay
        // open while the day changes and its restock question disappears.
        Machine.Clock.Pass(TimeManager.Tomorrow - TimeManager.Now);
        game.Play(4);
        Assert.Equal(0, shop.ResetCount);
        Assert.Equal((true, null), (PopupManager.IsOpened(ePopupType.MARTIALARTS_SHOP), game.Mouse.Find("goButtonOn")));

        SleepUntilSeasonEnd(game, 605);
        Assert.Equal((0, 2, false), (shop.ResetCount, shop.GetShopData(0)!.Id, shop.GetShopData(0)!.Purchase));
    });

    [Fact]
    public void Resuming_closes_the_room_and_its_shop_and_asks_once()
    {
        using var proxy = new FaultyProxy(Machine.Address);
        Run(proxy.Address, game =>
        {
            var hero = Begin(game);
            new Contender(game).OpenLeague();
            hero.Press("btnShop");
            int asked = proxy.Calls["LeagueInfo"];

            // Play between Pause and Resume lets the game live through the pause. On resuming,
            // both popups close and a single request restores the season's state.
            Loop.Current.App.Pause();
            game.Play(.1);
            Loop.Current.App.Resume();
            game.Play(2);
            Assert.False(PopupManager.IsOpened(ePopupType.DUNGEON_MARTIALARTS) || PopupManager.IsOpened(ePopupType.MARTIALARTS_SHOP));
            Assert.Equal((eMartialArtsState.SEASON_ON, asked + 1), (MartialArtsManager.State, proxy.Calls["LeagueInfo"]));
        });
    }

    [Fact]
    public void Refused_league_information_is_requested_again_at_the_next_hour()
    {
        using var proxy = new FaultyProxy(Machine.Address) { RefusedMethod = "LeagueInfo" };
        Run(proxy.Address, game =>
        {
            Begin(game);
            Assert.Equal(eMartialArtsState.NONE, MartialArtsManager.State);

            proxy.RefusedMethod = null;
            // An hour's sleep crosses a full hour wherever it starts, so the refused request is
            // due again. The second sleep shows that no more are sent once an answer has arrived.
            Sleep(game, 3600);
            Assert.Equal(eMartialArtsState.JOINED, MartialArtsManager.State);

            int asked = proxy.Calls["LeagueInfo"];
            Sleep(game, 3600);
            Assert.Equal(asked, proxy.Calls["LeagueInfo"]);
        });
    }

    /// <summary>
    /// The order matters: MatchStage works on the bout that EnterBout has started, and FinishBout
    /// then waits for its result.
    /// </summary>
    static void Win(Contender contender, string button)
    {
        contender.EnterBout(button);
        Sandbox.MatchStage(300, 1);
        contender.FinishBout();
    }
}
