/*
 * Plays the summer event from its tabs: quests pay hammers, hammers break blocks on a board, and
 * shells are spent in the exchange, while a pass gains experience. The tests drive the real popup
 * through a Beachgoer and a Shopper, then compare balances and the event's own data. Several of
 * them move the machine's clock: the running event ends five days after the start, and the next
 * one begins on day 19. Tests that start the game more than once rely on what the earlier run left
 * on the server, so they save before they end it or cut it off on purpose.
 */
using Thornvale.Engine.Input;
using Thornvale.Game.Systems.Events;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Ui.Shop;
using Thornvale.Game.Ui.Summer;

namespace Thornvale.Play.Tests.Events;

public sealed class SummerTests : EventTest
{
    const eCurrencyType Shells = eCurrencyType.EVENT_CURRENCY_1, Hammers = eCurrencyType.EVENT_CURRENCY_2;

    /// <summary>
    /// Read anew from the system at each use, so after a change of event it gives the new event's
    /// data and not the old one's. It must not be used where no data exists, as after the restart
    /// that ends the exchange test.
    /// </summary>
    static SeasonEventSummerData Summer => SummerEventSystem.Data!;

    [Fact]
    public void Quests_pay_hammers_and_the_board_is_played_to_its_reset_and_feeds_the_pass() => Play(game =>
    {
        var player = new Beachgoer(game);
        player.Open("tabIce");
        // No hammer has been earned yet, so this break must not count.
        player.Break(player.Blocks[30]);
        Assert.Equal(0, Summer.MiniGame.RewardCount);

        MissionConditionSystem.ReportMission(eMissionType.KILL_BOSS, 2);
        player.Open("tabQuests");
        // The sum is taken before the tap, because a claimed quest no longer counts as claimable.
        long due = Player.Quest.EventSummerQuest.Where(static quest => quest.CanGetNormalReward).Sum(static quest => quest.Spec!.normal_reward_count);
        game.Mouse.Tap("goQuickButton");
        game.Play(1);
        Assert.Equal(due, Amount(Hammers));
        Assert.True(IsLit("HUD/EVENT_SUMMER/MINI_GAME") && !IsLit("HUD/EVENT_SUMMER/QUEST"));

        // Tops the balance up to exactly 70, whatever the quests paid, so that the hammers spent
        // can be checked against a fixed number below.
        Give(game, Hammers, 70 - due);
        player.Open("tabIce");
        var start = player.Blocks.First(static block => block is { Data.IsPrize: false, Pos.Y: 0 } && Math.Abs(block.Pos.X) < 2);
        player.Break(start);
        Assert.Equal(7, player.Blocks.Count(static block => block.State != SeasonSummerGameCell.eState.COVERED));
        // The search is repeated after each break, since a break changes which blocks are
        // breakable. The prize is left out to keep the board going until nothing else can be
        // broken.
        while (player.Blocks.FirstOrDefault(static block => block is { IsBreakable: true, Data.IsPrize: false }) is { } block)
        {
            player.Break(block);
            if (Summer.MiniGame.RewardCount >= 9) Assert.DoesNotContain(player.Blocks, static other => other.State == SeasonSummerGameCell.eState.COVERED);
        }
        // The loop ended with no breakable block but perhaps the prize, so this blank one cannot
        // be broken. The tap must not take a hammer without raising the reward count, or the
        // balance below no longer adds up.
        player.Break(player.Blocks.First(static block => block.Data is { IsBlank: true, IsRewarded: false }));
        player.Break(player.Blocks.Single(static block => block.Data.IsPrize));
        Assert.Equal((70 - Summer.MiniGame.RewardCount, 10), (Amount(Hammers), Amount(Shells)));
        Assert.Equal((1, 110), (Summer.Pass.Level, Summer.Pass.Exp));

        // The first tap declines and leaves the board as it is. With the prize taken, the reset is
        // then offered for free; the advert test shows that it is not while the prize is still
        // there.
        game.Mouse.Tap("btnKeep");
        game.Play(.5);
        game.Mouse.Tap("btnReset");
        game.Mouse.Tap("goResetYesFree");
        game.Play(2);
        Assert.All(player.Blocks, static block => Assert.Equal(SeasonSummerGameCell.eState.COVERED, block.State));

        player.Open("tabPass");
        long gems = Amount(eCurrencyType.GEM);
        game.Mouse.Tap("goClaimAllBtn");
        game.Play(1);
        Assert.Equal(gems + 50, Amount(eCurrencyType.GEM));
    });

