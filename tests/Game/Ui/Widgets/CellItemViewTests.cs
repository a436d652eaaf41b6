/*
 * Tests the item cell as it is bound to owned gear, rewards and currencies, with one cell built
 * per test and mostly reused within it. InitCell binds and draws at once, while later changes to
 * the bound item are gathered and drawn a little later, which is why a short Play stands between
 * Give and the assertions. Several tests bind the cell twice on purpose, because whatever an
 * earlier item left behind would show in the next.
 */
using Thornvale.Game.Ui.Widgets;
using static Thornvale.Game.Ui.Widgets.eItemCellViewType;

namespace Thornvale.Game.Tests.Ui.Widgets;

public sealed class CellItemViewTests : WidgetTest
{
    const int Twig = 10102, BetterTwig = 10103, PassPoint = 1011;

    readonly CellItemView cell;

    public CellItemViewTests() => cell = Templates.Build<CellItemView>(Sheet);

    static IEnumerable<SpecItem> Items => SpecDataManager.Instance!.SpecItem.All;

    ItemDataWeapon Weapon => Player.Weapon.GetWeaponData(Twig)!;

    [Fact]
    public void Used_cell_looks_like_a_new_one_in_every_view_of_every_kind()
    {
        Give(Twig, 9);
        // One row stands for each main type, the first in table order.
        var kinds = Items.DistinctBy(item => item.main_type).Where(item => item.main_type != eItemMainType.SOUVENIR).ToList();
        foreach (var view in Enum.GetValues<eItemCellViewType>())
            foreach (var row in kinds)
            {
                var fresh = Templates.Build<CellItemView>(Sheet);
                // The used cell is first put in a state that differs from a new one: bound to
                // gear, selected and grey. InitCell has to undo all of it.
                cell.InitCell(EQ_INVENTORY, Weapon);
                cell.SetSelected(true);
                cell.SetGrayScale(true);
                foreach (var one in new[] { cell, fresh }) one.InitCell(view, new RewardData(row, 2));
                // View and row stand in both strings so that a failure names its case.
                Assert.Equal($"{view} {row}: {Seen(fresh)}", $"{view} {row}: {Seen(cell)}");
                // The fresh cell goes at once, or one would be left on the sheet for each pair of
                // view and kind.
                fresh.Object.DestroyNow();
            }
    }

    [Fact]
    public void Gauge_counts_towards_a_level_and_at_the_top_towards_a_merge()
    {
        cell.InitCell(EQ_INVENTORY, Weapon);
        Assert.True(Shows(cell, "goNotiLock") && !Shows(cell, "sliderGuage") && !Shows(cell, "goLevelBox"));

        Give(Twig, 1);
        while (Weapon.LevelUpEnchantSpec!.material_item_count <= Weapon.Amount + 1) Weapon.AddLevel();
        // The loop has stopped at a level that needs at least two more than are held, so the next
        // Give adds one or more and leaves exactly one missing. With 0 held and 3 needed it gives
        // 2, and the gauge reads 2/3.
        long needed = Weapon.LevelUpEnchantSpec.material_item_count;
        Give(Twig, needed - 1 - Weapon.Amount);
        Play(.2f);
        Assert.Equal(($"{needed - 1}/{needed}", (needed - 1f) / needed), (cell.TxtAmount.Text, cell.SliderGuage.Value));
        Assert.True(Shows(cell, "goSliderFillNormal") && !Shows(cell, "goNotiUp"));

        // The missing piece fills the gauge and brings up the level-up mark.
        Give(Twig, 1);
        Play(.2f);
        Assert.True(Shows(cell, "goSliderFillFull") && Shows(cell, "goNotiUp"));

        while (Weapon.AddLevel()) Give(Twig, 1);
        // AddLevel has returned false, so no level is left to gain, and the gauge now counts
        // against the merge's need.
        Play(.2f);
        Assert.Equal($"{Weapon.Amount}/{Weapon.MergeEnchantSpec!.material_item_count}", cell.TxtAmount.Text);
        Assert.True(Shows(cell, "goSliderFillMerge") && Shows(cell, "goNotiMerge"));
        Assert.Equal(Color.Parse("#FAF971"), cell.TxtLevel.Color);
    }

