using Thornvale.Game.Services.Store;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Shop;
using static Thornvale.GameData.Enums.eProductID;

namespace Thornvale.Play.Tests.Shop;

public sealed class PurchaseSafetyTests : ShopTest
{
    /// <summary>It holds a currency of the server and one of the save.</summary>
    const eProductID Mixed = qvex_pack_super_sale;

    [Theory, InlineData(QuillfenIap.EnumStoreType.ONESTORE), InlineData(null)]
    public void A_cancelled_purchase_gives_nothing_and_can_be_made_again(QuillfenIap.EnumStoreType? client) => Play((game, shopper) =>
    {
        Install(game, client);
        var cell = shopper.Find(Mixed);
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

        Assert.Equal(ContentsOf(Mixed), GainsOf(() => shopper.Buy(Mixed)));
        Assert.Empty(DesktopStore.OpenOrders);
    });

    [Theory, InlineData(QuillfenIap.EnumStoreType.ONESTORE), InlineData(null)]
    public void A_purchase_that_the_server_refuses_is_delivered_at_the_next_start(QuillfenIap.EnumStoreType? client)
    {
        Dictionary<int, long> before = [];
        using (var proxy = new FaultyProxy(Machine.Address) { RefusedMethod = "ShopPackageReward" })
        {
            Play(proxy.Address, (game, shopper) =>
            {
                Install(game, client);
                before = Bags();
                shopper.Buy(Mixed);
                Assert.Empty(GainsSince(before));
                Assert.False(Player.Purchase.HasValidRecord(Mixed));
                Assert.Single(DesktopStore.OpenOrders);
                Save(game);
            });
        }
        for (int start = 0; start < 2; start++) Play((_, _) => AssertDeliveredOnce(Mixed, before));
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
            Assert.Equal([order], DesktopStore.OpenOrders);
        });
    }

    [Fact]
    public void A_kill_in_any_frame_of_a_purchase_neither_loses_nor_doubles_it()
    {
        var products = new Queue<SpecShop>();
        (eProductID Product, Dictionary<int, long> Before)? cutOff = null;
        bool wasFinished = false;
        int frames = 0;
        for (; !wasFinished; frames++)
        {
            Play((game, shopper) =>
            {
                if (cutOff is var (last, before)) AssertDeliveredOnce(last, before);
                else products = new(SpecCall.GetSpecShopAll().Where(static row => row.producId is >= qvex_time_sss_celebration_rapier_1 and <= qvex_time_sss_celebration_shan_1
                    || row.product_id!.StartsWith("qvex_time_sss") ));
                var product = products.Dequeue().producId;
                Shopper.Unlock(product);
                shopper.Press(shopper.Find(product).Object, "btnBuyProduct");
                Save(game);
                cutOff = (product, Bags());

                game.Loop.Scene.Root.GetBelow<PurchaseSheet>()!.OnClickConfirm();
                for (int frame = 0; frame < frames; frame++) game.Step();
                wasFinished = DesktopStore.OpenOrders.Count == 0;
            });
        }
        Play((_, _) => AssertDeliveredOnce(cutOff!.Value.Product, cutOff.Value.Before));
        Assert.True(frames > 2, "The purchase was never cut off in its middle.");
    }

    [Fact]
    public void Coins_come_back_if_the_game_is_killed_before_it_has_saved_what_they_bought()
    {
        Dictionary<int, long> before = [];
        using (var proxy = new FaultyProxy(Machine.Address))
        {
            Play(proxy.Address, (game, shopper) =>
            {
                new FastForward(Machine, game).Give((int)eCurrencyType.FREE_COIN, 100);
                Save(game);
                before = Bags();
                _ = Game.Net.NetworkManager.RequestShopPackageFreeCoinReward(qvex_pack_training.Row().id);
                game.Until(() => GainsSince(before).Count > 0, "the payment");
            });
        }
        Play((_, _) => Assert.Empty(GainsSince(before)));
    }

    static void AssertDeliveredOnce(eProductID product, Dictionary<int, long> before)
    {
        Assert.Equal(ContentsOf(product), GainsSince(before));
        Assert.Equal((1, true), (Player.Purchase.GetRecordCount(product), Player.Purchase.HasValidRecord(product)));
        Assert.Equal(Player.Purchase.Purchases.Count, Player.Purchase.TotalPurchaseCount);
        Assert.Empty(DesktopStore.OpenOrders);
    }

    static void Install(GameRun game, QuillfenIap.EnumStoreType? client)
    {
        if (client is null) return;
        StorePlatform.ClientOverride = client;
        var starting = IAPManager.Init();
        game.Until(() => starting.IsDone, "the store");
        Assert.IsType<QuillfenIapOneStore>(QuillfenIap.Instance);
    }
}
