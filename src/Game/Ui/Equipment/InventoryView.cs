using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Equipment;

/// <summary>Lists the items that fit one slot, with a detail panel for the selected one. Only <see cref="Init"/> re-sorts them.</summary>
public abstract class InventoryView : Component
{
    InventoryInfoView infoView = null!;
    ScrollView scrollView = null!;
    Toggle viewTypeToggleAll = null!;
    SceneObject goSortingTypeUp = null!, goSortingTypeDown = null!, goNothingOwned = null!;

    eHeroInventoryViewType _viewType;
    eHeroInventorySortingType _sortingType;
    GearPlace place = GearPlace.None;

    public InventoryInfoView InfoView => infoView;

    /// <summary>In display order, column by column.</summary>
    public abstract IEnumerable<CellItemView> Cells { get; }

    /// <summary>The cell that the guide mission points at; scrolling prefers it to the selected one.</summary>
    protected virtual CellItemView? GuidedCell => null;

    HeroInfoGearView GearView => Object.GetInParents<HeroInfoGearView>()!;

    protected void Init(GearPlace shown, eHeroInventoryViewType viewType, eHeroInventorySortingType sortingType)
    {
        (place, _viewType, _sortingType) = (shown, viewType, sortingType);
        Fill(place);
        UpdateView(false);
        viewTypeToggleAll.SetQuietly(viewType == eHeroInventoryViewType.ALL);
        goSortingTypeUp.SetActive(sortingType == eHeroInventorySortingType.UP);
        goSortingTypeDown.SetActive(sortingType == eHeroInventorySortingType.DOWN);
        scrollView.Stop();
        scrollView.Position = Vector2.Zero;
    }

    public void UpdateView(bool updateCell)
    {
        foreach (var cell in Cells)
        {
            cell.Object.SetActive(IsListed(cell.BindedData!));
            if (updateCell) cell.UpdateView();
        }
        goNothingOwned.SetActive(!Cells.Any(static cell => cell.Object.IsActiveSelf));
        if (updateCell) infoView.UpdateView();
    }

    public void UpdateInfo(IItemData? data)
    {
        infoView.Init(data, place);
        SetSelected(data);
    }

    public void SetSelected(IItemData? data)
    {
        foreach (var cell in Cells) cell.SetSelected(cell.BindedData!.Id == data?.Id);
    }

    public virtual void ScrollToSelected()
    {
        var wanted = GuidedCell ?? Cells.FirstOrDefault(cell => cell.BindedData == infoView.BindedData);
        if (wanted is not { Object.IsActive: true }) return;
        Utils.ForceLayoutRebuild(Object.Rect);
        scrollView.Position = scrollView.PositionOf(wanted.Object.Rect!);
    }

    protected abstract void Fill(GearPlace place);

    /// <summary>Sorts by grade. Filtered items keep a hidden cell, which appears when they are obtained.</summary>
    protected void FillColumn(List<CellItemView> cells, SceneObject root, IEnumerable<IItemData> items)
    {
        int direction = _sortingType == eHeroInventorySortingType.UP ? 1 : -1;
        var sorted = items.OrderBy(item => direction * item.SpecItem.TotalRarity).ToList();
        Utils.SetCellListSize(cells, sorted.Count, root, ePoolUIType.CellItemView);
        foreach (var (cell, item) in cells.Zip(sorted)) cell.InitCell(eItemCellViewType.EQ_INVENTORY, item, UpdateInfo);
    }

    bool IsListed(IItemData item) => _viewType == eHeroInventoryViewType.ALL || item.Unlocked;

    public virtual void OnViewTypeToggleChanged(bool showsAll) =>
        GearView.ChangeViewType(showsAll ? eHeroInventoryViewType.ALL : eHeroInventoryViewType.POSSESSION);

    public void OnSortingTypeButtonClicked() =>
        GearView.ChangeSortingType(_sortingType == eHeroInventorySortingType.UP ? eHeroInventorySortingType.DOWN : eHeroInventorySortingType.UP);

    /// <summary>A merge may create a new best item, which changes the marks of other cells.</summary>
    void OnMerged() => UpdateView(true);
}
