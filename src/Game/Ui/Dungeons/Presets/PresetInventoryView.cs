/*
 * Lists the items a player may put into one slot of a dungeon preset and lets them equip or
 * unequip the chosen one. Init sets the item type first, then the slot and preset, then gathers
 * the items, and last sorts them, builds the cells and selects the worn item. The preset itself is
 * changed by the two callbacks given to Init; this view only reads the worn ids back after a
 * click. The two static filters apply the penalty rules and need no view.
 */
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>The owned and allowed items that fit one preset slot, rarest first.</summary>
public sealed class PresetInventoryView : Component
{
    public enum eViewType { None = 0, Attribute = 1, TrialTower = 2 }

    CellRepeater trCellRoot = null!;
    CellItemView cellTemplate = null!;
    SceneObject goEmpty = null!;
    eViewType _viewType = eViewType.None;

    List<CellItemView> listCellItem = [];
    List<IItemData> listData = [];
    IPenaltyData? _bindedPenaltyData;
    eItemMainType selectedType;
    eItemCellViewType cellViewType;
    int selectedIdx;
    IItemData? selectedItem;
    Action<IItemData>? onEquipped, onUnequipped;

    DungeonPreset _bindedPreset { get; set; } = null!;

    bool ListsCostumes => selectedType == eItemMainType.COSTUME;
    IList<int> Worn => ListsCostumes ? _bindedPreset.EquipedCostumeIds : _bindedPreset.EquipedWeaponIds;

    public bool IsEquipped(int id) => Worn.Contains(id);

    public void Init(eItemMainType type, int idx, DungeonPreset preset, Action<IItemData> equipAction, Action<IItemData> unequipAction,
        IPenaltyData? penaltyData)
    {
        InitType(type);
        (selectedIdx, _bindedPreset, _bindedPenaltyData, onEquipped, onUnequipped) = (idx, preset, penaltyData, equipAction, unequipAction);
        InitCell();
        InitData();
    }

    public void InitType(eItemMainType type)
    {
        selectedType = type;
        cellViewType = ListsCostumes ? eItemCellViewType.COS_DUNGEON_PRESET : eItemCellViewType.EQ_DUNGEON_PRESET;
    }

    /// <summary>
    /// Costumes must match the weapon family already in the same slot, so that slot needs a weapon
    /// before costumes are listed; without one the forced Value throws. Weapons depend only on the
    /// slot number. The result is unsorted, and the cells do not match it until InitData runs.
    /// </summary>
    public void InitCell() => listData = ListsCostumes
        ? [.. AllowedCostumes(DungeonPresetChangeView.FamilyOf(_bindedPreset.GetIndexEqquiepdWeapon(selectedIdx))!.Value, _bindedPenaltyData)]
        : [.. AllowedWeapons(PlayerWeapon.GetEquippableTypeBySlot(selectedIdx), _bindedPenaltyData)];

    public void InitData()
    {
        // OrderBy keeps ties in source order and Reverse then turns the whole list round, so items
        // of equal rarity appear in the reverse of their source order.
        listData = [.. listData.OrderBy(static item => item.SpecItem.TotalRarity).Reverse()];
        listCellItem = trCellRoot.Show(listData, cellTemplate, (cell, item) => cell.InitCell(cellViewType, item, SetSelected));
        goEmpty.SetActive(listData.Count == 0);
        // Find gives null when the worn id is not among the allowed items, and then no cell starts
        // selected.
        SetSelected(listData.Find(item => item.Id == Worn[selectedIdx]));
    }

    public void UpdateView()
    {
        foreach (var cell in listCellItem) cell.UpdateView();
    }

    public void SetSelected(IItemData? data)
    {
        selectedItem = data;
        // Cells and items are paired by position, so both lists must come from the same InitData
        // call.
        foreach (var (cell, item) in listCellItem.Zip(listData))
        {
            cell.SetSelectedOnPreset(item == data, IsEquipped(item.Id), false, OnEquipClick);
            cell.SetPressable(item != data);
            if (_viewType != eViewType.Attribute || !ListsCostumes) continue;

            var element = (eAttributeType)SpecCall.GetCostumeByItemId(item.Id)!.attribute;
            cell.SetAttributeBonus((int)element == _bindedPreset.StageOrder, element);
        }
    }

    public void OnEquipClick()
    {
        if (selectedItem is not { } item) return;
        (IsEquipped(item.Id) ? onUnequipped : onEquipped)?.Invoke(item);
        // The callback may have changed the worn ids, so the cells are redrawn and the selection
        // is applied again to refresh the equipped marks.
        UpdateView();
        SetSelected(item);
    }

    internal static IEnumerable<ItemDataWeapon> AllowedWeapons(IReadOnlyList<eWeaponType> families, IPenaltyData? penalty) =>
        PDManager.Data.Weapon.All.Where(weapon => weapon.Unlocked && families.Contains(weapon.WeaponType) && !StagePenaltySystem.IsWeaponInViolate(weapon, penalty));

    internal static IEnumerable<ItemDataCostume> AllowedCostumes(eWeaponType family, IPenaltyData? penalty) =>
        PDManager.Data.Costume.All.Where(costume => costume.Unlocked && costume.WeaponType == family && !StagePenaltySystem.IsCostumeInViolate(costume, penalty));
}
