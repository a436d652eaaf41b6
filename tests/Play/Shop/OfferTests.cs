/*
 * Brings about the conditions under which the shop offers a product, and checks that the offer
 * opens, waits or is dropped as it should. A condition opens a key in Player.ProductUnlock; the
 * offer then waits in ProductInfoProposalSystem until it can be shown. PlayWithOffers lifts
 * PRODUCT_LOCK before such a test, and AwaitOffer clears the screen and lets the game run until
 * the product's cell appears. The tests work on one player's state, so the order of steps within a
 * test matters.
 */
using Thornvale.Game.Systems.Clover;
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Shop;
using static Thornvale.GameData.Enums.eProductID;
using static Thornvale.GameData.Enums.eProductUnlockKey;

namespace Thornvale.Play.Tests.Shop;

public sealed class OfferTests : ShopTest
{
    /// <summary>Each kind of offer with what makes it due, in an order in which one player can meet them all.</summary>
    [Fact]
    public void Every_kind_of_offer_appears_once_its_condition_holds_and_can_be_bought_there() => PlayWithOffers((game, shopper) =>
    {
        var cheat = new FastForward(Machine, game);
        Meet(qvex_time_pan_pouch_money_1, () =>
        {
            // Only the count is set by hand. Meet looks at the key as soon as this action returns,
            // so the gem given next has to set off the check.
            Player.Summon.Find(eSummonType.EQUIPMENT)!.AccSummonCount = SpecCall.Option(eOption.PACKAGE_PAN_POUCH_MONEY_1_STANDARD);
            cheat.Give(Gem, 1);
        });
        Meet(qvex_time_pan_pouch_money_2, () =>
        {
            Player.Stage.BestStage = SpecCall.Option(eOption.PACKAGE_PAN_POUCH_MONEY_2_STANDARD);
            cheat.Give(Gem, 1);
            // The raised best stage was needed only for the check above, and is taken back so that
            // the later offers don't meet it.
            Player.Stage.BestStage = Player.Stage.CurStage;
        });
        Meet(qvex_pack_ad_free, () =>
        {
            shopper.OpenPage("tabCurrency");
            game.Mouse.Tap("btnWatch");
            // The action must not return before the reward has come, because Meet looks at the key
            // straight afterwards.
            game.Until(static () => PopupManager.IsOpened(ePopupType.REWARD), "the advert's gems");
        });
        Meet(qvex_pack_dungeon_master, static () =>
        {
            Player.Dungeon.ClearDungeon(eDungeonType.GOLD, 1);
            Player.Dungeon.ClearDungeon(eDungeonType.GOLD, 1);
        }, isChecked: false);
        Meet(qvex_time_sss_celebration_hammer_2, () => cheat.Give(CostumeDeal.Of(qvex_time_sss_celebration_hammer_2)!.CostumeItemId, 1), isChecked: false);
        Meet(qvex_time_fox_grade_jumping_1, static () => Shopper.ReachFoxGrade(3));
        Meet(qvex_pack_auto_buff, static () => CloverBuffSystem.InactiveCloverBuff(Player.Profile.CloverBuffs[0]), isChecked: false);
        Meet(qvex_pack_idle_efficiency, static () =>
        {
            foreach (var guardian in Player.Guardian.All) guardian.Level = 2;
            // Raising the levels by hand is followed by an explicit check of the key, as Meet
            // itself makes none after the action.
            ProductUnlockSystem.CheckKey(IDLE_EFFECIENCY, force: false);
        });
        Meet(qvex_pack_legend_nine_tail, () =>
        {
            // With the whole first tier unlocked, GetNextOrb gives the orb to raise. It receives
            // exactly the cost of one level, so LevelUp has what it needs.
            foreach (var orb in Player.FoxOrb.All.Where(static orb => orb.Spec.tier == 1)) orb.Unlocked = true;
            var next = Player.FoxOrb.GetNextOrb()!;
            next.Unlocked = true;
            cheat.Give((int)eCurrencyType.FOX_ORB_STONE, next.GetLevelUpCost());
            Assert.True(next.LevelUp());
        });
        Meet(qvex_pack_first_purchase, static () =>
        {
            FastForward.GoToMission(67);
            Spend(eCurrencyType.DUNGEON_TICKET_ATTRIBUTE_ICE);
            ProductUnlockSystem.CheckKey(FIRST_PURCHASE, force: false);
        });

        Pass(game, TimeSpan.FromDays(1));
        Meet(qvex_pack_key_set_1, static () =>
        {
            // Uses up the tickets of every currency whose name begins with DUNGEON_TICKET before
            // the dungeon is cleared.
            Spend([.. Enum.GetValues<eCurrencyType>().Where(static currency => currency.ToString().StartsWith("DUNGEON_TICKET"))]);
            Player.Dungeon.ClearDungeon(eDungeonType.GEM, 1);
        });
        Meet(qvex_pack_tailor_good_day_1, static () =>
        {
            FastForward.GoToMission(54);
            Player.Currency.UpdateCostumeTicketAmount(0);
            for (int draws = 0; draws < 2; draws++) ProductUnlockSystem.CheckKey(GOOD_DAY_1, force: false);
        });

        // The card stone sale has no popup; it only comes to stand in the shop.
        Assert.Null(qvex_pack_summon_stone_sale_1.ShopRow().Deal());
        // No deal stands before this stage is reached; the purchase below then shows that it has
        // come to the shop.
        FastForward.GoToStage(200);
        game.Play(2);
        shopper.CloseAll();
        shopper.Buy(qvex_pack_summon_stone_sale_1);

        // isChecked: the key has a condition of its own, which must not hold yet.
        void Meet(eProductID product, Action fulfil, bool isChecked = true)
        {
            // The key comes from the product's shop row. It must be closed before the action and
            // open right after it; then the offer is awaited, bought in its own cell and looked up
            // among the purchases. Closing all at the end clears the screen for the next product.
            var key = product.ShopRow().condition_type;
            if (isChecked) ProductUnlockSystem.CheckKey(key, force: false);
            Assert.False(Player.ProductUnlock.HasKey(key), $"{key} opened early.");

            fulfil();
            Assert.True(Player.ProductUnlock.HasKey(key), $"{key} did not open.");
            AwaitOffer(game, shopper, product);
            shopper.Press(shopper.Cells.Single(cell => cell.Spec!.producId == product).Object, "btnBuyProduct");
            shopper.Confirm();
            Assert.True(Player.Purchase.HasValidRecord(product));
            shopper.CloseAll();
        }
    });

