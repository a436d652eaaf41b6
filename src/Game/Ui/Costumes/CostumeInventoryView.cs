/*
 * Filters and sorts the player's costumes, binds them to cells and picks one to select. Init and
 * the two type setters end in Rebuild, which refills listData and then the cells. SetCellData
 * reports the picked costume through onClickCell, just as a click does; in PopupCostume that call
 * comes back through SelectCell, so the cells must be bound by then. UpdateView redraws the bound
 * cells without filtering again.
 */
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Costumes;

public enum eCostumeFilterType { Weapon = 0, Attribute = 1 }

/// <summary>The costumes of one weapon family or one attribute, from the lowest grade up.</summary>
public sealed class CostumeInventoryView : Component
{
    /// <summary>The order that keeps a guide arrow from showing.</summary>
    internal const int NoOrder = int.MaxValue;

    CellRepeater trCellRoot = null!;
    CellItemCostumeView cellCostume = null!;

    List<CellItemCostumeView> listCellItem = [];
    List<ItemDataCostume> listData = [];
    Action<ItemDataCostume>? onClickCell;
    eWeaponType weaponType = eWeaponType.RAPIER;
    eAttributeType attributeType = eAttributeType.FIRE;
    (ItemDataCostume? Costume, eMissionType Mission, int Order) pointed;

    public eCostumeFilterType SelectedType { get; private set; }
    public SceneObject TrCellRoot => trCellRoot.Object;
    public ItemDataCostume? FirstCostume => listData.FirstOrDefault();

    /// <summary>
    /// Stores the callback before rebuilding, because the rebuild already calls it, and drops the
    /// guide target of an earlier opening.
    /// </summary>
    public void Init(Action<ItemDataCostume> action)
    {
        (onClickCell, pointed) = (action, default);
        Rebuild();
    }

    /// <summary>Takes effect with <see cref="Init"/>.</summary>
    public void SetFilter(eCostumeFilterType filter, eWeaponType weapon, eAttributeType attribute) =>
        (SelectedType, weaponType, attributeType) = (filter, weapon, attribute);

    public void SetWeaponType(eWeaponType type)
    {
        (SelectedType, weaponType) = (eCostumeFilterType.Weapon, type);
        Rebuild();
    }

    public void SetAttributeType(eAttributeType type)
    {
        (SelectedType, attributeType) = (eCostumeFilterType.Attribute, type);
        Rebuild();
    }

    /// <summary>
    /// OrderBy is stable, so costumes of equal rarity keep the order in which DicItems yields them.
    /// </summary>
    public void InitCell() => listData = [.. PDManager.Data.Costume.DicItems.Values
        .Where(costume => SelectedType == eCostumeFilterType.Weapon
            ? costume.WeaponType == weaponType
            : (eAttributeType)costume.SpecCostume.attribute == attributeType)
        .OrderBy(static costume => costume.SpecItem.TotalRarity)];

    /// <summary>Binds the cells and selects the last equipped costume, or the first one listed.</summary>
    public void SetCellData()
    {
        listCellItem = trCellRoot.Show(listData.Index(), cellCostume, (cell, entry) =>
        {
            cell.CellItem.InitCell(eItemCellViewType.COS_INVENTORY, entry.Item, item => onClickCell?.Invoke((ItemDataCostume)item));
            cell.CellItem.SetAttributeBonus(false, (eAttributeType)entry.Item.SpecCostume.attribute);
            cell.SetBackground(entry.Index);
        });
        NumberPointers();
        // The list rises by grade, so searching from its end prefers the higher grade: with the
        // 2nd and 5th costumes equipped, the 5th is chosen. An empty list makes no call.
        if ((listData.FindLast(static costume => PDManager.Data.Costume.IsEquipped(costume.Id)) ?? FirstCostume) is { } first) onClickCell?.Invoke(first);
    }

    public void UpdateView()
    {
        foreach (var cell in listCellItem) cell.CellItem.UpdateView();
    }

    public void SelectCell(ItemDataCostume? item)
    {
        // Null is compared as id 0, which clears the selection as long as no costume has that id.
        foreach (var cell in listCellItem) cell.CellItem.SetSelected(cell.CellItem.BindedData!.Id == (item?.Id ?? 0));
    }

    internal bool Lists(ItemDataCostume costume) => listData.Exists(listed => listed.Id == costume.Id);

    internal void PointAt(ItemDataCostume costume, eMissionType mission, int order)
    {
        // Kept, so that a rebuild under another tab numbers its new cells too, until the next
        // Init.
        pointed = (costume, mission, order);
        NumberPointers();
    }

    void Rebuild()
    {
        InitCell();
        SetCellData();
    }

    void NumberPointers()
    {
        if (pointed.Costume is not { } goal) return;

        // Cells of other costumes get NoOrder, so no cell shows an arrow while the goal is not
        // listed.
        foreach (var cell in listCellItem)
            cell.Object.GetBelow<GuidePointer>()!.AddData(pointed.Mission, cell.CellItem.BindedData!.Id == goal.Id ? pointed.Order : NoOrder);
    }
}
