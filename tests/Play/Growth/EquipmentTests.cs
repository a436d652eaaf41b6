/*
 * Plays the equipment pages by hand: filling slots, levelling, merging, smelting, sorting, the
 * quick button and the guide. Tests set up copies and levels with Set and LevelToTop, open a page
 * with OpenHero or OpenSlot, press what a player would press, and then compare the labels with the
 * player's records. Views and records are looked up anew at each use, because pages and records
 * may be replaced during a test. Place numbers are indexes into GearPlace.All.
 */
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Ui.Equipment;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Play.Tests.Growth;

public sealed class EquipmentTests : GrowthTest
{
    const int Rapier = 10101, NextRapier = 10102, FinestRapier = 10514, Spear = 11601, Helmet = 21101;

    static InventoryView List => Loop.Current.Scene.Root.GetBelow<InventoryView>()!;
    /// <summary>
    /// Inactive cells are left out, so this is what the current tab and filter let through, in the
    /// order of the cells.
    /// </summary>
    static int[] Listed => [.. List.Cells.Where(static cell => cell.Object.IsActive).Select(static cell => cell.BindedData!.Id)];

    [Theory, InlineData(1, Spear), InlineData(3, Helmet)]
    public void An_empty_slot_leads_to_what_fills_it_and_one_press_leads_back(int place, int item) => Play((game, hand) =>
    {
        Set(item, 1);
        OpenSlot(game, place);
        Assert.True(Says("Gear_Choose"));

        hand.Tap(CellOf(item));
        hand.Tap("goButtonEquip");

        Assert.Equal(item, GearPlace.All[place].Worn?.Id);
        Assert.Null(hand.Find("goButtonEquip"));
        // A single step back must reach the hero page with its slots, not a page in between.
        hand.Back();
        Assert.True(hand.Reaches(Slot(place).Object));
        Assert.Equal(item, Slot(place).CellView.BindedData?.Id);
    });

    [Fact]
    public void A_level_costs_copies_and_says_so_when_they_lack() => Play((game, hand) =>
    {
        Set(Rapier, 3);
        OpenSlot(game, 0);
        double before = Power;

        // The first two presses take two copies together and reach level 3. The copy that is left
        // does not pay for the third, which brings the message.
        for (int i = 0; i < 3; i++) hand.Tap("Level up");
        game.Play(.5);

        Assert.Equal((3, 1), (Weapon(Rapier).Level, Weapon(Rapier).Amount));
        Assert.True(Power > before);
        Assert.True(Shows("+11%"));
        Assert.True(Says("PopupInventory_Lack_Upgrade_Material"));
    });

    [Fact]
    public void The_top_level_merges_into_the_next_item_which_appears_among_the_owned() => Play((game, hand) =>
    {
        // Merging takes five copies: 7 leave 2 after the first press, and the second is refused.
        LevelToTop(Rapier, copies: 7);
        OpenSlot(game, 0);
        hand.Tap("Owned");
        Assert.Equal([Rapier], Listed);
        Assert.Null(hand.Find("Level up"));

        hand.Tap("Merge");
        hand.Tap("Merge");

        Assert.Equal((2, 1), (Weapon(Rapier).Amount, Weapon(NextRapier).Amount));
        Assert.Equal([Rapier, NextRapier], Listed);
        Assert.True(Says("PopupInventory_Lack_Merge_Material"));
    });

    [Fact]
    public void The_finest_item_at_its_top_loses_no_copies() => Play((game, hand) =>
    {
        LevelToTop(FinestRapier, copies: 50);
        Player.Weapon.EquipItem(FinestRapier, 0);
        OpenSlot(game, 0);
        Assert.True(hand.Reaches(CellOf(FinestRapier)));

        hand.Tap("Merge");
        // As a second finger could, in the frame in which the button disappears.
        List.InfoView.Object.FindBelow("goButtonUpgradeOn")!.Get<UCButton>()!.Clicked.Raise();

        // LevelToTop takes no copies, so the 50 set above must all still be there.
        Assert.Equal((10, 50), (Weapon(FinestRapier).Level, Weapon(FinestRapier).Amount));
        Assert.True(Says("Gear_Hint_Finest"));
    });

