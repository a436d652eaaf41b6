using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Equipment;

/// <summary>The weapon and armour inventory. It reopens on the last tab.</summary>
[Popup(ePopupType.EQUIPMENT_INVENTORY)]
public sealed class PopupEquipmentInventory : PopupBase
{
    HeroInfoGearView gearView = null!;
    GearPlace firstPlace = GearPlace.All[0];

    static PopupEquipmentInventory() => StaticState.ResetBy(static () => isReservedReset = false);

    /// <summary>Set on a theme change, which swaps the records: the next opening starts on the first tab.</summary>
    public static bool isReservedReset { get; set; }

    public HeroInfoGearView GearView => gearView;

    protected internal override object? Remembered
    {
        get => (gearView.Place, gearView.Listing);
        set => (firstPlace, gearView.Listing) = ((GearPlace, (eHeroInventoryViewType, eHeroInventorySortingType)))value!;
    }

    /// <summary>Shows the popup with a slot's list. PERF: on its own, a new one lists the first slot's weapons before any other.</summary>
    internal static PopupEquipmentInventory? ShowAt(GearPlace place)
    {
        if (PopupManager.CheckAndGetPopUp(ePopupType.EQUIPMENT_INVENTORY) is PopupEquipmentInventory popup) popup.firstPlace = place;
        return PopupManager.Show<PopupEquipmentInventory>();
    }

    public override void Show()
    {
        base.Show();
        if (isReservedReset)
        {
            gearView.ResetMainType();
            firstPlace = GearPlace.All[0];
        }
        isReservedReset = false;
        gearView.Init();
        if (gearView.Place == GearPlace.None) gearView.SetView(firstPlace.MainType, firstPlace.SubType, firstPlace.Index);
    }

    /// <summary>Selects a slot and an item. Call it after showing the popup.</summary>
    public void QuickSelectGear(eItemMainType mainType, int subType, int subIndex, IItemData? itemData)
    {
        gearView.SetView(mainType, subType, subIndex);
        gearView.SetInfo(itemData);
    }
}