    [Fact]
    public void An_offer_waits_for_the_fight_and_a_pouch_that_ran_out_comes_only_once_more() => PlayWithOffers((game, shopper) =>
    {
        const eProductID Pouch = qvex_time_pan_pouch_money_1;
        Player.Summon.Find(eSummonType.EQUIPMENT)!.AccSummonCount = SpecCall.Option(eOption.PACKAGE_PAN_POUCH_MONEY_1_STANDARD);
        // Two rounds of the same deal: each is held back, shown, reopened from its button and left
        // to run out. The check after the loop is the third and must bring no deal.
        for (int showing = 0; showing < 2; showing++)
        {
            // The open shop page holds the offer back: it must not appear while the game plays on,
            // and comes only once AwaitOffer has closed the page.
            shopper.OpenPage("tabRecommend");
            ProductUnlockSystem.CheckKey(POUCH_MONEY_1, force: false);
            TimeManager.SetBaseTimeScale(1);
            game.Play(7);
            Assert.False(PopupManager.IsOpened(ePopupType.PRODUCT_PROPOSAL_POUCH_MONEY_1));
            AwaitOffer(game, shopper, Pouch);
            shopper.CloseAll();
            game.Mouse.Tap("btnDeal");
            game.Mouse.Await("btnBuyProduct");

            // Passing the deal's full time ends it, and its button goes with it.
            Pass(game, TimeSpan.FromSeconds(Pouch.ShopRow().time_deal_sec));
            Assert.Null(game.Mouse.Find("btnDeal"));
        }
        ProductUnlockSystem.CheckKey(POUCH_MONEY_1, force: false);
        Assert.Null(Pouch.ShopRow().Deal());
    });

    [Fact]
    public void The_clover_pack_is_not_offered_before_clover_is_open() => PlayWithOffers(static (_, _) =>
    {
        // Ending the buff is what opens AUTO_BUFF in the tests around this one; here the content
        // is locked first, so the same call must leave the key closed.
        Player.ContentUnlock.UnlockedIds.Remove(nameof(eContentUnlockKey.CLOVER_BUFF));
        CloverBuffSystem.InactiveCloverBuff(Player.Profile.CloverBuffs[0]);
        Assert.False(Player.ProductUnlock.HasKey(AUTO_BUFF));
    });

