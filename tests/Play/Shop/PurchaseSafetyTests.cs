/*
 * Interrupts purchases by cancelling, by refused server calls and by ending the run, and checks
 * that what was paid for arrives exactly once. The usual path is to save, note the bags, buy, and
 * let the run end; the next Play starts the game again on the same machine, and
 * AssertDeliveredOnce compares the bags with the note. DesktopStore.OpenOrders shows how far a
 * purchase got: an order stays there until its delivery is confirmed. The two sealed classes at
 * the end run the same tests with different store clients.
 */
using Thornvale.Game.Net;
using Thornvale.Game.Services.Store;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Shop;
using static Thornvale.GameData.Enums.eProductID;

namespace Thornvale.Play.Tests.Shop;

public abstract class PurchaseSafetyTests : ShopTest
{
    const eProductID Pack = qvex_pack_super_sale;

    [Fact]
    public void A_cancelled_purchase_gives_nothing_and_can_be_made_again() => Play((game, shopper) =>
    {
        var cell = shopper.Find(Pack);
        // Both ways out of the sheet must end in the failure message, which has to be closed
        // before the cell can be pressed again.
        foreach (var cancel in (Action[])[() => game.Mouse.Tap("btnCancelPurchase"), game.Mouse.Back])
        {
            Assert.Empty(GainsOf(() =>
            {
                shopper.Press(cell.Object, "btnBuyProduct");
                cancel();
                game.Mouse.Tap("Shop_Common_IAP_Fail_Button".Localize());
            }));
        }
        Assert.Empty(Player.Purchase.Purchases);

        Assert.Equal(ContentsOf(Pack), GainsOf(() => shopper.Buy(Pack)));
        Assert.Empty(DesktopStore.OpenOrders);
    });

    [Fact]
    public void The_shop_sells_with_a_damaged_order_file()
    {
        // JSON that breaks off in the middle of an object, so it cannot be parsed.
        Machine.Files.Write("store_open_orders.json", "[{\"Id\":"u8.ToArray());
        Play((_, shopper) => Assert.Equal(ContentsOf(Pack), GainsOf(() => shopper.Buy(Pack))));
    }

    [Theory, InlineData("ShopPackageReward"), InlineData("UserDataSave")]
    public void A_purchase_that_the_server_does_not_pay_or_save_is_delivered_at_the_next_start(string refused)
    {
        Dictionary<int, long> before = [];
        using (var proxy = new FaultyProxy(Machine.Address))
        {
            Play(proxy.Address, (game, shopper) =>
            {
                // Saved before the refusal begins, because one of the refused methods is the save
                // itself. The restart then has a stored state that matches the bags noted below.
                Save(game);
                proxy.RefusedMethod = refused;
                before = Bags();
                shopper.Buy(Pack);
                // If only the save is refused, the goods are already in the bags of this run; if
                // the reward is refused, nothing has arrived. The order must stay open in both
                // cases.
                Assert.Equal(refused == "UserDataSave" ? ContentsOf(Pack) : [], GainsSince(before));
                Assert.Single(DesktopStore.OpenOrders);
                Save(game);
            });
        }
        // Runs without the proxy. The first start has to deliver the pack, the second must not
        // deliver it again.
        for (int start = 0; start < 2; start++) Play((_, _) => AssertDeliveredOnce(Pack, before));
    }

    [Fact]
    public void A_second_purchase_of_an_undelivered_product_fails_and_confirms_nothing()
    {
        using var proxy = new FaultyProxy(Machine.Address) { RefusedMethod = "ShopPackageReward" };
        Play(proxy.Address, (game, shopper) =>
        {
            shopper.Buy(qvex_daily_jewel_7days);
            var order = Assert.Single(DesktopStore.OpenOrders);
            shopper.Press(shopper.Find(qvex_daily_jewel_7days).Object, "btnBuyProduct");
            game.Mouse.Tap("Shop_Common_IAP_Fail_Button".Localize());
            // Still the same single order: the failed attempt has neither closed it nor added
            // another.
            Assert.Equal([order], DesktopStore.OpenOrders);
        });
    }

