namespace Thornvale.Game.Ui.Equipment;

/// <summary>The fox among his equipment, and his stats below.</summary>
public sealed class HeroInfoTotalView : Component
{
    HeroEquipmentView equipmentView = null!;
    HeroStatView statView = null!;

    public void Init()
    {
        InitView();
        var player = PDManager.Data;
        Subscribe(player.Weapon.OnEquippedItemUpdated, equipmentView.UpdateView);
        Subscribe(player.Armor.OnEquippedItemUpdated, equipmentView.UpdateView);
        Subscribe(player.Costume.OnEquippedItemUpdated, equipmentView.UpdateView);
        Subscribe(PopupManager.HidePopupEvent, OnPopupHidden);
    }

    public void InitView()
    {
        equipmentView.UpdateView();
        statView.InitView();
    }

    /// <summary>Levels and merges change which items are better than those that he wears.</summary>
    void OnPopupHidden(ePopupType type)
    {
        if (type is ePopupType.EQUIPMENT_INVENTORY or ePopupType.ATUO_LEVELUP_RESULT) equipmentView.UpdateView();
    }
}
