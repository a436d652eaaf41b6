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
    }
}
