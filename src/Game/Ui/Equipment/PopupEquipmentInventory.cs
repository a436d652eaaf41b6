using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Equipment;

/// <summary>All weapons and armour. It opens on the tab on which it was left.</summary>
[Popup(ePopupType.EQUIPMENT_INVENTORY)]
public sealed class PopupEquipmentInventory : PopupBase
{
    HeroInfoGearView gearView = null!;

    static PopupEquipmentInventory() => StaticState.ResetBy(static () => isReservedReset = false);

    /// <summary>The next opening begins on the first tab again: the theme has changed, and the records with it.</summary>
    public static bool isReservedReset { get; set; }

    public HeroInfoGearView GearView => gearView;

    public override void Show()
    {
        base.Show();
        if (isReservedReset) gearView.ResetMainType();
        isReservedReset = false;
        gearView.Init();
        if (gearView.Place == GearPlace.None) gearView.SetView(eItemMainType.WEAPON, 0, 0);
    }

    /// <summary>Right after showing it.</summary>
    public void QuickSelectGear(eItemMainType mainType, int subType, int subIndex, IItemData? itemData)
    {
        gearView.SetView(mainType, subType, subIndex);
        gearView.SetInfo(itemData);
    }
}
