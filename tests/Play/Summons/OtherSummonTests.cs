using Thornvale.Engine.Screens;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Summon;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Shop;
using Thornvale.Game.Ui.Summon;
using static Thornvale.GameData.Enums.eContentUnlockKey;
using static Thornvale.GameData.Enums.eCurrencyType;

namespace Thornvale.Play.Tests.Summons;

/// <summary>The banners of pets and costumes.</summary>
public sealed class OtherSummonTests : SummonTest
{
    const int Finest = 6, Mileage = 80;

    static TabContentSummon Page => LobbyUI.BottomTab!.GetTab<TabContentSummon>()!;

    [Fact]
    public void Pets_have_their_own_free_draws_and_odds_without_the_finest_grade() => Play((game, hand) =>
    {
        OpenPage(game, SUMMON_PET);
        hand.Tap("Pets");
        Draw(game, Free);
        hand.Back();
        Assert.Equal(15, Copies(eItemMainType.PET));
        Assert.Equal(new { AdCountSummonPet = 1, AdCountSummonEquipment = 2 }, new { Player.Profile.AdCountSummonPet, Player.Profile.AdCountSummonEquipment });

        hand.Tap("Odds");
        var first = Texts("txtProb", Loop.Current.Scene.Root.GetBelow<CellSummonProbabilityTable>()!.Object);
        Assert.Equal("", first[^1]);
        Assert.Equal(100, first.SkipLast(1).Sum(static text => double.Parse(text.TrimEnd('%'))), tolerance: .02);
        Assert.Null(hand.Find("goSSS"));
    });

    [Theory, InlineData("Costumes"), InlineData("On show")]
    public void The_draw_that_fills_the_mileage_is_of_the_finest_and_empties_it(string tab) => Play((game, hand) =>
    {
        Record(eSummonType.COSTUME_NORMAL).AddSummonCount(5);
        if (tab == "Costumes") Record(eSummonType.COSTUME_NORMAL).SetMillage(Mileage - 2);
        else Player.Summon.SetSpecialCostumeSummonMileage(Mileage - 2);
        Hold(game, COSTUME_SUMMON_TICKET, 5);
        OpenPage(game, SUMMON_COSTUME);
        hand.Tap(tab);
        Assert.Equal(["78/80"], Texts("txtSummonCount"));

        var grades = new Outfitter(game).SummonCostumes(5).ConvertAll(static costume => costume.SpecItem.rarity);

        Assert.InRange(grades.IndexOf(Finest), 0, 1);
        Assert.Equal((5, 0, tab != "Costumes"), (grades.Count, Held(COSTUME_SUMMON_TICKET), SummonSystem.IsFirstCostumeSummon));
        Assert.Equal([$"{4 - grades.LastIndexOf(Finest)}/80"], Texts("txtSummonCount"));
    });

    [Fact]
    public void The_page_opens_on_the_show_and_leaves_it_when_that_ends() => Play((game, hand) =>
    {
        Record(eSummonType.COSTUME_NORMAL).AddSummonCount(5);
        OpenPage(game, SUMMON_COSTUME);
        Assert.True(Shows("Thunder & Lace") && Shows("SSS costume 3%") && Shows("Costumes on show 1.5%"));
        string daysLeft = PeriodLeftTimeTimer.Split(Player.Summon.GetPickUpEndDate() - TimeManager.Now).Days;
        Assert.NotEqual("", daysLeft);
        Assert.StartsWith(daysLeft, Page.Object.GetAllBelow<PeriodLeftTimeTimer>().Single().txtLeftTime!.Text);

        Machine.Clock.Pass(Player.Summon.GetPickUpEndDate() - TimeManager.Now + TimeSpan.FromSeconds(1));
        game.Play(4);
        Assert.True(Shows("Smoke & Silk"));

        Record(eSummonType.COSTUME_NORMAL).AccSummonCount = 0;
        game.Play(1.1);
        Assert.True(Says("Summon_Title_COSTUME_NORMAL"));
        Assert.Null(hand.Find("On show"));

        Page.ReserveSelectTab(TabContentSummon.eSummonViewType.EQUIPMENT);
        for (int opening = 0; opening < 2; opening++)
        {
            hand.Tap("Costumes");
            hand.Back();
            OpenPage(game);
            Assert.True(Says("Summon_Title_EQUIPMENT"));
        }
    });

