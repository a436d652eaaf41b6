/*
 * Draws the costume given to SetInfo and carries out its level, break, equip and unequip buttons.
 * A click that succeeds changes the player's data and then calls UpdateParent, so the redraw comes
 * back through PopupCostume.UpdateView and reaches the list and the skill panel as well. SetInfo
 * must come before UpdateView, since binededData has no value until then.
 */
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Costumes;

/// <summary>The selected costume on the hero, with its effects and the buttons that level, break and equip it.</summary>
public sealed class HeroCostumeView : Component
{
    FigureView spine = null!;
    Label txtName = null!, txtLevel = null!, txtBasicDescription = null!, txtEquipDescription = null!;
    Image imgRarity = null!, imgAttributeType = null!;
    Spark goUpFx = null!;
    CopyGauge sliderCostumeAmount = null!;
    SceneObject goLevelUpArea = null!, btnBreak = null!, goEquipButton = null!, goUnequipButton = null!;
    PayButton btnLevelUp = null!;
    CurrencyCellView currencyView = null!;
    List<SceneObject> listGoSkillInfo = null!;
    List<Image> listImgWeaponType = null!;

    ItemDataCostume binededData = null!;
    string prevSkinName = "";

    static PlayerCostume Wardrobe => PDManager.Data.Costume;

    public void SetInfo(ItemDataCostume costume)
    {
        binededData = costume;
        UpdateView();
    }

    public void UpdateView()
    {
        txtName.Text = binededData.Name();
        imgAttributeType.Picture = binededData.AttributeIcon();
        imgRarity.Picture = ResourceManager.GetGrade2Resource(binededData.SpecItem);
        txtLevel.Write(binededData.Level);
        UpdateBreakInfo();
        UpdateLevelUpButton();
        UpdateDescription();
        UpdateCostumeAmountInfo();
        UpdateEquipButton();
        UpdateSpine();
        UpdateCurrType();
    }

    public void UpdateBreakInfo() => btnBreak.SetGrey(!binededData.CanBreak());

    public void UpdateLevelUpButton()
    {
        // Levelling is offered just in the normal theme. Elsewhere the area is hidden, and the
        // stone, price and block are left untouched.
        goLevelUpArea.SetActive(PDManager.Theme == eGameTheme.NORMAL);
        if (!goLevelUpArea.IsActiveSelf) return;

        var stone = ItemSystem.GetAttributeStoneTypeByAttributeType((eAttributeType)binededData.SpecCostume.attribute);
        currencyView.ChangeTargetCurrency(stone);
        btnLevelUp.IsBlocked = !binededData.Unlocked;
        if (binededData.Level >= binededData.GetMaxLevel()) btnLevelUp.SetMaxed();
        else btnLevelUp.SetPrice(stone, binededData.GetNeedLevelUpMaterialAmount());
    }

    public void UpdateDescription()
    {
        var row = binededData.SpecCostumeEnchant_Level!;
        txtBasicDescription.Text = row.basic_effect_key.Describe(binededData.GetBasicEffectValue());
        txtEquipDescription.Text = row.equip_effect_key.Describe(binededData.GetEquipEffectValue());
    }

    public void UpdateCostumeAmountInfo() => sliderCostumeAmount.Show(binededData.Amount, binededData.GetNeedBreakMaterialAmount());

    public void UpdateEquipButton()
    {
        // There are three cases: a worn costume shows the unequip button, an owned but unworn one
        // the equip button, and one not owned a grey equip button, for which OnClickEquip has a
        // toast.
        bool isWorn = binededData.Unlocked && Wardrobe.IsEquipped(binededData.Id);
        goUnequipButton.SetActive(isWorn);
        goEquipButton.SetActive(!isWorn);
        goEquipButton.SetGrey(!binededData.Unlocked);
    }

    /// <summary>The figure keeps moving while the same costume is redrawn.</summary>
    public void UpdateSpine()
    {
        // The key joins costume and tail, so a change of either dresses the figure again. The
        // weapon type needs no place in it, because it follows from the costume.
        string tail = Utils.GetHeroTailString(), skin = binededData.Id + tail;
        if (skin == prevSkinName) return;

        prevSkinName = skin;
        spine.Dress(binededData.Id, tail);
    }

    public void UpdateCurrType()
    {
        int state = binededData.IsInEffect() ? 0 : 1;
        listGoSkillInfo.ShowOnly(state);
        // This test differs from the one for the state: the panel asks whether the costume is worn
        // with a matching weapon equipped, the icon just whether the current weapon is of its
        // type. A costume that is not worn can therefore show a lit icon in panel 1.
        listImgWeaponType[state].Picture = binededData.WeaponIcon(binededData.WeaponType == HeroEffectSystem.CurrWeaponType);
    }

    public void OnClickLevelUp()
    {
        // AddLevel both makes the change and reports whether it did. On false nothing is redrawn,
        // and the button is told to cancel.
        if (!binededData.AddLevel())
        {
            btnLevelUp.Cancel();
            return;
        }
        UpdateParent();
        UpFxPlay();
        SoundManager.PlaySFX(SFX.sfx_levelup);
    }

    public void OnClickBreak()
    {
        if (!binededData.AddBreak()) return;
        UpFxPlay();
        UpdateParent();
    }

    public void OnClickEquip()
    {
        if (!Wardrobe.EquipItem(binededData.Id))
        {
            PopupManager.ShowToast("CostumeView_NotOwned".Localize());
            return;
        }
        UpdateParent();
        SoundManager.PlaySFX(SFX.sfx_costume_equip);
    }

    public void OnClickUnEquip()
    {
        // Takes the weapon type, where EquipItem takes the costume's id.
        Wardrobe.UnEquipItem(binededData.WeaponType);
        UpdateParent();
        SoundManager.PlaySFX(SFX.sfx_common_unequip);
    }

    /// <summary>
    /// Redraws the whole popup, this view included. When PopupManager finds no PopupCostume,
    /// nothing is redrawn.
    /// </summary>
    public void UpdateParent() => PopupManager.GetPopup<PopupCostume>()?.UpdateView();

    public void UpFxPlay() => goUpFx.Play();
}
