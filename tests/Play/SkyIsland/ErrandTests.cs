/*
 * Plays the sky island's dispatches and relics through their popups and checks fame, levels,
 * badges and effects. A dispatch goes on while the game is closed, so the first test sends a
 * costume in one visit, moves the machine's clock and claims in the next. Fame ties the two halves
 * together: trips earn it, and region levels and relics are paid with it. Tests that only need a
 * certain amount set it directly, before they open the popup.
 */
using Thornvale.Engine.Screens;
using Thornvale.Game.Systems.Dispatch;
using Thornvale.Game.Ui.Dispatch;
using Thornvale.Game.Ui.Relics;
using Thornvale.Game.Ui.SkyIsland;

namespace Thornvale.Play.Tests.SkyIsland;

public sealed class ErrandTests : IslandTest
{
    const int Fame = (int)eCurrencyType.COSTUME_SEND_PRESTIGE_1, LightningCostume = 54102, OtherCostume = 54101, Clover = 30011, Flute = 30012;

    /// <summary>
    /// Looked up at each use, so that after a restart it gives the newly loaded data and not an
    /// object of the earlier run.
    /// </summary>
    static DispatchData Meadow => Player.Dispatch.Dispatches[0];

    [Fact]
    public void A_costume_is_sent_and_hours_later_its_fame_is_claimed_and_raises_the_temple()
    {
        Visit((game, islander) =>
        {
            Give(game, LightningCostume, 1);
            Give(game, OtherCostume, 1);
            islander.Enter("btnDispatch");
            // The temple is still at level 1 and the dunes want level 2, which is the number in
            // the toast. The claim in the second visit raises the temple and opens them.
            game.Mouse.Tap("pinDunes");
            Assert.True(Shows("PopupDispatch_Lock_Toast".Localize(2)));
            AwaitSaves(game);

            Assert.True(IsLit("SKY_ISLAND/DISPATCH/GRASS"));
            islander.Send("pinMeadow", LightningCostume);
            Assert.Equal((eDispatchState.ING, false), (Meadow.State, IsLit("SKY_ISLAND/DISPATCH/GRASS")));
            Assert.True(Shows("+17"));
            // A trip takes six hours. Waiting for ten seconds less shows that the countdown really
            // runs.
            game.Until(static () => Shows("PopupDispatch_Info_BackIn".Localize("05:59:50")), "the time left");
            AwaitSaves(game);
        });

        // 13 hours hold two full trips of six hours, and one hour of the third has passed.
        Machine.Clock.Pass(TimeSpan.FromHours(13));
        Visit((game, islander) =>
        {
            islander.Enter("btnDispatch");
            game.Mouse.Tap("btnClaimAll");
            islander.CloseReward();
            // Two trips of 17, and 3 % for the costume's first break level.
            Assert.Equal((35, 2, 10, LightningCostume), (Held(Fame), Player.Dispatch.Level, Player.Dispatch.StoredGiftPoint, Meadow.BindingCostumeId));
            game.Mouse.Tap("pinDunes");
            Assert.True(Says("Dispatch_Region_Name_Key_DESERT") && PopupManager.GetOpened<PopupDispatch>()!.InfoView.isShowed);

            // Reopened while it still closes.
            var map = PopupManager.GetOpened<PopupDispatch>()!;
            map.InfoView.HideView();
            map.UpdateInfo(Meadow, null);
            // Another 24 hours complete four more trips, and 4 × 17 = 68 is what the second claim
            // is expected to add.
            Machine.Clock.Pass(TimeSpan.FromHours(24));
            game.Play(1);
            game.Mouse.Tap("goCompleteOn");
            islander.CloseReward();
            Assert.Equal(35 + 68, Held(Fame));

            game.Mouse.Tap("goLevelUpOn");
            // The level costs 40 of the 103 fame held, and the next trip then promises 19 instead
            // of 17.
            Assert.Equal((2, 35 + 68 - 40), (Meadow.Level, Held(Fame)));
            Assert.True(Shows("+19"));
            game.Mouse.Tap("btnChoose");
            game.Mouse.Tap("BtnUnequip");
            Assert.Equal(eDispatchState.READY, Meadow.State);
        });
    }

    [Fact]
    public void Sending_the_only_fitting_costume_clears_the_badges_of_all_regions_that_want_it() => Visit((game, islander) =>
    {
        // Enough experience to open the cave, whose badge the test needs. It is given before the
        // popup is entered.
        Player.Dispatch.AddExp(2500);
        Give(game, LightningCostume, 1);
        islander.Enter("btnDispatch");
        // The badge object is kept and read again after the sending without reopening the map, so
        // the pin has to be refreshed in place.
        var cave = game.Mouse.Find("pinCave")!.FindBelow("goRedDot")!;
        Assert.True(cave.IsActiveSelf);
        islander.Send("pinMeadow", LightningCostume);
        Assert.False(cave.IsActiveSelf);
    });

