/*
 * Shows a single pet and carries out the player's choices for it. Show must come first, as it
 * stores the parent view and the pet that the click handlers work on. Handlers that change
 * something end in Redraw, which refreshes the parent before this panel. Equipping and unequipping
 * then close the panel, while levelling and merging leave it open with the new numbers.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Ui.Skills;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Pets;

/// <summary>One pet with its effects and its skill. Here it is equipped, levelled and merged.</summary>
public sealed class PetDetailView : SubPanel
{
    const float UnequipPitch = .8f;

    FigureView figurePet = null!;
    Image imgAttribute = null!, imgGrade = null!;
    Label txtName = null!, txtLevel = null!, txtBasicEffect = null!, txtEquipEffect = null!, txtSkillTitle = null!, txtSkillDesc = null!;
    CopyGauge sliderGuage = null!;
    SceneObject goEquipButton = null!, goUnEquipButton = null!, goLockedButton = null!, btnUpgrade = null!, btnMerge = null!;
    CellSkillIcon cellSkillIcon = null!;
    Spark fxGrow = null!;

    PetInventoryView? _parent;
    ItemDataPet _bindedData = null!;

    static PlayerPet Pets => PDManager.Data.Pet;

    public void Show(PetInventoryView parent, ItemDataPet pet)
    {
        (_parent, _bindedData) = (parent, pet);
        Open();
        figurePet.Figure = "pets/" + pet.SpecPet.prefab_id;
        UpdateView();
    }

    public void UpdateView()
    {
        var pet = _bindedData;
        imgAttribute.Picture = ResourceManager.GetBundle(eSpriteBundle.REGION_ICON).GetSprite((int)pet.RegionType);
        imgGrade.Picture = ResourceManager.GetGradeResource(pet.SpecItem);
        txtName.TextLocalize(pet.SpecItem.name_key);
        txtLevel.Text = "PopupPet_Level".Localize(pet.Level);
        // Full only at the level cap with no next pet to merge into. A capped pet that has a next
        // one still counts its copies.
        sliderGuage.Show(pet.Amount, pet.GetNeedLevelUpMaterialAmount(), isMax: pet.Level >= pet.MaxLevel && pet.GetNextPetItem() is null);
        txtBasicEffect.Text = pet.SpecPet.basic_effect_key.Describe(pet.GetBasicEffectValue());
        txtEquipEffect.Text = pet.SpecPet.equip_effect_key.Describe(pet.GetEquipEffectValue());

        var skill = new ShownSkill(pet.Skill!);
        cellSkillIcon.InitCell(skill);
        txtSkillTitle.Text = skill.Name;
        skill.Describe(txtSkillDesc);
        UpdateButtons();
    }

    public void OnClickEquip()
    {
        if (!_bindedData.Unlocked)
        {
            PopupManager.ShowToast("PetView_NotOwned".Localize());
            return;
        }

        // An id of 0 marks an empty slot: with ids 12, 0, 7 the pet goes into slot 1. With no 0 in
        // the list the result is -1, and the player picks which pet to replace.
        int free = Pets.ListEquippedId.IndexOf(0);
        if (free >= 0) Pets.EquipItem(_bindedData.Id, free);
        else _parent!.OnClickEquipWithChange(_bindedData);
        Redraw();
        Hide();
        SoundManager.PlaySFX(SFX.sfx_pet_equip);
    }

    public void OnClickUnEquip()
    {
        // Needs an equipped pet, since the slot is found by its id. UpdateButtons shows this
        // button only then.
        Pets.UnEquipItem(Pets.ListEquippedId.IndexOf(_bindedData.Id));
        Redraw();
        Hide();
        SoundManager.PlaySFX(SFX.sfx_item_equip, UnequipPitch);
    }

    public void OnClickUpgrade()
    {
        // Read before levelling, because the need is worked out from the pet's present state and
        // the report is about the step just taken.
        long copies = _bindedData.GetNeedLevelUpMaterialAmount();
        if (_bindedData.AddLevel()) ReportGrowth(copies);
    }

    public void OnClickMerge()
    {
        long copies = _bindedData.GetNeedLevelUpMaterialAmount();
        if (!_bindedData.CanMerge() || !_bindedData.Merge()) return;

        ReportGrowth(copies);
        // The merge is logged as one gained piece of the next pet, besides the growth report that
        // names the pet merged from.
        LogManager.PET_EARNED(new Dictionary<int, int> { [_bindedData.GetNextPetItem()!.id] = 1 }, "PetInventory", "PetInventory_Merge_Single");
    }

    public void OnClickDetail() => new ShownSkill(_bindedData.Skill!).OpenDetail();

    void UpdateButtons()
    {
        bool isEquipped = Pets.ListEquippedId.Contains(_bindedData.Id);
        goLockedButton.SetActive(!_bindedData.Unlocked);
        goUnEquipButton.SetActive(isEquipped);
        goEquipButton.SetActive(!isEquipped);
        // A pet not owned keeps a grey equip button, and OnClickEquip answers a click on it with a
        // toast.
        goEquipButton.SetGrey(!_bindedData.Unlocked);

        // The cap decides which growth button is seen: at level 9 of 10 it is upgrade, at 10 of 10
        // merge. Grey then tells that the step can't be taken now.
        bool isMaxLevel = _bindedData.Level >= _bindedData.MaxLevel;
        btnUpgrade.SetActive(!isMaxLevel);
        btnUpgrade.SetGrey(!_bindedData.CanLevelUp());
        btnMerge.SetActive(isMaxLevel);
        btnMerge.SetGrey(!_bindedData.CanMerge());
    }

    void ReportGrowth(long copies)
    {
        LogManager.PET_GRADE_UP(new Dictionary<int, long> { [_bindedData.Id] = copies }, "Single");
        fxGrow.Play();
        figurePet.Puppet.Play("Attack");
        // Queued behind the attack, so the figure returns to its usual looping motion afterwards.
        figurePet.Puppet.Queue(figurePet.Motion, loop: true);
        Redraw();
    }

    void Redraw()
    {
        _parent!.UpdateView();
        UpdateView();
    }
}
