using Thornvale.Game.Systems.Dream;
using Thornvale.Game.World;
using static Thornvale.GameData.Enums.eMissionType;

namespace Thornvale.Game.Systems.Missions;

/// <summary>
/// Routes progress to the quests and the guide mission. A mission type is either state-counted (computed from the player data)
/// or event-counted (summed from the reports that arrive while the mission is open).
/// </summary>
public static partial class MissionConditionSystem
{
    /// <summary>What <see cref="UpdateMissionCount"/> returns for an event-counted type.</summary>
    public const int ByEvents = -1;

    static MissionConditionSystem() => StaticState.ResetBy(static () => IsIgnoreMission = false);

    static PlayerData Player => PDManager.Data;

    /// <summary>Set during the prologue, in which no mission counts and no offer opens.</summary>
    public static bool IsIgnoreMission { get; set; }

    /// <summary>Reports that an event occurred <paramref name="value"/> times.</summary>
    public static void ReportMission(eMissionType type, int value)
    {
        if (type != DAILY_LOGIN && IsIgnoreMission) return;
        QuestSystem.ReportMission(type, value);
        GuideMissionSystem.ReportMission(type, value);
    }

    /// <summary>Recomputes all state-counted missions.</summary>
    public static void UpdateMission()
    {
        if (IsIgnoreMission) return;
        QuestSystem.UpdateMission();
        GuideMissionSystem.UpdateMission();
    }

    /// <summary>The target count: 1 for types whose condition value is a stage to clear.</summary>
    public static int GetMaxValue(eMissionType type, int conditionValue) => type is
        STAGE_CLEAR or (>= DUNGEON_CLEAR_GOLD_LEVEL and <= DUNGEON_CLEAR_SKILL_LEVEL)
        or DUNGEON_CLEAR_TOWER_LEVEL or DUNGEON_CLEAR_MONSTER_CARD_DUNGEON ? 1 : conditionValue;

    /// <summary>The localized condition text.</summary>
    public static string GetConditionDesc(eMissionType type, int conditionValue) =>
        TextKey(type, conditionValue).Localize(Argument(type, conditionValue));

    /// <summary>The label follows a change of language.</summary>
    public static void GetConditionDesc(Label txt, eMissionType type, int conditionValue) =>
        txt.TextLocalize(TextKey(type, conditionValue), Argument(type, conditionValue));

    /// <summary>Prefers the singular text for a value of 1, to avoid "1 times".</summary>
    static string TextKey(eMissionType type, int conditionValue)
    {
        string once = $"Mission_Once_{type.ToEnumString()}";
        return conditionValue == 1 && SpecCall.GetLocalizeText(once).Length > 0 ? once : $"Mission_Condition_{type.ToEnumString()}";
    }

    static object Argument(eMissionType type, int conditionValue) => type == STAGE_CLEAR
        ? Utils.GetStageText(SpecCall.GetStage(PDManager.Theme == eGameTheme.DREAM ? DreamSystem.GetStageType() : eStageType.NORMAL, conditionValue))
        : conditionValue;
}