    [Fact]
    public void An_offer_of_what_was_bought_meanwhile_does_not_open() => PlayWithOffers((game, shopper) =>
    {
        // The open page keeps the offer waiting, so the product can be bought from the shop before
        // its popup shows. The purchase must then take it out of the queue.
        shopper.OpenPage("tabPackage");
        CloverBuffSystem.InactiveCloverBuff(Player.Profile.CloverBuffs[0]);
        Assert.True(ProductInfoProposalSystem.Instance!.HasKey(qvex_pack_auto_buff));
        shopper.Buy(qvex_pack_auto_buff);
        Assert.False(ProductInfoProposalSystem.Instance.HasKey(qvex_pack_auto_buff));
    });

    [Fact]
    public void An_offer_whose_deal_ran_out_meanwhile_does_not_open() => PlayWithOffers((game, shopper) =>
    {
        const eProductID Deal = qvex_time_sss_celebration_hammer_2;
        shopper.OpenPage("tabPackage");
        ProductUnlockSystem.CheckKey(SSS_CELEBRATE_HAMMER_2, force: false);
        Assert.True(ProductInfoProposalSystem.Instance!.HasKey(Deal));
        // The deal's whole time passes while its offer still waits, and the offer must leave the
        // queue unshown.
        Pass(game, TimeSpan.FromSeconds(Deal.ShopRow().time_deal_sec));
        Assert.False(ProductInfoProposalSystem.Instance.HasKey(Deal));
    });

    [Fact]
    public void A_bought_fox_grade_jump_is_followed_by_the_offer_of_the_next() => PlayWithOffers((game, shopper) =>
    {
        Shopper.ReachFoxGrade(3);
        AwaitOffer(game, shopper, qvex_time_fox_grade_jumping_1);
        shopper.Press(shopper.Cells[0].Object, "btnBuyProduct");
        shopper.Confirm();
        // Buying the first jump queues the second without any further step in grade.
        Assert.True(ProductInfoProposalSystem.Instance!.HasKey(qvex_time_fox_grade_jumping_2));
    });

    [Fact]
    public void Three_costume_deals_share_one_button_until_one_of_them_is_bought() => Play((game, shopper) =>
    {
        foreach (var deal in CostumeDeal.All.Take(3)) Shopper.Unlock(deal.Product);
        Shopper.Unlock(qvex_time_pan_pouch_money_1);
        game.Play(2);
        Assert.Null(game.Mouse.Find("btnDeal"));
        game.Mouse.Tap("btnCostumeDeals");
        // The second tab belongs to CostumeDeal.All[1], which the purchase record below confirms.
        game.Mouse.Tap(game.Mouse.FindAll(game.Mouse.Await("goTabChild")).ElementAt(1));
        game.Mouse.Tap("btnBuyProduct");
        shopper.Confirm();
        shopper.CloseAll();
        game.Play(2);

        Assert.True(Player.Purchase.HasValidRecord(CostumeDeal.All[1].Product));
        // Three costume deals and the pouch make four. One is bought, so three remain, each with a
        // button of its own, and the shared button is gone.
        Assert.Equal((3, null), (game.Mouse.FindAll("btnDeal").Count(), game.Mouse.Find("btnCostumeDeals")));
    });

    void PlayWithOffers(Action<GameRun, Shopper> play) => Play((game, shopper) =>
    {
        ProductUnlockSystem.PRODUCT_LOCK = false;
        play(game, shopper);
    });

    /// <summary>Closes everything else that opens meanwhile.</summary>
    static void AwaitOffer(GameRun game, Shopper shopper, eProductID product)
    {
        // The time scale is 0 while the screen is cleared, 1 while the offer is awaited, and 0
        // again once it stands. If another popup comes first, no cell matches, Back closes it and
        // the next look tries again.
        TimeManager.SetBaseTimeScale(0);
        shopper.CloseAll();
        TimeManager.SetBaseTimeScale(1);
        game.Until(() =>
        {
            if (shopper.Cells.Exists(cell => cell.Spec!.producId == product)) return true;
            if (PopupManager.StackCount > 0) game.Mouse.Back();
            return false;
        }, $"the offer of {product}", seconds: 20);
        TimeManager.SetBaseTimeScale(0);
        game.Play(.6);
    }

    /// <summary>
    /// Uses up the whole amount of each ticket, then lowers its advert count by the largest int, so
    /// that no count is too high for it.
    /// </summary>
    static void Spend(params eCurrencyType[] tickets)
    {
        foreach (var ticket in tickets)
        {
            ItemSystem.UseItem((int)ticket, ItemSystem.GetAmount((int)ticket), "test", "test");
            DungeonSystem.DecreaseAdCount(ticket, int.MaxValue);
        }
    }
}
