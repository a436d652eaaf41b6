/*
 * Binds one item together with the slot it may fill, and keeps the cell, stats, hint and buttons
 * in step with it. Init starts afresh for a new item or hides the content for null, while
 * UpdateView redraws the same item and counts its stats on. The item's OnUpdateProperty event
 * leads to UpdateView, and so does the equip button. Level-up and merge celebrate a success and
 * then update the hero's state.
 */
using JetBrains.Annotations;
using Thornvale.Game.Systems.Equipment;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Equipment;

/// <summary>Shows one weapon or armour piece with its equip, level-up, merge and smelt buttons.</summary>
public sealed partial class InventoryInfoView : Component
{
    const float CellHop = 1.12f;

    SceneObject goRoot = null!, goStatOff = null!, goButtons = null!;
    CellItemView cellView = null!;
    Label txtItemName = null!, txtHint = null!;
    ItemStatsView equippedStats = null!, basicStats = null!;
    SceneObject goButtonEquip = null!, goEquipped = null!, goBetter = null!;
    SceneObject goButtonUpgradeOn = null!, goButtonUpgradeOff = null!, goButtonMergeOn = null!, goButtonMergeOff = null!;
    Spark fxUpgrade = null!;

    GearPlace place = GearPlace.None;

    /// <summary>Raised after a merge has added another item.</summary>
    public Callbacks Merged { get; set; } = new();

    public IItemData? BindedData { get; private set; }

    EquipmentItem Gear => (EquipmentItem)BindedData!;

    /// <param name="wornIn">The slot that the equip button fills.</param>
    public void Init(IItemData? bindedData, GearPlace wornIn)
    {
        // Must precede the rebinding, or changes of the previous item would go on redrawing the
        // panel.
        UnsubscribeAll();
        (BindedData, place) = (bindedData, wornIn);
        goRoot.SetActive(bindedData is not null);
        goStatOff.SetActive(bindedData is null);
        if (bindedData is null) return;

        Watch();
        cellView.InitCell(eItemCellViewType.EQ_INVENTORY_INFO, bindedData, null);
        txtItemName.TextLocalize(bindedData.SpecItem.name_key);
        // Show comes before UpdateView: it sets up the rows for the new item and ends a gain
        // animation left by the previous one, whereas CountTo only moves values in existing rows.
        equippedStats.Show(Gear.DicStatModifier);
        basicStats.Show(Gear.DicBasicStatModifier);
        UpdateView();
    }

    public void UpdateView()
    {
        if (BindedData is not { } item) return;
        cellView.UpdateView();
        // While a smelt's gain is showing, this only stores the new values, and the running
        // animation counts to them later.
        equippedStats.CountTo(Gear.DicStatModifier);
        basicStats.CountTo(Gear.DicBasicStatModifier);
        txtHint.Text = HintFor(item);
        goButtons.SetActive(item.Unlocked);
        UpdateButton(item);
        UpdateSmeltButton();
    }

    protected override void Enabled() => Watch();

    void Watch()
    {
        // Enabled may run while nothing is bound, and then there is no event to watch.
        if (BindedData is null) return;
        Subscribe(Gear.OnUpdateProperty, UpdateView);
    }

    /// <summary>Describes the cost and result of the next upgrade.</summary>
    string HintFor(IItemData item)
    {
        // The order of the cases matters: an item that is not owned gets no upgrade details, a
        // next level comes before a merge, and only an item with neither is called the finest.
        if (!item.Unlocked) return "Gear_Hint_Unknown".Localize();
        if (Gear.LevelUpEnchantSpec is not null) return "Gear_Hint_Level".Localize(item.MaxLevel);
        return Gear.MergeEnchantSpec is { } merge
            ? "Gear_Hint_Merge".Localize(merge.material_item_count, SpecCall.GetItemById(merge.merge_reward_item_id)!.name_key!.Localize())
            : "Gear_Hint_Finest".Localize();
    }

    void UpdateButton(IItemData item)
    {
        // An empty slot gives a null id, which matches no item, so the equip button shows. The
        // level picks the button pair: at 9 of 10 CanLevelUp chooses between the two upgrade
        // buttons and both merge buttons hide; at 10 of 10 CanMerge chooses between the merge
        // buttons instead.
        bool isWorn = place.Worn?.Id == item.Id, isBelowTop = item.Level < item.MaxLevel;
        goButtonEquip.SetActive(!isWorn);
        goEquipped.SetActive(isWorn);
        goBetter.SetActive(place.IsImprovedBy(item));
        goButtonUpgradeOn.SetActive(isBelowTop && Gear.CanLevelUp());
        goButtonUpgradeOff.SetActive(isBelowTop && !Gear.CanLevelUp());
        goButtonMergeOn.SetActive(!isBelowTop && Gear.CanMerge());
        goButtonMergeOff.SetActive(!isBelowTop && !Gear.CanMerge());
    }

    public void OnEquipButtonClick()
    {
        if (place.TryWear(BindedData!)) Celebrate(SFX.sfx_item_equip);
        UpdateView();
    }

    /// <summary>Does nothing: gear can be replaced but not taken off, so the panel shows no unequip button.</summary>
    [PublicAPI]
    public void OnUnEquipButtonClick() { }

    public void OnUpgradeButtonClick()
    {
        // Without a next level there is nothing to buy, so the press ends silently; the toast
        // below is for a refused purchase.
        if (Gear.LevelUpEnchantSpec is null) return;
        if (!GearGrowth.LevelUp(Gear))
        {
            PopupManager.ShowToast("PopupInventory_Lack_Upgrade_Material".Localize());
            return;
        }
        Celebrate(SFX.sfx_levelup);
        UpdateHeroState();
    }

    public void OnMergeButtonClick()
    {
        if (Gear.MergeEnchantSpec is null) return;
        if (!GearGrowth.Merge(Gear))
        {
            PopupManager.ShowToast("PopupInventory_Lack_Merge_Material".Localize());
            return;
        }
        Celebrate(SFX.sfx_levelup);
        UpdateHeroState();
        Merged.Raise();
    }

    void Celebrate(SFX sound)
    {
        fxUpgrade.Play();
        Utils.TweenBounceObject(cellView.Object, CellHop);
        SoundManager.PlaySFX(sound);
    }

    /// <summary>
    /// Level-up and merge call this at once, but smelting waits for the end of the press, so a held
    /// button does not repeat it for each step.
    /// </summary>
    static void UpdateHeroState()
    {
        HeroEffectSystem.UpdateWeaponStateData(0);
        HeroEffectSystem.UpdateArmorStateData(0);
    }
}
