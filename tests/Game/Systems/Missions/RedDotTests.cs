/*
 * Checks the tree of badges that slash-separated paths address: a value set on a leaf shows in the
 * paths above it, and requested checks set such values from the player's records. The constructor
 * starts the game and builds the tree before a test touches it. A test then changes the player,
 * asks for checks by flag or leaves that to the game, and reads through IsOn. IsOn first plays 0.4
 * seconds so that a pass can run, so reading a badge also moves the game on.
 */
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Progression;

namespace Thornvale.Game.Tests.Systems.Missions;

public sealed class RedDotTests : MissionTest
{
    const int Gold = (int)eCurrencyType.GOLD, Spear = 11601;

    public RedDotTests()
    {
        Start();
        New().Add<RedDotManager>();
        RedDotManager.InitData();
    }

    [Fact]
    public void A_badge_is_on_while_anything_below_it_is()
    {
        RedDotManager.SetRedDot("DREAM_TREE/A/1", 1);
        RedDotManager.SetRedDot("DREAM_TREE/B", 1);
        // With A/1 off again nothing below A is lit, but B still holds DREAM_TREE on, which gives
        // true and false.
        RedDotManager.SetRedDot("DREAM_TREE/A/1", 0);
        Assert.Equal((true, false), (IsOn("DREAM_TREE"), IsOn("DREAM_TREE/A")));

        RedDotManager.SetRedDot("DREAM_TREE/B", 0);
        Assert.False(IsOn("DREAM_TREE"));
        // An unknown path gives null instead of an unlit badge, so IsOn would throw for a path
        // that is not in the tree.
        Assert.Null(RedDotManager.GetRedDot("NOWHERE/A"));
    }

    [Fact]
    public void Gold_marks_the_trainings_that_are_open_and_can_be_paid()
    {
        ItemSystem.AddItem(Gold, 1_000_000, "test", "test");
        Assert.False(IsOn("GROWTH"));

        // The million is in hand before and after, so gold alone lights nothing; reaching the
        // second mission is what brings the first mark.
        GoToMission(2);
        Assert.Equal((true, false), (IsOn("GROWTH/TRAINING/0_atk_power"), IsOn("GROWTH/TRAINING/0_critical_rate")));

        // The test requests no check here: spending the gold has to lead to one within the 0.4
        // seconds of IsOn.
        ItemSystem.UseItem(Gold, ItemSystem.GetAmount(Gold), "test", "test");
        Assert.False(IsOn("GROWTH"));
    }

    /// <summary>
    /// The second column is a key unlocked from the start, where a path needs one besides its tab,
    /// so that only the tab is missing at the first look.
    /// </summary>
    [Theory]
    [InlineData("GROWTH/PET", "", "TAB_GROWTH")]
    [InlineData("GROWTH/SKILL", "", "TAB_GROWTH")]
    [InlineData("GROWTH/FOX_ORB", "FOX_ORB", "TAB_GROWTH")]
    [InlineData("HERO/COSTUME", "", "TAB_HERO")]
    [InlineData("SUMMON/SUMMON_MONSTER_CARD", "SUMMON_MONSTERCARD", "SUMMON")]
    public void A_badge_waits_for_the_tab_that_shows_it(string path, string alreadyUnlocked, string tab)
    {
        Player.FoxOrb.All.First().Unlocked = true;
        // Something must be waiting on each path beforehand, or the first look would be false for
        // want of items and prove nothing about the tab.
        int[] items =
        [
            Player.Pet.Items[0].Id, Player.Costume.Items[0].Id, (int)eCurrencyType.SKILL_SCROLL_ALL, (int)eCurrencyType.FOX_ORB_STONE,
        ];
        foreach (int item in items) ItemSystem.AddItem(item, 100, "test", "test");
        Player.Currency.UpdateCardStoneAmount(100);
        Player.ContentUnlock.UnlockedIds.Add(alreadyUnlocked);
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.ALL);
        Assert.False(IsOn(path));

