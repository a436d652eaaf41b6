/*
 * Buys products in a running game's shop and compares what the bags gain with what the cell showed
 * and what the product's package lists. A test gets its game and shopper from Play of the base
 * class, which stops the battle first, so GainsOf measures what the test's own steps bring.
 * BuyAsShown reads a cell, buys through it and checks the gains; ReachTopFoxGrade has to run
 * before it, or gifts for new grades would mix with them. The limit test moves the machine's
 * clock, and one coin test puts a proxy between game and server to lose a reply.
 */
using Thornvale.Engine.Screens;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.FreeGifts;
using Thornvale.Game.Ui.Shop;
using Thornvale.Game.Ui.Widgets;
using static Thornvale.GameData.Enums.eProductID;

namespace Thornvale.Play.Tests.Shop;

public sealed class ProductTests : ShopTest
{
    /// <summary>Sold elsewhere, or in an order that other tests follow.</summary>
    static readonly string[] NotOnPlainCells = ["qvex_pass_", "qvex_step_up_", "qvex_daily_jewel_", "qvex_pack_summer_"];

    [Fact]
    public void Every_product_gives_exactly_what_its_cell_shows_and_then_is_sold_out() => Play((game, shopper) =>
    {
        ReachTopFoxGrade(shopper);
        Player.Profile.AdCountAdShopFreeGem = 0; // the advert gives up its place to the first gem product
        // Products are left out by the start of their product id, so a new product with one of
        // those prefixes is not tested here.
        foreach (var row in SpecCall.GetSpecShopAll().Where(static row => !NotOnPlainCells.Any(row.product_id!.StartsWith)))
        {
            Shopper.Unlock(row.producId);
            var cell = shopper.Find(row.producId);
            BuyAsShown(shopper, cell.Object, () =>
            {
                shopper.Press(cell.Object, "btnBuyProduct");
                // On an InfoLink cell the first press only leads on to a second button of the same
                // name, which has to be tapped before there is a purchase to confirm.
                if (cell.acitonType == eCellShopViewActionType.InfoLink) game.Mouse.Tap("btnBuyProduct");
            });
            // Only a limit of one is used up by the single purchase above, so rows with another
            // count are not expected to be complete.
            if (row.puchase_count == 1) Assert.True(cell.State == eShopProductState.Complete, $"{row.product_id} is still on sale.");
        }
    });

    [Fact]
    public void A_ladder_is_climbed_in_order_and_a_weapon_step_delivers_the_chosen_weapon() => Play((game, shopper) =>
    {
        ReachTopFoxGrade(shopper);
        shopper.OpenPage("tabRecommend");
        foreach (var ladder in game.Loop.Scene.Root.GetAllBelow<CellShopStepUpView>())
        {
            // The second step is out of reach until the first is paid: its button must open no
            // purchase sheet. The ladder then goes back to the first step for the climb.
            shopper.Press(ladder.Object, "tabStep1");
            shopper.Press(ladder.Object, "goBtnBuyOff");
            Assert.Null(game.Mouse.Find("btnConfirmPurchase"));
            shopper.Press(ladder.Object, "tabStep0");

            int purchases = 0;
            for (; !ladder.IsPayedAll(); purchases++)
            {
                // Read anew in each round and before the purchase, because paying can move the
                // player on to the next step. Ladders of other types get an empty list and skip
                // the choice.
                var weapons = ladder.stepUpType == eStepUpPackageType.WEAPON ? StepUpChains.WeaponsAt(ladder.GetUserHighestStep()) : [];
                if (weapons.Count > 0)
                {
                    // With no weapon chosen yet, the buy button must not open the purchase sheet.
                    shopper.Press(ladder.Object, "goBtnBuyOn");
                    Assert.Null(game.Mouse.Find("btnConfirmPurchase"));
                    shopper.Press(ladder.Object, "goTextDesc");
                    var choices = game.Mouse.FindAll("listCellSelectableItems").ToList();
                    Assert.Equal(weapons.Count, choices.Count);
                    // The last choice is tapped and the last entry of weapons is looked up after
                    // the purchase, so the list on screen must have the order of WeaponsAt. The
                    // last one also differs from the first wherever there are several, so a
                    // delivery that ignores the choice is noticed.
                    game.Mouse.Tap(choices[^1]);
                }
                var gains = BuyAsShown(shopper, ladder.Object, () => shopper.Press(ladder.Object, "goBtnBuyOn"));
                if (weapons.Count > 0) Assert.Equal(1, gains[weapons[^1].id]);
            }
            // A step may be bought more than once, so the climb takes the sum of the limits and
            // not the number of steps: limits of 1, 1 and 2 would make four purchases.
            Assert.Equal(ladder.listShopId.Sum(static id => SpecCall.GetSpecShop(id)!.puchase_count), purchases);
        }
    });

