using JetBrains.Annotations;
using Newtonsoft.Json;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Missions;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>A levelled active skill. Weapon skills are saved; those of costumes, pets and guardians follow their owner's level.</summary>
public sealed partial class SkillData : IEntry
{
    const int SkillScroll = (int)eCurrencyType.SKILL_SCROLL_ALL;

    readonly List<SkillLevelEffect> levelEffects = [];
    SpecSkill? spec;
    int _maxLevel;

    /// <param name="weaponType">NONE for skills of pets and guardians.</param>
    public SkillData(int id, int weaponType)
    {
        WeaponType = weaponType;
        Id = id;
        Level = 1;
        Init();
        UpdateLevelEffect();
    }

    [JsonIgnore] public Callbacks OnPropertyChanged { get; } = new();
    [JsonIgnore] public SpecSkill? SpecSkill => spec ??= SpecCall.GetSkill(Id);

    /// <summary>The current level's row, which also holds the price of the next level.</summary>
    [JsonIgnore] public SpecSkillLevel? SpecCurSkillLevel { get; private set; }

    [PublicAPI]
    [JsonIgnore] public IReadOnlyList<SkillLevelEffect> LevelEffects => levelEffects;

    /// <summary>Looks up the table rows for the stored level.</summary>
    public void Init()
    {
        SetMaxLevel();
        SetSpecSkillLevel();
    }

    public void SetMaxLevel() => _maxLevel = SpecCall.GetSkillLevel(Id) is { Count: > 0 } rows ? rows.Max(static row => row.level) : 1;

    /// <summary>A level above the table's maximum uses the maximum's row.</summary>
    public void SetSpecSkillLevel()
    {
        var rows = SpecCall.GetSkillLevel(Id);
        SpecCurSkillLevel = rows.FirstOrDefault(row => row.level == Level) ?? rows.FirstOrDefault(row => row.level == _maxLevel);
    }

    /// <summary>Sets the level without cost, save or mission report.</summary>
    public void SetLevelForce(int level)
    {
        Level = level;
        SetSpecSkillLevel();
        UpdateLevelEffect();
    }

    public bool IsMaxLevel() => Level >= _maxLevel;

    public int GetMaxLevel() => _maxLevel;

    /// <summary>Checks the materials only, not the maximum level.</summary>
    public bool CanLevelUp() => SpecCurSkillLevel is not { } row
        || Holds(row.level_up_item_id_1, row.level_up_item_count_1) && Holds(row.level_up_item_id_2, row.level_up_item_count_2);

    /// <summary>Spends both materials, or nothing if either is short.</summary>
    public bool UseMaterials()
    {
        if (!CanLevelUp()) return false;
        foreach (var (id, count) in Materials())
        {
            ItemSystem.UseItem(id, count, "skill", "skill_level_up");
            if (id == SkillScroll) PDManager.Data.Skill.TotalUsedSkillScroll += count;
        }
        return true;
    }

    public bool AddLevel()
    {
        if (IsMaxLevel()) return false;
        SetLevelForce(Level + 1);
        MissionConditionSystem.ReportMission(eMissionType.SKILL_LEVELUP, 1);
        PDManager.RequestSave(eUserData.Skill);
        return true;
    }

    public double GetEffectValue(eSkillLevelEffect effectType)
    {
        foreach (var effect in levelEffects)
            if (effect.EffectType == effectType) return effect.Value;
        return 0;
    }

    public double GetEffectValueRate(eSkillLevelEffect effectType) => StatModifier.ToRate(GetEffectValue(effectType));

    public void UpdateLevelEffect()
    {
        levelEffects.Clear();
        foreach (var row in SpecCall.GetSkillLevel(Id))
        {
            if (row.level > Level || row.add_key == eSkillLevelEffect.NONE) continue;
            if (levelEffects.Find(effect => effect.EffectType == row.add_key) is { } reached) reached.AddValue(row.add_value);
            else levelEffects.Add(new SkillLevelEffect(row.add_key, row.add_value));
        }
        OnPropertyChanged.Raise();
    }

    static bool Holds(int item, int count) => item == 0 || ItemSystem.GetAmount(item) >= count;

    IEnumerable<(int Id, int Count)> Materials()
    {
        if (SpecCurSkillLevel is not { } row) yield break;
        if (row.level_up_item_id_1 != 0) yield return (row.level_up_item_id_1, row.level_up_item_count_1);
        if (row.level_up_item_id_2 != 0) yield return (row.level_up_item_id_2, row.level_up_item_count_2);
    }
}