    [Fact]
    public void The_model_walks_off_once_and_comes_back() => Play((game, hand) =>
    {
        Time.Scale = 1;
        OpenPage(game, SUMMON_COSTUME);
        hand.Tap("Costumes");
        var model = Page.Object.FindBelow("spineRoot")!.Rect!;

        hand.Tap("Next");
        game.Play(1);
        hand.Tap("Next");
        Assert.True(model.AnchoredPosition.X > 250);

        game.Play(3);
        Assert.Equal((0, "Idle"), (model.AnchoredPosition.X, model.Object.GetBelow<FigureView>()!.Motion));
    });

    [Fact]
    public void A_series_of_cards_stops_at_the_full_box() => Play((game, hand) =>
    {
        ItemSystem.AddItem(SpecCall.GetAllItemByType(eItemMainType.MONSTER_CARD)[0], 190, "", "");
        Hold(game, CARD_STONE, 1000);
        OpenPage(game, SUMMON_MONSTERCARD);
        hand.Tap("Cards");
        hand.Tap("Odds");
        Assert.Equal(["20%", "20%", "20%", "20%", "10%", "10%"], Texts("txtProb").TakeLast(6));
        hand.Back();

        // The cards are dealt on game time.
        Time.Scale = 1;
        Draw(game, "Summon x5");
        hand.Tap("goAutoBtn");
        game.Until(() => Says("PopupMonsterCard_Inventory_InventoryFull"), "the full box");
        hand.Tap("Summon x1");

        Assert.Equal((10, 800, true), (Record(eSummonType.MONSTER_CARD).AccSummonCount, Held(CARD_STONE), Rewards.IsOpen));
    });

    [Fact]
    public void Rings_cost_the_coins_of_the_raid() => Play((game, _) =>
    {
        Hold(game, RAID_COIN, 220);
        long before = Copies(eItemMainType.ARMOR);
        Build<RingSummonView>().Init();

        Draw(game, Ten);

        Assert.Equal((20, 10), (Held(RAID_COIN), Copies(eItemMainType.ARMOR) - before));
        Assert.All(Drawn, static cell => Assert.Equal((int)eArmorType.RING, cell.BindedData!.SpecItem.sub_type));
    });

    [Fact]
    public void The_dream_is_paid_on_the_device_and_gives_coins_for_its_tree() => Play((game, _) =>
    {
        Player.Summon.Summons.Add(new SummonData(nameof(eSummonType.DREAM_EQUIPMENT)));
        Set((int)DREAM_SUMMON_COIN, 12);
        Build<TabContentDreamSummon>().Open();

        Draw(game, Ten);

        Assert.Equal((2, 10, 11), (Held(DREAM_SUMMON_COIN), Held(DREAM_TREE_COIN), Drawn.Count));
    });

    [Fact]
    public void A_cell_of_a_banner_heeds_the_wait_but_not_the_day() => Play((game, hand) =>
    {
        Player.Profile.AdCountSummonEquipment = 0;
        Build<CellSummonView>().Init(null, Record());
        Draw(game, Free);
        hand.Back();
        Assert.True(Shows("Tinker's Forge") && Shows("15/100"));
        Assert.StartsWith("00:09:", Texts("listTextSummonAdLeftTime").Single());
    });

    /// <summary>Above the lobby and below the popups.</summary>
    static T Build<T>() where T : Component
    {
        var canvas = Canvas.Make(typeof(T).Name);
        (canvas.Order, canvas.IsOnTop) = (21, false);
        return Templates.Build<T>(canvas.Object);
    }
}
