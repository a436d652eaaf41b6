/*
 * Plays the album and clover buff popups through taps and reads the result from labels, toasts and
 * player data. Each test opens its popup through Open, which lets a second pass before anything is
 * touched. The album tests work on the player's first album and set its reach through
 * RaiseMaterials, since the levels of its material items decide how far it can rise.
 */
using Thornvale.Game.Ui.Albums;
using Thornvale.Game.Ui.CloverBuffs;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Tests.Ui.Widgets;

public sealed class AlbumAndCloverTests : WidgetTest
{
    AlbumData Album => Player.Album.DicItems.Values.First();

    [Fact]
    public void Album_rises_by_one_or_as_far_as_its_items_allow()
    {
        var popup = Open<PopupAlbum>(ePopupType.ALBUM);
        var cell = popup.Object.GetAllBelow<CellAlbum>().Single(one => ReferenceEquals(one.BindedData, Album));
        Assert.True(Shows(cell, "goInfoOff"));

        // The materials reach just what album level 2 asks for, so the quick button below stops at
        // 2 and the next tap can only give a toast.
        RaiseMaterials(SpecCall.GetAlbum(Album.GroupId, 2)!.condition);
        Play(.2f);
        Tap(cell, "goButtonOn");
        Assert.Equal("1", TextOf(cell, "txtLevel"));

        Tap(popup, "goQuickOn");
        Assert.Equal((2, "2"), (Album.Level, TextOf(cell, "txtLevel")));
        Tap(cell, "goButtonOff");
        Assert.Equal("PopupAlbum_NotReady".Localize(Album.NextSpec!.condition), Toast);
    }

    [Fact]
    public void Finished_album_shows_only_what_it_gives()
    {
        RaiseMaterials(int.MaxValue);
        var popup = Open<PopupAlbum>(ePopupType.ALBUM);
        Tap(popup, "goQuickOn");
        var cell = popup.Object.GetAllBelow<CellAlbum>().Single(one => ReferenceEquals(one.BindedData, Album));
        Assert.True(Album.Level > 1 && Shows(cell, "goMaxLevel"));
        Assert.DoesNotContain(["goButtonOn", "goButtonOff", "txtStatAfter"], name => Shows(cell, name));
    }

    [Fact]
    public void Album_opens_again_where_it_was()
    {
        // PET is chosen before hiding; the reopened popup must hold cells of that tab alone,
        // without a new SelectTab.
        Open<PopupAlbum>(ePopupType.ALBUM).SelectTab(eAlbumCategory.PET);
        PopupManager.Hide(ePopupType.ALBUM);
        var cells = Open<PopupAlbum>(ePopupType.ALBUM).Object.GetAllBelow<CellAlbum>();
        Assert.Equal([eAlbumCategory.PET], cells.Select(cell => cell.BindedData!.TabType).Distinct());
    }

    [Fact]
    public void Speed_switch_works_once_all_four_leaves_are_lit()
    {
        var popup = Open<PopupCloverBuff>(ePopupType.CLOVER_BUFF);
        Assert.False(Shows(popup, "goAdIcon"));
        Tap(popup, "btnSpeed");
        Assert.Equal((1, "PopupCloverBuff_SpeedNeedsAll".Localize()), (Time.Scale, Toast));

        // ToList fixes the set of buttons before the first tap can change the popup.
        foreach (var button in All(popup, "btnLight").ToList()) Tap(button);
        Assert.Equal(("30:00", "1/4", "+10%"),
            (TextOf(popup, "txtRemainTime"), TextOf(popup, "txtSliderCounter"), TextOf(popup, "txtBuffTypeValue")));
        Assert.Equal($"Lv.1 {"CloverBuff_ATK_POWER_RATE_UP".Localize()}", TextOf(popup, "txtBuffTypeTitle"));
        Assert.True(Time.Scale > 1);
        // The switch now works both ways: the fourth light has raised Time.Scale above 1, and this
        // tap sets it back.
        Tap(popup, "btnSpeed");
        Assert.Equal(1, Time.Scale);
    }

    T Open<T>(ePopupType type) where T : PopupBase
    {
        var popup = PopupManager.Show<T>(type)!;
        Play(1);
        return popup;
    }

    void RaiseMaterials(int level)
    {
        foreach (var item in Album.ListMaterial.Select(material => material.itemData))
        {
            // One piece is given first so that the item is owned. Levels are then capped at
            // MaxLevel, so int.MaxValue means "as far as it goes" and the loop still ends.
            Give(item.Id, 1);
            while (item.Level < Math.Min(level, item.MaxLevel)) ((IItemLevelUpHandler)item).AddLevel();
        }
    }
}
