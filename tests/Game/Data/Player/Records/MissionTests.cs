/*
 * Checks three kinds of progress: quest chains, guide missions with their rewards, and draws with
 * their levels and timed banners. Counts are fed in through SetCount or AddSummonCount, and the
 * tests then look at which rewards, quests or levels open up. The helpers Quest and Draws fetch
 * the player's own record by id or type, so changes made to it are seen by the player's lists. The
 * banner test moves a TestClock and raises OnTick by hand, as special banners change over on that
 * tick.
 */
using static Thornvale.Game.Tests.Data.Player.SmallProgressData;

namespace Thornvale.Game.Tests.Data.Player.Records;

/// <summary>Quests, guide missions and draws.</summary>
public class MissionTests : GameTest
{
    [Fact]
    public void The_next_quest_of_a_chain_opens_when_both_rewards_are_taken()
    {
        var quests = TestPlayer.New().Quest;
        var (first, second) = (Quest(quests, Daily), Quest(quests, SecondDaily));
        // The count stops at the quest's goal of 3. The second quest of the chain has order 1, so
        // orders begin at 0.
        first.SetCount(7);
        Assert.Equal((3, true, true, 1), (first.Count, first.CanGetNormalReward, first.CanGetAdReward, second.GetOrder()));

        // With the advert reward still to be taken, the first quest keeps its place and the second
        // stays hidden.
        first.SetRewardNormal();
        Assert.Equal([first], quests.GetExposableQuestByCategory(eQuestCategory.DAILY));
        first.SetRewardAd();
        Assert.Equal([second], quests.GetExposableQuestByCategory(eQuestCategory.DAILY));
        Assert.Equal([second], quests.GetOpenedQuestGyCategory(eQuestCategory.DAILY));

        second.SetCount(5);
        // Once its normal reward is gone the last quest can still be shown, but no longer counts
        // as opened; the two queries differ here.
        second.SetRewardNormal();
        Assert.Equal([second], quests.GetExposableQuestByCategory(eQuestCategory.DAILY));
        Assert.Empty(quests.GetOpenedQuestGyCategory(eQuestCategory.DAILY));
    }

    [Fact]
    public void A_repeated_quest_goes_on_with_the_rest()
    {
        var quest = Quest(TestPlayer.New().Quest, Repeated);
        // The goal is 10, so 25 pays the reward twice and leaves 5 towards the next.
        quest.SetCount(25);
        quest.SetRewardRepeated(out int rate);

        Assert.Equal((2, 5, true), (rate, quest.Count, quest.IsOpened));
    }

    [Fact]
    public void Quests_that_the_game_data_lack_are_kept_and_left_alone()
    {
        TestPlayer.New();
        // Loading sorts by id and adds the missing 101 with a count of 0. Ids 99 and 77 have no
        // row in the game data: they stay in the stored lists but GetQuestByCategory leaves them
        // out.
        TestPlayer.Server.Put(eUserData.Quest, """{"DailyQuests":[{"Id":102,"Count":2},{"Id":99,"Count":4}],"EventSummerQuest":[{"Id":77,"Count":1}]}""");
        var quests = TestPlayer.Load().Quest;

        Assert.Equal(["99:4", "101:0", "102:2"], quests.DailyQuests.Select(quest => $"{quest.Id}:{quest.Count}"));
        Assert.Equal([Daily, SecondDaily], quests.GetQuestByCategory(eQuestCategory.DAILY).Select(quest => quest.Id));
        Assert.Equal((1, 0), (quests.EventSummerQuest.Count, quests.GetQuestByCategory(eQuestCategory.EVENT_SUMMER).Count));
    }

    [Fact]
    public void Guide_missions_lead_to_the_end_of_the_chain()
    {
        var player = TestPlayer.New();
        var mission = player.GuideMission;
        // The count is held at the goal of 5.
        mission.SetCount(9);
        Assert.Equal((5, true, 1), (mission.MissionCount, mission.Done, mission.Id));
        Assert.True(Take() && mission.NextMission());
        // The gold just paid has to be part of this save, which is why the last save is searched
        // for the currency category.
        _ = PDManager.SaveImmediately();
        Assert.Contains(nameof(eUserData.Currency), TestPlayer.Server.Saves[^1].Categories);
        // The next mission has not been done, so nothing is paid and the gold stays at 50.
        Assert.False(Take());
        Assert.Equal((50, 0, false), (player.Currency.GetAmount(eCurrencyType.GOLD), mission.Count, mission.IsRewarded));

        mission.SetCount(5); // for gems, which only the server gives
        // The && chain keeps the order: take, move on, take again. The last mission has no
        // progress and is paid only because of force. One server call is recorded for the two
        // rewards.
        Assert.True(Take() && mission.NextMission() && Take(force: true));
        Assert.Equal(["UserGuideMission"], Servers.Calls.Select(call => call.Method));
        // Both calls have to answer false at the end of the chain, and Id still comes to rest on
        // 4, after the three missions.
        Assert.False(mission.NextMission() || mission.HasGuideMission());
        Assert.Equal(4, mission.Id);

        bool Take(bool force = false)
        {
            // A reward that needs the server is not done at once, so a little game time is played
            // to let the answer arrive before the result is read.
            var reward = mission.TryGetReward(force);
            if (!reward.IsDone) Play(.2f);
            return reward.GetAwaiter().GetResult();
        }
    }