    [Fact]
    public void The_map_zooms_and_pans_and_gift_stamps_buy_whole_boxes() => Visit((game, islander) =>
    {
        // 230 stamps pay for two boxes of 100. One press buys both, leaves 30/100 and takes the
        // button away.
        Player.Dispatch.AddGiftPoint(230);
        islander.Enter("btnDispatch");
        var map = PopupManager.GetOpened<PopupDispatch>()!;
        var pin = map.Object.GetBelow<DispatchPinView>()!;
        Assert.Equal((.8f, false), (map.ZoomScale, pin.isZoomed));

        game.Mouse.Wheel(map.ZoomPanel.Object, 6);
        Assert.True(pin.isZoomed && map.Object.FindBelow("sliderZoom")!.Get<Slider>()!.Value == map.ZoomScale);
        var before = map.ZoomPanel.PanelPos;
        game.Mouse.Drag(new(300, 600), new(400, 800));
        // The pointer moves by 100 and 200; the panel must follow in the same direction, with 20
        // allowed to be missing on either axis.
        Assert.True(map.ZoomPanel.PanelPos.X > before.X + 80 && map.ZoomPanel.PanelPos.Y > before.Y + 180);
        game.Mouse.Tap("btnZoomOut");
        Assert.False(pin.isZoomed);

        game.Mouse.Tap("tabGifts");
        game.Mouse.Tap("btnOdds");
        Assert.True(Shows("1.00%"));
        game.Mouse.Back();
        game.Mouse.Tap("goButtonReward");
        islander.CloseReward();
        Assert.True(Shows("30/100") && game.Mouse.Find("goButtonReward") is null);
    });

    [Fact]
    public void A_relic_is_unlocked_raised_until_the_fame_runs_out_and_equipped_in_place_of_another() => Visit((game, islander) =>
    {
        // The price of the unlock, the prices of two levels, and 35 that are too few for a third:
        // 185 in all.
        Set(Fame, 30 + 50 + 70 + 35);
        // The power is a number noted now, while skillPower is a function that reads the change of
        // the effect whenever it is called.
        var (power, skillPower) = (Power, WatchPercent(eHeroEffect.SKILL_POWER_RATE_UP));
        islander.Enter("btnRelic");
        Assert.True(IsLit("SKY_ISLAND/RELIC/REGION_1") && !IsLit("SKY_ISLAND/RELIC/REGION_2"));

        game.Mouse.Tap("goUnlockArea");
        // The second half of a double click.
        game.Mouse.Tap(game.Mouse.Places["goUnlockArea"]);
        // 185 - 30 = 155: the second tap, on the place where the button was, must neither raise
        // the relic nor cost anything.
        Assert.Equal((1, 155), (Player.Relic.GetRelicData(Clover)!.Level, Held(Fame)));
        // Holding the button repeats the level-up until the fame no longer suffices: 155 - 50 - 70
        // = 35, at level 3.
        game.Mouse.Hold("goLevelUpArea", 2);
        game.Mouse.Tap("goEquipBtn");
        Assert.Equal((3, 35, .6), (Player.Relic.GetRelicData(Clover)!.Level, Held(Fame), skillPower()));
        Assert.True(Power > power && Shows("HeroEffect_SKILL_POWER_RATE_UP".Localize("0.6")));

        game.Mouse.Tap(Cells(game).Single(static cell => cell.Cell.BindedData!.Id == Flute).Cell.Object);
        // The 35 left over are enough to unlock the flute.
        game.Mouse.Tap("goUnlockArea");
        game.Mouse.Tap("goEquipBtn");
        // Single throws if the clover were still equipped beside the flute, and the skill power
        // falls back to 0 with it.
        Assert.Equal((Flute, 0), (Player.Relic.EnumEquippedRelic.Single().Id, skillPower()));

        game.Mouse.Back();
        Assert.True(PopupManager.IsOpened(ePopupType.SKY_ISLAND) && !PopupManager.IsOpened(ePopupType.RELIC));
    });

    [Fact]
    public void In_a_dream_the_hub_offers_nothing_that_spends_real_currency() => Visit((game, islander) =>
    {
        // Plenty of fame, so that the missing unlock button at the end cannot be put down to a
        // lack of it.
        Set(Fame, 500);
        game.Mouse.Tap("btnSkyIsland");
        string[] buildings = ["btnMeditation", "btnMiniGame", "btnGuardian", "btnDispatch", "btnRelic", "btnGuild"];
        // Outside a dream the six buttons must be there; otherwise their absence below would prove
        // nothing.
        Assert.All(buildings, building => Assert.NotNull(game.Mouse.Find(building)));
        game.Mouse.Back();

        PDManager.Theme = eGameTheme.DREAM;
        PopupManager.Show<PopupSkyIsland>();
        game.Play(.5);
        Assert.Equal(["btnRelic", "btnGuild"], buildings.Where(building => game.Mouse.Find(building) is not null));
        islander.Enter("btnRelic");
        // Relics that the table does not mark for use in a dream get no cell.
        Assert.Equal(SpecCall.GetRelicAll().Count(static relic => relic.is_use_in_dream == 1), Cells(game).Count);
        Assert.Null(game.Mouse.Find("goUnlockArea"));
    });

    static List<CellRelicView> Cells(GameRun game) => game.Loop.Scene.Root.GetAllBelow<CellRelicView>();
}