    [Fact]
    public void A_ladder_that_was_climbed_to_its_top_before_shows_that_it_is_complete() => Play((game, shopper) =>
    {
        // The steps are written straight into the player's data before the page opens, so no
        // purchase has touched the cells and they must find their state from the stored step
        // alone.
        foreach (var type in Enum.GetValues<eStepUpPackageType>()) Player.Purchase.GetStepUpData(type).PayedStep = 7;
        shopper.OpenPage("tabRecommend");
        Assert.All(game.Loop.Scene.Root.GetAllBelow<CellShopStepUpView>(), static ladder => Assert.Equal(eShopProductState.Complete, ladder.State));
    });

    [Fact]
    public void Limits_reset_with_the_day_the_week_and_the_month() => Play((game, shopper) =>
    {
        // The order is day, week, month, and the lists of three booleans below follow it.
        eProductID[] products = [qvex_pack_dungeon_ticket_1, qvex_pack_training, qvex_pack_bless_of_guardian_2];
        foreach (var product in products) shopper.Buy(product);
        shopper.OpenPage("tabDaily");
        Assert.Equal([false, false, false], OnSale());

        // It is Wednesday, the 6th of January.
        Pass(game, TimeSpan.FromDays(1));
        // Thursday the 7th: only the daily limit has started again.
        Assert.Equal([true, false, false], OnSale());
        Pass(game, TimeSpan.FromDays(3));
        // Sunday the 10th is still in the same week, so the weekly product stays sold out although
        // four days have passed.
        Assert.Equal([true, false, false], OnSale());
        Pass(game, TimeSpan.FromDays(1));
        // Monday the 11th begins a new week, but January goes on.
        Assert.Equal([true, true, false], OnSale());
        Pass(game, TimeSpan.FromDays(21));
        // 21 days after the 11th of January is the 1st of February, since 11 + 21 - 31 = 1.
        Assert.Equal([true, true, true], OnSale());
        // Being on sale is not enough: a second purchase must deliver the full contents again.
        foreach (var product in products) Assert.Equal(ContentsOf(product), GainsOf(() => shopper.Buy(product)));

        // Looks the cells up at each call, so it sees their state after the last jump of the
        // clock. Single throws unless exactly one cell shows the product.
        IEnumerable<bool> OnSale() => [.. products.Select(product => shopper.Cells.Single(cell => cell.Spec!.producId == product).State == eShopProductState.On)];
    });

