namespace Thornvale.Game.Systems;

/// <summary>Tells all quests and missions what the player does. There are none yet.</summary>
public static partial class MissionConditionSystem
{
    /// <summary>Something happened, so many times.</summary>
    public static void ReportMission(eMissionType type, int value) { }

    /// <summary>The player's state may have changed: missions that depend on it count anew.</summary>
    public static void UpdateMission() { }

    /// <summary>The count at which a mission is done: 1 where its value names a stage that must have been won.</summary>
    public static int GetMaxValue(eMissionType type, int conditionValue) => type is
        eMissionType.STAGE_CLEAR or (>= eMissionType.DUNGEON_CLEAR_GOLD_LEVEL and <= eMissionType.DUNGEON_CLEAR_SKILL_LEVEL)
        or eMissionType.DUNGEON_CLEAR_TOWER_LEVEL or eMissionType.DUNGEON_CLEAR_MONSTER_CARD_DUNGEON ? 1 : conditionValue;

    /// <summary>What is to be done, in words.</summary>
    public static string GetConditionDesc(eMissionType type, int conditionValue) =>
        $"Mission_Condition_{type.ToEnumString()}".Localize(type == eMissionType.STAGE_CLEAR ? StageText(conditionValue) : conditionValue);

    /// <summary>Chapter and stage within it, like 3-7.</summary>
    public static string StageText(eStageType type, int stageOrder) =>
        $"{SpecCall.GetStage(type, stageOrder)?.chapter_order}-{Utils.GetStageForDisplay(stageOrder)}";

    static string StageText(int stageOrder) =>
        StageText(InGameManager.Theme == eGameTheme.DREAM ? DreamSystem.GetStageType() : eStageType.NORMAL, stageOrder);
}
