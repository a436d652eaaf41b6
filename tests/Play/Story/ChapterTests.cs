using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Attendance;
using Thornvale.Game.World;

namespace Thornvale.Play.Tests.Story;

public sealed class ChapterTests : StoryTest
{
    static long Scrolls => ItemSystem.GetAmount((int)eCurrencyType.SKILL_SCROLL_ALL);

    [Theory]
    [InlineData(1), InlineData(3)]
    public void Every_chapter_plays_all_its_steps_at_this_speed_and_pays_only_once(float speed) => Run(game =>
    {
        var reader = Begin(game);
        for (int order = 1; order <= 6; order++)
        {
            // The last chapter stays on offer, so the sixth visit replays it.
            int chapter = Math.Min(order, 5);
            long before = Scrolls;
            reader.Enter();
            reader.KeepStrong();
            TimeManager.SetCloverTimeScale(speed);
            var steps = RecordSteps();
            Assert.Null(game.Mouse.Find("goButtonSkip"));
            reader.ReadToTheEnd();

            Assert.Equal(StepsOf(chapter), steps);
            Assert.Equal((order <= 5, order <= 5, chapter), (Adventurer.IsRewardShown, Scrolls > before, Record.HighestClearStage));
            AssertBackInStage(game);
        }
    });

    [Fact]
    public void A_chapter_can_be_left_at_any_moment_and_lost_in_any_fight() => Run(game =>
    {
        var reader = Begin(game);
        Func<bool>[] moments =
        [
            static () => StoryReader.IsTalking,
            static () => Story.TimelineController.IsDone,
            static () => IsFighting && UnitSpawner.ListAlivedEnemy.Count == 0,
            static () => UnitSpawner.ListAlivedEnemy.Exists(static unit => unit is Boss { BossSequencePending: true }),
            static () => Story.State == eBattleState.END,
        ];
        foreach (var moment in moments)
        {
            reader.Jump(1);
            reader.ReadUntil(moment);
            if (StoryReader.IsTalking)
            {
                game.Mouse.Tap("goButtonExit");
                game.Mouse.Tap("btnExit");
            }
            // The other moments are too short for a player to hit.
            else InGameManager.ChangeBattleMode(eBattleMode.STAGE);
            Assert.True(game.Within(2, static () => !Adventurer.IsAway));
            AssertBackInStage(game);
            new Adventurer(game).ClosePopups();
        }

        // With the last enemy already falling, so that the fight ends during the defeat.
        reader.Jump(2);
        reader.ReadUntil(moments[2]);
        InGameManager.Hero!.ForceKill();
        Assert.False(game.Within(1.9, static () => Story.State != eBattleState.END));
        AssertBackInStage(game);
        Assert.True(PopupManager.IsOpened(ePopupType.DUNGEON_FAIL));
        Assert.Equal(0, Record.ClearCount);
    });

    [Fact]
    public void A_veteran_replays_the_prologue_at_speed_and_gets_his_own_equipment_back() => Run(game =>
    {
        var reader = Begin(game);
        new FastForward(Machine, game).Enrich();
        PDManager.Data.Weapon.EquipItem(10102, 0);
        DungeonSystem.EnterDungeon(eDungeonType.SCENARIO, 0);
        game.Until(static () => !InGameManager.isChaingingBattleMode, "the prologue");
        TimeManager.SetCloverTimeScale(3);
        var steps = RecordSteps();
        reader.ReadToTheEnd();

        Assert.Equal(StepsOf(0), steps);
        AssertBackInStage(game);
        Assert.Equal((1, 10102), (Record.CurStage, PDManager.Data.Weapon.CurUsed!.SpecItem.id));
    });

    static StoryReader Begin(GameRun game)
    {
        game.Enter();
        PopupAttendance.dailyShow = true;
        FastForward.GoToMission(61);
        FastForward.GoToStage(401);
        PDManager.Data.Stage.CurStage = 1;
        InGameManager.EnterBattleMode(eBattleMode.STAGE);
        game.Play(1);
        new Adventurer(game).ClosePopups();
        return new StoryReader(game);
    }
}
