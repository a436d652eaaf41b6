namespace Thornvale.Game.Ui.Equipment;

/// <summary>The body of the hero page: equipment slots and stats.</summary>
public sealed class HeroInfoTotalView : Component
{
    HeroPresetView? presetView = null;
    HeroEquipmentView equipmentView = null!;
    HeroStatView statView = null!;

    public void Init()
    {
        InitView();
        var player = PDManager.Data;
        Subscribe(player.Weapon.OnEquippedItemUpdated, equipmentView.InitView);
        Subscribe(player.Armor.OnEquippedItemUpdated, equipmentView.InitView);
        Subscribe(player.Costume.OnEquippedItemUpdated, equipmentView.UpdateFigure);
        Subscribe(PopupManager.HidePopupEvent, OnPopupHidden);
    }

    public void InitView()
    {
        presetView?.UpdateView();
        equipmentView.UpdateView();
        statView.InitView();
    }

    /// <summary>Level-ups, merges and rewards change which slots have a better item available.</summary>
    void OnPopupHidden(ePopupType type)
    {
        if (type is ePopupType.EQUIPMENT_INVENTORY or ePopupType.ATUO_LEVELUP_RESULT or ePopupType.REWARD) equipmentView.UpdateView();
    }
}