    [Fact]
    public void A_kill_in_any_frame_of_a_purchase_neither_loses_nor_doubles_it()
    {
        // It holds a currency of the server and one of the save, and its deal can be started again.
        const eProductID Deal = qvex_time_sss_celebration_rapier_1;
        Dictionary<int, long> before = [];
        bool wasFinished = false;
        int frames = 0;
        // Each round lets the purchase run one frame longer than the last, beginning with none,
        // until a round sees its order closed.
        for (; !wasFinished; frames++)
        {
            Play((game, shopper) =>
            {
                // Checks the purchase that the previous round cut off, so it must come before
                // StartAfresh clears the records. The first round has nothing to check.
                if (frames > 0) AssertDeliveredOnce(Deal, before);
                StartAfresh();
                shopper.Press(shopper.Find(Deal).Object, "btnBuyProduct");
                // Save first, then note the bags: the next start loads this state, and gains are
                // counted from it.
                Save(game);
                before = Bags();

                game.Loop.Scene.Root.GetBelow<PurchaseSheet>()!.OnClickConfirm();
                for (int frame = 0; frame < frames; frame++) game.Step();
                wasFinished = DesktopStore.OpenOrders.Count == 0;
            });
            Assert.True(frames < 60, "The purchase never ends.");
        }
        // The last round has no successor to check its delivery, so that is done here.
        Play((_, _) => AssertDeliveredOnce(Deal, before));
        // The loop adds one after its last round, so 3 means that rounds 0 and 1 ended with the
        // order still open and round 2 closed it.
        Assert.True(frames > 2, "The purchase was never cut off in its middle.");

        static void StartAfresh()
        {
            Shopper.ReachFoxGrade(SpecCall.GetMaxFoxGradeLevel());
            // AssertDeliveredOnce expects a record count of one, so records of earlier rounds must
            // go, together with the total that it compares with the list.
            Player.Purchase.Purchases.Clear();
            Player.Purchase.TotalPurchaseCount = 0;
            Player.ProductUnlock.RemoveKey(Deal.ShopRow().condition_type);
            Shopper.Unlock(Deal);
        }
    }

    [Fact]
    public void Coins_come_back_if_the_game_is_killed_before_it_has_saved_what_they_bought()
    {
        Dictionary<int, long> before = [];
        Play((game, _) =>
        {
            new FastForward(Machine, game).Give((int)eCurrencyType.FREE_COIN, 100);
            Save(game);
            before = Bags();
            // Calls the payment directly and saves nothing afterwards, so the change exists only
            // in this run's bags and must be gone at the next start.
            var paying = NetworkManager.RequestShopPackageFreeCoinReward(qvex_pack_training.ShopRow().id);
            game.Until(() => paying.IsDone, "the payment");
            Assert.NotEmpty(GainsSince(before));
        });
        Play((_, _) => Assert.Empty(GainsSince(before)));
    }

    static void AssertDeliveredOnce(eProductID product, Dictionary<int, long> before)
    {
        Assert.Equal(ContentsOf(product), GainsSince(before));
        Assert.Equal((1, true), (Player.Purchase.GetRecordCount(product), Player.Purchase.HasValidRecord(product)));
        Assert.Equal(Player.Purchase.Purchases.Count, Player.Purchase.TotalPurchaseCount);
        Assert.Empty(DesktopStore.OpenOrders);
    }
}

/// <summary>
/// Leaves StoreClient null, so the inherited tests run with the client that the settings name.
/// </summary>
public sealed class GeneralStoreTests : PurchaseSafetyTests;

public sealed class OneStoreTests : PurchaseSafetyTests
{
    /// <summary>
    /// Set in the constructor, since Play copies it into ClientOverride before the game is entered.
    /// </summary>
    public OneStoreTests() => StoreClient = QuillfenIap.EnumStoreType.ONESTORE;
}