    [Fact]
    public void Held_smelting_runs_until_the_stones_end_and_holds_the_power_back() => Play((game, hand) =>
    {
        // Three smeltings cost 200, 300 and 400. The 499 left over do not pay for a fourth, so the
        // hold ends with the message.
        Set(SmeltStone, 200 + 300 + 400 + 499);
        Player.Train.GetTrain(0, eStat.atk_power)!.Level = 500; // otherwise the gain would be too small to be announced
        // Level was set directly, so the event is raised by hand for those who listen to it.
        Player.Train.GetTrain(0, eStat.atk_power)!.OnUpdateLevel.Raise();
        OpenSlot(game, 0);
        var powerShown = new List<bool>();
        // Notes at each change of the weapon whether the power message is open. Three smeltings
        // must give three times false, as the message waits for the release.
        Weapon(Rapier).AddListener(() => powerShown.Add(PopupManager.IsOpened(ePopupType.HERO_TOTAL_POWER)));

        hand.Hold("Smelt", 1);
        Assert.True(Says("PopupInventory_Lack_Smelt_Material") && PopupManager.IsOpened(ePopupType.HERO_TOTAL_POWER));
        game.Play(1.5);

        Assert.Equal((3, 499), (Weapon(Rapier).SmeltLevel, ItemSystem.GetAmount(SmeltStone)));
        Assert.Equal([false, false, false], powerShown);
        // Three steps of 0.2 on top of the 10% that the item starts with.
        Assert.True(Shows("+10.6%"));
    });

    [Fact]
    public void A_smelted_stat_keeps_its_value_while_the_gain_is_read() => Play((game, hand) =>
    {
        Set(SmeltStone, 200);
        OpenSlot(game, 0);

        hand.Tap("Smelt");
        // The old value and the gain stand side by side at first; a second later the gain has been
        // added and its label is gone.
        Assert.True(Shows("+10%") && Shows("+0.2%"));

        game.Play(1);
        Assert.True(Shows("+10.2%") && !Shows("+0.2%"));
    });

    [Fact]
    public void Order_and_filter_keep_the_chosen_item_and_outlast_the_tab() => Play((game, hand) =>
    {
        foreach (int id in new[] { NextRapier, FinestRapier, Helmet, Helmet + 1 }) Set(id, 1);
        OpenSlot(game, 0);
        // Without the filter the tab lists its unowned items too.
        Assert.Equal(48, Listed.Length);
        // An item that is not owned, so there is nothing to press for it. The filter then hides
        // its cell, yet the info view must stay on it.
        hand.Tap(CellOf(Rapier + 2));
        Assert.Null(hand.Find("goButtons"));

        hand.Tap("Owned");
        Assert.Equal([Rapier, NextRapier, FinestRapier], Listed);
        hand.Tap("Grade");
        Assert.Equal([FinestRapier, NextRapier, Rapier], Listed);
        Assert.Equal(Rapier + 2, List.InfoView.BindedData?.Id);

        hand.Tap("III");
        Assert.True(Shows("Weapon III") && Says("Gear_NothingOwned"));
        hand.Tap(List.Object.Parent!.FindBelow("tabGroup")!.Children[3]);
        // Filter and order were chosen on another tab and still hold here: owned helmets, the
        // finer one first.
        Assert.Equal([Helmet + 1, Helmet], Listed);
    });

    [Fact]
    public void The_quick_button_grows_a_full_bag_in_one_save_and_then_puts_on_the_best() => Play((game, hand) =>
    {
        // A rapier at its top level gives the growth something to merge beside all that it can
        // level.
        LevelToTop(Rapier, copies: 5);
        foreach (var item in new[] { eItemMainType.WEAPON, eItemMainType.ARMOR }.SelectMany(SpecCall.GetAllItemByType)) Set(item.id, 40);
        OpenHero(game);
        // Counting starts after the bag has been filled, so those changes are not counted.
        var saves = CountSaves(game);

        hand.Tap("Grow all");
        Assert.True(Says("GrowthResult_Levelled"));
        // Going back must not skip the page of levels before the merges have been shown.
        hand.Back();
        Assert.True(Says("GrowthResult_Levelled"));
        game.Play(15);
        Assert.NotNull(hand.Find("goUpgradeRoot/CellItemView"));
        Assert.True(Says("GrowthResult_Merged"));
        hand.Tap("Lovely!");
        AwaitSaves(game);

        Assert.All(Player.Weapon.DicItems.Values, static weapon => Assert.False(weapon.CanLevelUp() || weapon.CanMerge()));
        // Many items changed in both categories, yet each category may be saved just once.
        Assert.Equal((1, 1), (saves.Of(eUserData.Weapon), saves.Of(eUserData.Armor)));
        hand.Tap("goButtonAutoEquip");
        Assert.All(GearPlace.All, static place => Assert.Equal(604, place.Worn?.SpecItem.TotalRarity));
        Assert.NotNull(hand.Find("goButtonAutoEquipOff"));
    });

