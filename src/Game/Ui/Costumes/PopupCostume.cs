/*
 * Joins the costume list to the two panels of the selected costume. Choices run in a circle: a tab
 * rebuilds the list, the list picks a costume and calls SelectItem, and SelectItem fills the
 * panels and marks the cell. The last tab of each filter is kept here, while the list holds the
 * filter in use. Tabs count from 0 and are turned into enum values by adding 1, so tab 2 stands
 * for value 3.
 */
using Thornvale.Game.Systems.Equipment;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Skills;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Costumes;

/// <summary>The wardrobe: the list of costumes with its two filters, and the selected costume's detail and skill panels.</summary>
[Popup(ePopupType.COSTUME_INVENTORY)]
public sealed class PopupCostume : PopupBase
{
    static readonly eCurrencyType[] Stones =
        [eCurrencyType.ATTRIBUTE_STONE_FIRE, eCurrencyType.ATTRIBUTE_STONE_ICE, eCurrencyType.ATTRIBUTE_STONE_LIGHTNING];

    HeroCostumeView costumeView = null!;
    HeroCostumExclusiveSkillView skillView = null!;
    CostumeInventoryView costumeInvenView = null!;
    UCTabGroup tabGroupWeapon = null!, tabGroupAttribute = null!, tabGroupSysType = null!;
    List<SkillTypeButton> listSkillType = null!;

    int lastSelectWeaponType, lastSelectAttributeType;

    public CostumeInventoryView CostumeInvenView => costumeInvenView;

    /// <summary>
    /// A remembered value has to be set before Show, because SetFilter takes effect with the list's
    /// Init. It must be a tuple of exactly this shape, as the cast unboxes it.
    /// </summary>
    protected internal override object? Remembered
    {
        get => (costumeInvenView.SelectedType, lastSelectWeaponType, lastSelectAttributeType);
        set
        {
            (var filter, lastSelectWeaponType, lastSelectAttributeType) = ((eCostumeFilterType, int, int))value!;
            costumeInvenView.SetFilter(filter, (eWeaponType)(lastSelectWeaponType + 1), (eAttributeType)(lastSelectAttributeType + 1));
        }
    }

    public override void Show()
    {
        base.Show();
        // Runs before the list is built, so that the list and panels start from the break levels
        // it leaves.
        QuickGrowthSystem.AutoBreakCostume();
        // Selects a costume through SelectItem, which gives both panels their data before
        // UpdateView below draws them.
        costumeInvenView.Init(SelectItem);
        ShowFilter();
        foreach (var stone in Stones) Subscribe(ItemSystem.ChangesOf((int)stone), UpdateView);
        UpdateView();
        // Comes after Init, which would clear the guide's target in the list.
        CostumeGuide.Lay(Object, tabGroupWeapon, costumeInvenView);
    }

    public void SelectType(int idx)
    {
        if (idx == (int)eCostumeFilterType.Weapon) SelectWeaponType(lastSelectWeaponType);
        else SelectAttributeType(lastSelectAttributeType);
    }

    public void SelectWeaponType(int idx)
    {
        // Stored before the rebuild, which calls SelectItem. With the old index still here,
        // SelectItem would see a different tab and select it again without end.
        lastSelectWeaponType = idx;
        costumeInvenView.SetWeaponType((eWeaponType)(idx + 1));
        ShowFilter();
    }

    public void SelectAttributeType(int idx)
    {
        lastSelectAttributeType = idx;
        costumeInvenView.SetAttributeType((eAttributeType)(idx + 1));
        ShowFilter();
    }

    /// <summary>Moves to the costume's tab first. That selects the tab's default costume, so the one asked for is shown last.</summary>
    public void SelectItem(ItemDataCostume costume)
    {
        int weaponTab = (int)costume.WeaponType - 1, attributeTab = (int)costume.SpecCostume.attribute - 1;
        bool isByWeapon = costumeInvenView.SelectedType == eCostumeFilterType.Weapon;
        if (isByWeapon && weaponTab != lastSelectWeaponType) SelectWeaponType(weaponTab);
        if (!isByWeapon && attributeTab != lastSelectAttributeType) SelectAttributeType(attributeTab);

        costumeView.SetInfo(costume);
        skillView.SetInfo(costume);
        costumeInvenView.SelectCell(costume);
    }

    /// <summary>
    /// Redraws what is already bound, without filtering or selecting again, so the selection
    /// survives a change in the stones.
    /// </summary>
    public void UpdateView()
    {
        costumeView.UpdateView();
        skillView.UpdateView();
        costumeInvenView.UpdateView();
        foreach (var button in listSkillType) button.UpdateView();
    }

    public void OnClickCostumeTranscendence() => PopupManager.Show(ePopupType.COSTUME_TRANSCENDENCE);

    void ShowFilter()
    {
        var filter = costumeInvenView.SelectedType;
        tabGroupWeapon.Object.SetActive(filter == eCostumeFilterType.Weapon);
        tabGroupAttribute.Object.SetActive(filter == eCostumeFilterType.Attribute);
        tabGroupSysType.SelectTab((int)filter);
        tabGroupWeapon.SelectTab(lastSelectWeaponType);
        tabGroupAttribute.SelectTab(lastSelectAttributeType);
    }
}
