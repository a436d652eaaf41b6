/*
 * Runs the game against a server that fails in chosen ways and checks that requests are neither
 * lost nor carried out twice. FaultyProxy stands between game and server and asks NextFault what
 * to do. In the long test, errands run side by side and book their expected effect in tickets
 * after a reply, while a rising mark in TotalSessionCount shows which save is newest. Finish must
 * run before the balance is judged, as it waits for the errands and brings their failures to
 * light. A second run without the proxy then reads what the server has kept.
 */
using Thornvale.Game.App;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Summon;
using Thornvale.Game.Ui.Popups;
using Thornvale.GameData.Rows;

namespace Thornvale.Play.Tests;

/// <summary>A player is never stuck, and loses nothing to the network.</summary>
public sealed class BadNetworkTests : PlayTest
{
    const int Ticket = (int)eCurrencyType.COSTUME_SUMMON_TICKET;

    /// <summary>
    /// A fixed seed, so that the dice give the same series in each run.
    /// </summary>
    readonly Dice dice = new(8);
    readonly List<Task> errands = [];

    /// <summary>The expected balance, from the replies received.</summary>
    long tickets = 1000;

    static long HeldTickets => PDManager.Data.Currency.GetAmount(eCurrencyType.COSTUME_SUMMON_TICKET);

    [Fact]
    public void An_hour_on_a_bad_line_charges_nothing_twice_and_loses_nothing()
    {
        using var proxy = new FaultyProxy(Machine.Address);
        long mark = 0;
        Run(proxy.Address, game =>
        {
            game.Enter();
            // Must give as many tickets as the field starts with, as later checks compare the two.
            Machine.Give(GrpcManager.GetUserUid(), Ticket, tickets);
            GrpcManager.Instance.Deadline = 1;
            // Dice of its own: the number of calls that reach the proxy must not shift the choice
            // of errands.
            var weather = new Dice(9);
            proxy.NextFault = () => Choose(weather);

            for (double end = Time.RealTotal + 3600; Time.RealTotal < end; game.Play(dice.Next(1, 30)))
            {
                // The errands are started without waiting for one another, so that requests
                // overlap and saves can overtake each other.
                for (int i = dice.Next(1, 4); i > 0; i--) errands.Add(DoSomething(++mark));
                Finish(game);
            }
            // Proves that the hour brought every kind of fault, and calls without one; otherwise a
            // pass would say little.
            Assert.Equal(Enum.GetValues<Fault>(), proxy.Counts.Keys.Order());

            // No final full save: it would hide an older save that overwrote a newer one.
            proxy.NextFault = static () => Fault.None;
            errands.Add(Save(++mark));
            Finish(game);
            // Calls that the proxy still holds back could change the server's data later. They
            // must arrive before the next run reads it, or an old save that wins would go unseen.
            Assert.True(SpinWait.SpinUntil(() => !proxy.HasLateCalls, TimeSpan.FromSeconds(30)));
        });
        Run(game =>
        {
            game.Enter();
            // The new start counts as a session itself, so one is taken off before comparing with
            // the last mark.
            Assert.Equal((tickets, mark), (HeldTickets, PDManager.Data.Profile.TotalSessionCount - 1));
        });
    }

    [Fact]
    public void A_server_that_is_away_for_a_minute_goes_unnoticed_but_for_the_popup() => Run(game =>
    {
        game.Enter();
        Machine.StopServer();
        var gift = NetworkManager.RequestAddCostumeTicket(3, "test", "test");
        game.Until(() => PopupNetworkError.IsOpening, "the popup");
        // The game's time must stand still behind the popup: 60 seconds of play may add at most 1
        // to Time.Total.
        double stoppedAt = Time.Total;
        game.Play(60);
        Assert.Equal(stoppedAt, Time.Total, tolerance: 1);

        Machine.StartServer();
        // Nothing is tapped here, so the waiting request has to repeat itself once the server is
        // back.
        game.Until(() => gift.IsDone && NetworkManager.CurProcessedRequest is null, "the answer, without a press");
        Assert.Equal((3, 0), (HeldTickets, PopupManager.StackCount));
        long kills = PDManager.Data.AlwaysSave.TotalMonsterKillCount;
        game.Until(() => PDManager.Data.AlwaysSave.TotalMonsterKillCount > kills, "the next victory");
    });

    [Fact]
    public void A_start_whose_version_check_is_refused_asks_again()
    {
        using var proxy = new FaultyProxy(Machine.Address) { NextFault = static () => Fault.ServerError };
        Run(proxy.Address, game =>
        {
            Startup.Run();
            game.Mouse.Await(LanguageManager.GetPopupNetworkErrorDesc());
            // The fault ends before the tap, so that the new attempt can succeed.
            proxy.NextFault = static () => Fault.None;
            game.Mouse.Tap(LanguageManager.GetPopupNetworkErrorButtonRetry());
            game.PassSplash();
        });
    }

