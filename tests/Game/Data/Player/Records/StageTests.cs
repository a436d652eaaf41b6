/*
 * Checks how stage and dungeon progress moves on, stops at its ends and is restored from stored
 * documents. Tests of old saves call TestPlayer.New, put a JSON document on the server and then
 * load, so that the repair done while loading is what they see. The others change the live records
 * and read them back. For a dungeon, CurStage is the stage that is due, and 0 means that there is
 * none to go on with.
 */
using static Thornvale.Game.Tests.Data.Player.SmallProgressData;

namespace Thornvale.Game.Tests.Data.Player.Records;

/// <summary>Stage and dungeon progress.</summary>
public class StageTests : GameTest
{
    /// <summary>
    /// Absent fields are derived from BestStage: with 37 saved and nothing else known, DailyStage
    /// and HighestClearStage become 37. A reward already claimed gives a DailyStage of 0, and a
    /// stored HighestClearStage of 36 is kept.
    /// </summary>
    [Theory]
    [InlineData("{}", 1, 1, 1, 1)]
    [InlineData("""{"BestStage":37,"CurStage":30}""", 37, 30, 37, 37)]
    [InlineData("""{"BestStage":37,"CurStage":30,"IsDailyStageRewardState":true,"HighestClearStage":36}""", 37, 30, 0, 36)]
    public void An_old_save_is_completed(string document, int best, int current, int daily, int highest)
    {
        TestPlayer.New();
        TestPlayer.Server.Put(eUserData.Stage, document);
        var stage = TestPlayer.Load().Stage;

        Assert.Equal((best, current, daily, highest), (stage.BestStage, stage.CurStage, stage.DailyStage, stage.HighestClearStage));
    }

    [Theory]
    [InlineData(eGameTheme.NORMAL, LastStage)]
    [InlineData(eGameTheme.DREAM, LastStageOfDream)]
    public void The_last_stage_is_played_again(eGameTheme theme, int last)
    {
        TestPlayer.New();
        // The theme is set and the dream's data are made before PDManager.Data is read, so that
        // the stage taken from it belongs to the theme under test.
        PDManager.Theme = theme;
        if (theme == eGameTheme.DREAM) PDManager.MakeDreamData(needReset: true);
        var stage = PDManager.Data.Stage;
        int changes = 0;
        stage.OnStageChanged.Add(() => changes++);
        // 15 steps overshoot both themes. In the normal one 11 steps lead from stage 1 to 12 and
        // the other 4 stay there, yet OnStageChanged is raised for all 15.
        for (int i = 0; i < 15; i++) stage.IncreaseCurStage();

        Assert.Equal((last, last, 15), (stage.CurStage, stage.BestStage, changes));
        for (int i = 0; i < 15; i++) stage.DecreaseCurStage();
        // Going back stops at stage 1 and leaves BestStage untouched.
        Assert.Equal((1, last, 1), (stage.CurStage, stage.BestStage, stage.GetStageStep()));
    }

    [Fact]
    public void Each_day_but_the_first_has_its_reward()
    {
        var clock = new TestClock("2024-06-12 12:00:00");
        Loop.Clock = clock;
        var player = TestPlayer.New();
        player.Profile.FirstLoginTimeSecond = TimeManager.Seconds;
        player.Stage.BestStage = 7;
        // On the day of the first login the reward counts as claimed and DailyStage is 0, even
        // though BestStage is 7.
        player.Stage.ResetDailyStageReward();
        Assert.Equal((0, true), (player.Stage.DailyStage, player.Stage.IsDailyStageRewardState));

        // 86,400 seconds are one full day, so the next reset takes BestStage as the new DailyStage
        // and opens the reward.
        clock.Pass(86_400);
        player.Stage.ResetDailyStageReward();
        Assert.Equal((7, false), (player.Stage.DailyStage, player.Stage.IsDailyStageRewardState));
        player.Stage.ClaimDailyStageReward();
        Assert.True(player.Stage.IsDailyStageRewardState);
    }

    /// <summary>The highest stage won, the next one and the focus of the screen.</summary>
    [Theory]
    [InlineData(eDungeonType.GOLD, 3, 3, "3 4 4")]
    [InlineData(eDungeonType.GOLD, 3, 2, "2 3 3")]
    [InlineData(eDungeonType.GOLD, 3, 5, "5 3 3")]
    [InlineData(eDungeonType.GOLD, 5, 5, "5 5 5")]
    [InlineData(eDungeonType.SCENARIO, 0, 0, "0 1 1")]
    [InlineData(eDungeonType.ATTRIBUTE, 1, 1, "1 0 1")]
    public void Only_the_due_stage_of_a_dungeon_leads_on(eDungeonType type, int current, int won, string expected)
    {
        var dungeons = TestPlayer.New().Dungeon;
        var dungeon = dungeons.GetDungeon(type);
        (dungeon.CurStage, dungeon.FocusStage) = (current, current);

        // Winning the due stage 3 moves on to 4, while winning 2 or 5 records that stage and
        // leaves 3 due. GOLD stays on 5 after winning it, whereas ATTRIBUTE drops CurStage to 0
        // and keeps its focus on 1. ClearCount goes up in all these cases.
        dungeons.ClearDungeon(type, won);

        Assert.Equal((expected, 1), ($"{dungeon.HighestClearStage} {dungeon.CurStage} {dungeon.FocusStage}", dungeon.ClearCount));
        Assert.Equal(type == eDungeonType.ATTRIBUTE ? 1 : dungeon.FocusStage, dungeons.GetFocusDungeonStageOrder(type));
    }

