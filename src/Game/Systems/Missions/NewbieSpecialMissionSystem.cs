using Thornvale.Game.RedDots;

namespace Thornvale.Game.Systems.Missions;

/// <summary>The quests of the first seven days, which unlock day by day from the first start in the normal theme.</summary>
public static class NewbieSpecialMissionSystem
{
    public const int Days = 7;

    static NewbieSpecialMissionSystem() => StaticState.ResetBy(static () =>
    {
        IsOpened = false;
        OnQuestUpdate.Clear();
    });

    public static bool IsOpened { get; private set; }

    public static Callbacks OnQuestUpdate { get; } = new();

    /// <summary>No further day will bring new quests.</summary>
    public static bool IsMaxDayCount => GetDayCount() + 1 >= Days;

    public static bool IsAllClear => IsClear(eQuestCategory.NEWBIE) && IsClear(eQuestCategory.NEWBIE_PROGRESS);

    static bool MayRun => PDManager.Theme == eGameTheme.NORMAL;

    public static void Init()
    {
        if (!MayRun) return;
        IsOpened = true;
        UpdateMission();
    }

    /// <summary>Creates missing quests and unlocks those up to the current day.</summary>
    public static void UpdateMission()
    {
        if (!MayRun) return;

        var quests = PDManager.Data.Quest;
        quests.CreateAndSetQuest(quests.NewbieQuests, eQuestCategory.NEWBIE, true);
        quests.CreateAndSetQuest(quests.NewbieProgress, eQuestCategory.NEWBIE_PROGRESS, true);
        long today = Math.Clamp(GetDayCount() + 1, 1, Days);
        foreach (var quest in quests.GetQuestByCategory(eQuestCategory.NEWBIE)) quest.SetLockState(today < quest.Spec!.order);
        quests.UpdateOpenedQuest();
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.QUEST);
        OnQuestUpdate.Raise();
    }

    /// <summary>Day changes since the first call, which records the start time.</summary>
    public static long GetDayCount()
    {
        var profile = PDManager.Data.Profile;
        if (profile.NewbieMissionStartTimeSecond == 0) profile.NewbieMissionStartTimeSecond = TimeManager.Seconds;
        return TimeManager.NowDays - profile.NewbieMissionStartTimeSecond / TimeSpan.SecondsPerDay;
    }

    static bool IsClear(eQuestCategory category) =>
        PDManager.Data.Quest.GetQuestByCategory(category).All(static quest => quest.IsRewardNormalDone);
}
