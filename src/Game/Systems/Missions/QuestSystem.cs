/*
 * Keeps the player's quests between Init and Clear; outside that span reports and updates find an
 * empty list and do nothing. ReportMission passes events to open quests of the same type, while
 * UpdateMission visits every open quest without events. Both end in Advance, which sets the count.
 */
using Thornvale.Game.RedDots;

namespace Thornvale.Game.Systems.Missions;

/// <summary>Advances the open quests of all categories, and pays their rewards.</summary>
public static partial class QuestSystem
{
    static PlayerQuest? _playerData;

    static QuestSystem() => StaticState.ResetBy(Clear);

    static IReadOnlyList<QuestData> Opened => _playerData?.GetOpenedQuestAll() ?? [];

    public static void Init() => _playerData = PDManager.Data.Quest;

    public static void Clear() => _playerData = null;

    public static void ReportMission(eMissionType type, int value)
    {
        var quests = Opened;
        for (int i = 0; i < quests.Count; i++)
            if (quests[i].Spec!.type == type) Advance(quests[i], value);
    }

    public static void UpdateMission()
    {
        var quests = Opened;
        for (int i = 0; i < quests.Count; i++) Advance(quests[i], 0);
    }

    /// <inheritdoc cref="MissionConditionSystem.GetMaxValue"/>
    public static int GetMaxValue(QuestData quest) => MissionConditionSystem.GetMaxValue(quest.Spec!.type, quest.Spec.value);

    public static void MoveGuide(QuestData data) => MissionConditionSystem.MoveGuide(data.Spec!.type, data.Spec.value);

    static void Advance(QuestData quest, int events)
    {
        bool wasRewardable = quest.IsRewardable;
        int counted = MissionConditionSystem.UpdateMissionCount(quest.Spec!.type, quest.Spec.value);
        // State-counted quests ignore the events. Others add them: 4 and a report of 2 make 6, and
        // UpdateMission's 0 leaves 4.
        quest.SetCount(counted == MissionConditionSystem.ByEvents ? quest.Count + events : counted);
        // Only gaining or losing a due reward refreshes badges and requests a save, so ordinary
        // progress requests none here.
        if (quest.IsRewardable == wasRewardable) return;

        // The season's missions and the fox grade's quests have badges of their own.
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.QUEST | eRedDotFlag.PASS_SEASON | eRedDotFlag.FOX_GRADE);
        PDManager.RequestSave(eUserData.Quest);
    }
}
