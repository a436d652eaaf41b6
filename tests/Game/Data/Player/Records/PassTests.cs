/*
 * Checks the passes: hunt and stage steps, the levels of the dream pass, and the season pass with
 * its purchase, gift boxes and change of season. Progress goes in through AddHuntPoint or AddExp,
 * and steps are compared with the group they belong to in the game data. The season tests set
 * TargetSeason or merge in a played season, then call Init, which settles the season from the
 * events and ownership from the purchases.
 */
using static Thornvale.Game.Tests.Data.Player.SmallGameData;

namespace Thornvale.Game.Tests.Data.Player.Records;

public class PassTests : GameTest
{
    const int Group = 2;

    [Theory]
    [InlineData(5, null, 1)]
    [InlineData(20, 2, 3)]
    [InlineData(30, 3, null)]
    public void The_hunt_pass_tells_the_last_step_reached_and_the_next_one(int hunted, int? last, int? next)
    {
        var pass = TestPlayer.New().Pass;
        pass.AddHuntPoint(hunted);

        // No step is reached at 5 and none is left at 30, so either side can be null.
        Assert.Equal((last, next), (pass.GetPrevPass(ePassType.HUNT, Group)?.Level, pass.GetCurrPass(ePassType.HUNT, Group)?.Level));
        // Steps are numbered from 1, so the last level reached is also the number of cleared
        // steps.
        Assert.Equal(last ?? 0, pass.HuntPass.Count(pass.IsClearPass));
        Assert.Equal(next, pass.HuntPass.SingleOrDefault(pass.IsCurrPass)?.Level);
    }

    [Fact]
    public void Stored_steps_follow_the_game_data()
    {
        TestPlayer.New();
        // Of the two entries for level 1 the rewarded one must survive, or the reward could be
        // taken twice. Group 9 is unknown and dropped, the missing level 2 is added at the end,
        // and the stored order is otherwise kept.
        TestPlayer.Server.Put(eUserData.Pass, """
            {"StagePass":[{"GroupId":2,"Level":3},{"GroupId":2,"Level":1},{"GroupId":2,"Level":1,"IsNormalRewarded":true},{"GroupId":9,"Level":1}]}
            """);
        var steps = TestPlayer.Load().Pass.StagePass;

        Assert.Equal([(3, false), (1, true), (2, false)], steps.Select(step => (step.Level, step.IsNormalRewarded)));
    }

    [Fact]
    public void The_hunt_begins_anew_each_day()
    {
        var pass = TestPlayer.New().Pass;
        pass.AddHuntPoint(10);
        pass.HuntPass[0].SetVipReward();

        pass.OnDailyReset();

        Assert.True(pass is { HuntCount: 0 } && !pass.HuntPass[0].IsVipRewarded);
    }

    /// <summary>
    /// A level costs 100: 250 buys two and leaves 50. At the top level, 3, the rest is thrown away.
    /// </summary>
    [Theory]
    [InlineData(99, 0, 99)]
    [InlineData(250, 2, 50)]
    [InlineData(1000, 3, 0)]
    public void Experience_buys_the_levels_of_a_pass(int exp, int level, int left)
    {
        var pass = TestPlayer.New().Dream.Info.Pass;
        int levelUps = 0;
        pass.OnLevelChanged.Add(() => levelUps++);

        pass.AddExp(exp);

        // OnLevelChanged comes once for each AddExp that raises the level, not once for each
        // level.
        Assert.Equal((level, left, level == 0 ? 0 : 1), (pass.Level, pass.Exp, levelUps));
        Assert.Equal(level == 3, pass.IsMaxLevel());
    }

    [Theory]
    [InlineData("2024-05-31 23:59:59", false)]
    [InlineData("2024-06-01 00:00:00", true)]
    [InlineData("2024-07-01 00:00:00", false)]
    public void A_season_pass_belongs_to_the_season_in_which_it_was_bought(string time, bool isVip)
    {
        var player = TestPlayer.New();
        // The purchase is stamped with this clock, so it has to be set before AddRecord. The
        // season takes in its first midnight, 1 June, and leaves out 1 July.
        Loop.Clock = new TestClock(time);
        player.Purchase.AddRecord(eProductID.qvex_pass_season_1_master, "a");
        player.SeasonPass.TargetSeason = 2;

        player.SeasonPass.Init();

        Assert.Equal((isVip, isVip), (player.SeasonPass.IsVip(), player.SeasonPass.IsMasterVip()));
    }

    [Fact]
    public void At_the_top_of_the_season_experience_fills_gift_boxes()
    {
        var pass = TestPlayer.New().SeasonPass;
        pass.TargetSeason = 2;
        // Experience beyond the last level is lost in the call that reaches it; only what comes
        // later fills boxes.
        pass.AddExp(99_999);
        Assert.Equal((3, 0), (pass.Level, pass.Exp));

        pass.AddExp(2500);
        // A box takes 1000, so 2500 makes two with 500 over. Opening one leaves 1500 and counts
        // one gift.
        Assert.Equal((2, 500), pass.GetGiftPoint());
        pass.UseGiftPoint();
        Assert.Equal((1500, 1), (pass.Exp, pass.SeasonPassGiftCount));
    }

    [Fact]
    public void A_new_season_puts_the_old_one_away()
    {
        var player = TestPlayer.New();
        var pass = player.SeasonPass;
        var old = new PassData { GroupId = 1, Level = 1, IsNormalRewarded = true };
        pass.MergeFrom(new PlayerSeasonPass { TargetSeason = 1, Level = 2, Exp = 50, SeasonPassGiftCount = 1, CurSeasonPass = { old } });
        // The new season's event is not running, so Init keeps season 1 and its progress.
        player.Event.AddEventInfo(SeasonEvent, eEventInfoState.DONE);
        pass.Init();
        Assert.Equal((1, 2), (pass.TargetSeason, pass.Level));

        player.Event.AddEventInfo(SeasonEvent, eEventInfoState.IN_PROGRESS);
        pass.Init();

        Assert.Equal((2, 0, 0, 0), (pass.TargetSeason, pass.Level, pass.Exp, pass.SeasonPassGiftCount));
        // The old steps are put away with their rewarded marks, while season 2 starts with three
        // fresh ones.
        Assert.Equal([old], pass.PreSeasonPass);
        Assert.Equal([(2, false), (2, false), (2, false)], pass.CurSeasonPass.Select(step => (step.GroupId, step.IsNormalRewarded)));
    }

    [Fact]
    public void A_season_that_has_left_the_calendar_does_no_harm()
    {
        // Only the schedule row goes; the season's own data stay, so HasSeasonSpec is still true.
        // Without dates nobody owns the pass, and Init must not throw.
        var pass = TestPlayer.New(data => data.SpecEventSchedule.RemoveAll(row => row.event_id == SeasonEvent)).SeasonPass;
        pass.TargetSeason = 2;

        pass.Init();

        Assert.True(pass.HasSeasonSpec && !pass.IsVip());
    }
}