    [Fact]
    public void Smelt_level_is_shown_of_owned_gear()
    {
        // This cell hides the field of the same name; it comes from the SlotCell template, where
        // goSmelt is looked up.
        var cell = Templates.Build("SlotCell", Sheet).GetBelow<CellItemView>(includeInactive: true)!;
        cell.InitCell(EQ_INVENTORY, Weapon);
        Assert.False(Shows(cell, "goSmelt"));
        Give(Twig, 1);
        Play(.2f);
        Assert.Equal("-", TextOf(cell, "goSmelt"));
        Weapon.AddSmeltLevel();
        // Drawn directly, so no waiting is needed before reading the label.
        cell.UpdateView();
        Assert.Equal("+1", TextOf(cell, "goSmelt"));
    }

    [Fact]
    public void Many_changes_make_one_drawing_and_those_of_an_earlier_item_none()
    {
        int drawings = 0;
        cell.InitCell(EQ_INVENTORY, Weapon);
        // Counting starts after the first InitCell, so its own drawing is left out.
        cell.Redrawn.Add(() => drawings++);
        for (int i = 0; i < 5; i++)
        {
            Give(Twig, 1);
            Step();
        }
        // The five gains came one step apart and still share one drawing.
        Play(.5f);
        Assert.Equal(1, drawings);

        // Binding the other weapon is the second drawing. The Twig gained afterwards belongs to
        // the earlier item and must not cause a third.
        cell.InitCell(EQ_INVENTORY, Player.Weapon.GetWeaponData(BetterTwig));
        Give(Twig, 1);
        Play(.5f);
        Assert.Equal(2, drawings);
    }

    [Fact]
    public void Dot_marks_the_best_weapon_until_it_is_worn()
    {
        Give(Twig, 1);
        Give(BetterTwig, 1);
        Assert.Equal([false, true], new[] { Twig, BetterTwig }.Select(HasDot));

        Player.Weapon.EquipItem(BetterTwig, 0);
        Assert.False(HasDot(BetterTwig));
        // Slot index 0 is written as "I".
        Assert.Equal("I", TextOf(cell, "listGoEquippedIdx"));

        bool HasDot(int id)
        {
            cell.InitCell(EQ_INVENTORY, Player.Weapon.GetWeaponData(id));
            return cell.GoNotiRedDot.IsActive;
        }
    }

    [Fact]
    public void Some_rewards_are_shown_in_a_way_of_their_own()
    {
        cell.InitCell(REWARD, new RewardData(Items.First(item => item.main_type == eItemMainType.RELIC), 7));
        Assert.True(TextOf(cell, "txtLevel") == "7" && !Shows(cell, "txtRewardAmount"));

        cell.InitCell(REWARD, new RewardData(PassPoint, 3));
        Assert.False(Shows(cell, "imgFrame") || Shows(cell, "imgGrade"));

        cell.InitCell(REWARD, new RewardData(Items.First(item => item.main_type == eItemMainType.SOUVENIR), 1));
        // A souvenir reward is bound as the pass point item instead of its own row.
        Assert.Equal(PassPoint, cell.BindedData!.Id);
    }

    [Fact]
    public void Currency_explains_itself_also_in_a_cell_that_was_mute()
    {
        const eCurrencyType coin = eCurrencyType.RAID_COIN;
        // The gear reward comes first so that the currency meets a cell that has already been used
        // for something else.
        cell.InitCell(REWARD, new RewardData(Twig, 1));
        cell.InitCell(REWARD, new RewardData((int)coin, 1));
        Step();
        Tap(cell.Object);
        Play(1);

        // Exactly one entry may be lit, it must be the tapped currency, and it must stand within
        // the given height rather than somewhere off in the list.
        var lit = Assert.Single(All(PopupManager.GetPopup<PopupCurrencyInfo>()!, "goSelected"));
        Assert.Equal(coin, lit.GetInParents<CellCurrencyInfo>()!.CurrencyType);
        Assert.InRange(lit.Rect!.InWorld.Center.Y, 500, 700);
    }

    /// <summary>
    /// Writes name, text, picture, greyness and colour of the graphics below the cell into one
    /// string, so that two cells can be compared as a whole.
    /// </summary>
    static string Seen(CellItemView cell) => string.Join(' ', cell.Object.GetAllBelow<Graphic>().Select(graphic =>
        $"{graphic.Object.Name}:{(graphic as Label)?.Text}{(graphic as Image)?.Picture?.Name}:{graphic.IsGrey}:{graphic.Color}"));
}
