/*
 * Checks the smaller records around a player: clover buffs, the name, timers, daily gems, and the
 * lists of unlocks, lessons and offers. Time comes from a clock that stands at noon until a test
 * moves it, and timers are cleared only when a test raises OnTick. Tests of stored data go through
 * TestPlayer.Save or JSON on the server, then read the player that TestPlayer.Load returns, since
 * the earlier one is no longer the loaded state.
 */
namespace Thornvale.Game.Tests.Data.Player.Records;

/// <summary>The profile, clover buffs, timers, the subscription and content unlocks.</summary>
public class ProfileTests : GameTest
{
    readonly TestClock clock = new("2024-06-12 12:00:00");

    public ProfileTests() => Loop.Clock = clock;

    /// <summary>
    /// The third use raises the buff to level 2 and starts progress again at 0. That is the highest
    /// level here, so further uses change nothing.
    /// </summary>
    [Theory]
    [InlineData(2, 1, 2)]
    [InlineData(3, 2, 0)]
    [InlineData(9, 2, 0)]
    public void A_clover_buff_grows_by_being_used(int uses, int level, int progress)
    {
        var buff = TestPlayer.New().Profile.GetCloverBuff(eCloverBuffType.BOSS_DAMAGE_UP);
        for (int use = 0; use < uses; use++) buff.IncreaseProgress();

        Assert.Equal((level, progress, 100 * level), (buff.Level, buff.Progress, buff.Spec.buff_value));
    }

    /// <summary>
    /// Level 9 comes down to 2, the top, where progress has no use and becomes 0. Level 0 comes up
    /// to 1 and keeps its progress of 2.
    /// </summary>
    [Theory]
    [InlineData(9, 2, 0)]
    [InlineData(0, 1, 2)]
    public void A_buff_outside_the_table_stands_at_its_nearest_level(int saved, int level, int progress)
    {
        TestPlayer.New();
        TestPlayer.Server.Put(eUserData.Profile, $$"""{"CloverBuffs":[{"BuffType":1,"Level":{{saved}},"Progress":2}]}""");
        var buff = TestPlayer.Load().Profile.GetCloverBuff(eCloverBuffType.ATK_POWER_RATE_UP);

        Assert.Equal((100 * level, level, progress), (buff.Spec.buff_value, buff.Level, buff.Progress));
    }

    [Fact]
    public void All_buffs_together_bring_speed()
    {
        var profile = TestPlayer.New().Profile;
        Assert.False(profile.IsActiveTimeSpeed());
        // Every buff but TIME_SCALE is switched on; the check below has to add the speed itself.
        foreach (var buff in profile.CloverBuffs) buff.IsActiveBuff = buff.BuffType != (int)eCloverBuffType.TIME_SCALE;

        profile.CheckAndOnTimeScaleBuff();

        Assert.True(profile.IsActiveTimeSpeed());
    }

    [Fact]
    public void A_name_taken_in_the_dream_is_kept()
    {
        var player = TestPlayer.New();
        Assert.Equal("User_7", player.Profile.GetUserNickName());
        PDManager.Theme = eGameTheme.DREAM;
        PDManager.MakeDreamData(needReset: false);

        // The change is made on the dream's data, which PDManager.Data now points to, and is read
        // from the normal player.
        PDManager.Data.Profile.ChangeNickName("Fox");

        Assert.Equal("Fox", player.Profile.GetUserNickName());
    }

    [Theory]
    [InlineData(59, 0, "00:00:01")]
    [InlineData(60, 1, "00:00:00")]
    [InlineData(121, 2, "00:00:00")]
    public void Timers_count_their_runs(int passed, int cycles, string left)
    {
        // The timer takes its start from the clock, so it is made before time passes.
        var timer = new PeriodicData(1, ePeriodicKey.DISPATCH, 60, isAutoRemove: false);
        clock.Pass(passed);

        // Cycles are whole runs of 60 seconds: 121 gives 2. The time left stays at zero after the
        // first run and does not start over.
        Assert.Equal((cycles, left), (timer.CycleCount, timer.LeftTimeString));
    }

