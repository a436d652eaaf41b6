/*
 * Lists the pets of the chosen region, the equipped ones and the summed effect. Init clears the
 * selection and rebuilds the cells through UpdateSysType, which ends in UpdateView; changes to the
 * pets themselves refresh the cells in place. A tapped cell opens the detail panel, which hands
 * over to the change panel when no slot is free. Both panels call UpdateView here after a change,
 * as do the events subscribed to on enabling.
 */
using JetBrains.Annotations;
using Thornvale.Game.Systems.Equipment;
using Thornvale.Game.Ui.Albums;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Pets;

/// <summary>The growth page's view of the pets: the three that follow the hero, and all pets by region.</summary>
public sealed class PetInventoryView : Component
{
    /// <summary>
    /// The values serve as tab indexes and, from 1 up, are compared with a pet's RegionType by
    /// number, so the two must stay in step. NONE means that no list is built yet.
    /// </summary>
    public enum eSysType { NONE = -1, ALL = 0, FOREST = 1, DESERT = 2, OCEAN = 3, SNOW_FIELD = 4, VOLCANO = 5, SKY = 6 }

    /// <summary>After the growth page's button and its pet tab.</summary>
    const int GuideOrder = 2;

    PetDetailView detailView = null!;
    PetChangeView changeView = null!;
    UCTabGroup tabGroup = null!;
    CellRepeater trCellRoot = null!;
    CellItemView cellPet = null!;
    List<PetEquipedView> listEquippedCell = null!;
    Label txtTotalEffect = null!;
    ScrollView scrollRect = null!;
    SceneObject goQuickLevelUp = null!;

    List<CellItemView> listCell = [];
    eSysType _curSysType = eSysType.NONE;

    public SceneObject TrCellRoot => trCellRoot.Object;
    public ScrollView ScrollRect => scrollRect;

    static PlayerPet Pets => PDManager.Data.Pet;

    /// <summary>Rebinds the cells every time, because a theme or account change replaces the records.</summary>
    public void Init()
    {
        var region = _curSysType == eSysType.NONE ? eSysType.ALL : _curSysType;
        // Makes the stored region differ from the wanted one, so that the cells are rebuilt even
        // for the same tab. Coming back to FOREST compares 1 with -1 and rebuilds; without the
        // reset 1 would equal 1 and the old records would stay bound.
        _curSysType = eSysType.NONE;
        tabGroup.SelectTab((int)region);
        UpdateSysType((int)region);
        detailView.Object.SetActive(false);
        changeView.Object.SetActive(false);
    }

    public void OnTabSelectEvent(int idx)
    {
        if (idx != (int)_curSysType) UpdateSysType(idx);
    }

    public void UpdateSysType(int sysType)
    {
        if (sysType != (int)_curSysType)
        {
            // Set before the list is fetched, because GetInventoryByCurSysType filters by this
            // field.
            _curSysType = (eSysType)sysType;
            listCell = trCellRoot.Show(GetInventoryByCurSysType(), cellPet,
                (cell, pet) => cell.InitCell(eItemCellViewType.PET_INVENTORY, pet, OnClickItemCell));
        }
        UpdateView();
    }

    public List<ItemDataPet> GetInventoryByCurSysType() =>
        [.. Pets.DicItems.Values.Where(pet => _curSysType == eSysType.ALL || (int)pet.RegionType == (int)_curSysType)];

    public void UpdateView()
    {
        foreach (var cell in listCell)
        {
            cell.UpdateView();
            // Only owned pets get the guide's third step; the others are given the last possible
            // order.
            cell.Object.GetBelow<GuidePointer>()!.AddData(eMissionType.EQUIP_PET_ANY, cell.BindedData!.Unlocked ? GuideOrder : int.MaxValue);
        }
        // Pairs slots and pets by position and stops at the shorter list. A null pet stands for an
        // empty slot.
        foreach (var (slot, pet) in listEquippedCell.Zip(Pets.ListEquippedItem))
            slot.InitView(eItemCellViewType.PET_INVENTORY_INFO, pet, OnClickItemCell, pet is null ? eEquipedPetViewState.None : eEquipedPetViewState.Equiped);

        goQuickLevelUp.SetGrey(!CanAnyGrow());
        // Sums the basic effect of the owned pets, equipped or not, and in all regions whatever
        // tab is open.
        double total = Pets.DicItems.Values.Where(static pet => pet.Unlocked).Sum(static pet => pet.GetBasicEffectValue());
        txtTotalEffect.Text = $"{"PetView_Total_Effect".Localize()}: {total:#.##}";
    }

    [PublicAPI]
    public void UpdateDetailView()
    {
        if (detailView.IsOpen) detailView.UpdateView();
    }

    public void OnClickItemCell(IItemData data) => detailView.Show(this, (ItemDataPet)data);

    public void OnClickQuickLevelUp()
    {
        // The same test greys the button, so a click on the grey one ends in the toast.
        if (CanAnyGrow()) QuickGrowthSystem.AutoPetGrowth();
        else PopupManager.ShowToast("PetView_NothingToGrow".Localize());
        UpdateView();
    }

    public void OnClickAlbum() => PopupManager.Show<PopupAlbum>()?.SelectTab(eAlbumCategory.PET);

    public void OnClickEquipWithChange(IItemData data)
    {
        // Closes the detail panel first, so the choice of a slot doesn't open along with it.
        detailView.Hide();
        changeView.Show(this, (ItemDataPet)data);
    }

    protected override void Enabled()
    {
        Subscribe(Pets.OnEquippedItemUpdated, UpdateView);
        Subscribe(LanguageManager.OnLanguageChanged, UpdateView);
        Subscribe(PopupManager.HidePopupEvent, OnPopupHidden);
    }

    /// <summary>The mailbox and other popups over the page can hand out pets.</summary>
    void OnPopupHidden(ePopupType type)
    {
        if (type == ePopupType.REWARD) UpdateView();
    }

    static bool CanAnyGrow() => Pets.DicItems.Values.Any(static pet => pet.CanLevelUp() || pet.CanMerge());
}