    [Fact]
    public void A_growth_that_only_merged_shows_its_merges_at_once() => Play((game, hand) =>
    {
        // With the next rapier at its top, the two copies that merging brings cannot buy it a
        // level, so the result has merges alone: 10 copies at 5 each make 2.
        LevelToTop(NextRapier, copies: 1);
        Set(NextRapier, 0);
        LevelToTop(Rapier, copies: 10);
        OpenHero(game);

        hand.Tap("Grow all");
        hand.Await("goUpgradeRoot/CellItemView");

        Assert.True(Shows("Finer pieces made: 2"));
        hand.Tap("Lovely!");
        Assert.False(PopupManager.IsOpened(ePopupType.ATUO_LEVELUP_RESULT));
    });

    [Fact]
    public void The_quick_button_works_on_the_records_of_the_time() => Play((game, hand) =>
    {
        Set(Rapier, 9);
        OpenHero(game);
        hand.Back();
        var stale = Weapon(Rapier);
        // Swaps the record behind a page that has already been opened; CheckData and InitData then
        // take the new one in. The button must raise the new record and leave the old one at level
        // 1.
        Player.Weapon.Items[Player.Weapon.Items.IndexOf(stale)] = new ItemDataWeapon(Rapier, 1);
        Player.Weapon.CheckData();
        Player.Weapon.InitData();
        OpenHero(game);

        hand.Tap("Level up all");
        hand.Tap("Lovely!");

        Assert.Equal((2, 1), (Weapon(Rapier).Level, stale.Level));
        Assert.False(PopupManager.IsOpened(ePopupType.ATUO_LEVELUP_RESULT));
    });

    [Fact]
    public void The_guide_points_from_the_slot_over_the_spear_to_the_button() => Play((game, hand) =>
    {
        const int fineSpear = 12001;
        OpenSlot(game, 1); // the bag then opens on that tab without building its list anew
        hand.Back();
        hand.Back();
        Set(fineSpear, 1);
        Player.GuideMission.Id = SpecCall.GetGuideMissionAll(eGameTheme.NORMAL)
            .First(static row => row.type == eMissionType.EQUIP_WEAPON_SPEAR).level;
        // The id was set directly, so the mission's data is loaded first, then its condition is
        // checked, and then the guide can point the way.
        Player.GuideMission.UpdateSpecData();
        MissionConditionSystem.UpdateMission();
        GuideMissionSystem.MoveGuide();
        game.Play(.5);

        // Follows the pointer four times. Single fails if no pointer is active, or more than one.
        for (int step = 0; step < 4; step++)
            hand.Tap(Loop.Current.Scene.Root.GetAllBelow<GuidePointer>().Single(static pointer => pointer.IsActivated).bindedRoot!);

        Assert.Equal(fineSpear, GearPlace.All[1].Worn?.Id);
        Assert.True(Player.GuideMission.Done);
    });

    static ItemDataWeapon Weapon(int id) => Player.Weapon.DicItems[id];

    static SceneObject CellOf(int item) => List.Cells.Single(cell => cell.BindedData!.Id == item).Object;

    static EquipmentSlotView Slot(int place) =>
        Loop.Current.Scene.Root.GetAllBelow<EquipmentSlotView>().Single(slot => slot.Place == GearPlace.All[place]);

    static void LevelToTop(int id, int copies)
    {
        // Raises the item until AddLevel refuses. The copies stay as set, because AddLevel takes
        // none.
        Set(id, copies);
        while (Weapon(id).AddLevel()) { }
    }

    static void OpenHero(GameRun game)
    {
        game.Mouse.Tap("Hero");
        game.Play(.5);
    }

    static void OpenSlot(GameRun game, int place)
    {
        OpenHero(game);
        game.Mouse.Tap(Slot(place).Object);
    }
}