    [Fact]
    public void A_purchase_with_coins_counts_for_the_day_of_its_request_even_if_the_reply_comes_after_midnight()
    {
        const string Method = "ShopPackageFreeCoinReward";
        using var proxy = new FaultyProxy(Machine.Address);
        Play(proxy.Address, (game, _) =>
        {
            const eProductID Product = qvex_pack_daily_summon_stone;
            // Enough for exactly two purchases, one on either side of midnight.
            new FastForward(Machine, game).Give((int)eCurrencyType.FREE_COIN, 2 * Product.ShopRow().free_coin_price);
            // Stops two seconds before midnight; the five seconds added after the lost reply then
            // carry the repeated request into the next day.
            Machine.Clock.Pass(TimeManager.Tomorrow - TimeManager.Now - TimeSpan.FromSeconds(2));

            // Loses the reply to the first call of the method, and only once: as soon as a lost
            // reply is counted, the repetition gets through.
            proxy.NextFault = () => proxy.Calls.GetValueOrDefault(Method) == 1 && !proxy.Counts.ContainsKey(Fault.LostReply) ? Fault.LostReply : Fault.None;
            var buying = Buy();
            game.Until(() => proxy.Counts.ContainsKey(Fault.LostReply), "the lost reply");
            Machine.Clock.Pass(TimeSpan.FromSeconds(5));
            game.Until(() => buying.IsDone, "the repeated request's reply");

            // Holds only if the purchase was booked on the day that has ended; booked on the new
            // day, it would have used up that day's limit.
            Assert.True(Player.Purchase.CanPurchase(Product));
            // Only the stones are compared, because the gains also contain the coins spent, as a
            // negative amount.
            Assert.Equal(ContentsOf(Product)[(int)eCurrencyType.CARD_STONE], GainsOf(() =>
            {
                buying = Buy();
                game.Until(() => buying.IsDone, "the next day's purchase");
            })[(int)eCurrencyType.CARD_STONE]);

            // The task is returned unfinished, and the callers step the game until it is done.
            static GameTask Buy() => IAPManager.PurchaseByFreeCoin(Product.ToEnumString(), "", "", null, null);
        });
    }

    [Fact]
    public void Free_coins_buy_a_product_without_the_store_and_use_up_its_limit() => Play((game, shopper) =>
    {
        const int Coin = (int)eCurrencyType.FREE_COIN;
        var cell = shopper.Find(qvex_pack_training);
        // One coin short: the press must neither deliver anything nor take the coins that are
        // there.
        new FastForward(Machine, game).Give(Coin, cell.Spec!.free_coin_price - 1);
        Assert.Empty(GainsOf(() => shopper.Press(cell.Object, "btnBuyWithCoins")));

        new FastForward(Machine, game).Give(Coin, 1);
        var gains = GainsOf(() =>
        {
            shopper.Press(cell.Object, "btnBuyWithCoins");
            game.Play(2);
        });
        // The bags differ by the contents and by minus the price. No store sheet is confirmed on
        // this way.
        Assert.Equal(new(ContentsOf(qvex_pack_training)) { [Coin] = -cell.Spec.free_coin_price }, gains);
        Assert.Equal(eShopProductState.Complete, cell.State);
    });

    [Fact]
    public void The_first_purchase_earns_a_bonus_once() => Play((game, shopper) =>
    {
        shopper.OpenPage("tabRecommend");
        Assert.Null(game.Mouse.Find("goRoot/goOn"));
        shopper.Buy(qvex_pack_ad_free);
        // The page is opened again after the purchase, so that the bonus is looked for on a page
        // that knows of it.
        shopper.OpenPage("tabRecommend");
        var bonus = game.Loop.Scene.Root.GetBelow<FirstPurchaseBonusView>()!;
        var gains = GainsOf(() =>
        {
            shopper.Press(bonus.Object, "goOn");
            game.Play(1);
        });
        Assert.Equal(new() { [Gem] = SpecCall.Option(eOption.FIRST_PURCHASE_BONUS_JEWEL), [Ticket] = SpecCall.Option(eOption.FIRST_PURCHASE_BONUS_COSTUME_TICKET) }, gains);
        Assert.False(bonus.Object.IsActive);
    });

