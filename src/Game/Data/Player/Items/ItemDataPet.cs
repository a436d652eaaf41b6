/*
 * Levels a pet with its own copies and, at the maximum level, trades copies for one of the next
 * pet. AddLevel checks and pays by itself, then passes the new level to the skill, the hero
 * effects, the missions, the save and the red dots. Merge takes the copies and adds the next pet
 * through ItemSystem, and leaves this pet's level alone. Both prices come from the upgrade row for
 * the pet's rarity and level.
 */
using Newtonsoft.Json;
using Thornvale.Game.Analytics;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Missions;

namespace Com.Quillfen.Thornvalecrest;

/// <content>Pets are levelled with their own copies and, at the maximum level, merged into the next pet.</content>
public sealed partial class ItemDataPet : OwnedItem, IItemData, IQuantityHandler, IItemLevelUpHandler, IOwned
{
    const eRedDotFlag Badges = eRedDotFlag.ALBUM_PET | eRedDotFlag.GROWTH_PET;

    SpecPet? pet;

    public ItemDataPet(int itemID, long amount) => Begin(itemID, amount);

    public eItemMainType MainType => eItemMainType.PET;
    public int MaxLevel => SpecCall.GetPetUpgradeMaxLevel(SpecItem.rarity);

    [JsonIgnore] public SpecPet SpecPet => pet ??= SpecCall.GetPetByItemId(Id)!;
    [JsonIgnore] public ePetRegionType RegionType => (ePetRegionType)SpecItem.sub_type;
    [JsonIgnore] public SkillData? Skill { get; private set; }

    private protected override eUserData Category => eUserData.Pet;

    /// <summary>
    /// A pet whose skill id is 0 keeps a null Skill, which AddLevel tolerates.
    /// </summary>
    public void InitSkillData()
    {
        if (SpecPet.skill_id == 0) return;
        Skill = new SkillData(SpecPet.skill_id, (int)eWeaponType.NONE);
        Skill.SetLevelForce(Level);
    }

    /// <summary>At the maximum level this is the price of a merge.</summary>
    public long GetNeedLevelUpMaterialAmount() => SpecCall.GetPetUpgradeMaterialCount(SpecItem.rarity, Level)!.material_count;

    public bool CanLevelUp() => Level < MaxLevel && Unlocked && Amount >= GetNeedLevelUpMaterialAmount();

    public bool AddLevel()
    {
        // Decrease runs only once CanLevelUp has passed, and before Level rises, so the price is
        // that of the old level.
        if (!CanLevelUp() || !Decrease(GetNeedLevelUpMaterialAmount())) return false;
        Level++;
        Skill?.SetLevelForce(Level);
        UpdateEffects();
        MissionConditionSystem.ReportMission(eMissionType.PET_LEVELUP, 1);
        PDManager.RequestSave(eUserData.Pet);
        OnUpdateProperty.Raise();
        RedDotManager.AddRequestRedDotUpdate(Badges);
        return true;
    }

    /// <summary>
    /// The last test excludes the final pet, which has nothing to merge into however many copies
    /// are owned.
    /// </summary>
    public bool CanMerge() => Level >= MaxLevel && Unlocked && Amount >= GetNeedLevelUpMaterialAmount() && GetNextPetItem() is not null;

    /// <summary>Does not check the level or ownership; call <see cref="CanMerge"/> first.</summary>
    public bool Merge()
    {
        // The next pet is looked up before the payment, so no copies are spent when there is none.
        if (GetNextPetItem() is { } next && ItemSystem.UseItem(Id, GetNeedLevelUpMaterialAmount(), LogManager.Nowhere, LogManager.Nowhere))
        {
            ItemSystem.AddItem(next.id, 1, LogManager.Nowhere, LogManager.Nowhere);
            return true;
        }
        RedDotManager.AddRequestRedDotUpdate(Badges);
        return false;
    }

    /// <summary>The next sub-rarity, or else the first of the next rarity. Null for the last pet.</summary>
    public SpecItem? GetNextPetItem()
    {
        var pets = SpecCall.GetAllItemByType(eItemMainType.PET);
        // If the lowest sub-rarity is 1, a pet of rarity 2 and sub-rarity 1 leads to 2/2, and when
        // 2/3 is the last of its rarity it leads to 3/1. That lowest value is taken over all pets,
        // not just those of the next rarity.
        return pets.FirstOrDefault(other => other.rarity == SpecItem.rarity && other.sub_rarity == SpecItem.sub_rarity + 1)
            ?? pets.FirstOrDefault(other => other.rarity == SpecItem.rarity + 1 && other.sub_rarity == pets.Min(static any => any.sub_rarity));
    }

    /// <summary>
    /// Level 1 gives the bare base value; a base of 100 with 10 per level gives 130 at level 4.
    /// </summary>
    public double GetBasicEffectValue() => SpecPet.basic_effect_base_value + SpecPet.basic_effect_up_value * (Level - 1);

    public double GetEquipEffectValue() => SpecPet.equip_effect_base_value + SpecPet.equip_effect_up_value * (Level - 1);

    private protected override void UpdateEffects()
    {
        HeroEffectSystem.UpdatePet(this);
        HeroEffectSystem.UpdateEquippedPet();
    }
}
