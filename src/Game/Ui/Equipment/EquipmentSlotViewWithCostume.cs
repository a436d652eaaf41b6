using Thornvale.Game.Ui.Costumes;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Equipment;

/// <summary>A weapon's slot, with the costume that the hero wears for that family beside it.</summary>
public sealed class EquipmentSlotViewWithCostume : EquipmentSlotView
{
    const float PopTime = .3f;

    SceneObject goCostumeOn = null!, goCostumeOff = null!, goSelected = null!;
    HeroFigure spine = null!;
    Image imgGround = null!, imgGrade = null!, imgAttribute = null!;

    IItemData? bindedItem;
    ItemDataCostume? _bindedCostume;

    public override void Init(IItemData? item)
    {
        base.Init(item);
        bindedItem = item;
        Subscribe(PDManager.Data.Costume.OnEquippedItemUpdated, UpdateView);
        UpdateView();
    }

    public void OnClickCostume()
    {
        if (PopupManager.Show<PopupCostume>() is { } popup && _bindedCostume is not null) popup.SelectItem(_bindedCostume);
    }

    void UpdateView()
    {
        var player = PDManager.Data;
        var costume = _bindedCostume = bindedItem is ItemDataWeapon weapon ? player.Costume.DicEquippedItem.GetValueOrDefault(weapon.WeaponType) : null;
        UpdateCostume(costume);
        UpdateSelected(costume is not null && costume.WeaponType == player.Weapon.CurUsed?.WeaponType);
    }

    void UpdateCostume(ItemDataCostume? costume)
    {
        goCostumeOn.SetActive(costume is not null);
        goCostumeOff.SetActive(costume is null);
        if (costume is null) return;

        imgGround.Picture = ResourceManager.GetBundle(eSpriteBundle.HERO_INFO_EQ_SLOT_GROUND).GetSprite(costume.SpecItem.rarity);
        imgGrade.Picture = ResourceManager.GetGrade2Resource(costume.SpecItem);
        imgAttribute.Picture = ResourceManager.GetBundle(eSpriteBundle.ATTRIBUTE_ICON).GetSprite((int)costume.SpecCostume.attribute);
        spine.Show(costume.WeaponType);
    }

    void UpdateSelected(bool isWornNow)
    {
        bool appears = isWornNow && !goSelected.IsActiveSelf;
        goSelected.SetActive(isWornNow);
        if (!appears) return;
        Tweens.KillOf(goSelected);
        goSelected.PopIn(PopTime).Ease(Ease.OutBack);
    }
}
