using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Equipment;

/// <summary>The fox with the weapon that is in his hands, and a slot for each thing that he wears.</summary>
public sealed class HeroEquipmentView : Component
{
    HeroFigure fox = null!;
    List<EquipmentSlotView> listSlot = null!;

    public void UpdateView()
    {
        fox.Show(PDManager.Data.Weapon.CurUsed?.WeaponType ?? eWeaponType.NONE);
        foreach (var slot in listSlot) slot.Init(slot.Place.Worn);
    }

    /// <summary>Flashes the slots that hold one of these items; the fox is pleased about any.</summary>
    public void CheckUpdatedEquipmentSlot(IReadOnlyList<int> itemIds)
    {
        if (itemIds.Count > 0) fox.Cheer();
        foreach (var slot in listSlot)
            if (slot.CellView.BindedData is { } item && itemIds.Contains(item.Id)) slot.PlayFx();
    }
}
