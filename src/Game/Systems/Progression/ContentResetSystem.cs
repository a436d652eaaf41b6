/*
 * Renews what the player may do each day and each week: quests, tickets, ad counts, shop limits
 * and the attendance day. OnNextDayEvent drives the private steps in a fixed order, stamps the
 * reset times in the profile and saves at the end. The stamps are whole seconds of the game clock;
 * TimeOf turns them into dates, from which the daily countdown and the weekly check work. Outside
 * the normal theme just the dream's day count is updated.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Dream;
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.Events;
using Thornvale.Game.Systems.FoxGrades;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Passes;
using Thornvale.Game.Systems.Summon;
using Thornvale.Game.World;

namespace Thornvale.Game.Systems.Progression;

/// <summary>Runs the daily reset at midnight of the game clock, and the weekly reset on Monday.</summary>
public static class ContentResetSystem
{
    const string Source = "daily_reset";

    static PlayerData Player => PDManager.Data;

    public static void Init()
    {
        if (PDManager.Theme == eGameTheme.NORMAL) InitForGameStart();
    }

    public static void InitForGameStart()
    {
        var profile = Player.Profile;
        // 0 means that no first login has been recorded, so the time is written once and then
        // kept.
        if (profile.FirstLoginTimeSecond == 0) profile.FirstLoginTimeSecond = TimeManager.Seconds;
        AutoSpeechSystem.Greeting(TimeOf(profile.LastLoginTimeSecond).Date != TimeManager.Now.Date);
    }

    public static void ContentReset() => OnNextDayEvent();

    public static void OnNextDayEvent()
    {
        DreamSystem.UpdateDayCount();
        if (PDManager.Theme != eGameTheme.NORMAL) return;

        Player.Profile.LastDailyQuestResetTimeSecond = TimeManager.Seconds;
        // The week is judged by its own stamp, not by today being Monday, so a player who was away
        // on Monday still gets the reset at the next day change.
        if (NeedResetWeeklyContent()) ResetWeek();
        ResetQuests();
        RefillTickets();
        RestoreAdCounts(Player.Profile);
        ResetOffers();
        AdvanceProfileDay(Player.Profile);
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.ALL);
        // Saved last, so that the save holds every change above.
        _ = PDManager.SaveImmediatelyAll(SaveType.Sync);
    }

    /// <summary>Negative while the reset is overdue.</summary>
    public static TimeSpan GetDailyQuestLeftTimeSpan() => TimeOf(Player.Profile.LastDailyQuestResetTimeSecond).Date.AddDays(1) - TimeManager.Now;

    /// <summary>
    /// Due once the Monday after the last weekly reset has come. A stamp of 0 maps to year 1, so it
    /// is due at once.
    /// </summary>
    public static bool NeedResetWeeklyContent() => MondayAfter(TimeOf(Player.Profile.LastWeeklyQuestResetTimeSecond)) <= TimeManager.Now;

    /// <summary>
    /// Counts from now, not from the last reset, so it stays above zero even while a weekly reset
    /// is overdue.
    /// </summary>
    public static TimeSpan GetWeeklyQuestLeftTimeSpanForDisplay()
    {
        var now = TimeManager.Now;
        return MondayAfter(now) - now;
    }

    /// <summary>0 means never and maps to the earliest date.</summary>
    static DateTime TimeOf(long second) => new(second * TimeSpan.TicksPerSecond);

    /// <summary>
    /// Midnight of the next Monday, strictly after the given day. Wednesday is 3: (3 + 6) % 7 = 2
    /// days since Monday, so 5 are added. Monday gives 0 and adds 7, Sunday gives 6 and adds 1.
    /// </summary>
    static DateTime MondayAfter(DateTime time) => time.Date.AddDays(7 - ((int)time.DayOfWeek + 6) % 7);

    static void ResetWeek()
    {
        Player.Profile.LastWeeklyQuestResetTimeSecond = TimeManager.Seconds;
        Player.Quest.Reset(eQuestCategory.WEEKLY);
        Player.Guild.Shop.ResetBuyCountAll();
    }

    static void ResetQuests()
    {
        var quests = Player.Quest;
        quests.Reset(eQuestCategory.DAILY);
        quests.Reset(eQuestCategory.DAILY_PROGRESS);
        if (SummerEventSystem.IsOpened) quests.Reset(eQuestCategory.EVENT_SUMMER);
        SeasonPassSystem.ResetDailyQuest();
        quests.Reset(eQuestCategory.FOX_GRADE_DAILY);
        NewbieSpecialMissionSystem.UpdateMission();
        quests.UpdateOpenedQuest();
        // Reported after the resets and the refreshed quest list, so that the login counts for the
        // new day. Any earlier, the daily reset would wipe it.
        MissionConditionSystem.ReportMission(eMissionType.DAILY_LOGIN, 1);
        MissionConditionSystem.UpdateMission();
    }

    static void RefillTickets()
    {
        // Tops up to the maximum and takes nothing away: with a maximum of 3, holding 1 adds 2,
        // while holding 5 gives -2 and adds none.
        foreach (var dungeon in SpecCall.GetDungeonConditionAll())
            if (dungeon.ticket_recharge_max_count - ItemSystem.GetAmount(dungeon.ticket_item_id) is > 0 and var missing)
                ItemSystem.AddItem(dungeon.ticket_item_id, missing, Source, Source);
    }

    /// <summary>
    /// Overwrites the counts instead of adding to them, so what was left yesterday doesn't carry
    /// over.
    /// </summary>
    static void RestoreAdCounts(PlayerProfile profile)
    {
        DungeonSystem.RestoreAdCounts(profile);
        profile.AdCountSummonEquipment = SummonSystem.GetSummonAdMaxCount(eSummonType.EQUIPMENT);
        profile.AdCountSummonPet = SummonSystem.GetSummonAdMaxCount(eSummonType.PET);
        profile.AdCountMeditationTree = SpecCall.Option(eOption.MEDITATION_AD_DAILY_LIMIT);
        profile.AdCountMeditationMiniGamePoint = SpecCall.Option(eOption.AD_COUNT_MEDITATION_MINI_GAME_POINT);
        profile.AdCountMeditationMiniGameBrush = SpecCall.Option(eOption.AD_COUNT_MEDITATION_MINI_GAME_BRUSH);
        profile.AdCountMeditationMiniGameBomb = SpecCall.Option(eOption.AD_COUNT_MEDITATION_MINI_GAME_BOMB);
        profile.AdCountFoxOrbStone = SpecCall.Option(eOption.AD_COUNT_FOX_ORB_STONE);
        profile.AdCountAttributeStoneFire = SpecCall.Option(eOption.AD_COUNT_ATTRIBUTE_STONE_FIRE);
        profile.AdCountAttributeStoneIce = SpecCall.Option(eOption.AD_COUNT_ATTRIBUTE_STONE_ICE);
        profile.AdCountAttributeStoneLightening = SpecCall.Option(eOption.AD_COUNT_ATTRIBUTE_STONE_LIGHTENING);
        profile.AdCountAdShopFreeCoin =
            SpecCall.Option(eOption.AD_COUNT_AD_SHOP_FREE_COIN) + FoxGradeSystem.GetValue(eFoxGradeEffect.FREE_AD_GIFT_FREE_COIN);
        profile.AdCountFreeAdsGem = SpecCall.Option(eOption.AD_COUNT_FREE_ADS_GEM);
        profile.AdCountAdShopFreeGem = SpecCall.Option(eOption.AD_COUNT_AD_SHOP_FREE_GEM);
    }

    static void ResetOffers()
    {
        var guild = Player.Guild.Profile;
        (guild.AttendanceReceived, guild.RaidEnterCount, guild.RaidEndCount) = (false, 0, 0);
        _ = Player.DailyJewel.CheckAndGetReward();
        Player.Stage.ResetDailyStageReward();
        Player.LeagueShop.OnDailyReset();
        Player.Pass.OnDailyReset();
    }

    static void AdvanceProfileDay(PlayerProfile profile)
    {
        const int AttendanceDays = 7;
        // The day moves on only after its reward was claimed: 3 becomes 4, and 7 returns to 1. An
        // unclaimed day waits.
        if (profile.AttendanceData is { IsReward: true } attendance)
            (attendance.Day, attendance.IsReward) = (attendance.Day < AttendanceDays ? attendance.Day + 1 : 1, false);
        profile.DailyVisitCount++;

        // Logged before the totals are cleared below; the other way round it would report zeros.
        LogManager.CURRENCY_EARNED_FOR_DAY(profile.TotalEarnedElixirPhoenixForDay, profile.TotalEarnedElixirIceDragonForDay,
            profile.TotalEarnedElixirKirinForDay, profile.TotalEarnedSmeltStoneForDay);
        profile.TotalEarnedElixirPhoenixForDay = profile.TotalEarnedElixirIceDragonForDay = 0;
        profile.TotalEarnedElixirKirinForDay = profile.TotalEarnedSmeltStoneForDay = 0;
    }
}
