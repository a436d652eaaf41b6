/*
 * Shows the albums of one category in a list and raises their levels in bulk. Show and a change of
 * tab both lead to UpdateCategory, which stores the category, refills _data through InitData and
 * then redraws with UpdateView. The refill has to come first, because UpdateView searches _data
 * for the first album that can level up and uses its index for the quick button, the tutorial id
 * and the scroll target.
 */
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Albums;

/// <summary>Lists the albums. One whose items have all reached the required level grants a permanent hero effect.</summary>
[Popup(ePopupType.ALBUM)]
public sealed class PopupAlbum : PopupBase
{
    const float OpeningDelay = .2f, ScrollSeconds = .4f;

    readonly List<AlbumData> _data = [];
    UCTabGroup tabGroup = null!;
    CellList scroller = null!;
    CellAlbum cellViewPrefab = null!;
    SceneObject goQuickOn = null!, goQuickOff = null!;
    eAlbumCategory _curCategory = eAlbumCategory.EQUIPMENT;

    static PopupAlbum() => StaticState.ResetBy(static () => dataGroupIdForTutorial = 0);

    /// <summary>The last album found that was the first of the shown category to be able to level up.</summary>
    public static int dataGroupIdForTutorial { get; private set; }

    IEnumerable<CellAlbum> LiveCells => scroller.Cells<CellAlbum>();

    /// <summary>
    /// The setter only stores the category; Show draws it. A null value would fail in the unboxing
    /// cast.
    /// </summary>
    protected internal override object? Remembered { get => _curCategory; set => _curCategory = (eAlbumCategory)value!; }

    public override void Show()
    {
        base.Show();
        UpdateCategory(_curCategory);
    }

    public void SelectTab(eAlbumCategory category) => tabGroup.Select((int)category - 1);

    public void OnTabSelectEvent(int idx)
    {
        // Tabs count from 0 and categories from 1, so tab 0 is category 1. A tab that is already
        // current is ignored, and since UpdateCategory stores the category before it selects the
        // tab, an event raised by that selection could not start a second update.
        if ((eAlbumCategory)(idx + 1) != _curCategory) UpdateCategory((eAlbumCategory)(idx + 1));
    }

    public void UpdateCategory(eAlbumCategory category)
    {
        _curCategory = category;
        tabGroup.SelectTab((int)category - 1);
        InitData();
        UpdateView(updateCell: true, tweenDelay: true);
    }

    /// <summary>Also scrolls the first album that can level up to the centre.</summary>
    public void UpdateView(bool updateCell, bool tweenDelay)
    {
        // The index is -1 when no album is ready; the tutorial id then keeps its earlier value.
        int ready = _data.FindIndex(static album => album.CanLevelUp());
        if (ready >= 0) dataGroupIdForTutorial = _data[ready].GroupId;
        if (updateCell)
            foreach (var cell in LiveCells) cell.UpdateView();

        goQuickOn.SetActive(ready >= 0);
        goQuickOff.SetActive(ready < 0);
        scroller.CancelTask();
        if (ready >= 0) _ = scroller.ScrollToCeneter(ready, tweenDelay ? OpeningDelay : 0, ScrollSeconds);
    }

    public void OnClickQuickLevelUp()
    {
        if (!_data.Exists(static album => album.CanLevelUp()))
        {
            PopupManager.ShowToast("PopupAlbum_NoneReady".Localize());
            return;
        }

        // Each album is raised until AddLevel refuses, so one that gains three levels plays the
        // effect three times. An album without a live cell passes null, which leaves only the
        // sound.
        foreach (var album in _data)
            while (album.AddLevel()) PlayLevelUpFx(LiveCells.FirstOrDefault(cell => ReferenceEquals(cell.BindedData, album)));
        UpdateView(updateCell: true, tweenDelay: false);
    }

    public void PlayLevelUpFx(CellAlbum? cell)
    {
        SoundManager.PlaySFX(SFX.sfx_reward_cell);
        foreach (var item in cell?.ListCellItem ?? [])
            if (item.Object.IsActive) item.PlayRewardFx();
    }

    /// <summary>The list keeps its scroll position if the albums are unchanged.</summary>
    void InitData()
    {
        List<AlbumData> albums = [.. PDManager.Data.Album.DicItems.Values.Where(album => album.TabType == _curCategory)];
        // Compares instances and their order, not levels. A level gained therefore doesn't rebuild
        // the list, and UpdateView has to redraw the cells.
        if (albums.SequenceEqual(_data, ReferenceEqualityComparer.Instance)) return;

        _data.Clear();
        _data.AddRange(albums);
        scroller.Show(_data, cellViewPrefab, (cell, album) => cell.InitCell(this, album));
    }
}
