/*
 * Drives the badges of quests, newbie missions and the fox grade. CheckRedDot_Quest sets one badge
 * per quest, then calls the summer and newbie parts, so a request for quests covers these too. The
 * small tests at the end differ only in the condition they give to HasQuest, which searches one
 * category and stops at the first match.
 */
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Progression;
using static Thornvale.GameData.Enums.eContentUnlockKey;

namespace Thornvale.Game.RedDots;

/// <content>The checks of quests, newbie missions and the fox grade.</content>
public sealed partial class RedDotManager
{
    const int FirstBadgedGrade = 2;

    static readonly RedDotPaths<(string Page, int Id)> quests = new(static key => $"HUD/QUEST/{key.Page}/{key.Id}");
    static readonly RedDotPaths<int> newbieDays = new(static day => $"HUD/NEWBIE_QUEST/{day}");

    static void CheckRedDot_Quest()
    {
        if (ContentUnlockSystem.CheckUnlocked(QUEST))
        {
            Mark(eQuestCategory.DAILY, "DAILY");
            // Daily milestones share the DAILY page with the daily quests, so their ids must
            // differ: for an equal id, this second call would overwrite the badge set by the
            // first.
            Mark(eQuestCategory.DAILY_PROGRESS, "DAILY");
            Mark(eQuestCategory.REPEATED, "REPEATED");
        }
        if (ContentUnlockSystem.CheckUnlocked(EVENT_SEASONAL)) MarkSummerQuests();
        // Stands outside the unlock tests because MarkNewbieQuests makes its own test of whether
        // the missions are open.
        MarkNewbieQuests();

        static void Mark(eQuestCategory category, string page)
        {
            var list = Player.Quest.GetQuestByCategory(category);
            for (int i = 0; i < list.Count; i++) quests.Set((page, list[i].Id), QuestSystem.IsWaiting(list[i]));
        }
    }

    /// <summary>The quests of a day share one badge, and so do the milestones; it is on when any of them can be claimed.</summary>
    static void MarkNewbieQuests()
    {
        if (!NewbieSpecialMissionSystem.IsOpened) return;

        for (int day = 1; day <= NewbieSpecialMissionSystem.Days; day++) newbieDays.Set(day, IsAnyWaiting(eQuestCategory.NEWBIE, day));
        SetRedDot("HUD/NEWBIE_QUEST/PROGRESS", IsAnyWaiting(eQuestCategory.NEWBIE_PROGRESS));
    }

    static void CheckRedDot_FoxGrade()
    {
        bool isOn = IsAnyReached(eQuestCategory.FOX_GRADE_DAILY) || IsAnyReached(eQuestCategory.FOX_GRADE_ACHIEVEMENT);
        // At level 3, grades 2 and 3 are examined, and one without its reward taken is enough. At
        // level 1 the loop does not run, so the quests decide alone.
        for (int grade = FirstBadgedGrade; grade <= Player.FoxGrade.Level; grade++) isOn |= !Player.FoxGrade.IsRewardedId(grade);
        SetRedDot("HUD/PROFILE/FOX_GRADE", isOn);
    }

    /// <summary>Also counts a quest that its chain does not show yet.</summary>
    static bool IsAnyReached(eQuestCategory category) => HasQuest(category, static quest => quest.CanGetNormalReward);

    static bool IsAnyWaiting(eQuestCategory category, int? order = null) => HasQuest(category, QuestSystem.IsWaiting, order);

    /// <summary>
    /// Stricter than IsAnyReached: the quest must also be one that can be shown.
    /// </summary>
    static bool HasRewardableQuest(eQuestCategory category) => HasQuest(category, static quest => quest is { CanExpose: true, IsRewardable: true });

    /// <summary>
    /// Without an order the whole category is searched and Spec is not read. With one, each quest
    /// in the list must have a Spec, as its order is compared first.
    /// </summary>
    static bool HasQuest(eQuestCategory category, Func<QuestData, bool> isSuch, int? order = null)
    {
        var list = Player.Quest.GetQuestByCategory(category);
        for (int i = 0; i < list.Count; i++)
            if ((order is null || list[i].Spec!.order == order) && isSuch(list[i])) return true;
        return false;
    }
}
