using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Tutorial;

namespace Thornvale.Game.Systems.Missions;

/// <summary>Moves the player along the chain of missions that lead him on. Each theme has its own.</summary>
public static class GuideMissionSystem
{
    static PlayerGuideMission? _guideMission;

    static GuideMissionSystem() => StaticState.ResetBy(Clear);

    public static bool IsRewardWaiting => Current is { Done: true, IsRewarded: false };

    /// <summary>The player is still so new that arrows remind him of the guide.</summary>
    public static bool IsAmongTheFirst => Current is { } mission && mission.Id <= SpecCall.Option(eOption.GUIDE_HUD_POINTER_ON_STEP);

    /// <summary>None when the chain is at its end, or the systems don't run.</summary>
    static PlayerGuideMission? Current => _guideMission?.HasGuideMission() == true ? _guideMission : null;

    public static void Init()
    {
        _guideMission = PDManager.Data.GuideMission;
    }

    public static void Clear() => _guideMission = null;

    public static void ReportMission(eMissionType type, int value)
    {
        if (Current is not { } mission || mission.Type != type) return;
        mission.SetCount(mission.MissionCount + value);
        UpdateMission();
    }

    /// <summary>Counts anew, or goes on to the next mission when the reward is taken.</summary>
    public static void UpdateMission()
    {
        if (Current is not { } mission) return;

        if (mission.IsRewarded) NextMissionData(mission);
        else UpdateMissionCount(mission);
        ContentUnlockSystem.CheckCondition(true);
        TutorialManager.CheckTutorial();
        PDManager.RequestSave(eUserData.GuideMission);
    }

    /// <summary>Shows the way to where the current mission is done.</summary>
    public static void MoveGuide()
    {
        if (Current is { Spec: { } row }) MissionConditionSystem.MoveGuide(row.type, row.value);
    }

    /// <inheritdoc cref="MissionConditionSystem.GetMaxValue"/>
    public static int GetMaxValue(SpecGuideMission? mission) =>
        mission is null ? 0 : MissionConditionSystem.GetMaxValue(mission.type, mission.value);

    static void NextMissionData(PlayerGuideMission mission)
    {
        int done = mission.Id;
        bool hasNext = mission.NextMission();
        // A mission that is passed over still counts as a moment to ask for a review.
        if (done <= 50 && mission.Id > 50) ReviewSystem.CheckKey(eReviewCheckKey.GuideMission_50);
        if (done <= 124 && mission.Id > 124) ReviewSystem.CheckKey(eReviewCheckKey.GuideMission_124);
        if (hasNext) UpdateMissionCount(mission);
    }

    static void UpdateMissionCount(PlayerGuideMission mission)
    {
        int count = MissionConditionSystem.UpdateMissionCount(mission.Type, mission.Spec!.value);
        if (count != MissionConditionSystem.ByEvents) mission.SetCount(count);
        mission.OnChangeDataEvent.Raise();
    }
}
