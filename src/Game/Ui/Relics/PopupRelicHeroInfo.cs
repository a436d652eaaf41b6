using Thornvale.Game.Ui.Equipment;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Relics;

/// <summary>What the hero wears and which pets follow him, to look at while choosing relics.</summary>
public sealed class PopupRelicHeroInfo : SubPanel
{
    List<EquipmentSlotView> listSlot = null!;
    List<CellItemView> listPet = null!;

    public void Init() => UpdateView();

    public void UpdateView()
    {
        var player = PDManager.Data;
        foreach (var slot in listSlot)
        {
            slot.Init(slot.mainType == eItemMainType.WEAPON
                ? player.Weapon.ListEquippedItem.ElementAtOrDefault(slot.index)
                : player.Armor.DicEquippedItem.GetValueOrDefault((eArmorType)slot.subType));
        }
        foreach (var (index, cell) in listPet.Index())
        {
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
