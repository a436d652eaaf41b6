/*
 * Holds a guardian's unlock state, level and bless slots, and works out what its next level or
 * blessing costs. Skill mirrors Level: InitSkillData builds it from the table row and AddLevel
 * passes each new level on, so the level limit and the price are both read through Skill. The
 * methods here only check and name prices; the caller deducts the materials. SetUnlock and
 * AddLevel request the save and notify listeners, whereas the setters of GuardianBlessData change
 * nothing but their own fields.
 */
using Newtonsoft.Json;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Progression;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>A guardian: its unlock state, level and bless slots.</summary>
public sealed partial class GuardianData : IUpdatePropertyHandler, IEntry
{
    /// <summary>A material's currency id is this base plus the guardian type.</summary>
    const int BlessMaterials = 500, LevelUpMaterials = 600;

    /// <summary>
    /// With two locked slots a blessing costs 10 + 5 * 2 = 20.
    /// </summary>
    const int BlessCost = 10, CostOfLock = 5;

    public GuardianData(int id)
    {
        Id = id;
        Level = 1;
        // Must come last, because it finds the table row by Id and copies Level into the skill.
        InitSkillData();
    }

    [JsonIgnore] public SpecGuardianSkill Spec => SpecCall.GetGuardianSkill(Id)!;
    [JsonIgnore] public SkillData? Skill { get; private set; }
    public Callbacks OnUpdateProperty { get; } = new();

    [JsonIgnore] public eGuardianType Type => (eGuardianType)Spec.GuardianType;

    public void InitSkillData()
    {
        // Without a skill id, Skill stays null, and CheckIsMaxLevel then reports the guardian as
        // fully levelled.
        if (Spec.skill_id == 0) return;
        Skill = new SkillData(Spec.skill_id, (int)eWeaponType.NONE);
        Skill.SetLevelForce(Level);
    }

    public void AddListener(Action callback) => OnUpdateProperty.Add(callback);

    public void RemoveListener(Action callback) => OnUpdateProperty.Remove(callback);

    /// <summary>The phoenix needs no content unlock.</summary>
    public eContentUnlockKey GetUnlockKey() => Type switch
    {
        eGuardianType.ICE_DRAGON => eContentUnlockKey.GUARDIAN_UNLOCK_ICE_DRAGON,
        eGuardianType.KIRIN => eContentUnlockKey.GUARDIAN_UNLOCK_KIRIN,
        _ => eContentUnlockKey.NONE,
    };

    /// <summary>
    /// Tests only the content condition, so it is also true for a guardian that is already
    /// unlocked.
    /// </summary>
    public bool CanUnlock() => GetUnlockKey() is var key && (key == eContentUnlockKey.NONE || ContentUnlockSystem.CheckUnlocked(key));

    /// <summary>
    /// Does not test CanUnlock; the caller decides.
    /// </summary>
    public void SetUnlock()
    {
        Unlocked = true;
        OnUpdateProperty.Raise();
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.SKYISLAND_GUARDIAN_GROWTH);
        PDManager.RequestSave(eUserData.Guardian);
    }

    /// <summary>
    /// Counting a missing skill as maxed is what lets CheckLevelUpAble and AddLevel use Skill
    /// without a null test of their own.
    /// </summary>
    public bool CheckIsMaxLevel() => Skill is null || Skill.IsMaxLevel();

    /// <summary>
    /// The price comes from the skill's current level row. A row whose item id is 0 has no price
    /// and gives false, whatever the player owns.
    /// </summary>
    public bool CheckLevelUpAble() =>
        !CheckIsMaxLevel() && Skill!.SpecCurSkillLevel is { level_up_item_id_1: not 0 } price && ItemSystem.GetAmount(price.level_up_item_id_1) >= price.level_up_item_count_1;

    /// <summary>The caller pays the price of the skill's level row first.</summary>
    public bool AddLevel()
    {
        if (CheckIsMaxLevel()) return false;
        Level++;
        // The skill must move together with Level, since the next price and the limit are read
        // from it.
        Skill!.SetLevelForce(Level);
        MissionConditionSystem.UpdateMission();
        PDManager.RequestSave(eUserData.Guardian);
        OnUpdateProperty.Raise();
        return true;
    }

    public eCurrencyType GetLevelUpMaterialType() => MaterialOf(LevelUpMaterials);

    public eCurrencyType GetBlessMaterialType() => MaterialOf(BlessMaterials);

    /// <summary>The cost of a blessing, which rises with each locked slot.</summary>
    public int GetNeedMaterialAmount() => BlessCost + CostOfLock * Blesses.Count(static bless => bless.Locked);

    public bool CanBless() => ItemSystem.GetAmount((int)GetBlessMaterialType()) >= GetNeedMaterialAmount();

    /// <summary>Whether the slot's level or fox grade requirement is met.</summary>
    public bool IsBlessable(int idx) => SpecCall.GetGuardianSlotLevel(idx + 1) is { } slot && slot.unlock_type switch
    {
        eGuardianSkillUnlockType.SKILL_LEVEL => Level >= slot.unlock_value,
        eGuardianSkillUnlockType.FOX_GRADE_LEVEL => PDManager.Data.FoxGrade.Level >= slot.unlock_value,
        _ => false,
    };

    /// <summary>
    /// The id is a sum: type value 2 gives 602 for a level-up and 502 for a blessing. A guardian of
    /// type NONE falls back to gold.
    /// </summary>
    eCurrencyType MaterialOf(int materials) => Type == eGuardianType.NONE ? eCurrencyType.GOLD : (eCurrencyType)(materials + (int)Type);
}

public sealed partial class GuardianBlessData
{
    public GuardianBlessData(int idx)
    {
        Idx = idx;
        SetData(eHeroEffect.NONE, 0, 0);
    }

    /// <summary>
    /// The effect is stored as text; text that does not parse, including null, reads as NONE.
    /// </summary>
    [JsonIgnore] public eHeroEffect EffectType => Enum.TryParse(Type, out eHeroEffect type) ? type : eHeroEffect.NONE;

    public void SetData(eHeroEffect type, long value, int grade) => (Type, Value, Grade) = (type.ToEnumString(), value, grade);

    /// <summary>A locked slot keeps its effect when the others are rerolled.</summary>
    public void SetLockMode(bool isLock) => Locked = isLock;
}
