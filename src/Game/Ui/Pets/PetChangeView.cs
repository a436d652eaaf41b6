using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Pets;

/// <summary>Asks which of the three equipped pets to replace.</summary>
public sealed class PetChangeView : SubPanel
{
    CellItemView _cell = null!;
    List<PetEquipedView> listSlot = null!;

    PetInventoryView? _parent;
    ItemDataPet _bindedData = null!;

    public void Show(PetInventoryView parent, ItemDataPet pet)
    {
        (_parent, _bindedData) = (parent, pet);
        Open();
        _cell.InitCell(eItemCellViewType.PET_INVENTORY_INFO, pet);
        foreach (var (slot, equipped) in PDManager.Data.Pet.ListEquippedItem.Index())
            listSlot[slot].InitView(eItemCellViewType.PET_INVENTORY_INFO, equipped, _ => OnClickChangeCell(slot), eEquipedPetViewState.Equiped);
    }

    /// <summary>Replaces the slot's pet in one step, so that a refusal leaves it there.</summary>
    public void OnClickChangeCell(int idx)
    {
        PDManager.Data.Pet.EquipItem(_bindedData.Id, idx);
        _parent!.UpdateView();
        Hide();
    }
}
