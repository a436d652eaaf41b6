using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Tutorial;

namespace Thornvale.Game.Systems.Missions;

/// <summary>Counts the current guide mission and advances the chain. Each theme has its own chain.</summary>
public static class GuideMissionSystem
{
    static PlayerGuideMission? _guideMission;

    static GuideMissionSystem() => StaticState.ResetBy(Clear);

    public static bool IsRewardWaiting => Current is { Done: true, IsRewarded: false };

    /// <summary>True during the first missions, for which the HUD points at the guide bar.</summary>
    public static bool IsAmongTheFirst => Current is { } mission && mission.Id <= SpecCall.Option(eOption.GUIDE_HUD_POINTER_ON_STEP);

    /// <summary>Null after the last mission, and while the game systems are stopped.</summary>
    static PlayerGuideMission? Current => _guideMission?.HasGuideMission() == true ? _guideMission : null;

    public static void Init() => _guideMission = PDManager.Data.GuideMission;

    public static void Clear() => _guideMission = null;

    public static void ReportMission(eMissionType type, int value)
    {
        if (Current is not { } mission || mission.Type != type) return;
        // Further events don't change a finished mission, but each would queue another save. A state can be taken back.
        if (mission.Done && MissionConditionSystem.UpdateMissionCount(type, mission.Spec!.value) == MissionConditionSystem.ByEvents) return;
        mission.SetCount(mission.MissionCount + value);
        UpdateMission();
    }

    /// <summary>Recomputes the count, or advances the chain if the reward has been claimed.</summary>
    public static void UpdateMission()
    {
        if (Current is not { } mission) return;

        if (mission.IsRewarded)
        {
            if (mission.Id == 50) ReviewSystem.CheckKey(eReviewCheckKey.GuideMission_50);
            if (mission.Id == 124) ReviewSystem.CheckKey(eReviewCheckKey.GuideMission_124);
            NextMissionData();
        }
        else UpdateMissionCount();

        ContentUnlockSystem.CheckCondition(true);
        TutorialManager.CheckTutorial();
        PDManager.RequestSave(eUserData.GuideMission);
    }

    /// <summary>Shows the hint and the guide arrows of the current mission.</summary>
    public static void MoveGuide()
    {
        if (Current is { Spec: { } row }) MissionConditionSystem.MoveGuide(row.type, row.value);
    }

    /// <inheritdoc cref="MissionConditionSystem.GetMaxValue"/>
    public static int GetMaxValue(SpecGuideMission? mission) =>
        mission is null ? 0 : MissionConditionSystem.GetMaxValue(mission.type, mission.value);

    public static void NextMissionData()
    {
        if (Current?.NextMission() == true) UpdateMissionCount();
    }

    /// <summary>Recomputes the count of a state-counted mission, and raises the change event for any mission.</summary>
    public static void UpdateMissionCount()
    {
        if (Current is not { } mission) return;

        int count = MissionConditionSystem.UpdateMissionCount(mission.Type, mission.Spec!.value);
        if (count != MissionConditionSystem.ByEvents) mission.SetCount(count);
        mission.OnChangeDataEvent.Raise();
    }
}
