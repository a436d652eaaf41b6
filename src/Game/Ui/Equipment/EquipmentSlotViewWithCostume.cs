/*
 * Adds to a slot the costume for the type of its weapon, with a mark while the hero uses a weapon
 * of that type. Init draws both once, then subscribes to costume and spine changes to keep them
 * current. UpdateCostume stores the costume that UpdateSelected and the costume click read, so it
 * has to run before them.
 */
using JetBrains.Annotations;
using Thornvale.Game.Ui.Costumes;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Equipment;

/// <summary>A weapon slot that also shows the costume equipped for the weapon's type.</summary>
public sealed class EquipmentSlotViewWithCostume : EquipmentSlotView
{
    const float PopTime = .3f;

    SceneObject goCostumeOn = null!, goCostumeOff = null!, goSelected = null!;
    HeroFigure spine = null!;
    Image imgGround = null!, imgGrade = null!, imgAttribute = null!;

    ItemDataCostume? _bindedCostume;

    public override void Init(IItemData? item)
    {
        base.Init(item);
        UpdateCostume();
        UpdateSelected();
        Subscribe(PDManager.Data.Costume.OnEquippedItemUpdated, UpdateCostume);
        Subscribe(PDManager.Data.Costume.OnEquippedItemUpdated, UpdateSelected);
        Subscribe(InGameManager.Hero?.Anim?.OnSpineChanged, UpdateSelected);
    }

    [PublicAPI]
    public void Init(IItemData? item, bool activeClick)
    {
        IsReadOnly = !activeClick;
        Init(item);
    }

    public void OnClickCostume()
    {
        // The popup opens even when no costume is bound; only the preselection is skipped.
        if (!IsReadOnly && PopupManager.Show<PopupCostume>() is { } popup && _bindedCostume is not null) popup.SelectItem(_bindedCostume);
    }

    /// <summary>The costume equipped for the type of the slot's weapon, or null.</summary>
    public ItemDataCostume? GetBindedCostume() =>
        BindedItem is ItemDataWeapon weapon ? PDManager.Data.Costume.DicEquippedItem.GetValueOrDefault(weapon.WeaponType) : null;

    void UpdateCostume()
    {
        var costume = _bindedCostume = GetBindedCostume();
        goCostumeOn.SetActive(costume is not null);
        goCostumeOff.SetActive(costume is null);
        if (costume is null) return;

        imgGround.Picture = ResourceManager.GetBundle(eSpriteBundle.HERO_INFO_EQ_SLOT_GROUND).GetSprite(costume.SpecItem.rarity);
        imgGrade.Picture = ResourceManager.GetGrade2Resource(costume.SpecItem);
        imgAttribute.Picture = ResourceManager.GetBundle(eSpriteBundle.ATTRIBUTE_ICON).GetSprite((int)costume.SpecCostume.attribute);
        spine.Show(costume.WeaponType);
    }

    void UpdateSelected()
    {
        // Compares weapon types, not items, so a weapon of the same type in another slot also
        // lights the mark.
        bool isWornNow = _bindedCostume is not null && _bindedCostume.WeaponType == PDManager.Data.Weapon.CurUsed?.WeaponType;
        // Only the change from hidden to shown animates, so a refresh does not replay the pop.
        bool appears = isWornNow && !goSelected.IsActiveSelf;
        goSelected.SetActive(isWornNow);
        if (!appears) return;
        // Stops tweens left from an earlier appearance before the new one starts.
        Tweens.KillOf(goSelected);
        goSelected.PopIn(PopTime).Ease(Ease.OutBack);
    }
}