    /// <summary>
    /// While playing, the 10th draw brings level 2 and the 30th level 3. InitLevel wants one draw
    /// more, 11 or 31, so a player who stops exactly on the limit loads one level lower.
    /// </summary>
    [Theory]
    [InlineData(10, 1, 2)]
    [InlineData(11, 2, 2)]
    [InlineData(30, 2, 3)]
    [InlineData(31, 3, 3)]
    public void A_draw_s_level_waits_for_the_next_draw_after_a_restart(int draws, int levelAfterRestart, int level)
    {
        var summon = Draws(TestPlayer.New(), eSummonType.EQUIPMENT);
        for (int i = 0; i < draws; i++) summon.AddSummonCount(1);
        Assert.Equal(level, summon.Level);

        summon.InitLevel();
        Assert.Equal(levelAfterRestart, summon.Level);
    }

    [Fact]
    public void One_call_brings_one_level()
    {
        var summon = Draws(TestPlayer.New(), eSummonType.EQUIPMENT);
        // The first level takes 10 of the 35 draws and the call stops there, leaving 25. Those
        // already suffice for level 3, but it needs another call.
        summon.AddSummonCount(35);
        Assert.Equal((2, 25), (summon.Level, summon.GetCurSummonCount()));
        summon.AddSummonCount(1);
        Assert.Equal((3, true), (summon.Level, summon.IsMaxCount()));
    }

    [Fact]
    public void Special_banners_come_and_go_with_the_clock()
    {
        var clock = new TestClock("2024-06-12 12:00:00");
        Loop.Clock = clock;
        var summons = TestPlayer.New(data =>
        {
            // The clock starts inside the first banner. The second begins a day after the first
            // ends, which leaves a gap to test.
            AddBanner(eSummonType.COSTUME_SPECIAL, "2024-06-12 00:00:00", "2024-06-13 00:00:00");
            AddBanner(eSummonType.COSTUME_SPECIAL_2, "2024-06-14 00:00:00", "2024-06-15 00:00:00");

            void AddBanner(eSummonType type, string start, string end) =>
                data.SpecSummonInfo.Add(new SpecSummonInfo { id = 100 + (int)type, type = type, level = 1, use_date = 1, start_date = start, end_date = end });
        }).Summon;
        // The mileage is stored while no special banner has been picked yet, and has to show on
        // whichever becomes current.
        summons.SetSpecialCostumeSummonMileage(7);
        Assert.True(summons.IsPickUpEnd());
        // Counting a draw, even on the normal banner, makes the running special banner current.
        Draws(PDManager.Data, eSummonType.COSTUME_NORMAL).AddSummonCount(5);

        Assert.Equal((eSummonType.COSTUME_SPECIAL, 7, false), (summons.CurrSpecialSummonData?.SummonType, summons.CurrSpecialSummonData?.Mileage, summons.IsPickUpEnd()));
        // It is now noon on 13 June, between the banners, and the tick clears the current one. A
        // day later the tick picks the second, and the mileage of 7 carries over.
        clock.Pass(86_400);
        TimeManager.OnTick.Raise();
        Assert.True(summons.CurrSpecialSummonData is null && summons.IsPickUpEnd());
        clock.Pass(86_400);
        TimeManager.OnTick.Raise();
        Assert.Equal((eSummonType.COSTUME_SPECIAL_2, 7), (summons.CurrSpecialSummonData?.SummonType, summons.CurrSpecialSummonData?.Mileage));
    }

    /// <summary>
    /// The category comes from the game data, so an id without a row there throws at once with a
    /// clear message instead of failing later in a search.
    /// </summary>
    static QuestData Quest(PlayerQuest quests, int id) => SpecCall.GetQuest(id) is { } row ? quests.GetQuestByCategory(row.category).First(quest => quest.Id == id) : throw new ArgumentException($"There is no quest {id}.");

    static SummonData Draws(PlayerData player, eSummonType type) => player.Summon.Summons.First(summon => summon.SummonType == type);
}