    [Fact]
    public void Every_dungeon_with_levels_can_be_entered_again_after_a_win()
    {
        // This one runs on the real game data, so it fails when a dungeon type has no stages in
        // the tables. The message names the stage type to look for.
        var dungeons = TestPlayer.NewOnRealData().Dungeon;
        foreach (var (type, dungeon) in dungeons.GetDungeonAll())
        {
            if (type is eDungeonType.ATTRIBUTE or eDungeonType.GUILDRAID or eDungeonType.BOSSRAID) continue;
            dungeons.ClearDungeon(type, dungeon.CurStage);
            Assert.True(dungeon.CurStage > 0, $"{type} has no level to go on with: there are no stages of an eStageType.DUNGEON_{type}.");
        }
    }

    [Fact]
    public void Stored_dungeons_are_repaired()
    {
        TestPlayer.New();
        // GoldDungeon lacks its derived fields, GemDungeon lacks its type, and CAVE is a type that
        // the enum does not know.
        TestPlayer.Server.Put(eUserData.Dungeon, """
            {"GoldDungeon":{"Type":"GOLD","CurStage":15},"GemDungeon":{"ClearCount":9},"SkillDungeon":{"Type":"CAVE","CurStage":4},
             "DungeonHighScores":[{"DungeonType":"CAVE","StageOrder":1,"HighScore":"7"},{"DungeonType":"ATTRIBUTE","StageOrder":2,"HighScore":"123456789012345678901234567890"}]}
            """);
        var dungeons = TestPlayer.Load().Dungeon;

        // Loading fills in a dungeon for each type but NONE and DREAM, however few were stored.
        Assert.Equal(Enum.GetValues<eDungeonType>().Except([eDungeonType.NONE, eDungeonType.DREAM]).Order(), dungeons.GetDungeonAll().Keys.Order());
        // A due stage of 15 implies that 14 was won, and the focus follows the due stage.
        Assert.Equal((15, 14, 15), (dungeons.GoldDungeon.CurStage, dungeons.GoldDungeon.HighestClearStage, dungeons.GoldDungeon.FocusStage));
        // Without a type the gem entry starts afresh at stage 1 and its 9 clears are dropped. The
        // skill entry keeps its stage 4 in spite of the unknown type.
        Assert.Equal((1, 0, 4, 0), (dungeons.GemDungeon.CurStage, dungeons.GemDungeon.ClearCount, dungeons.SkillDungeon.CurStage, dungeons.ScenarioDungeon.CurStage));
        Assert.Equal(BigInteger.Parse("123456789012345678901234567890"), dungeons.GetDungonHighScoreData(eDungeonType.ATTRIBUTE, 2).GetHighScore());
        Assert.Same(dungeons.GetDungonHighScoreData(eDungeonType.ATTRIBUTE, 1), dungeons.GetDungonHighScoreData(eDungeonType.ATTRIBUTE, 1));
        // Two scores were stored, the one for CAVE among them, and asking for ATTRIBUTE stage 1
        // created the third.
        Assert.Equal(3, dungeons.DungeonHighScores.Count);
    }

    [Theory]
    [InlineData(eDungeonType.TRIAL_TOWER, 0, 0, eAdCondition.DONT_NEED_AD)]
    [InlineData(eDungeonType.GOLD, 1, 0, eAdCondition.DONT_NEED_AD)]
    [InlineData(eDungeonType.GOLD, 0, 2, eAdCondition.AD_AVAIL)]
    [InlineData(eDungeonType.GOLD, 0, 0, eAdCondition.NO_AD)]
    public void Tickets_open_dungeons_and_adverts_help_out(eDungeonType type, int tickets, int adverts, eAdCondition expected)
    {
        var player = TestPlayer.New();
        // The balance is reset first, so that the number of tickets in each case is all the player
        // has. One ticket is asked for below: with none left the adverts decide, except in the
        // tower, which needs neither.
        player.Currency.Reset(eCurrencyType.DUNGEON_TICKET_GOLD);
        player.Currency.Add(eCurrencyType.DUNGEON_TICKET_GOLD, tickets);
        player.Profile.AdCountDungeonGold = adverts;

        Assert.Equal(expected, player.Dungeon.GetDungeon(type).GetAdState(1));
    }

    [Fact]
    public void The_server_knows_how_high_the_tower_was_climbed()
    {
        var dungeons = TestPlayer.New().Dungeon;
        int third = SpecCall.GetStage(eStageType.DUNGEON_TRIAL_TOWER, 3)!.id;

        // Neither a stage id reported for another dungeon type nor an id of 0 may move the tower.
        // The argument is the id of a stage row, not its order.
        dungeons.CheckClearStageAndInit(eStageType.DUNGEON_GOLD, third);
        dungeons.CheckClearStageAndInit(eStageType.DUNGEON_TRIAL_TOWER, 0);
        Assert.Equal(1, dungeons.TrialTower.CurStage);
        dungeons.CheckClearStageAndInit(eStageType.DUNGEON_TRIAL_TOWER, third);
        // The third stage counts as won and entered, so the fourth is due.
        Assert.Equal((4, 4, 3, 3), (dungeons.TrialTower.CurStage, dungeons.TrialTower.FocusStage, dungeons.TrialTower.LastEnteredStage, dungeons.TrialTower.HighestClearStage));
    }
}
