/*
 * Draws an equipment slot in one of three states by switching between its empty, locked and pet
 * objects. InitView sets the state and fills the cell only for an equipped pet.
 */
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Pets;

public enum eEquipedPetViewState { None = 0, Equiped = 1, Locked = 2 }

/// <summary>One of the slots of the pets that follow the hero.</summary>
public sealed class PetEquipedView : Component
{
    SceneObject goEmpty = null!, goLocked = null!, goPet = null!;
    CellItemView cell = null!;
    Label txtPetName = null!;

    public void InitView(eItemCellViewType viewType, IItemData? data, Action<IItemData>? callback, eEquipedPetViewState state)
    {
        UpdateViewState(state);
        // Data may be null in the other states, so the cell and name, which need it, are left
        // alone.
        if (state != eEquipedPetViewState.Equiped) return;

        cell.InitCell(viewType, data, callback);
        txtPetName.TextLocalize(data!.SpecItem.name_key);
    }

    public void UpdateViewState(eEquipedPetViewState state)
    {
        goEmpty.SetActive(state == eEquipedPetViewState.None);
        goLocked.SetActive(state == eEquipedPetViewState.Locked);
        goPet.SetActive(state == eEquipedPetViewState.Equiped);
    }
}
