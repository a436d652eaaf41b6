/*
 * Runs a costume's two separate progressions. AddLevel spends stones and raises Level, which
 * selects the row for the basic and equip effect values; AddBreak spends copies and raises
 * BreakLevel, which sets the level of both skills. The two share the enchant rows of the costume's
 * rarity, and therefore one maximum. Both methods check and pay before they raise anything, then
 * refresh the hero effects and request a save, so a failed payment leaves the costume as it was.
 */
using Newtonsoft.Json;
using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Shop;

namespace Com.Quillfen.Thornvalecrest;

/// <content>Costumes are levelled with the stones of their element and broken through with copies; both skills follow the break level.</content>
public sealed partial class ItemDataCostume : OwnedItem, IItemData, IQuantityHandler, IItemLevelUpHandler, IOwned
{
    const int TopRarity = 6;

    SpecCostume? costume;

    public ItemDataCostume(int itemID, long amount)
    {
        Begin(itemID, amount);
        // Has to precede InitSkillData, which copies the break level into both skills.
        BreakLevel = 1;
        InitSkillData();
        InitMaxLevelData();
    }

    public eItemMainType MainType => eItemMainType.COSTUME;

    /// <summary>The maximum of both the level and the break level.</summary>
    public int MaxLevel { get; private set; }

    [JsonIgnore] public SpecCostume SpecCostume => costume ??= SpecCall.GetCostumeByItemId(Id)!;
    [JsonIgnore] public eWeaponType WeaponType => (eWeaponType)SpecItem.sub_type;
    [JsonIgnore] public SkillData? Skill { get; private set; }
    [JsonIgnore] public PassiveSkillData? PassiveSkill { get; private set; }
    [JsonIgnore] public SpecCostumeEnchant? SpecCostumeEnchant_Level => SpecCall.GetSpecCostumeEnchant(SpecItem.rarity, Level);
    [JsonIgnore] public SpecCostumeEnchant? SpecCostumeEnchant_Break => SpecCall.GetSpecCostumeEnchant(SpecItem.rarity, BreakLevel);

    private protected override eUserData Category => eUserData.Costume;
    private protected override bool KeepsFirstCopy => false;

    eCurrencyType Stone => ItemSystem.GetAttributeStoneTypeByAttributeType((eAttributeType)SpecCostume.attribute);

    /// <summary>
    /// Either skill may be absent: an id of 0 leaves its property unset, and UpdateSkillLevels
    /// skips it.
    /// </summary>
    public void InitSkillData()
    {
        if (SpecCostume.skill_id != 0) Skill = new SkillData(SpecCostume.skill_id, (int)WeaponType);
        if (SpecCostume.passive_skill_id != 0) PassiveSkill = new PassiveSkillData(SpecCostume.passive_skill_id);
        UpdateSkillLevels();
    }

    public override void SetUnlock()
    {
        base.SetUnlock();
        // A costume of the top rarity can unlock a shop offer.
        if (SpecItem.rarity != TopRarity || SpecCostume.shop_package_id == eProductID.NONE) return;
        if (SpecCall.GetSpecShopByProductId(SpecCostume.shop_package_id.ToEnumString()) is { } offer) ProductUnlockSystem.CheckKey(offer.condition_type, false);
    }

    /// <summary>
    /// The row of the current level prices the step to the next one: going from level 3 to 4 costs
    /// the cost_count of row 3.
    /// </summary>
    public long GetNeedLevelUpMaterialAmount() => SpecCostumeEnchant_Level!.cost_count;

    /// <summary>
    /// Max throws on an empty sequence, so the rarity of each costume needs at least one enchant
    /// row.
    /// </summary>
    public int GetMaxLevel() => SpecCall.GetSpecCostumeEnchantByRarity(SpecItem.rarity).Max(static step => step.level);

    /// <summary>Equals <see cref="GetMaxLevel"/>: levels and breaks use the same rows.</summary>
    public int GetMaxBreakLevel() => GetMaxLevel();

    public void InitMaxLevelData() => MaxLevel = GetMaxLevel();

    public bool CanLevelUp() => Level < MaxLevel && Unlocked && ItemSystem.GetAmount((int)Stone) >= GetNeedLevelUpMaterialAmount();

    public bool AddLevel()
    {
        if (!CanLevelUp()) return false;
        // Read before Level rises, because afterwards the same call would return the price of the
        // following level. The log entry reuses this number.
        long cost = GetNeedLevelUpMaterialAmount();
        if (!ItemSystem.UseItem((int)Stone, cost, "costume", "costume_level_up")) return false;
        Level++;
        LogManager.COSTUME_LEVEL_UP((int)cost, Id.ToString(), Level);
        UpdateEffects();
        // The payment changes the currency record and the level changes the costume record, so
        // both are saved in one request.
        PDManager.RequestSave(eUserData.Costume, eUserData.Currency);
        MissionConditionSystem.ReportMission(eMissionType.COSTUME_LEVELUP, 1);
        OnUpdateProperty.Raise();
        return true;
    }

    public long GetNeedBreakMaterialAmount() => SpecCostumeEnchant_Break!.material_count;

    /// <summary>
    /// BreakLevel is compared with MaxLevel because both progressions end at the same row.
    /// </summary>
    public bool CanBreak() => BreakLevel < MaxLevel && Amount >= GetNeedBreakMaterialAmount();

    public bool AddBreak()
    {
        // The copies are taken at the price of the old break level. If Decrease refuses, nothing
        // has changed yet.
        if (!CanBreak() || !Decrease(GetNeedBreakMaterialAmount())) return false;
        BreakLevel++;
        // Has to follow the increment, or the skills would stay one break level behind.
        UpdateSkillLevels();
        LogManager.COSTUME_GRADE_UP(1, Id.ToString(), BreakLevel);
        UpdateEffects();
        PDManager.RequestSave(eUserData.Costume);
        PDManager.Data.Costume.InitBreakLevelSumDic(SpecItem.rarity);
        return true;
    }

    /// <summary>
    /// Copies of a costume go into breaks instead.
    /// </summary>
    public bool CanMerge() => false;

    /// <summary>
    /// Without a row for the current level the effect is 0, unlike the material prices, which
    /// require the row.
    /// </summary>
    public double GetBasicEffectValue() => SpecCostumeEnchant_Level?.basic_effect_value ?? 0;

    public double GetEquipEffectValue() => SpecCostumeEnchant_Level?.equip_effect_value ?? 0;

    /// <summary>
    /// Runs after a level as well as a break, and makes both calls whether or not this costume is
    /// the equipped one.
    /// </summary>
    private protected override void UpdateEffects()
    {
        HeroEffectSystem.UpdateCostume(this);
        HeroEffectSystem.UpdateEquippedCostume();
    }

    void UpdateSkillLevels()
    {
        Skill?.SetLevelForce(BreakLevel);
        PassiveSkill?.SetLevelForce(BreakLevel);
    }
}
