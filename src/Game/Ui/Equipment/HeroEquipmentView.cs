using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Equipment;

/// <summary>The hero figure with the current weapon, surrounded by the equipment slots.</summary>
public sealed class HeroEquipmentView : Component
{
    HeroFigure fox = null!;
    List<EquipmentSlotView> listSlot = null!;

    public void InitView() => UpdateView();

    public void UpdateFigure() => fox.Show(PDManager.Data.Weapon.CurUsed?.WeaponType ?? eWeaponType.NONE);

    public void UpdateView()
    {
        UpdateFigure();
        foreach (var slot in listSlot) slot.Init(slot.Place.Worn);
    }

    /// <summary>Flashes the slots that hold one of these items. Any item makes the figure cheer.</summary>
    public void CheckUpdatedEquipmentSlot(IReadOnlyList<int> itemIds)
    {
        if (itemIds.Count > 0) fox.Cheer();
        foreach (var slot in listSlot)
            if (slot.CellView.BindedData is { } item && itemIds.Contains(item.Id)) slot.PlayFx();
    }
}