    /// <summary>
    /// A killed game has saved neither the draw nor its price: no draws and all 1000 gems. A closed
    /// one has saved both: the draws, and the gems less the price. Goods without payment, or
    /// payment without goods, would fail either case.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void A_game_that_ends_during_a_draw_leaves_the_goods_or_the_price(bool isKilled)
    {
        const int gem = (int)eCurrencyType.GEM, gems = 1000;
        var price = new SpecSummonCost();
        Run(game =>
        {
            game.Enter();
            Machine.Give(GrpcManager.GetUserUid(), gem, gems);
            _ = NetworkManager.RequestGetHardCurrency();
            // The gems are given on the server, so the draw must wait until the game has fetched
            // them.
            game.Until(() => ItemSystem.GetAmount(gem) == gems && NetworkManager.CurProcessedRequest is null, "the gems");

            price = SummonSystem.GetOffers(eSummonType.EQUIPMENT, isAd: false)[0];
            _ = SummonSystem.Summon(Banner, price.draw_count, isAd: false);
            // Stops as soon as the reply is there and returns without Close, which leaves out the
            // saving done on a normal exit.
            if (isKilled) game.Until(() => NetworkManager.CurProcessedRequest is { IsComplete: true } || Banner.AccSummonCount > 0, "the draw");
            else game.Close();
        });
        Run(game =>
        {
            game.Enter();
            Assert.Equal(isKilled ? (0, gems) : (price.draw_count, gems - price.consume_item_count), (Banner.AccSummonCount, ItemSystem.GetAmount(gem)));
        });
    }

    static SummonData Banner => PDManager.Data.Summon.Summons.First(static banner => banner.SummonType == eSummonType.EQUIPMENT);

    /// <summary>
    /// The lock makes calls that arrive together take their turn at the dice. Roughly one call in a
    /// hundred stays unanswered; a third of the others get a fault, and a Silence drawn there
    /// becomes Cut to keep the test quick.
    /// </summary>
    static Fault Choose(Dice weather)
    {
        lock (weather)
        {
            // Unanswered calls cost real time.
            if (weather.Next(0, 100) == 0) return Fault.Silence;
            var fault = weather.Next(0, 3) == 0 ? (Fault)weather.Next(1, Enum.GetValues<Fault>().Length) : Fault.None;
            return fault == Fault.Silence ? Fault.Cut : fault;
        }
    }

    /// <summary>Presses "retry" whenever it is offered.</summary>
    void Finish(GameRun game)
    {
        // Looks for the popup again at each step, since a retry may fail as well.
        game.Until(() =>
        {
            if (PopupNetworkError.IsOpening) game.Mouse.Tap(LanguageManager.GetPopupNetworkErrorButtonRetry());
            return errands.TrueForAll(static errand => errand.IsCompleted);
        }, "the end of the queue", seconds: 120);
        // An assertion that fails inside an errand is kept in its task. GetResult throws it here,
        // where the test can see it.
        errands.ForEach(static errand => errand.GetAwaiter().GetResult());
        errands.Clear();
    }

    /// <summary>
    /// All dice are thrown before the first await, so the speed of replies cannot change what is
    /// chosen. Changes to tickets follow the reply, and the balance held by the game must agree
    /// right after. The two branches that only save return early, as they touch no tickets.
    /// </summary>
    async Task DoSomething(long mark)
    {
        int amount = dice.Next(1, 9);
        var draw = SpecDataManager.Instance!.SpecSummonCost.All.First(static row => row.consume_item_id == Ticket);
        switch (dice.Next(0, 5))
        {
            case 0:
                Assert.True(await NetworkManager.RequestAddCostumeTicket(amount, "test", "test"));
                tickets += amount;
                break;
            case 1:
                Assert.True(await NetworkManager.RequestUseCostumeTicket(amount, "test", "test"));
                tickets -= amount;
                break;
            case 2:
                Assert.Equal(draw.draw_count, (await NetworkManager.RequestSummon(draw.id)).Item2?.Count);
                tickets -= draw.consume_item_count;
                PDManager.RequestSave(eUserData.Summon);
                break;
            case 3:
                await Save(mark);
                var stored = await NetworkManager.RequestLoadPlayerData([eUserData.Profile]);
                // Later errands may already have stored a higher mark, so the loaded one must be
                // at least this errand's own.
                Assert.InRange(MarkIn(stored!), mark, long.MaxValue);
                return;
            default:
                PDManager.Data.Profile.TotalSessionCount = (int)mark;
                PDManager.RequestSave(eUserData.Profile);
                return;
        }
        Assert.Equal(tickets, HeldTickets);
    }

    /// <summary>
    /// Waits until the save is done, unlike the default branch above, which merely asks for one.
    /// </summary>
    static async Task Save(long mark)
    {
        PDManager.Data.Profile.TotalSessionCount = (int)mark;
        await PDManager.SaveImmediately(eUserData.Profile);
    }

    /// <summary>
    /// Profile was the only part requested, so Single fails if the reply holds none or several.
    /// </summary>
    static long MarkIn(UserDataLoadResponse stored) =>
        Newtonsoft.Json.JsonConvert.DeserializeObject<PlayerProfile>(StringCompressionHelper.Decompress(stored.UserDataInfos.Single().Data))!.TotalSessionCount;
}
