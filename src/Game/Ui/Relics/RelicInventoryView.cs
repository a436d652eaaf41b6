/*
 * Filters the player's relics into cells and reports the chosen one. SelectCategory rebuilds the
 * list and then selects a relic, and both this and a click go out through OnSelectItem. The
 * highlight is not set on the way: the owner has to answer by calling SelectItem.
 */
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Relics;

/// <summary>The relics of one group, or in the dream theme all that can be used there.</summary>
public sealed class RelicInventoryView : Component
{
    CellRepeater trCellRoot = null!;
    CellRelicView cellTemplate = null!;

    List<ItemDataRelic> listData = [];
    List<CellRelicView> listCell = [];
    int _selectedGroupId = 1;

    public Action<IItemData>? OnSelectItem { get; set; }

    /// <summary>Needs no set-up: <see cref="SelectCategory"/> builds the list.</summary>
    public void Init() { }

    public void SelectCategory(int groupId)
    {
        _selectedGroupId = groupId;
        UpdateView();
        AutoSelect();
    }

    /// <summary>Rebuilds the list, which clears the highlight.</summary>
    public void UpdateView()
    {
        IniData();
        InitCell();
    }

    /// <summary>
    /// The query is lazy; IniData copies its result, so the list stays fixed until the next
    /// rebuild.
    /// </summary>
    public IEnumerable<ItemDataRelic> GetDataListByType() => PDManager.Data.Relic.All.Where(relic =>
        PDManager.Theme == eGameTheme.DREAM ? relic.SpecRelic.is_use_in_dream == 1 : relic.SpecRelic.group_id == _selectedGroupId);

    public void IniData() => listData = [.. GetDataListByType()];

    public void InitCell() => listCell = trCellRoot.Show(listData.Index(), cellTemplate, (cell, entry) =>
    {
        cell.Cell.InitCell(eItemCellViewType.RELIC_INVENTORY, entry.Item, SelectInvoke);
        cell.Cell.SetSelected(false);
        cell.SetBackground(entry.Index);
    });

    public void AutoSelect()
    {
        // Prefers the last unlocked relic, otherwise the first: unlocked, unlocked, locked selects
        // the second. An empty list reports nothing.
        if ((listData.FindLast(static relic => relic.Unlocked) ?? listData.FirstOrDefault()) is { } relic) SelectInvoke(relic);
    }

    public void SelectItem(IItemData itemData)
    {
        // Compares ids, so cells without data are never highlighted.
        foreach (var cell in listCell) cell.Cell.SetSelected(cell.Cell.BindedData?.Id == itemData.Id);
    }

    public void SelectInvoke(IItemData itemData) => OnSelectItem?.Invoke(itemData);
}