    [Fact]
    public void Quests_are_renewed_and_pay_again_on_the_next_day_and_on_the_first_day_of_the_next_event() => Play(game =>
    {
        var player = new Beachgoer(game);
        // The steps add up to days 0, 1 and 19: today, the next day of the same event, and the
        // first day of the next event. The balance is read after each step, so hammers that expire
        // with the old event do not disturb the sum.
        foreach (int days in (int[])[0, 1, 18])
        {
            Pass(game, TimeSpan.FromDays(days));
            new Shopper(game).CloseAll();
            player.Open("tabQuests");
            long before = Amount(Hammers);
            long due = Player.Quest.EventSummerQuest.Where(static quest => quest.CanGetNormalReward).Sum(static quest => quest.Spec!.normal_reward_count);
            Assert.True(due > 0);
            game.Mouse.Tap("goQuickButton");
            game.Play(1);
            Assert.Equal(before + due, Amount(Hammers));
        }
    });

    [Fact]
    public void A_clock_that_was_behind_for_one_start_leaves_the_event_as_it_was()
    {
        Play(game =>
        {
            Give(game, Shells, 100);
            Summer.Pass.AddExp(600);
            Save(game);
            game.Close();
        });
        // The clock first goes back by 27 times 365 days and then forward by the same span, which
        // brings it back to where it was. The server is started after each move. Shells and pass
        // level must survive the start at which the event is not open, and still be there when it
        // is open again.
        foreach (int years in (int[])[-27, 27])
        {
            Machine.Clock.Pass(TimeSpan.FromDays(365 * years));
            Machine.StartServer();
            Play(game =>
            {
                Assert.Equal(years > 0, SummerEventSystem.IsOpened);
                Assert.Equal((100, 2), (Amount(Shells), Summer.Pass.Level));
                game.Close();
            });
        }
    }

    [Fact]
    public void A_pack_brings_hammers_an_advert_renews_the_board_and_the_bought_pass_lasts_for_one_event() => Play(game =>
    {
        var (player, shopper) = (new Beachgoer(game), new Shopper(game));
        player.Open("tabShop");
        shopper.Press(shopper.Cells.Single(static cell => cell.Spec!.producId == eProductID.qvex_pack_summer_1).Object, "btnBuyProduct");
        shopper.Confirm();
        player.CloseRewards();
        Assert.Equal(30, Amount(Hammers));

        player.Open("tabIce");
        // A block with an ordinary reward costs one of the 30 hammers, which leaves the 29 in the
        // sum further down.
        player.Break(player.Blocks.First(static block => block.Data is { IsPrize: false, IsBlank: false }));
        game.Mouse.Tap("btnReset");
        game.Play(.5);
        Assert.Null(game.Mouse.Find("goResetYesFree"));
        game.Mouse.Tap("goResetYesAd");
        // The reward count falls back to zero only with the new board, so it marks the end of the
        // advert, which may take many seconds.
        game.Until(static () => Summer.MiniGame.RewardCount == 0, "the new board", seconds: 40);
        game.Play(2);
        Assert.All(player.Blocks, static block => Assert.Equal(SeasonSummerGameCell.eState.COVERED, block.State));

        Summer.Pass.AddExp(600);
        player.Open("tabPass");
        game.Mouse.Tap("goBasicPass");
        game.Play(1);
        game.Mouse.Tap("btnBuyProduct");
        shopper.Confirm();
        player.CloseRewards();
        game.Play(.5);
        Assert.Null(game.Mouse.Find("goBasicPass"));
        game.Mouse.Tap("goClaimAllBtn");
        game.Play(1);
        // 29 hammers were left after the break; buying the pass and claiming its rewards add the
        // other 25.
        Assert.Equal(29 + 5 + 20, Amount(Hammers));

        // Day 19 lies in the next event: its data is valid, but level and purchase start from
        // nothing.
        Pass(game, TimeSpan.FromDays(19));
        Assert.Equal((true, 0, false), (Summer.Valid, Summer.Pass.Level, Summer.Pass.IsVip()));
    });