        Player.ContentUnlock.UnlockedIds.Add(tab);
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.ALL);
        Assert.True(IsOn(path));
    }

    [Fact]
    public void What_waits_is_marked_until_it_is_taken()
    {
        GoToMission(40);
        ContentResetSystem.ContentReset();
        ItemSystem.AddItem(Spear, 100, "test", "test");
        string[] waiting = [$"HERO/GEAR/SPEAR/{Spear}", "HUD/QUEST/DAILY", "MENU/ATTENDANCE", "SUMMON"];
        Assert.All(waiting, path => Assert.True(IsOn(path), path));

        Assert.True(Finish(QuestSystem.RewardAllQuest(true)));
        // The parent is read, so a reward left over in one quest category would keep it lit and
        // fail here.
        Assert.False(IsOn("HUD/QUEST"));

        MissionConditionSystem.ReportMission(eMissionType.KILL_BOSS, 10);
        Assert.Equal((true, false), (IsOn("HUD/QUEST/REPEATED"), IsOn("HUD/QUEST/ACHIEVEMENT")));
    }

    [Fact]
    public void A_reached_quest_of_the_fox_grade_is_marked_at_once()
    {
        GoToMission(40);
        // With the login count back at 0 the badge is off, so the light below can only come from
        // the five reported uses.
        Quest(eQuestCategory.FOX_GRADE_DAILY, eMissionType.DAILY_LOGIN).SetCount(0);
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.ALL);
        Assert.False(IsOn("HUD/PROFILE/FOX_GRADE"));
        MissionConditionSystem.ReportMission(eMissionType.USE_GUARDIAN_SKILL, 5);
        Assert.True(IsOn("HUD/PROFILE/FOX_GRADE"));
    }

    [Fact]
    public void A_change_that_asks_for_no_check_shows_within_ten_seconds()
    {
        GoToMission(40);
        Assert.True(IsOn("MENU/ATTENDANCE"));
        Player.Profile.AttendanceData.IsReward = true;
        // The field was set directly and nobody asked for a check, so the badge still shows the
        // old state 0.4 seconds later.
        Assert.True(IsOn("MENU/ATTENDANCE"));

        Play(10);
        Assert.False(IsOn("MENU/ATTENDANCE"));
    }

    [Fact]
    public void A_request_made_during_a_pass_is_served_by_the_next()
    {
        GoToMission(40);
        Assert.True(IsOn("MENU/ATTENDANCE"));
        // Claim runs inside the pass that updates this badge, so its request arrives while
        // requests are being served. Clearing the flags at the end of the pass would lose it, and
        // the badge would stay on.
        RedDotManager.GetRedDot("MENU/ATTENDANCE")!.OnUpdateValue.Add(Claim);
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.ALL);
        Assert.False(IsOn("MENU/ATTENDANCE"));
        Assert.False(RedDotManager.HasRedDotUpdateRequest(eRedDotFlag.ALL));

        void Claim()
        {
            // Ends the chain after one claim; without it each call would ask for a further check,
            // and the requests might never run dry.
            if (Player.Profile.AttendanceData.IsReward) return;
            Player.Profile.AttendanceData.IsReward = true;
            RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.ATTENDANCE);
        }
    }

    [Fact]
    public void On_a_slow_machine_each_check_takes_a_frame_and_none_is_left_out()
    {
        GoToMission(40);
        Loop.Clock = new SlowClock();
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.ALL);
        int frames = 0;
        // A check that was never served would keep its flag and this loop would not end; the lower
        // bound of 30 frames shows that the work is spread out.
        for (; RedDotManager.HasRedDotUpdateRequest(eRedDotFlag.ALL); frames++) Step();
        Assert.InRange(frames, 30, 60);
    }

    [Fact]
    public void The_dreams_blank_records_light_no_badge_of_the_waking_game()
    {
        PDManager.Theme = eGameTheme.DREAM;
        PDManager.MakeDreamData(needReset: true);
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.ALL);
        Assert.Equal((false, false, false), (IsOn("SKY_ISLAND"), IsOn("MENU/ATTENDANCE"), IsOn("HUD/CLOVERBUFF")));
    }

    [Fact]
    public void Checks_and_reports_leave_no_garbage()
    {
        GoToMission(31);
        ItemSystem.AddItem(Spear, 100, "test", "test");
        Player.ContentUnlock.UnlockedIds.AddRange(["ALBUM", "CLOVER_BUFF", "ATTENDANCE"]);
        // The first two rounds bear the one-time costs, such as compiling methods and growing
        // collections, before anything is measured.
        Fight();
        Fight();

        // Something else may come due in one of them.
        Assert.Equal(0, Enumerable.Range(0, 3).Min(_ => GarbageOfFight()));

        long GarbageOfFight()
        {
            // The counter covers this thread alone, so work on other threads does not disturb the
            // difference.
            long before = GC.GetAllocatedBytesForCurrentThread();
            Fight();
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }

        void Fight()
        {
            MissionConditionSystem.ReportMission(eMissionType.KILL_MONSTER, 1);
            RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.ALL);
            while (RedDotManager.HasRedDotUpdateRequest(eRedDotFlag.ALL)) Step(); // on a busy machine each check takes a frame
        }
    }

    /// <summary>Ten milliseconds pass between any two looks at it.</summary>
    sealed class SlowClock : TimeProvider
    {
        long looks;

        /// <summary>
        /// At 100 ticks a second one tick is 10 ms, and each look returns one tick more than the
        /// last.
        /// </summary>
        public override long TimestampFrequency => 100;

        public override long GetTimestamp() => looks++;
    }

    /// <summary>After the next pass.</summary>
    bool IsOn(string path)
    {
        Play(.4f);
        return RedDotManager.GetRedDot(path)!.value;
    }
}
