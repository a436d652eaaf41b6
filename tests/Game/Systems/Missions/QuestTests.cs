/*
 * Tests how quests count and how their rewards are claimed, singly or all at once. Rewards in gems
 * are asked of the server, while others such as stones are added locally, so the tests look both
 * at the requests sent and at the amounts held. ClaimedIds collects the requested ids, each made
 * of the quest id times 100 plus 1 for the normal or 2 for the advert reward. Pay changes a
 * quest's reward items while the data is loaded, to send the two rewards down different paths.
 */
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Events;
using Thornvale.Game.Systems.FoxGrades;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Missions;
using Thornvale.GameData.Tables;
using static Thornvale.GameData.Enums.eMissionType;
using static Thornvale.GameData.Enums.eQuestCategory;

namespace Thornvale.Game.Tests.Systems.Missions;

public sealed class QuestTests : MissionTest
{
    const int Gem = (int)eCurrencyType.GEM, Stone = (int)eCurrencyType.SMELT_STONE;

    /// <summary>
    /// Evaluated anew at each use, so it also contains requests made since the last look.
    /// </summary>
    IEnumerable<int> ClaimedIds => Asked<QuestDailyRequest>().SelectMany(static request => request.Ids);

    [Fact]
    public void One_report_reaches_every_category_and_only_repeated_quests_count_beyond_their_target()
    {
        Start();
        MissionConditionSystem.ReportMission(KILL_BOSS, 25);
        // The same 25 kills stop at 3 for the daily quest and at 10 for the achievement, which are
        // their targets.
        Assert.Equal([3, 25, 10, 25], new[] { DAILY, WEEKLY, ACHIEVEMENT, REPEATED }.Select(static page => Quest(page, KILL_BOSS).Count));
    }

    [Fact]
    public void A_reward_is_paid_neither_early_nor_twice()
    {
        Start(data => Pay(data, 103, normal: Stone, ad: Gem));
        var quest = Quest(DAILY, KILL_BOSS);
        Assert.False(Finish(QuestSystem.RewardQuestNormal(quest, true)));

        Finished(DAILY, KILL_BOSS);
        Assert.Equal([true, false], [Finish(QuestSystem.RewardQuestNormal(quest, true)), Finish(QuestSystem.RewardQuestNormal(quest, true))]);
        Assert.Equal(quest.Spec!.normal_reward_count, ItemSystem.GetAmount(Stone));
        // The normal reward is stones here, so the claim succeeds without a request.
        Assert.Empty(ClaimedIds);

        Assert.True(Finish(QuestSystem.RewardQuestAd(quest, true)));
        // Quest 103 with 2 for the advert reward, which is paid in gems and therefore asked of the
        // server.
        Assert.Equal([10302], ClaimedIds);
    }

    [Theory, InlineData(DAILY, true), InlineData(WEEKLY, false)]
    public void The_fox_grade_raises_daily_quests_only_and_the_server_pays_what_the_row_shows(eQuestCategory page, bool isRaised)
    {
        Start();
        Player.FoxGrade.Level = SpecCall.GetMaxFoxGradeLevel();
        // Run again after the level is set, so that the bonus of the highest grade takes effect.
        FoxGradeSystem.Init();
        var quest = Finished(page, KILL_BOSS);
        var (shown, plain) = (QuestSystem.GetReward(quest, isAd: false).Amount, quest.Spec!.normal_reward_count);

        Assert.True(Finish(QuestSystem.RewardQuestNormal(quest, true)));

        Assert.Equal(isRaised, shown > plain);
        // AddRate is in ten-thousandths: a rate of 2000 would turn 100 into 120. For the weekly
        // quest the rate sent must leave the plain amount unchanged.
        Assert.Equal(shown, plain + plain * Asked<QuestDailyRequest>().Single().AddRate / 10_000);
    }

    [Fact]
    public void A_claim_just_after_midnight_changes_the_day_first()
    {
        Clock.Set("2030-05-08 23:59:59");
        Start();
        EmptyScene.Enter();
        // Marks the player as seen today, so the day changes only when the clock passes midnight
        // below.
        Player.Profile.LastLoginTimeSecond = TimeManager.Seconds;
        var quest = Finished(DAILY, KILL_BOSS);
        while (NetworkManager.IsBlocking) Step();
        Clock.Pass(1);

        // The claim notices the new day and renews the quest first, so there is nothing left to
        // pay and no request goes out.
        Assert.False(Finish(QuestSystem.RewardQuestNormal(quest, true)));

        Assert.Equal((0, false), (quest.Count, quest.IsRewardNormalDone));
        Assert.Empty(ClaimedIds);
    }

