/*
 * Tests what ContentResetSystem.ContentReset renews at a change of day: quests, attendance,
 * dungeon tickets and advert counts. Each test brings the player into a known state after Start,
 * calls the reset by hand and compares what was renewed with what had to stay. The borders of day
 * and week come from the fixed Clock.
 */
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Progression;
using static Thornvale.GameData.Enums.eMissionType;
using static Thornvale.GameData.Enums.eQuestCategory;

namespace Thornvale.Game.Tests.Systems.Missions;

public sealed class ContentResetTests : MissionTest
{
    /// <summary>
    /// The first case ends on the Sunday of the same week, six days on, and keeps the weekly quest.
    /// The last is only an hour later but crosses into Monday.
    /// </summary>
    [Theory]
    [InlineData("2030-05-06 10:00:00", "2030-05-12 23:59:59", false)]
    [InlineData("2030-05-06 10:00:00", "2030-05-13 00:00:00", true)]
    [InlineData("2030-05-12 23:00:00", "2030-05-13 00:00:00", true)]
    public void Daily_quests_start_over_each_day_and_weekly_ones_on_Monday(string before, string now, bool isNewWeek)
    {
        Clock.Set(before);
        Start();
        ContentResetSystem.ContentReset();
        var (daily, weekly) = (Finished(DAILY, KILL_BOSS), Finished(WEEKLY, KILL_BOSS));
        Assert.True(Finish(QuestSystem.RewardQuestNormal(daily, true)) && Finish(QuestSystem.RewardQuestNormal(weekly, true)));

        Clock.Set(now);
        Assert.True(ContentResetSystem.GetDailyQuestLeftTimeSpan() <= TimeSpan.Zero);
        ContentResetSystem.ContentReset();
        // One kill after the reset tells the outcomes apart: a renewed quest stands at 1 and
        // unclaimed, a kept one at its maximum and claimed.
        MissionConditionSystem.ReportMission(KILL_BOSS, 1);

        Assert.Equal((1, false), (daily.Count, daily.IsRewardNormalDone));
        Assert.Equal(isNewWeek ? (1, false) : (weekly.MaxValue, true), (weekly.Count, weekly.IsRewardNormalDone));
        Assert.True(Quest(DAILY, DAILY_LOGIN).IsRewardable);
        Assert.Equal(isNewWeek ? TimeSpan.FromDays(7) : TimeSpan.FromSeconds(1), ContentResetSystem.GetWeeklyQuestLeftTimeSpanForDisplay());
    }

    [Theory, InlineData(3, true, 4), InlineData(7, true, 1), InlineData(3, false, 3)]
    public void Attendance_goes_on_only_after_its_reward_and_is_saved_with_the_day(int day, bool isTaken, int next)
    {
        Start();
        Player.Profile.AttendanceData = new AttendanceData { Day = day, IsReward = isTaken };

        ContentResetSystem.ContentReset();

        // Read back from storage without a save in the test, so the reset must have saved. A taken
        // day 7 wraps round to 1.
        var saved = Data.Player.TestPlayer.Load().Profile;
        Assert.Equal((next, false, 1), (saved.AttendanceData.Day, saved.AttendanceData.IsReward, saved.DailyVisitCount));
    }

    [Fact]
    public void Tickets_are_filled_up_but_never_cut_and_advertisements_come_back()
    {
        Start();
        var (gold, gem) = (SpecCall.GetDungeonCondition(eDungeonType.GOLD)!, SpecCall.GetDungeonCondition(eDungeonType.GEM)!);
        ItemSystem.AddItem(gold.ticket_item_id, 50, "test", "test");
        ItemSystem.UseItem(gem.ticket_item_id, ItemSystem.GetAmount(gem.ticket_item_id), "test", "test");
        // Read after the gift, so that tickets the player had from the start are included.
        long hoard = ItemSystem.GetAmount(gold.ticket_item_id);

        ContentResetSystem.ContentReset();

        Assert.Equal((hoard, gem.ticket_recharge_max_count), (ItemSystem.GetAmount(gold.ticket_item_id), ItemSystem.GetAmount(gem.ticket_item_id)));
        Assert.Equal(SpecCall.Option(eOption.SUMMON_EQUIPMENT_AD_DAILY_LIMIT), Player.Profile.AdCountSummonEquipment);
    }
}