    [Fact]
    public void A_timer_that_has_run_out_leaves_at_the_next_beat_and_takes_no_other_with_it()
    {
        var timers = TestPlayer.New().Periodic;
        // It shares key and id with the timer that is accepted, but would run out after 10
        // seconds. At 30 seconds its end must not remove the accepted one, which lasts 60.
        var refused = new PeriodicData(1, ePeriodicKey.SUMMON_AD, 10, isAutoRemove: true);
        Assert.True(timers.AddData(new PeriodicData(1, ePeriodicKey.SUMMON_AD, 60, isAutoRemove: true)));
        Assert.False(timers.AddData(refused));

        clock.Pass(30);
        TimeManager.OnTick.Raise();
        Assert.True(timers.HasData(ePeriodicKey.SUMMON_AD, 1));

        TestPlayer.Save();
        clock.Pass(3600);
        timers = TestPlayer.Load().Periodic;
        // The hour passed while the player was not loaded. Loading keeps the finished timer, so it
        // can still be seen, and the next tick removes it.
        Assert.True(timers.GetData(ePeriodicKey.SUMMON_AD).Single().IsComplete);
        TimeManager.OnTick.Raise();
        Assert.Empty(timers.PeriodicItems);
    }

    [Theory]
    [InlineData(eProductID.qvex_daily_jewel_7days, 7)]
    [InlineData(eProductID.qvex_daily_jewel_30days, 30)]
    public void Daily_gems_come_once_a_day_until_the_last(eProductID product, int days)
    {
        var gems = TestPlayer.New().DailyJewel;
        Assert.True(gems.CanPurchaseDailyJewel());
        gems.SetEndData(product);

        int claims = 0;
        // Forty days in steps of an hour outlast both products, so the last claim and the end are
        // both seen.
        for (int hour = 0; hour < 24 * 40; hour++)
        {
            long before = gems.RewardedDay;
            _ = gems.CheckAndGetReward();
            // A changed RewardedDay marks a claim; the other 23 tries of a full day must leave it
            // alone.
            if (gems.RewardedDay != before) claims++;
            clock.Pass(3600);
        }

        // Bought at noon, seven days touch eight dates, so there is one claim more than the
        // product has days. After that it can be bought again.
        Assert.Equal((days + 1, true), (claims, gems.CanPurchaseDailyJewel()));
    }

    [Fact]
    public void What_is_open_and_its_greetings_travel_with_the_save()
    {
        var unlocks = TestPlayer.New().ContentUnlock;
        unlocks.AddUnlocked(nameof(eContentUnlockKey.GUILD));
        unlocks.AddUnlocked(nameof(eContentUnlockKey.GUILD));
        TestPlayer.Save();
        // With the local preferences gone, the greeting flags can only come from the save.
        Loop.Preferences.DeleteAll();

        unlocks = TestPlayer.Load().ContentUnlock;

        Assert.Equal([nameof(eContentUnlockKey.GUILD)], unlocks.UnlockedIds);
        Assert.True(unlocks is { FirstAccessToGuildKey: true, FirstAccessToDreamKey: false });
    }

    [Fact]
    public void Lessons_and_offers_are_remembered_in_order_and_unknown_ones_kept()
    {
        var player = TestPlayer.New();
        player.Tutorial.CompleteTutorial(eTutorialType.PET);
        player.Tutorial.CompleteTutorial(eTutorialType.TRAIN);
        // TRAIN stands first although it was completed last, so the list is not in order of
        // completion.
        Assert.Equal([(int)eTutorialType.TRAIN, (int)eTutorialType.PET], player.Tutorial.CompletedIds);
        Assert.Equal(26, player.Tutorial.GetUnCompletedTutorials().Count);

        // Loading keeps the unknown MOON_PACK and even the doubled AD_REMOVE. Adding and removing
        // AUTO_BUFF leaves these three as they were.
        TestPlayer.Server.Put(eUserData.ProductUnlock, """{"UnlockedIds":["MOON_PACK","AD_REMOVE","AD_REMOVE"]}""");
        var offers = TestPlayer.Load().ProductUnlock;
        offers.AddKey(eProductUnlockKey.AUTO_BUFF);
        offers.RemoveKey(eProductUnlockKey.AUTO_BUFF);
        Assert.True(offers.HasKey(eProductUnlockKey.AD_REMOVE) && !offers.HasKey(eProductUnlockKey.AUTO_BUFF));
        Assert.Equal(3, offers.UnlockedIds.Count);
    }
}
