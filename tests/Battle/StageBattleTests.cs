/*
 * Plays stage battles in simulated time and checks how waves, victories, defeats and departures
 * change the battle and the player's progress. A test enters a stage with Watch or Enter, brings
 * on the wanted moment by felling enemies, killing the hero or calling Stage.ForceGoNextStage, and
 * lets time run with Play or Until. It then compares the battle's data, the stage numbers of the
 * player and the calls and saves that reached the test server. CurStage is where he fights,
 * BestStage how far he may go and HighestClearStage what he has beaten, so a first victory on
 * stage 5 leaves 6, 6 and 5. The last tests compare whole fights and what remains after leaving.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Places;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.FoxGrades;
using Thornvale.Game.Tests.Data.Player;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;

namespace Thornvale.Game.Tests.Battle;

public sealed class StageBattleTests : StageTest
{
    /// <summary>
    /// The way out of stage 30 leads into another region, that of stage 10 only into another place
    /// of the same one.
    /// </summary>
    const int BossStage = 5, LastOfForest = 30, LastOfFirstChapter = 10;

    /// <summary>
    /// Read from the battle on each use, so after a change of stage it gives the data of the new
    /// one.
    /// </summary>
    static BattleDataBase Data => Battle.StageData!;

    [Fact]
    public void The_next_wave_comes_when_three_are_left_and_the_boss_only_to_an_empty_field()
    {
        Watch(4);
        // Four enemies left is one too many, and the next kill brings the second wave.
        FellAllBut(4);
        Assert.Equal(1, Data.Wave);
        FellAllBut(3);
        Assert.Equal(2, Data.Wave);

        // Experience raises the fox grade, whose effect lengthens the boss's time limit. It is
        // added before the stage is entered, and the limit is expected to be 30 s plus that
        // effect.
        Player.FoxGrade.AddExp(1_000_000);
        Watch(BossStage);
        FellAllBut(1);
        // A single survivor holds the boss back, and no timer runs until he comes.
        Assert.Equal(1, Data.Wave);
        Assert.Null(Data.GetTimer());
        FellAllBut(0);
        Assert.Equal((2, eBattleState.READY), (Data.Wave, Battle.State));
        Assert.Equal(30 + FoxGradeSystem.GetValue(eFoxGradeEffect.BOSS_LIMIT_TIME), Data.GetTimer()!.LeftCoolTime, 3);
    }

    [Fact]
    public void Only_a_first_victory_is_told_to_the_server_and_each_leads_on()
    {
        Enter(BossStage, attack: 100);
        Until(() => Player.Stage.CurStage == BossStage + 1, 60);
        Assert.Equal(BossStage, Player.Stage.HighestClearStage);

        Enter(BossStage, attack: 100);
        // Set after entering, so that the second victory is a repetition. The one ClearStage call
        // counted below is then that of the first.
        Player.Stage.HighestClearStage = BossStage;
        Until(() => Player.Stage.CurStage == BossStage + 1, 60);
        Assert.Single(Servers.Calls, call => call.Method == "ClearStage");
    }

    [Theory]
    [InlineData(3, false, 2)]
    [InlineData(1, false, 1)]
    [InlineData(BossStage, true, BossStage)]
    public void Who_falls_fights_on_a_stage_back_unless_the_boss_has_outlasted_him(int stage, bool isBoss, int expected)
    {
        Watch(stage);
        // Against the boss he has health enough to live until the time runs out; otherwise he
        // falls quickly. In both cases his attack is too weak to win.
        Sandbox.MatchStage(attack: .01, health: isBoss ? 1000 : .05);
        if (isBoss) CallBoss();
        Until(() => Hero.Death, 45);
        // The timer must have run out in the boss's case only. Where there is no timer the pattern
        // is false.
        Assert.Equal(isBoss, Data.GetTimer() is { Done: true });
        Until(() => IsFighting);
        // From stage 3 he goes back to 2, from stage 1 he can go no further back, and after the
        // boss's time has run out he stays on 5.
        Assert.Equal((expected, eStageClimbType.LOOP), (Player.Stage.CurStage, StageBattleController.StageClimbType));

        Sandbox.MatchStage(attack: 100, health: 1000);
        long kills = Player.AlwaysSave.TotalMonsterKillCount;
        // More than 40 kills with a strong attack would carry him onward if he were climbing. In
        // the loop he has to stay where he is.
        Until(() => Player.AlwaysSave.TotalMonsterKillCount > kills + 40, 90);
        Assert.Equal(expected, Player.Stage.CurStage);
    }

    [Fact]
    public void Enemies_whose_end_is_seen_late_start_no_wave_during_the_walk()
    {
        Watch(2);
        while (Alive.Count > 0) Fell(Alive[0]);
        Stage.ForceGoNextStage();
        // The second call comes during the walk and must not skip a stage: he arrives on 3, not 4.
        Stage.ForceGoNextStage();
        // Until returns the time that passed, which here is the length of the walk.
        Assert.InRange(Until(() => IsFighting), 3, 4);
        Assert.Equal((3, 1), (Player.Stage.CurStage, Data.Wave));
    }

    [Fact]
    public void A_despawn_during_the_fade_to_the_best_stage_does_not_clear_that_stage()
    {
        Watch(2);
        while (Data.Wave < Data.GetMaxWave()) Data.AddWave();
        while (Alive.Count > 0) Fell(Alive[0]);
        Play(.9);
        (Player.Stage.CurStage, Player.Stage.BestStage, Player.Stage.HighestClearStage) = (BossStage, BossStage, BossStage - 1);
        // The stage numbers were switched to 5, 5 and 4 while the fallen of stage 2 may still be
        // lying there. If one of their despawns were counted for the new stage, HighestClearStage
        // would rise to 5.
        InGameManager.ChangeBattleMode(eBattleMode.STAGE);
        Play(1);
        Assert.Equal((BossStage, BossStage - 1), (Player.Stage.CurStage, Player.Stage.HighestClearStage));
    }

    [Theory, InlineData(2, eBattleMode.STAGE), InlineData(BossStage, eBattleMode.STAGE), InlineData(null, eBattleMode.GOLD)]
    public void Who_leaves_while_the_server_confirms_a_first_clear_keeps_it_and_goes_where_he_wanted(int? chosen, eBattleMode mode)
    {
        var answer = new TaskCompletionSource();
        Player.Dungeon.GetDungeon(eDungeonType.GOLD).SetLastEnteredStage(1);
        Watch(BossStage);
        // The server's answers wait for this task, so the test decides when the clear is
        // confirmed.
        Servers.Pace = answer.Task;
        Stage.ForceGoNextStage();
        // Null means that he chose no stage; the victory then moves him on to 6 even though he
        // leaves for the gold dungeon.
        if (chosen is { } stage) Player.Stage.CurStage = stage;
        InGameManager.ChangeBattleMode(mode);
        Play(1);
        // The answer comes a second after he has left. It may record the clear but must not pull
        // him away from where he went.
        answer.SetResult();
        Play(1);
        Assert.Equal((mode, chosen ?? BossStage + 1), (InGameManager.BattleMode, Player.Stage.CurStage));
        Assert.Equal((BossStage + 1, BossStage), (Player.Stage.BestStage, Player.Stage.HighestClearStage));
    }

    [Theory, InlineData(2, eBattleMode.STAGE), InlineData(null, eBattleMode.GOLD)]
    public void Who_leaves_while_a_beaten_boss_still_lies_there_has_won_and_goes_where_he_wanted(int? chosen, eBattleMode mode)
    {
        Player.Dungeon.GetDungeon(eDungeonType.GOLD).SetLastEnteredStage(1);
        Enter(BossStage);
        var boss = CallBoss();
        Until(() => IsFighting);
        Fell(boss);
        // A tenth of a second after the blow the boss still lies there and the stage has not yet
        // moved on by itself.
        Play(.1);
        if (chosen is { } stage) Player.Stage.CurStage = stage;
        InGameManager.ChangeBattleMode(mode);
        Play(3);
        Assert.Equal((mode, chosen ?? BossStage + 1), (InGameManager.BattleMode, Player.Stage.CurStage));
        Assert.Equal((BossStage + 1, BossStage), (Player.Stage.BestStage, Player.Stage.HighestClearStage));
        // Leaving and the end of the battle both lead to the clear, but the server may hear of it
        // only once.
        Assert.Single(Servers.Calls, static call => call.Method == "ClearStage");
    }

    [Fact]
    public void Who_closes_the_game_while_a_beaten_boss_still_lies_there_has_won()
    {
        Enter(BossStage);
        var boss = CallBoss();
        Until(() => IsFighting);
        Fell(boss);
        Play(.2);
        Loop.App.Quit();
        Until(() => Loop.App.IsAsleep);
        // The stage is read from a player loaded anew, which shows that the victory was saved
        // before the game went to sleep.
        Assert.Equal((BossStage + 1, BossStage), (TestPlayer.Load().Stage.CurStage, Player.Stage.HighestClearStage));
    }

    [Fact]
    public void Who_wakes_up_between_two_waves_of_a_dream_has_not_won()
    {
        Watch(2);
        InGameManager.ChangeBattleMode(eBattleMode.DREAM);
        // Data belongs to the current theme, so the dream's stage numbers can be fetched only
        // after the theme has changed.
        Until(static () => PDManager.Theme == eGameTheme.DREAM && IsFighting);
        var dream = PDManager.Data.Stage;
        (dream.CurStage, dream.BestStage, dream.HighestClearStage) = (4, 4, 3);
        // Entered once more so that the battle starts on the stage that was just set.
        InGameManager.EnterBattleMode(eBattleMode.DREAM);
        // While enemies are still being spawned, Alive does not hold the whole wave and the loop
        // below would leave some standing.
        Until(static () => IsFighting && !UnitSpawner.IsProgressing);
        // Felling takes an enemy out of Alive, so the loop runs over a copy.
        foreach (var enemy in Alive.ToList()) Fell(enemy);
        Until(static () => Battle.State == eBattleState.END);
        InGameManager.ChangeBattleMode(eBattleMode.STAGE);
        Play(3);
        Assert.Equal(3, dream.HighestClearStage);
    }

    [Fact]
    public void The_gold_of_a_first_clear_is_saved_with_the_clear()
    {
        Watch(BossStage);
        // With the earlier saves gone, the first entry is the first save after the clear.
        TestPlayer.Server.Saves.Clear();
        Stage.ForceGoNextStage();
        Play(.2);
        // Both categories have to be in the same save; a clear saved without its gold could lose
        // the gold if the game stopped in between. Intersect keeps the order of the save, so Stage
        // must also come before Currency.
        Assert.Equal([nameof(eUserData.Stage), nameof(eUserData.Currency)], TestPlayer.Server.Saves[0].Categories.Intersect([nameof(eUserData.Stage), nameof(eUserData.Currency)]));
    }

    [Fact]
    public void A_mode_without_a_controller_is_an_error_and_leaves_the_battle_running()
    {
        Watch(2);
        var battle = Battle;
        ExpectError("has no controller");
        InGameManager.ChangeBattleMode((eBattleMode)99);
        InGameManager.EnterBattleMode((eBattleMode)99);
        Play(1);
        // The battle must be the same object and not a new one that happens to be in the same
        // state.
        Assert.Equal((battle, eBattleMode.STAGE, eBattleState.BATTLE), (Battle, InGameManager.BattleMode, Battle.State));
    }

    [Fact]
    public void A_wave_stops_coming_when_the_hero_falls()
    {
        Enter(2);
        // Two have arrived and the wave is still coming in when the hero falls, so a third would
        // show that it went on.
        Until(() => Alive.Count == 2);
        Hero.ForceKill();
        Play(1);
        Assert.Equal((2, eBattleState.END), (Alive.Count, Battle.State));
    }

    [Theory, InlineData(LastOfForest, true), InlineData(LastOfFirstChapter, false)]
    public void The_way_out_of_a_place_leads_into_the_next_one_which_is_named_if_it_is_another_region(int stage, bool isNamed)
    {
        Watch(stage);
        string last = Battle.CurBG!.Object.Name;
        var name = InGameUI.CutScene!.Object.FindBelow("arrivalRoot")!;
        bool wasNamed = false;
        Stage.ForceGoNextStage();
        // The name is shown only during the way, so it is looked for each time the condition is
        // asked and not just on arrival.
        Until(() =>
        {
            wasNamed |= name.IsActive;
            return IsFighting;
        });
        Assert.Equal(isNamed, wasNamed);
        Assert.NotEqual(last, Battle.CurBG.Object.Name);
        // One place in use means that the one he left has gone back to the pool.
        Assert.Equal(1, Pools.Of(nameof(ePoolType.BG)).WorkingCount);
        Assert.Equal(Hero.Position, Battle.CurBG.Inside(Hero.Position));
    }

    /// <summary>They repeat a picture of the view.</summary>
    [Fact]
    public void The_sides_of_a_wide_window_change_once_the_next_region_fills_the_view()
    {
        Watch(LastOfForest);
        var window = new WideWindow();
        Loop.Rendering.Screen = window;
        Stage.ForceGoNextStage();
        // Stops at the first renewal, when the old place and the next one are both still in the
        // scene.
        Until(() => window.Renewals > 0);
        var next = Loop.Scene.Root.GetAllBelow<BGModel>().Single(static place => !ReferenceEquals(place, Battle.CurBG));
        // The left edge of the view has passed the beginning of the next place, so nothing of the
        // old one is visible and the repeated picture shows the new region.
        Assert.True(CameraManager.EdgeOfView(Hero.Position, -1) > next.Seen.From);
    }

    [Fact]
    public void The_same_dice_give_the_same_fight_whatever_is_seen_of_it()
    {
        Sandbox.TurnAutoOn();
        Fight(rules: 1, looks: 1); // the first daily reset stocks the shops from the same random source
        var first = Fight(rules: 7, looks: 1);
        // Other looks with the same rules must change nothing, while other rules must. The second
        // check proves that the story is detailed enough to tell two fights apart.
        Assert.Equal(first, Fight(rules: 7, looks: 2));
        Assert.NotEqual(first, Fight(rules: 8, looks: 1));

        List<(Vector3, double, int, double)> Fight(int rules, int looks)
        {
            // The previous battle ends before the dice are replaced, so it cannot draw from the
            // new ones and shift their sequence.
            Leave();
            (Dice.Rules, Dice.Looks) = (new Dice(rules), new Dice(looks));
            Enter(BossStage - 1, attack: 3);
            List<(Vector3, double, int, double)> story = [];
            for (int second = 0; second < 60; second++)
            {
                Play(1);
                // One sample per second: the hero's place and health, the stage, and the health of
                // all enemies together. They are compared exactly.
                story.Add((Hero.Position, Health.Hp, Player.Stage.CurStage, Alive.Sum(unit => unit.StatModule.Parameter.Hp)));
            }
            return story;
        }
    }

    [Fact]
    public void Leaving_at_any_moment_leaves_nothing_behind()
    {
        Sandbox.TurnAutoOn();
        // What remains after leaving before any of the moments was played; each later departure is
        // measured against it.
        var clean = Leave();
        (string Moment, Action Reach)[] moments =
        [
            ("way in", () => Play(.5)),
            ("wave coming", () => Until(() => Alive.Count == 3)),
            ("enemies dying", () => Until(() => UnitSpawner.ListSpawnedUnit.Count > Alive.Count)),
            ("walk", () => Walk(1)),
            ("gate", () => Walk(4)),
            ("fall", () => Fall(.5)),
            ("fade", () => Fall(2.3)),
        ];
        foreach (var (moment, reach) in moments)
        {
            Enter(LastOfForest, attack: 3);
            reach();
            // The name of the moment stands on both sides only so that a failure tells which one
            // it was.
            Assert.Equal((moment, clean), (moment, Leave()));
        }

        void Walk(double seconds)
        {
            Until(() => IsFighting);
            Stage.ForceGoNextStage();
            Play(seconds);
        }

        void Fall(double seconds)
        {
            // Waits until he has been hurt, so that he falls in the middle of a fight and not on
            // the way in.
            Until(() => Health.Hp < Health.MaxHp);
            Hero.ForceKill();
            Play(seconds);
        }
    }

    void FellAllBut(int left)
    {
        while (Alive.Count > left) Fell(Alive[0]);
        // Gives the battle time to notice the losses and to begin the next wave if it is due.
        Play(1.3);
    }

    /// <summary>
    /// A screen that shows nothing and only counts how often its margins are renewed.
    /// </summary>
    sealed class WideWindow : IScreen
    {
        public int Renewals { get; private set; }

        public Vector2 ViewPixels => Rendering.ViewSize;

        public void RenewMargins() => Renewals++;

        public bool TryShow(IReadOnlyList<Camera> cameras) => true;
    }
}
