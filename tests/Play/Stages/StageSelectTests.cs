/*
 * Checks the choice of a stage, first in the battle and the saved progress, then in the list on
 * the screen. The first test switches between a chosen and the best stage at many different
 * moments, and the second moves through the chapters with battle time stopped.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.World;

namespace Thornvale.Play.Tests.Stages;

public sealed class StageSelectTests : PlayTest
{
    const int Best = 8, Chosen = 5;

    static PlayerStage Progress => PDManager.Data.Stage;

    [Fact]
    public void A_chosen_stage_loops_and_is_left_at_any_moment_without_skipping_a_stage() => Run(game =>
    {
        game.Enter();
        FastForward.GoToStage(Best);
        var player = new ProgressPlayer(game);
        for (int round = 0; round < 24; round++)
        {
            player.ChooseStage(Chosen);
            game.Play(1);
            Sandbox.MatchStage(2, 100);
            // The wait grows from 0 to 29.9 seconds over the rounds, so the return interrupts the
            // battle at ever different points.
            game.Play(round * 1.3);
            Assert.Equal((Chosen, Best, true), (Progress.CurStage, Progress.BestStage, Progress.IsStageSelectState));
            // In every third round the hero is dead when the player returns, for between 0.25 and
            // 2.875 seconds.
            if (round % 3 == 2)
            {
                InGameManager.Hero!.ForceKill();
                game.Play(round / 8d);
            }

            player.GoToBestStage();
            game.Play(3);
            Assert.Equal((Best, Best, false), (Progress.CurStage, Progress.BestStage, Progress.IsStageSelectState));
            // The running battle must have changed as well, not just the saved progress.
            Assert.Equal(Best, ((StageBattleController)InGameManager.Battle!).StageData!.SpecStage!.stage_order);
            Assert.Equal(eStageClimbType.UP, StageBattleController.StageClimbType);
        }
    });

    [Fact]
    public void The_list_the_chapter_bar_and_the_banner_follow_each_other() => Run(game =>
    {
        game.Enter();
        // Stage 35 is shown as 4-5, since a chapter has ten stages: 3 * 10 + 5.
        FastForward.GoToStage(35);
        Time.Scale = 0;
        var mouse = game.Mouse;
        mouse.Tap("btnSelectStage");
        game.Play(1);
        AssertShown("Chapter 4", "Teacup Coast", "4-5");
        Assert.Equal(["goButtonGo", "goButtonNow", "goButtonNot"], new[] { "4-4", "4-5", "4-6" }.Select(ButtonOf));

        mouse.Tap("trChapterRoot/3");
        game.Play(1.5);
        AssertShown("Chapter 3", "Thornvale Forest", "3-1");

        mouse.Wheel(mouse.Find("scroller")!, 3600);
        game.Play(1.5);
        AssertShown("Chapter 360", "360-10");

        mouse.Tap("btnCurrent");
        game.Play(1.5);
        AssertShown("Chapter 4", "4-5");

        // Single fails the test unless exactly one of the row's buttons is active.
        string ButtonOf(string stage) => mouse.Find(stage)!.Parent!.Children.Single(static part => part.IsActive && part.Name.StartsWith("goButton")).Name;

        void AssertShown(params string[] texts) => Assert.All(texts, text => Assert.NotNull(mouse.Find(text)));
    });
}
