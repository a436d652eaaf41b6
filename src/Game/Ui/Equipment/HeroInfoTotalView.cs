namespace Thornvale.Game.Ui.Equipment;

/// <summary>The fox among his equipment, and his stats below.</summary>
public sealed class HeroInfoTotalView : Component
{
    HeroEquipmentView equipmentView = null!;
    HeroStatView statView = null!;

    PlayerData? player;

    public void Init()
    {
        InitView();
        player = PDManager.Data;
        player.Weapon.OnEquippedItemUpdated.Add(equipmentView.UpdateView);
        player.Armor.OnEquippedItemUpdated.Add(equipmentView.UpdateView);
        player.Costume.OnEquippedItemUpdated.Add(equipmentView.UpdateView);
        PopupManager.HidePopupEvent.Add(OnPopupHidden);
    }

    public void InitView()
    {
        equipmentView.UpdateView();
        statView.InitView();
    }

    protected override void Disabled()
    {
        player?.Weapon.OnEquippedItemUpdated.Remove(equipmentView.UpdateView);
        player?.Armor.OnEquippedItemUpdated.Remove(equipmentView.UpdateView);
        player?.Costume.OnEquippedItemUpdated.Remove(equipmentView.UpdateView);
        PopupManager.HidePopupEvent.Remove(OnPopupHidden);
    }

    /// <summary>Levels and merges change which items are better than those that he wears.</summary>
    void OnPopupHidden(ePopupType type)
    {
        if (type is ePopupType.EQUIPMENT_INVENTORY or ePopupType.ATUO_LEVELUP_RESULT) equipmentView.UpdateView();
    }
}
