using Thornvale.Game.Systems.Cards;
using Thornvale.Game.Systems.Missions;

namespace Thornvale.Game.RedDots;

/// <content>The checks of monster cards, newbie missions, the daily stage reward and the fox grade.</content>
public sealed partial class RedDotManager
{
    const int FirstBadgedGrade = 2;

    static readonly RedDotPaths<int> newbieDays = new(static day => $"HUD/NEWBIE_QUEST/{day}");

    static void CheckRedDot_TabHero_MonsterCard() => SetRedDot("HERO/MONSTER_CARD", MonsterCardSystem.HasNewCid);

    /// <summary>The quests of a day share one badge, and so do the milestones; it is on when any of them can be claimed.</summary>
    static void MarkNewbieQuests()
    {
        if (!NewbieSpecialMissionSystem.IsOpened) return;

        for (int day = 1; day <= NewbieSpecialMissionSystem.Days; day++) newbieDays.Set(day, IsAnyWaiting(eQuestCategory.NEWBIE, day));
        SetRedDot("HUD/NEWBIE_QUEST/PROGRESS", IsAnyWaiting(eQuestCategory.NEWBIE_PROGRESS));
    }

    static void CheckRedDot_DailyStageReward() => SetRedDot("MENU/RANKING/DAILY_STAGE_REWARD", !Player.Stage.IsDailyStageRewardState);

    static void CheckRedDot_FoxGrade()
    {
        bool isOn = IsAnyReached(eQuestCategory.FOX_GRADE_DAILY) || IsAnyReached(eQuestCategory.FOX_GRADE_ACHIEVEMENT);
        for (int grade = FirstBadgedGrade; grade <= Player.FoxGrade.Level; grade++) isOn |= !Player.FoxGrade.IsRewardedId(grade);
        SetRedDot("HUD/PROFILE/FOX_GRADE", isOn);
    }

    /// <summary>Also counts a quest that its chain does not show yet.</summary>
    static bool IsAnyReached(eQuestCategory category) => HasQuest(category, static quest => quest.CanGetNormalReward);

    static bool IsAnyWaiting(eQuestCategory category, int? order = null) => HasQuest(category, QuestSystem.IsWaiting, order);

    static bool HasQuest(eQuestCategory category, Func<QuestData, bool> isSuch, int? order = null)
    {
        var list = Player.Quest.GetQuestByCategory(category);
        for (int i = 0; i < list.Count; i++)
            if ((order is null || list[i].Spec!.order == order) && isSuch(list[i])) return true;
        return false;
    }
}