    /// <summary>
    /// The event runs out either while the offer is merely shown or while the purchase sheet lies
    /// above it. Both must be gone afterwards, and no purchase may be recorded.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void An_offer_of_the_pass_closes_with_the_event_even_below_an_open_purchase_sheet(bool isPaying) => Play(game =>
    {
        new Beachgoer(game).Open("tabPass");
        game.Mouse.Tap("goBasicPass");
        game.Mouse.Await("btnBuyProduct");
        if (isPaying)
        {
            game.Mouse.Tap("btnBuyProduct");
            game.Mouse.Await("btnConfirmPurchase");
        }
        Pass(game, UntilNextSeason);
        Assert.Null(game.Loop.Scene.Root.GetBelow<PurchaseSheet>());
        Assert.False(PopupManager.IsOpened(ePopupType.PRODUCT_INFO));
        new Shopper(game).CloseAll();
        Assert.Empty(Player.Purchase.Purchases);
    });

    [Fact]
    public void What_is_left_of_an_event_expires_although_the_player_was_away_when_it_ended()
    {
        int season = 0;
        Play(game =>
        {
            Give(game, Shells, 500);
            season = Summer.EventId;
            Save(game);
        });
        // No game runs while the clock passes both the end of the old event and the start of the
        // next, so the shells can only be settled at the next start. The higher event id proves
        // that a new event is on.
        Machine.Clock.Pass(TimeSpan.FromDays(19));
        Play(_ => Assert.Equal((true, true, 0), (Summer.Valid, Summer.EventId > season, Amount(Shells))));
    }

    [Fact]
    public void The_guide_counts_as_read_if_it_closes_together_with_the_popup() => Play(game =>
    {
        PopupManager.Show(ePopupType.SEASON_EVENT_SUMMER);
        game.Play(1);
        // The two presses are 0.05 seconds apart, so the popup is told to close before the guide
        // has had much time to finish closing. The wait after the loop lets both end before the
        // result is read.
        for (int i = 0; i < 2; i++)
        {
            game.Loop.Keys.Press(Key.Escape);
            game.Play(.05);
        }
        game.Play(1);
        Assert.Equal((false, true), (PopupManager.IsOpened(ePopupType.SEASON_EVENT_SUMMER), Summer.TutorialDone));
    });

    [Theory, InlineData(true), InlineData(false)]
    public void A_break_that_the_server_refuses_leaves_the_block_whole(bool isBlank)
    {
        // The proxy answers this call itself with an error status and does not pass it on, so the
        // server never sees the break. Hammer, reward count and pass experience must all stay as
        // they were.
        using var proxy = new FaultyProxy(Machine.Address) { RefusedMethod = "EVTSummerMinigame" };
        Play(proxy.Address, game =>
        {
            Give(game, Hammers, 1);
            var player = new Beachgoer(game);
            player.Open("tabIce");
            player.Break(player.Blocks.First(block => block.Data.IsBlank == isBlank));
            game.Play(2);
            Assert.Equal((0, 1, 0), (Summer.MiniGame.RewardCount, Amount(Hammers), Summer.Pass.Exp));
        });
    }

    /// <summary>
    /// Each round starts the game anew, checks what the last round left behind, begins the same
    /// break and ends the game after one more frame than before. The rounds stop once a start finds
    /// the block already rewarded.
    /// </summary>
    [Fact]
    public void A_kill_in_any_frame_of_a_break_loses_neither_the_hammer_nor_the_reward()
    {
        (long Hammers, long Reward) before = default;
        (int Index, eCurrencyType Currency, long Amount) block = default;
        bool wasFinished = false;
        int frames = 0;
        for (; !wasFinished; frames++)
        {
            Play(game =>
            {
                if (frames > 0) AssertWholeTrade();
                else
                {
                    Give(game, Hammers, 1);
                    var cell = Summer.MiniGame.Cells.First(static cell => !cell.IsBlank && !Utils.CheckHardCurrency(cell.SpecReward!.reward_id));
                    // The index is kept instead of the cell, because each round has its own game
                    // and looks the block up again.
                    block = (cell.Idx, (eCurrencyType)cell.SpecReward!.reward_id, cell.SpecReward.reward_amount);
                    before = (Amount(Hammers), Amount(block.Currency));
                    Save(game);
                }
                if (wasFinished = Summer.MiniGame.Cells[block.Index].IsRewarded) return;
                // The break is started without waiting for it; the steps below decide how far it
                // gets.
                _ = SummerEventSystem.BreakBlock(Summer.MiniGame.Cells[block.Index]);
                for (int frame = 0; frame < frames; frame++) game.Step();
            });
            Assert.True(frames < 60, "The break never ends.");
        }
        // The count is raised once more after the round that finds the block rewarded. Leaving
        // with 4 means that round 3 found it, so the break was completed in round 2 and rounds 0
        // and 1 were cut off too early.
        Assert.True(frames > 3, "The break was never cut off in its middle.");

        void AssertWholeTrade()
        {
            // Either nothing was traded and both balances are as before, or one hammer is gone and
            // the full reward has arrived. Any mixture fails.
            int broken = Summer.MiniGame.Cells[block.Index].IsRewarded ? 1 : 0;
            Assert.Equal((before.Hammers - broken, before.Reward + broken * block.Amount), (Amount(Hammers), Amount(block.Currency)));
        }
    }

    [Fact]
    public void The_exchange_keeps_its_limits_and_the_end_of_the_event_settles_what_is_left()
    {
        Play(game =>
        {
            Give(game, Shells, 700);
            Give(game, Hammers, 3);
            var player = new Beachgoer(game);
            player.Open("tabExchange");
            game.Until(static () => IsLit("HUD/EVENT_SUMMER/EXCHANGE"), "the badge", seconds: 11);
            var costume = player.Offers.Single(static offer => offer.Row.is_main_item == 1);
            player.Exchange(costume);
            player.CloseRewards();
            game.Play(1);
            player.CloseRewards();
            Assert.True(Player.Costume.GetCostumeData(costume.Row.reward_id)!.Unlocked);

            var coins = player.Offers.Single(static offer => offer.Row.reward_id == (int)eCurrencyType.FREE_COIN);
            // The count falls with the purchases and not with the balance, so the loop ends at the
            // offer's limit: 60 of the 700 shells are still left.
            while (coins.BuyAbleCount > 0)
            {
                player.Exchange(coins);
                player.CloseRewards();
            }
            Assert.Equal((60, 50), (Amount(Shells), Amount(eCurrencyType.FREE_COIN)));

            Pass(game, UntilNextSeason);
            // In a running game the data outlives the event and is merely no longer valid, so it
            // can still be read here.
            Assert.False(PopupManager.IsOpened(ePopupType.SEASON_EVENT_SUMMER) || Summer.Valid);
            Assert.Equal((0, 0), (Amount(Shells), Amount(Hammers)));
            new Shopper(game).CloseAll();
            Assert.Null(game.Mouse.Find("goSeasonSummer"));
            // Even a direct call must not open the popup between two events.
            PopupManager.Show(ePopupType.SEASON_EVENT_SUMMER);
            Assert.Equal(0, PopupManager.StackCount);

            Pass(game, TimeSpan.FromDays(14));
            new Shopper(game).CloseAll();
            player.Open("tabExchange");
            // Day 19 brings the next event with fresh limits. An offer whose limit is 0 can still
            // be bought once.
            Assert.All(player.Offers, static offer => Assert.Equal(Math.Max(1, offer.Row.limit), offer.BuyAbleCount));
            Pass(game, TimeSpan.FromDays(14));
            Save(game);
        });
        // Day 33 is past the end of the second event, and a game that starts then has no event
        // data at all.
        Play(static _ => Assert.Null(SummerEventSystem.Data));
    }
}
