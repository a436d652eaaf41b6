using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Systems.Dream;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.World;
using static Thornvale.GameData.Enums.eMissionType;

namespace Thornvale.Game.Systems.Missions;

/// <summary>
/// Tells all quests and the guide mission what the player does. A kind of mission is counted either from the player's state, at any
/// time, or by the events that are reported while it is open.
/// </summary>
public static partial class MissionConditionSystem
{
    /// <summary>The count of a kind that only events can tell.</summary>
    public const int ByEvents = -1;

    static MissionConditionSystem() => StaticState.ResetBy(static () => IsIgnoreMission = false);

    static PlayerData Player => PDManager.Data;

    /// <summary>Set during the prologue's cut scenes and its last fight.</summary>
    public static bool IsIgnoreMission { get; set; }

    static bool IsSuspended => IsIgnoreMission || ScenarioBattleController.IsPrologueSetting;

    /// <summary>Something happened, so many times.</summary>
    public static void ReportMission(eMissionType type, int value)
    {
        if (type != DAILY_LOGIN && IsSuspended) return;
        QuestSystem.ReportMission(type, value);
        GuideMissionSystem.ReportMission(type, value);
    }

    /// <summary>The player's state may have changed: missions that depend on it count anew.</summary>
    public static void UpdateMission()
    {
        if (IsSuspended) return;
        QuestSystem.UpdateMission();
        GuideMissionSystem.UpdateMission();
    }

    /// <summary>The count at which a mission is done: 1 where its value names a stage that must have been won.</summary>
    public static int GetMaxValue(eMissionType type, int conditionValue) => type is
        STAGE_CLEAR or (>= DUNGEON_CLEAR_GOLD_LEVEL and <= DUNGEON_CLEAR_SKILL_LEVEL)
        or DUNGEON_CLEAR_TOWER_LEVEL or DUNGEON_CLEAR_MONSTER_CARD_DUNGEON ? 1 : conditionValue;

    /// <summary>What is to be done, in words.</summary>
    public static string GetConditionDesc(eMissionType type, int conditionValue) =>
        TextKey(type, conditionValue).Localize(Argument(type, conditionValue));

    /// <summary>The label follows a change of language.</summary>
    public static void GetConditionDesc(Label txt, eMissionType type, int conditionValue) =>
        txt.TextLocalize(TextKey(type, conditionValue), Argument(type, conditionValue));

    /// <summary>Chapter and stage within it, like 3-7.</summary>
    public static string StageText(eStageType type, int stageOrder) =>
        $"{SpecCall.GetStage(type, stageOrder)?.chapter_order}-{Utils.GetStageForDisplay(stageOrder)}";

    /// <summary>Where "1 times" would stand, the texts have a line of their own.</summary>
    static string TextKey(eMissionType type, int conditionValue)
    {
        string once = $"Mission_Once_{type.ToEnumString()}";
        return conditionValue == 1 && SpecCall.GetLocalizeText(once).Length > 0 ? once : $"Mission_Condition_{type.ToEnumString()}";
    }

    static object Argument(eMissionType type, int conditionValue) => type == STAGE_CLEAR
        ? StageText(InGameManager.Theme == eGameTheme.DREAM ? DreamSystem.GetStageType() : eStageType.NORMAL, conditionValue)
        : conditionValue;
}
