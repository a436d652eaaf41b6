/*
 * Mirrors what the player wears and which pets are equipped, reading the player's data afresh at
 * each UpdateView. Nothing here listens for changes, so the owner calls UpdateView after opening
 * it.
 */
using Thornvale.Game.Ui.Equipment;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Relics;

/// <summary>A read-only panel of the equipped gear and pets.</summary>
public sealed class PopupRelicHeroInfo : SubPanel
{
    List<EquipmentSlotView> listSlot = null!;
    List<CellItemView> listPet = null!;

    public void Init() => UpdateView();

    public void UpdateView()
    {
        var player = PDManager.Data;
        foreach (var slot in listSlot) slot.Init(slot.Place.Worn);
        foreach (var (index, cell) in listPet.Index())
        {
            // Cells beyond the equipped pets get null and are hidden: with two pets, the third
            // cell disappears.
            var pet = player.Pet.ListEquippedItem.ElementAtOrDefault(index);
            cell.Object.SetActive(pet is not null);
            if (pet is not null) cell.InitCell(eItemCellViewType.RELIC_PET, pet);
        }
    }

    public override void OnClickClose()
    {
        SoundManager.PlaySFX(SFX.sfx_popup_close);
        base.OnClickClose();
    }
}