    [Theory]
    [InlineData(false, new[] { 10201 })]
    [InlineData(true, new[] { 10201, 10202, 10302 })]
    public void Claim_all_asks_the_server_for_its_money_and_adds_the_rest_here(bool isAdFree, int[] asked)
    {
        Start(data => Pay(data, 103, normal: Stone, ad: Gem));
        // With nothing finished there is nothing to claim, and the answer is false.
        Assert.False(Finish(QuestSystem.RewardAllQuest(true)));
        if (isAdFree) Player.Purchase.AddRecord(eProductID.qvex_pack_ad_free, "receipt").SetValidityType(ePurchaseValidityType.VALID);
        Finished(DAILY, KILL_MONSTER);
        var ordinary = Finished(DAILY, KILL_BOSS);

        Assert.True(Finish(QuestSystem.RewardAllQuest(true)));

        // Dividing by 100 gives the quest id, so the requests of quest 101 are left out. Without
        // the purchase only 10201 remains, because the boss quest pays its normal reward in
        // stones.
        Assert.Equal(asked, ClaimedIds.Where(static id => id / 100 != 101));
        Assert.Equal(ordinary.Spec!.normal_reward_count, ItemSystem.GetAmount(Stone));
        // A quest is clear only when both rewards are taken, which here takes the ad-free
        // purchase.
        Assert.Equal(isAdFree, ordinary.IsClearQuest);
    }

    [Fact]
    public void Claim_all_of_the_summer_leaves_the_adverts_rewards()
    {
        Start();
        Player.Purchase.AddRecord(eProductID.qvex_pack_ad_free, "receipt").SetValidityType(ePurchaseValidityType.VALID);
        Player.Quest.CreateAndSetQuest(Player.Quest.EventSummerQuest, EVENT_SUMMER, true);
        // Both rewards are set to gems just below, so an advert claim would show up among the
        // requested ids.
        var quest = Finished(EVENT_SUMMER, KILL_MONSTER);
        (quest.Spec!.normal_reward_id, quest.Spec.ad_reward_id, quest.Spec.ad_reward_count) = (Gem, Gem, 5);

        Assert.True(Finish(SummerEventSystem.RewardAllQuest()));

        Assert.Equal([quest.Id * 100 + 1], ClaimedIds);
    }

    [Fact]
    public void Claim_all_of_the_repeated_takes_all_that_is_due_and_keeps_what_was_counted_meanwhile()
    {
        Start();
        var (bosses, gear, draws) = (Quest(REPEATED, KILL_BOSS), Quest(REPEATED, EQUIP_LEVELUP), Quest(REPEATED, SUMMON_EQUIP));
        MissionConditionSystem.ReportMission(KILL_BOSS, 25);
        MissionConditionSystem.ReportMission(EQUIP_LEVELUP, 41);
        MissionConditionSystem.ReportMission(SUMMON_EQUIP, 100);
        var reply = new TaskCompletionSource();
        // Holds back the server's reply until SetResult, so that kills can be reported while the
        // claim is under way.
        Servers.Pace = reply.Task;

        var claim = QuestSystem.RewardQuestRepeatedAll();
        MissionConditionSystem.ReportMission(KILL_BOSS, 7);
        reply.SetResult();

        Assert.True(Finish(claim));
        // The equipment quest is missing because it pays in stones, which are added without the
        // server.
        Assert.Equal([bosses.Id * 100 + 1, draws.Id * 100 + 1], Asked<QuestRepeatV2Request>().Single().Ids);
        // Of 25 kills 20 are paid, and the 5 left over plus the 7 reported meanwhile make 12. Of
        // 41 level-ups 40 are paid, as two rewards, and 1 stays.
        Assert.Equal((12, 1, 0), (bosses.Count, gear.Count, draws.Count));
        Assert.Equal(2 * gear.Spec!.normal_reward_count, ItemSystem.GetAmount(Stone));
    }

    [Fact]
    public void The_next_step_of_an_achievement_counts_at_once()
    {
        Start();
        Player.Stage.HighestClearStage = 100;
        MissionConditionSystem.UpdateMission();

        Assert.True(Finish(QuestSystem.RewardQuestNormal(Quest(ACHIEVEMENT, STAGE_CLEAR), true)));

        var listed = Player.Quest.GetExposableQuestByCategory(ACHIEVEMENT).Single(static quest => quest.Spec!.type == STAGE_CLEAR);
        // No update runs between the claim and this check, so the step that follows must have
        // taken over the reached stage by itself.
        Assert.Equal((1, true), (listed.GetOrder(), listed.IsRewardable));
    }

    [Fact]
    public void The_whole_daily_total_can_be_reached()
    {
        int[] steps = [3, 6, 8, 10, 12];
        Start();
        foreach (var quest in Player.Quest.GetExposableQuestByCategory(DAILY)) quest.SetCount(quest.MaxValue);

        Assert.True(Finish(QuestSystem.RewardAllQuest(true)));

        var total = Player.Quest.GetQuestByCategory(DAILY_PROGRESS);
        Assert.Equal(steps, total.Select(static step => step.MaxValue));
        // Counted before the progress rewards are claimed, so the 12 ids are those of the daily
        // quests alone and match the last step.
        Assert.Equal(steps[^1], ClaimedIds.Count());
        Assert.All(total, step => Assert.True(Finish(QuestSystem.RewardQuestProgress(step))));
    }

    static void Pay(InnerDatas data, int quest, int normal, int ad)
    {
        // Only the items change and the counts stay, so the tests can still compare with
        // normal_reward_count. Single throws if the quest is not in the table.
        var row = data.SpecQuest.Single(row => row.id == quest);
        (row.normal_reward_id, row.ad_reward_id) = (normal, ad);
    }
}
