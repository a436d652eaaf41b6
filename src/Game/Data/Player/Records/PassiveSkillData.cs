/*
 * Computes a skill's effect from its level and its spec row. AddLevel stops at the row's maximum
 * and reports a mission; SetLevelForce does neither.
 */
using Newtonsoft.Json;
using Thornvale.Game.Systems.Missions;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The passive skill of a costume, at the costume's break level. It is never stored.</summary>
public sealed partial class PassiveSkillData
{
    SpecPassiveSkill? spec;

    public PassiveSkillData(int id)
    {
        Id = id;
        Level = 1;
    }

    [JsonIgnore] public Callbacks OnPropertyChanged { get; } = new();
    [JsonIgnore] public SpecPassiveSkill? SpecSkill => spec ??= SpecCall.GetPassiveSkill(Id);

    public void SetLevelForce(int level) => Level = level;

    public bool AddLevel()
    {
        if (IsMaxLevel()) return false;
        Level++;
        MissionConditionSystem.ReportMission(eMissionType.SKILL_LEVELUP, 1);
        return true;
    }

    /// <summary>
    /// Without a row the maximum is 1, so a new skill, which starts at 1, can't be raised.
    /// </summary>
    public int GetMaxLevel() => SpecSkill?.max_level ?? 1;

    public bool IsMaxLevel() => Level >= GetMaxLevel();

    public double GetSkillValue() => GetSkillValueForSomeLevel(Level);

    /// <summary>
    /// Level 1 gives the base alone; a base of 10 and a step of 2 give 10 + 3 * 2 = 16 at level 4.
    /// </summary>
    public double GetSkillValueForSomeLevel(int levelToCalc) =>
        SpecSkill is { } row ? row.effect_base_value + (levelToCalc - 1) * row.effect_up_value : 0;
}