    [Fact]
    public void Every_gift_pays_as_often_as_the_day_allows() => Play((game, shopper) =>
    {
        shopper.Buy(qvex_pack_ad_free);
        shopper.OpenPage("tabCurrency");
        // The day's total is the number of adverts allowed times the gems for one; a tap that paid
        // beyond the limit would make it too high.
        Assert.Equal(Only(Gem, SpecCall.Option(eOption.AD_COUNT_AD_SHOP_FREE_GEM) * SpecCall.Option(eOption.AD_REWARD_AD_SHOP_FREE_GEM)), TakeAll("btnWatch"));
        shopper.CloseAll();

        game.Mouse.Tap("btnMenu");
        game.Mouse.Tap("btnFreeAds");
        game.Play(1);
        Assert.Equal(Only(Gem, 2 * SpecCall.Option(eOption.AD_REWARD_FREE_ADS_GEM)), TakeAll("btnTakeGems"));
        var gifts = game.Loop.Scene.Root.GetAllBelow<CellFreeAds>();
        // Keyed by item, so this needs gifts with different rewards: ToDictionary throws when two
        // share an item.
        Assert.Equal(FreeGift.ForAdverts.ToDictionary(static gift => gift.Reward.Spec.id, static gift => (long)gift.DailyCount * gift.Amount), TakeAll("btnTakeGift"));

        // A value outside the enum must give zero for both counts instead of an exception.
        gifts[0].category = (CellFreeAds.eCategory)99;
        Assert.Equal((0, 0), (gifts[0].GetMaxCount(), gifts[0].GetRewardCount()));

        Dictionary<int, long> TakeAll(string button) => GainsOf(() =>
        {
            // Buttons are searched again in each round, and the copy made by ToList keeps the loop
            // apart from changes the taps make to the scene. If a tap takes one gift, a daily
            // count above four needs more rounds.
            for (int round = 0; round < 4; round++)
            {
                foreach (var control in game.Mouse.FindAll(button).ToList())
                {
                    game.Mouse.Tap(control);
                    game.Play(1.5);
                    if (PopupManager.IsOpened(ePopupType.REWARD)) game.Mouse.Back();
                }
            }
        });
    });

    /// <summary>The points of further purchases then bring no grades, and no gifts with them.</summary>
    static void ReachTopFoxGrade(Shopper shopper)
    {
        Shopper.ReachFoxGrade(SpecCall.GetMaxFoxGradeLevel());
        Player.ContentUnlock.AddUnlocked(nameof(eContentUnlockKey.SUMMON_MONSTERCARD));
        shopper.CloseAll();
    }

    /// <summary>Checks the currencies with their icons, the fox grade points and any pet against the cell.</summary>
    static Dictionary<int, long> BuyAsShown(Shopper shopper, SceneObject cell, Action press)
    {
        // Everything shown is read before the press, since a purchase can change the cell. Icon
        // and amount are joined into one text, and both sides are sorted, as the cell need not
        // follow the order of the item table.
        var shown = cell.GetAllBelow<Label>().Where(static label => label.Object.Name == "textCurrency")
            .Select(static label => $"{label.Object.Parent!.FindBelow("imgIcon")!.Get<Image>()!.Picture} {label.Text}").Order().ToList();
        var others = cell.GetAllBelow<CellItemView>().Select(static item => item.BindedData!.Id).ToList();
        // Keeps only the digits, so "+1,200" counts as 1200. No label gives 0, but a label without
        // a digit makes Parse throw.
        long points = Texts("txtFoxGradePoint", cell).Concat(Texts("textPoint", cell)).Sum(static text => long.Parse(string.Concat(text.Where(char.IsDigit))));
        long pointsBefore = Player.FoxGrade.AccExp;

        var gains = GainsOf(() =>
        {
            press();
            shopper.Confirm();
            shopper.ClosePopups();
        });
        var currencies = gains.Where(static gain => SpecCall.GetItemById(gain.Key)!.main_type == eItemMainType.CURRENCY).ToDictionary();
        Assert.Equal(shown, currencies
            .Select(static gain => $"{ResourceManager.GetItemIcon(gain.Key)} {ShopInfoView.GetConvertValue((eCurrencyType)gain.Key, gain.Value)}").Order());
        // Compares ids without amounts and without sorting. The gains come in the order of the
        // item table, so a cell with several such items would have to list them in that order too.
        Assert.Equal(others, gains.Keys.Except(currencies.Keys));
        Assert.Equal(points, Player.FoxGrade.AccExp - pointsBefore);
        return gains;
    }
}
